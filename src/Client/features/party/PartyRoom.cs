namespace Client;

/// <summary>A party, also while it still looks for members.</summary>
sealed class PartyRoom
{
    public int roomId;
    public string title = "", leader = "", purpose = "Luyện cấp";
    public QelCityDef? city;
    public int leaderRace, minLv = 1, maxLv = 100, maxMembers = 8;
    public bool expShare, itemShare, allowMemberInvite = true;
    public bool isSample;   // its title is ours, not a player's, and follows the language
    public readonly List<QelPartyMemberInfo> members = [];

    /// <summary>Its title within a sentence.</summary>
    public string Called => isSample ? title : PlayerText.Name(title);

    public bool IsFull => members.Count >= maxMembers;

    /// <summary>Who shares experience may be eight, who doesn't four.</summary>
    public void ShareExp(bool shares) => (expShare, maxMembers) = (shares, shares ? 8 : 4);
    public bool MayHuntApart => members.Count <= 4;

    public void Remove(string memberName) => members.RemoveAll(member => member.name == memberName);
}

/// <summary>Somebody in a party, the player included.</summary>
public sealed class QelPartyMemberInfo
{
    public string name = "", role = "", guild = "";   // the role is only what he is called
    internal FightingStyle style;
    public int level = 1, race, gender, portraitIndex = 1;
    public float hpPct = 1, mpPct = 1;   // 0..1

    // Where it is, and how far from the player.
    public QelCityDef? city;
    public Vector3 worldPos, patrolHomePos;
    public bool hasWorldPos, isNear = true;
    public float patrolAngle, distanceToPlayer, farawayRatio;

    internal static QelPartyMemberInfo MakePlayerPartyMember(QelSavedCharacter ch) => new()
    {
        name = ch.characterName, level = ch.level, race = ch.race, gender = ch.gender, portraitIndex = Math.Clamp(ch.bodyIndex + 1, 1, Faces.Count),
        role = RoleOf(ch), style = Races.IsEuropean(ch.race) ? FightingStyle.Wizard : FightingStyle.Plain, guild = ch.guildName ?? "",
        hpPct = ch.hp / MathF.Max(ch.maxHp, 1), mpPct = ch.mp / MathF.Max(ch.maxMp, 1),
    };

    internal static string RoleOf(QelSavedCharacter? ch) =>
        ch == null ? "Thành viên" : Races.IsEuropean(ch.race) ? "Chiến Binh / Pháp Sư" : "Hiệp Khách Trung Hoa";
}
