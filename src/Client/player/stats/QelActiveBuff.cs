namespace Client;

/// <summary>
/// Something that helps, or covers, the player for a while. A negative <see cref="QelSavedActiveBuff.skillId"/> marks what came from an item:
/// see <see cref="ItemBuffs"/>.
/// </summary>
public sealed class QelActiveBuff : QelSavedActiveBuff
{
    // A wall takes blows in place of its owner, of one kind each, and costs MP while it stands.
    public bool isWallShield, isPhysicalWall;
    public int wallShieldHp, wallShieldMaxHp;
    public int wallMpDrainPerTick;
    public float wallUpkeepIntervalSec, wallUpkeepTimer;
    public string wallDefenseEfp = "", wallDefenseSfx = "";

    /// <summary>Time that is not yet taken off: what lasts for hours is counted in whole seconds, for months in minutes.</summary>
    public float subSecAccum;

    /// <summary>The skill that gave it; null when it came from an item.</summary>
    public QelSkillDef? Skill => skillId > 0 ? QelWorldDatabase.Instance.GetSkill(skillId) : null;

    /// <summary>The item that gave it, known by its picture; null when it came from a skill.</summary>
    QelGameItemDef? Item => skillId < 0 && icon.Length > 0 ? Array.Find(QelWorldDatabase.Instance.Items, item => item.icon == icon) : null;

    /// <summary>What the player reads: the name that was saved is in the language of that day.</summary>
    public string Title => Skill is { name.Length: > 0 } skill ? skill.name
        : skillId != ItemBuffs.ResurrectionCharm && Item is { } item ? item.name : name;

    public string About => Skill is { desc.Length: > 0 } skill ? skill.desc
        : skillId == ItemBuffs.Balloon && Item is { desc.Length: > 0 } balloon ? balloon.desc : desc;
}

/// <summary>The ids under which items leave buffs.</summary>
public static class ItemBuffs
{
    public const int DamageAbsorbScroll = -994, Balloon = -985, TimedTicket = -986, SkillExpTicket = -987;
    public const int RageTime = -984, Speed = -991, GreatSpeed = -992, DamageScroll = -993, MostHp = -995, MostMp = -996, ResurrectionCharm = -997,
        Detection = -998, MagicCube = -988, GoodArrows = -989;
}
