namespace Client;

/// <summary>How a party is run, as its leader is writing it down: nothing of it counts before he confirms.</summary>
sealed class PartyTerms
{
    public string Title = "", Purpose = "Luyện cấp";
    public int MinLevel = 1, MaxLevel = 90;
    public bool SharesExp = true, SharesItems = true, MembersInvite = true;

    /// <summary>What is usual for a hero of that level.</summary>
    public static PartyTerms For(int level) => new()
    {
        Title = QelLocalization.TranslateUiText($"PT Farm Cấp {level} — 8/8 Auto Share"),
        MinLevel = Math.Max(level - 10, 1), MaxLevel = Math.Min(level + 10, PartySearch.HighestLevel),
    };

    public static PartyTerms Of(PartyRoom room) => new()
    {
        Title = room.title, Purpose = room.purpose, MinLevel = room.minLv, MaxLevel = room.maxLv, SharesExp = room.expShare,
        SharesItems = room.itemShare, MembersInvite = room.allowMemberInvite,
    };

    /// <summary>Nobody has to leave for it.</summary>
    public void ApplyTo(PartyRoom room)
    {
        room.title = Title;
        room.purpose = Purpose;
        room.minLv = MinLevel;
        room.maxLv = MaxLevel;
        room.itemShare = SharesItems;
        room.allowMemberInvite = MembersInvite;
        room.ShareExp(SharesExp);
        room.maxMembers = Math.Max(room.maxMembers, room.members.Count);
    }
}
