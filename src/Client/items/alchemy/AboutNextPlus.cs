/*
 * Writes what the workshop shows about a piece before a step of reinforcement, as text with colour
 * tags. GlowOf needs only the plus. NumbersOf compares the piece at its present plus with the next
 * one, by a formula that depends on whether it is a spirit, jewellery, a weapon or other gear.
 * Neither changes the piece.
 */
namespace Client;

/// <summary>What the workshop says of a piece before its next step.</summary>
static class AboutNextPlus
{
    public static string GlowOf(int optLevel) => optLevel switch
    {
        <= 2 => "<color=#a8a69e>Chưa phát sáng (từ +3 trở lên)</color>",
        <= 4 => "<color=#e6f2ff>Ánh sáng Trắng Bạc (+3/+4)</color>",
        <= 6 => "<color=#66d4ff>Hào quang Xanh Lam (+5/+6)</color>",
        <= 8 => "<color=#c888ff>Hào quang Tím Huyền (+7/+8)</color>",
        <= 10 => "<color=#ffd858>Hào quang Vàng Kim (+9/+10)</color>",
        <= 12 => "<color=#ff6464>Hào quang Đỏ Rực (+11/+12)</color>",
        _ => "<color=#ff9cff>Hào quang Huyền Thoại (+13+)</color>",
    };

    /// <summary>Its numbers now and after the step, in one line.</summary>
    public static string NumbersOf(QelGameItemDef item, QelInvItemEntry piece)
    {
        // Capped at the item's highest plus, so a piece that is already there is compared with
        // itself.
        int now = piece.optLevel, next = Math.Min(ReinforceStep.MostLevel(item), now + 1);
        if (AlchemyItems.IsSpirit(item)) return $"Chỉ số: HP/MP +{now + 15}% → <color=#7cff98>+{next + 15}%</color>";
        // A growth of 0.01 or less counts as not given, and 0.8 is shown in its place.
        if (item.IsJewellery())
            return $"Hấp thụ VL/PT: <color=#7cff98>+{(item.absorbInc > 0.01f ? item.absorbInc : 0.8f):0.0#}% mỗi cấp (+{next})</color>";
        string[] parts = item.slot == "weapon"
            ? [Part("Công VL", 0, item.phyAtkMax, item.phyAtkMaxMax, item.phyAtkInc),
                Part("Công PT", 1, item.magAtkMax, item.magAtkMaxMax, item.magAtkInc)]
            : [Part("Thủ VL", 0, item.phyDef, item.phyDefMax, item.phyDefInc), Part("Thủ PT", 1, item.magDef, item.magDefMax, item.magDefInc)];
        // A stat that doesn't grow comes back empty and is left out, so no stray separator
        // appears.
        return string.Join(" • ", parts.Where(part => part.Length > 0));

        // The start lies between least and most according to the quality, and each plus adds the
        // growth. With 100 to 120, a quality of 50%, a growth of 6 and a piece at +3, the start is
        // 110 and the text reads 128→134 (+6).
        string Part(string name, int stat, int least, int most, float growth)
        {
            if (growth <= 0.01f || item.slot == "weapon" && least < 1) return "";
            // A whitePct of 0 means that no quality is recorded, so the usual one for unknown
            // pieces is used.
            int usual = piece.whitePct > 0 ? piece.whitePct : WornItems.UnknownQuality;
            float quality = QelItemVarianceUtil.GetStatPct(piece.whiteStats, stat, usual, QelItemVarianceUtil.SeedOf(item.id, now, usual)) / 100f;
            float start = least + Math.Max(most - least, 0) * quality;
            int before = Scalar.Round(start + growth * now), after = Scalar.Round(start + growth * next);
            return $"{name}: {before}→<color=#7cff98>{after} (+{Math.Max(after - before, 1)})</color>";
        }
    }
}
