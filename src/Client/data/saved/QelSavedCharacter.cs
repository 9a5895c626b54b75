using System.Text.Json.Serialization;

namespace Client;

/// <summary>
/// One character as it stands in the profile file and travels to the online service. The world changes this very object in place. Fields are
/// written in this order under these names: both are the file format, as is every default, which older files rely on. The service gives back
/// only the fields that it knows: what it need not know stands beside the character, in <see cref="QelSaveAccountStore"/>.
/// </summary>
public sealed class QelSavedCharacter
{
    // Who it is
    public string characterName = "";
    public string serverName = "Vantorra";
    public int race;   // QelRace: 0 China, 1 Europe
    public int gender;   // QelGender: 0 Male, 1 Female
    public int charRefId;
    public int bodyIndex;
    public int heightIndex;
    public int volumeIndex;
    public int armorIndex;

    // What it wears: item ids, 0 = nothing
    public int weaponId;
    public int shieldId;
    public int headItemId;
    public int shoulderItemId;
    public int chestItemId;
    public int legsItemId;
    public int handsItemId;
    public int feetItemId;
    public int earringItemId;
    public int necklaceItemId;
    public int ring1ItemId;
    public int ring2ItemId;
    public int avatarHatId;
    public int avatarDressId;
    public int avatarAttachId;
    public int avatarSpiritId;
    public int avatarFlagId;
    public int jobSuitId;

    // Trade jobs
    public int jobType;
    public string jobAlias = "";
    public int traderLevel = 1;
    public long traderExp;
    public int hunterLevel = 1;
    public long hunterExp;
    public int thiefLevel = 1;
    public long thiefExp;
    public int jobWantedPoints;
    public int jobTradeRunsCompleted;
    public int jobThievesKilled;   // as a hunter
    public int jobCaravansRobbed;
    public int activeTransportItemId;
    public int activeTransportHp;
    public bool transportFollowEnabled = true;
    public long jobLeaveCooldownEndUtcTicks;   // UTC ticks until which a job cannot be left again; 0 = none
    public long jobPenaltyEndUtcTicks;   // UTC ticks until which the job-change penalty lasts; 0 = none
    public int lastDetachedJobType;
    public long jobWeeklyDonationGold;
    public long jobWeeklyContributionPts;
    public int jobWeeklyRewardClaimedWeek;   // number of the week whose hunter reward was last claimed
    public List<QelTradeCargoEntry> tradeCargo = [];

    // Guild, academy, honour
    public int orimBalance;
    public string guildName = "";
    public int guildLevel = 1;
    public int guildPoints;
    public string guildNotice = "";
    public string academyName = "";
    public int honorPoints;

    // Places to return to
    public int lastDeathCityId;
    public float lastDeathX;
    public float lastDeathY;
    public float lastDeathZ;
    public int lastReturnCityId;
    public float lastReturnX;
    public float lastReturnY;
    public float lastReturnZ;
    public List<QelReverseBookmark> reverseBookmarks = [];

    // People and letters
    public List<string> friends = [];
    public List<string> blockedPlayers = [];
    public List<QelLetterEntry> letters = [];
    public bool seededDefaultLetters;

    // Collections and recipes
    public List<int> collectedTalismans = [];
    public List<string> claimedCollectionThemes = [];
    public List<int> learnedRecipeIds = [];

    // Companions that are out
    public int activePetItemId;
    public int activeAttackPetItemId;
    public int activeGrabPetItemId;
    public int activeMountItemId;

    // Stall
    public int stallBoothItemId;
    public int stallColorIndex;

    // Drinking by itself, percents of the maximum
    public int autoPotHpPct = 60;
    public int autoPotMpPct = 35;
    public bool autoPotCurePill = true;
    public bool autoPotVigor;
    public int autoPotVigorPct = 30;
    public bool autoPotPetHgp = true;
    public int autoPotPetHgpPct = 40;

    // The attack pet looks after itself
    public bool petAutoHpEnabled = true;
    public int petAutoHpPct = 60;
    public bool petAutoCureEnabled = true;
    public bool petAutoReviveEnabled = true;
    public bool petAutoRecallEnabled;

    // Gear of the attack pet
    public int petEquipClawId;
    public int petEquipScaleId;
    public int petEquipSaddleId;
    public int petEquipTattoId;
    public int petAutoSkillMask = 15;   // bit mask of the attack pet skills cast automatically (default: the four lowest bits)

    // Weapon keys F1 to F4, always four: item ids, 0 = empty
    public int[] weaponQuickSlots = new int[4];

    // Loot of the Auto Bot
    public bool autoHuntPickup = true;
    public bool autoLootSyncPet = true;
    public bool autoLootPriority = true;
    public bool autoLootStopWhenFull = true;
    public int autoLootRange = 150;   // auto-loot search range (world units)
    public bool autoLootGold = true;
    public bool autoLootWeapon = true;
    public bool autoLootArmor = true;
    public bool autoLootAccessory = true;
    public bool autoLootPotion = true;
    public bool autoLootPillScroll = true;
    public bool autoLootAlchemy = true;
    public bool autoLootMisc = true;
    public bool autoLootNormalEquip = true;
    public bool autoLootBlueEquip = true;
    public bool autoLootSealEquip = true;
    public int autoLootMinDegree;

    // How the Auto Bot fights
    public bool autoHuntUseSkills = true;
    public bool autoHuntBasicAttack;
    public bool autoHuntUseBuffs = true;
    public bool autoHuntBuffOnly;
    public bool autoHuntPartyRange;
    public bool autoHuntAutoBerserk = true;
    public int autoHuntBerserkMode;   // which targets trigger automatic berserk, 0 to 4 (0 any target, 4 never)

    // What the Auto Bot does when things go wrong
    public int autoHuntResurrectMode;
    public int autoHuntReturnMode;
    public int autoHuntRepairMode;
    public bool autoHuntUseEnergyOfLife = true;
    public bool autoHuntReturnLowPot10;
    public bool autoHuntWalkBackCenter = true;
    public bool autoHuntMovePetInvWhenFull = true;
    public bool autoHuntAttackPillars;

    // Party settings of the Auto Bot
    public bool autoPartyAutoAccept;
    public int autoPartyShareMode;

    // Scrolls used by themselves
    public bool autoScrollSpeedDrug;
    public bool autoScrollDetectStealth;
    public bool autoHuntAutoZuzazo = true;
    public bool autoPartyBuffEnabled = true;
    public List<string> autoPartyBuffPriority = [];

    // Skills and weapons of the Auto Bot
    public List<int> autoAttackSkillIds = [];
    public List<int> autoSupportSkillIds = [];
    public int autoPrimaryWeaponItemId;
    public int autoSecondaryWeaponItemId;

    // Potions of the Auto Bot; 0 = chosen by itself
    public int autoPotHpItemId;
    public int autoPotMpItemId;
    public int autoPotVigorItemId;
    public int autoPotPillItemId;
    public bool autoBuyPotions;
    public int autoBuyPotionBatchQty = 50;
    public bool autoRepairRemote;

    // Repair and emergency return
    public int equipDurabilityPct = 100;
    public bool autoReturnEmergency;
    public int autoReturnHpPct = 15;
    public int autoHuntRadius = 180;   // search radius (world units)

    // Companions: state and settings
    public int petHgp = 1000;
    public string petCustomName = "";
    public string attackPetCustomName = "";
    public string grabPetCustomName = "";
    public int attackPetLevel = 1;
    public int grabPetRentalDays = 28;
    public long grabPetExpireUtcTicks;   // UTC ticks when the pick-up pet's rental ends; 0 = not started
    public bool petAutoGrabEnabled = true;
    public bool petGrabAllScope;
    public bool petLootGold = true;
    public bool petLootEquip = true;
    public bool petLootPotion = true;
    public bool petLootMisc = true;
    public bool petCombatEnabled = true;
    public bool petAggressive = true;
    public int petExpPct;   // attack pet experience towards the next level in hundredths of a percent, 0 to 9999
    public List<QelInvItemEntry> petInventory = [];

    // Quests and bag size
    public int trackedQuestId;
    public int extraInvSlots;   // bag slots added by completed expansion quests, 0 to 22
    public int mallInvSlots;   // bag slots added by item-mall purchases, 0 to 42

    // Berserk and storage
    public int berserkPoints;   // berserk gauge points, 0 to 500 (100 points = one orb)
    public long storageGold;
    public List<QelInvItemEntry> storageItems = [];

    // Level and numbers
    public int level = 1;
    public float hp = 200;
    public float maxHp = 200;
    public float mp = 200;
    public float maxMp = 200;
    public long exp;
    public long maxExp = 118;
    public int sp;
    public int spExp;
    public int strPoints = 20;
    public int intPoints = 20;
    public int statPoints;
    [JsonPropertyName("gold")] public Purse Purse = new();   // it alone changes the gold

    // Where it is
    public int cityId;
    public int resurrectCityId;
    public bool hasWorldPos;
    public float posX;
    public float posY;
    public float posZ;
    public float yawDeg;

    // What it knows, carries and does
    public List<QelLearnedMastery> masteries = [];
    public List<int> learnedSkillIds = [];
    public List<QelInvItemEntry> inventory = [];
    public List<QelItemInstanceMeta> equippedMeta = [];
    public List<QelQuickSlotEntry> quickSlots = [];
    public int quickSlotsLayoutVersion;
    public List<QelQuestProgressEntry> quests = [];
    public List<QelSavedActiveBuff> activeBuffs = [];

    // Deletion
    public long deleteCompleteUtcTicks;   // UTC ticks when a requested deletion completes; 0 = not pending

    internal long gold => Purse.Gold;   // a public one would move it to the front of the file
    public bool IsPendingDelete => deleteCompleteUtcTicks > 0;

    /// <summary>Deleted for good: his time is over.</summary>
    public bool IsOver => IsPendingDelete && deleteCompleteUtcTicks <= Clock.UtcNow.Ticks;

    /// <summary>Null for a quest that was never taken, or was given up.</summary>
    public QelQuestProgressEntry? ProgressOf(int questId) => quests.Find(entry => entry.questId == questId);
}
