using static Client.SkillNames;

namespace Client;

// What the skill window tells about a skill.
sealed partial class SkillWindow
{
    /// <summary>A skill on the board: all its levels, from the lowest.</summary>
    internal sealed record SkillChain(List<QelSkillDef> Levels, QelSavedCharacter Owner)
    {
        /// <summary>The highest that is learned.</summary>
        public QelSkillDef? Current { get; } = Levels.FindLast(level => Owner.learnedSkillIds.Contains(level.id));
        public QelSkillDef? Next { get; } = Levels.Find(level => !Owner.learnedSkillIds.Contains(level.id));
        public QelSkillDef Shown => Current ?? Next!;
        public int MostLevel => Levels[^1].skillLevel;
        public bool IsPassive => Shown.skillType == "passive";
        public bool Has(int skillId) => Current?.id == skillId || Next?.id == skillId;
    }

    static (string Title, string Body) BuildSkillTooltip(SkillChain chain)
    {
        var (current, shown) = (chain.Current, chain.Shown);
        string title = current != null ? $"{current.name}  [Cấp {current.skillLevel}/{chain.MostLevel}]"
            : $"{shown.name}  [Chưa học 0/{chain.MostLevel}]";
        string use = current != null && !chain.IsPassive ? "\n<color=#95b5d8><i>Kéo, chuột phải để gán phím, hoặc nhấp đúp để thi triển</i></color>"
            : "";
        return (title, FormatSkillInspectorRichVi(chain) + use);
    }

    static string FormatSkillInspectorRichVi(SkillChain chain)
    {
        const string Blue = "#8ecaff";
        var (s, current, next) = (chain.Shown, chain.Current, chain.Next);
        var lines = new List<string>
        {
            $"<color={Blue}>Loại:</color> {SkillNames.FormatSkillTypeVi(s)}  |  <color={Blue}>Vũ khí:</color> <color=#ffd87a>{WeaponFor(s)}</color>",
            $"<color={Blue}>Mục tiêu:</color> {FormatTargetScopeVi(s)}  |  <color={Blue}>Tầng Tuyệt kỹ:</color> Cấp {s.reqMasteryLevel}" +
                (s.spCost > 0 ? $"  |  <color={Blue}>Điểm KN:</color> {s.spCost:N0}" : ""),
        };
        if (ObjectionToArmsOf(s, chain.Owner) is { Length: > 0 } objection) lines.Add(objection);
        if (chain.IsPassive)
        {
            lines.Add($"<color={Blue}>Hiệu lực:</color> Bị động vĩnh viễn (tự động kích hoạt khi học)");
            if (FormatPassiveScopeNoteVi(s) is { Length: > 0 } scope) lines.Add($"<color=#b6dcff>{scope}</color>");
        }
        else
        {
            float cast = (s.prepMs + s.castMs) / 1000f;
            lines.Add(
                $"<color=#6ec8ff>Nội lực:</color> {s.mpCost:N0}{(s.hpCostPct > 0 ? $"  |  Sinh lực: <color=#ff727c>-{s.hpCostPct}%</color>" : "")}" +
                $"  |  <color={Blue}>Niệm:</color> {(cast > 0.01f ? $"{cast:0.##}s" : "Tức thời (0s)")}" +
                $"{(s.durMs > 0 ? $"  |  Thi triển: {s.durMs / 1000f:0.##}s" : "")}  |  <color={Blue}>Hồi:</color> {s.cooldownMs / 1000f:0.##}s");
            string reach = s.range > 1 ? $"Tầm đánh: {s.range.InMetres()}" : "", area = SkillReach.FormatAoeSummaryVi(s);
            if (area.Length > 0) reach += $"{(reach.Length > 0 ? "  |  " : "")}Phạm vi: {area}";
            if (reach.Length > 0) lines.Add($"<color={Blue}>{reach}</color>");
        }
        string head = current != null ? $"Chỉ số hiện tại (Cấp {current.skillLevel}/{chain.MostLevel}):" : "Chỉ số Cấp 1 (Chưa học):";
        lines.Add($"<color=#96f296>{head}</color> {NumbersOf(s)}");
        if (FormatPrereqSummaryVi(next ?? s) is { Length: > 0 } needs) lines.Add($"<color=#ffb870>Điều kiện tiên quyết:</color> {needs}");
        if (next != null)
        {
            CanLearn(chain.Owner, next, out string reason);
            lines.Add($"<color=#ffe27a>Cấp kế (Cấp {next.skillLevel}/{chain.MostLevel}):</color> {reason}  "
                + $"•  <color=#ffd866>{next.spCost:N0} Điểm KN</color>");
            lines.Add($"<color=#d8f5a2>→ Chỉ số Cấp {next.skillLevel}:</color> {NumbersOf(next)}{WiderReach(s, next)}");
        }
        else lines.Add("<color=#7ce88c>Đã đạt cấp tối đa (MAX)</color>");
        if (s.desc.Length > 0) lines.Add($"<color=#c8c5ba>Mô tả: {s.desc.Replace('\r', ' ').Replace('\n', ' ').Trim()}</color>");
        return string.Join('\n', lines);
    }

    internal static string NumbersOf(QelSkillDef skill) => SkillNumbers.FormatSkillStatsVi(skill, World.Stats);

    /// <summary>Whom the next level reaches, if that is what it changes.</summary>
    static string WiderReach(QelSkillDef shown, QelSkillDef next) =>
        SkillReach.FormatAoeSummaryVi(next) is { Length: > 0 } area && area != SkillReach.FormatAoeSummaryVi(shown) ? $" | Phạm vi: {area}" : "";

    /// <summary>
    /// Why the hero cannot use the skill as he is dressed: it needs another weapon, or one that his armour forbids. Empty when he can.
    /// </summary>
    internal static string ObjectionToArmsOf(QelSkillDef skill, QelSavedCharacter owner)
    {
        string objection = ObjectionOfArmour(skill, owner);
        if (objection.Length == 0) World.Combat.ValidateWeaponAndShield(skill, out objection);
        return objection.Length > 0 ? $"<color=#ff9a80>{objection}</color>" : "";
    }

    static string ObjectionOfArmour(QelSkillDef skill, QelSavedCharacter owner)
    {
        if (skill.reqWeapon1 is < Arms.OneHandSword or > Arms.ClericRod) return "";
        string first = GearRules.ObjectionToArms(owner, skill.reqWeapon1, QelCombatSystem.WeaponName(skill.reqWeapon1));
        return skill.reqWeapon2 is >= Arms.OneHandSword and <= Arms.ClericRod
            && GearRules.ObjectionToArms(owner, skill.reqWeapon2, "").Length == 0 ? "" : first;
    }

    static string WeaponFor(QelSkillDef s)
    {
        string weapon = s.reqShield && s.reqWeapon1 == QelSkillDef.AnyWeapon ? "Khiên"
            : FormatWeaponReqVi(s.reqWeapon1, s.reqWeapon2) + (s.reqShield ? " + Khiên" : "");
        return s.reqWeaponStay && s.reqWeapon1 != QelSkillDef.AnyWeapon ? weapon + " (Giữ vũ khí)" : weapon;
    }

    internal static bool CanLearn(QelSavedCharacter ch, QelSkillDef skill, out string reason) =>
        QelCombatSystem.GetSkillLearnOrUpgradeState(ch, skill, out _, out _, out _, out _, out reason);
}
