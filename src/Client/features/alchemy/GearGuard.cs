namespace Client;

/// <summary>What keeps a piece of gear when its strengthening fails.</summary>
readonly record struct GearGuard(int Degree, int Immortal, int Astral, int Luck, int Solid, QelGameItemDef? Charm, int Charms)
{
    public static GearGuard Of(QelSavedCharacter ch, QelGameItemDef? gear, QelInvItemEntry? entry)
    {
        int degree = gear == null ? 9 : Math.Clamp(gear.degree, 1, 15);
        QelGameItemDef? charm = null;
        if (degree >= AlchemySupplies.HighDegree && !AlchemyItems.IsSpirit(gear))
            QelWorldManager.FindD12ProtectionCharm(ch, degree, gear!.sealTier, out _, out charm);
        return new(degree, Sum("immortal"), Sum("astral"), Sum("luck"), Sum("solid"), charm,
            AlchemySupplies.Count(ch, charm?.code));

        int Sum(string key) => entry?.magicOpts?.Where(option => option.statKey == key).Sum(option => option.value) ?? 0;
    }

    public bool Protects => (Degree < AlchemySupplies.HighDegree ? Immortal : Charms) > 0;

    public override string ToString()
    {
        var parts = new List<string>();
        if (Degree >= AlchemySupplies.HighDegree)
            parts.Add(Charms < 1 ? $"<color=#ff7b73>Thiếu Đá Bảo Hộ Cấp {Degree}</color>"
                : $"<color=#78ff98>Đá Bảo Hộ Cấp {Degree} (x{Charms})</color>");
        if (Immortal > 0) parts.Add($"<color=#78ff98>Bất Diệt x{Immortal}</color>");
        if (Astral > 0) parts.Add($"<color=#88e8ff>Tinh Thạch x{Astral}</color>" + (Immortal > 0 ? "" : " (cần có Đá Bất Diệt)"));
        if (Luck > 0) parts.Add($"<color=#ffe678>May Mắn +{Luck}%</color>");
        if (Solid > 0) parts.Add($"<color=#c8d4ff>Kiên Cố x{Solid}</color>");
        return parts.Count == 0 ? "<color=#b8b6ae>Chưa khảm Đá Bảo Hộ</color>" : string.Join(" • ", parts);
    }
}
