namespace Records;

public record QelQuestsCatalogJson
{
    public QelQuestDef[] quests = [];
}

public record QelQuestDef
{
    public int id;
    public string code = "", title = "";
    public int minLevel;
    public int race;   // negative for any
    public int prereqQuestId;
    public string giverNpcCode = "", deliverNpcCode = "";

    /// <summary>"kill" or "talk".</summary>
    public string questType = "";
    public int targetMobId, targetCount;
    public string objectiveText = "";
    public string offerDialogue = "", progressDialogue = "", completeDialogue = "";

    // Rewards
    public int expReward, spReward, goldReward;
    public int invSlotExpansion;
    public QelQuestRewardItem[] itemRewards = [];
}

public record QelQuestRewardItem
{
    public int itemId, count;
}

public record QelLevelTableJson
{
    public QelLevelEntry[] levels = [];
}

/// <summary>What it takes to leave a level.</summary>
public record QelLevelEntry
{
    public int level;
    public long expMax;
    public long expMastery;   // skill points that raise a mastery to this level
    public int spExpMax;   // skill experience for one skill point
    public long jobExpTrader, jobExpRobber, jobExpHunter;
}
