using System.Text;

namespace Client;

/// <summary>What a tooltip tells about an item, line by line.</summary>
/// <param name="reader">Who reads it: requirements that he does not meet are red.</param>
/// <param name="d">The kind of item.</param>
sealed partial class ItemDescription(QelSavedCharacter? reader, QelGameItemDef d)
{
    /// <summary>Only what the reader does not meet has this colour.</summary>
    public const string Red = "#ff665e";

    const string White = "#ffffff", Sand = "#e8dcb0", Hint = "#d6c27c", Aside = "#b8b4a4";

    readonly StringBuilder _text = new();
    readonly string _code = d.code.ToUpperInvariant();

    void Line(string line = "") => _text.Append(line).Append('\n');
    void Line(string color, string line) => Line($"<color={color}>{line}</color>");

    bool Has(string part) => _code.Contains(part, StringComparison.Ordinal);

    /// <summary>A piece of gear with its own numbers.</summary>
    public string Build(bool isEquipped, in ItemPiece piece)
    {
        if (d.sealTier is > 0 and <= 3)
            Line("#f8dc58", $"<b>{QelWorldDatabase.GetLocalizedSealTitle(d.sealTier, QelLocalization.CurrentLanguageId)}</b>");
        bool isGear = d.slot is not ("consumable" or "alchemy" or "talisman" or "pet" or "pet_equip" or "job_suit" or "booth") && !d.IsFashion();
        Line(Sand, "Loại vật phẩm: " + QelWorldWindowsUI.FormatSubTypeVi(d));
        if (isEquipped && reader != null) _wornGearPct = Math.Clamp(reader.equipDurabilityPct, 1, 100);
        if (isGear && !isEquipped) CompareWithWorn();
        if (isGear) TellGear(piece);
        else TellThing(piece.OptLevel);
        return _text.ToString().TrimEnd();
    }

    void TellLevel()
    {
        bool isLow = reader != null && reader.level < d.reqLevel;
        Line(isLow ? Red : White, $"Yêu cầu cấp độ: {d.reqLevel}");
    }

    void TellGender()
    {
        if (d.reqGender is not (0 or 1)) return;
        Line(reader == null || reader.gender == d.reqGender ? White : Red, d.reqGender == 0 ? "Chỉ dành cho Nam" : "Chỉ dành cho Nữ");
    }

    /// <summary>Why the reader cannot wear it now, unless a red line has said so.</summary>
    void TellObstacle()
    {
        if (reader == null || GearRules.ValidateEquipCompatibility(reader, d, out string obstacle)) return;
        if (!_text.ToString().Contains(Red, StringComparison.Ordinal)) Line(Red, obstacle);
    }
}

/// <summary>What makes one piece different from others of its kind.</summary>
readonly record struct ItemPiece(int OptLevel, int WhitePct, List<int>? WhiteStats, List<QelItemMagicOpt>? MagicOpts, int SocketSlotCount,
    List<QelItemSocketOpt>? SocketStones)
{
    public static ItemPiece Of(QelInvItemEntry e) => new(e.optLevel, e.whitePct, e.whiteStats, e.magicOpts, e.socketSlotCount, e.socketStones);

    public static ItemPiece Of(QelItemInstanceMeta? m) =>
        m == null ? new(0, 50, null, null, 0, null) : new(m.optLevel, m.whitePct, m.whiteStats, m.magicOpts, m.socketSlotCount, m.socketStones);

    public bool IsEnchanted => MagicOpts is { Count: > 0 };
}
