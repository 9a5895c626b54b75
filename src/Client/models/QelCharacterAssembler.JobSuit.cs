namespace Client;

// The suit of a trade job: a costume over everything, in a slot of its own.
public sealed partial class QelCharacterAssembler
{
    /// <summary>0 takes the suit off. An awakened spirit wears none.</summary>
    public void ApplyJobSuitVisual(int jobSuitId, bool zuzazoAwakened)
    {
        if (!_jobSuitSmr && _charRoot) _jobSuitSmr = CreateOrGetArmorSlot("__Job_Suit");
        DisableAvatarSlot(_jobSuitSmr);
        if (jobSuitId < 1 || !_charRoot || zuzazoAwakened) return;
        var suit = QelWorldDatabase.Instance.GetItem(jobSuitId);
        string path = ResolveJobSuitBsr(suit, _race, _gender, Catalog.HasModelPrefab);
        if (path.Length == 0 || !BindAvatarBsr(_jobSuitSmr, path)) return;
        DisableAvatarSlot(_avatarFlagSmr);
        bool isThief = path.HasAny("thief") || suit!.code.Has("_THIEF_");
        bool isTrader = path.HasAny("avatar_trader"), isHunter = path.HasAny("avatar_hunter");
        if (isThief || isTrader || isHunter)
        {
            HideAvatarWings();
            DisableAvatarSlot(_avatarDressSmr);
            DisableAvatarSlot(_avatarHatSmr);
            DisableAvatarSlot(_avatarAttachSmr);
            HideCombatBodyForFullAvatar(hideArmsAndHands: isThief || isHunter, hideHair: isThief || isTrader);
        }
        _statusMpbDirty = true;
    }

    /// <summary>The suit's model for a man or a woman, in small letters; of later looks that do not exist the usual one. Empty = none.</summary>
    internal static string ResolveJobSuitBsr(QelGameItemDef? def, QelRace race, QelGender gender, Func<string, bool> exists)
    {
        if (def == null) return "";
        string path = def.bsr.Trim().Replace('\\', '/').ToLowerInvariant();
        if (path.Length == 0) path = SuitOfCode(def.code.ToUpperInvariant(), race);
        if (path.Length == 0) return "";
        if (!path.StartsWith("res/", StringComparison.Ordinal)) path = "res/" + path.TrimStart('/');
        path = gender == QelGender.Female ? path.Replace("/man_item/", "/woman_item/") : path.Replace("/woman_item/", "/man_item/");
        if (exists(path)) return path;
        string usual = path.Replace("_04.bsr", "_02.bsr").Replace("_03.bsr", "_02.bsr").Replace("_eu_02.bsr", "_eu_01.bsr");
        return exists(usual) ? usual : path;
    }

    static string SuitOfCode(string code, QelRace race)
    {
        bool isWestern = code.Contains("_EU_") || (race == QelRace.Europe && !code.Contains("_CH_"));
        string? job = code.Contains("_THIEF_") ? "thief" : code.Contains("_HUNTER_") ? "hunter" : code.Contains("_TRADER_") ? "trader" : null;
        if (job == null) return "";
        return isWestern ? $"res/item/europe/man_item/{job}_eu_01.bsr" : $"res/item/china/man_item/{job}_02.bsr";
    }
}
