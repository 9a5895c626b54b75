/*
 * Composes the texts shown about a party member: the toast after choosing one, and the title and
 * body of the card's tooltip. Chosen and About tell three cases apart, and test isNear first, so a
 * member marked near is called near whatever the distance says. Nothing is stored; each call reads
 * the member afresh.
 */
namespace Client;

/// <summary>What the party's frame tells about a member.</summary>
static class PartyTexts
{
    /// <summary>
    /// In raw party units, so the border lies at 2500 displayed metres; exactly 5000 still counts
    /// as the same land.
    /// </summary>
    const float OtherLand = 5000;

    public static bool IsAbroad(QelPartyMemberInfo member) => member.distanceToPlayer > OtherLand;

    /// <summary>Parties count two units a metre.</summary>
    public static int Metres(QelPartyMemberInfo member) => Scalar.Round(member.distanceToPlayer * 0.5f);

    public static string Chosen(QelPartyMemberInfo member)
    {
        string name = PlayerText.Name(member.name);
        return member.isNear ? $"Đã chọn đồng đội: {name} (Ở gần • {Metres(member)}m)"
            : IsAbroad(member) ? $"Đồng đội {name} đang ở khu vực khác ({member.city?.name}) — ngoài tầm hỗ trợ!"
            : $"Đồng đội {name} đang ở xa ({Metres(member)}m) — ngoài tầm hỗ trợ!";
    }

    public static string Title(QelPartyMemberInfo member, bool isLeader) =>
        isLeader ? $"★ {PlayerText.Name(member.name)} (Đội trưởng • Cấp {member.level})" : $"{PlayerText.Name(member.name)} (Cấp {member.level})";

    public static string About(QelPartyMemberInfo member)
    {
        string race = Races.NameOf(member.race);
        string guild = QelLocalization.TranslateUiText(member.guild);
        // The line break belongs to the guild line itself, so a member without a guild leaves no
        // empty row.
        if (guild.Length > 0) guild = $"\nBang hội: <color=#ffd866>{PlayerText.Name(guild)}</color>";
        string place = member.isNear ? $"<color=#78ff9c>● Đang ở gần ({Metres(member)}m — Nhận chia KN & Buff)</color>"
            : IsAbroad(member) ? $"<color=#88b0e8>○ Khác khu vực ({member.city?.name}) — Ngoài tầm hỗ trợ</color>"
            : $"<color=#88b0e8>○ Đang ở xa ({Metres(member)}m) — Ngoài tầm hỗ trợ</color>";
        // Shares become whole percentages, 0.35 giving 35%; for a member who is not near, no
        // figures are shown at all.
        string vitals = member.isNear
            ? $"Sinh lực: <color=#ff7878>{MathF.Round(member.hpPct * 100)}%</color>   •   Nội lực: "
                + $"<color=#78c8ff>{MathF.Round(member.mpPct * 100)}%</color>"
            : "<color=#9aa4b2>Sinh lực / Nội lực: Tạm dừng cập nhật (Ở xa)</color>";
        // Looked up on each call, so the hint names the key bound at that moment.
        string key = QelKeybindStore.LabelOf("party");
        string hint = member.isNear ? $"<color=#88ff99>Nhấp chọn • Nhấp đúp mở Tổ đội ({key})</color>"
            : $"<color=#88d8ff>Chuột phải để Tập hợp gần bạn • Nhấp đúp mở Tổ đội ({key})</color>";
        return $"Chủng tộc: {race}  •  Vai trò: {member.role}{guild}\n{place}\n{vitals}\n{hint}";
    }
}
