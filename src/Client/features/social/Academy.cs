namespace Client;

sealed class AcademyApprentice
{
    public string name = "";
    public int level, expAccum;

    public bool MayGraduate => level >= Academy.GraduationLevel;
}

/// <summary>The academy whose master the hero is: its apprentices, and their way until they graduate. Its name is saved with him.</summary>
sealed class Academy
{
    public const int FoundingPrice = 100_000, GraduationLevel = 40;
    const int MostApprentices = 5;

    static readonly string[] Names = ["TiểuSưĐệ", "HọcĐồ_VN", "TânBinh_EU", "LữKháchTrẻ", "KiếmSĩNhỏ"];

    public readonly List<AcademyApprentice> Apprentices =
        [new() { name = "TânThủ_TrườngAn", level = 32, expAccum = 48_000 }, new() { name = "TiểuKiếmKhách", level = 24, expAccum = 22_500 }];

    public string Notice = "Chào mừng đến Học viện! Tích cực luyện cấp đạt Cấp 40 để tốt nghiệp.";

    public static string UsualName(QelSavedCharacter master) => PlayerText.Around(master.characterName, "Học Viện {0}");

    /// <summary>Gives back what stood against it, empty when it is founded.</summary>
    public static string Found(QelSavedCharacter hero, string name)
    {
        if (hero.level < 60) return "Cần đạt Cấp 60 trở lên để lập Học viện!";
        if (!hero.Purse.Pay(FoundingPrice)) return "Cần 100,000 Vàng để lập Học viện!";
        hero.academyName = name.Length > 0 ? name : UsualName(hero);
        return "";
    }

    public void Dissolve(QelSavedCharacter master)
    {
        master.academyName = "";
        Apprentices.Clear();
    }

    /// <summary>False when all places are taken.</summary>
    public bool Invite()
    {
        if (Apprentices.Count >= MostApprentices) return false;
        Apprentices.Add(new()
        {
            name = $"{Names[Rng.Range(0, Names.Length)]}_{Rng.Range(10, 99)}", level = Rng.Range(15, 33), expAccum = 15_000,
        });
        return true;
    }

    public static void Train(AcademyApprentice apprentice)
    {
        apprentice.level = Math.Min(apprentice.level + 8, GraduationLevel);
        apprentice.expAccum += 25_000;
    }

    /// <summary>One a day: false when today's has left already.</summary>
    public bool Graduate(AcademyApprentice apprentice, QelSavedCharacter master)
    {
        string graduation = $"graduation_{master.serverName}_{master.characterName}";
        if (OnceADay.IsDone(graduation) || !Apprentices.Remove(apprentice)) return false;
        OnceADay.Do(graduation);
        return true;
    }
}
