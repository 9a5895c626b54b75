/*
 * Copies a character's JSON field by field from fixed lists of names, so that what is not listed
 * falls away. The public Keep starts with the names of the character itself; the private one calls
 * itself for lists of records, whose own names it finds in Inside under the name of the list.
 * Other values go through Shortened, which rounds or clones them. The result is built of new
 * nodes, because a JsonNode can have one parent, and what was sent stays unchanged.
 */
using System.Text.Json.Nodes;

namespace TestService;

/// <summary>
/// What the service knows of a character. It reads him into records of its own and gives back their fields: whatever else a client sends is
/// gone, and so are decimals beyond the third; a client that relied on them shows its fault.
/// </summary>
static class CharacterFields
{
    /// <summary>
    /// Names are matched exactly, case included, and their order here is the order in the result. A
    /// new plain field needs its name here and nothing more. A new list of records also needs an
    /// entry in Inside; without one it is cloned whole, as friends is, with unknown fields and long
    /// decimals left in.
    /// </summary>
    const string Character = """
        characterName serverName race gender charRefId bodyIndex heightIndex volumeIndex armorIndex weaponId shieldId headItemId
        shoulderItemId chestItemId legsItemId handsItemId feetItemId earringItemId necklaceItemId ring1ItemId ring2ItemId avatarHatId
        avatarDressId avatarAttachId avatarSpiritId avatarFlagId jobSuitId jobType jobAlias traderLevel traderExp hunterLevel hunterExp
        thiefLevel thiefExp jobWantedPoints jobTradeRunsCompleted jobThievesKilled jobCaravansRobbed activeTransportItemId
        activeTransportHp transportFollowEnabled jobLeaveCooldownEndUtcTicks jobPenaltyEndUtcTicks lastDetachedJobType
        jobWeeklyDonationGold jobWeeklyContributionPts jobWeeklyRewardClaimedWeek tradeCargo orimBalance guildName guildLevel
        guildPoints guildNotice academyName honorPoints lastDeathCityId lastDeathX lastDeathY lastDeathZ lastReturnCityId lastReturnX
        lastReturnY lastReturnZ reverseBookmarks friends blockedPlayers letters seededDefaultLetters collectedTalismans
        claimedCollectionThemes learnedRecipeIds activePetItemId activeAttackPetItemId activeGrabPetItemId activeMountItemId
        stallBoothItemId stallColorIndex autoPotHpPct autoPotMpPct autoPotCurePill autoPotVigor autoPotVigorPct autoPotPetHgp
        autoPotPetHgpPct petAutoHpEnabled petAutoHpPct petAutoCureEnabled petAutoReviveEnabled petAutoRecallEnabled petEquipClawId
        petEquipScaleId petEquipSaddleId petEquipTattoId petAutoSkillMask weaponQuickSlots autoHuntPickup autoLootSyncPet
        autoLootPriority autoLootStopWhenFull autoLootRange autoLootGold autoLootWeapon autoLootArmor autoLootAccessory autoLootPotion
        autoLootPillScroll autoLootAlchemy autoLootMisc autoLootNormalEquip autoLootBlueEquip autoLootSealEquip autoLootMinDegree
        autoHuntUseSkills autoHuntBasicAttack autoHuntUseBuffs autoHuntBuffOnly autoHuntPartyRange autoHuntAutoBerserk
        autoHuntBerserkMode autoHuntResurrectMode autoHuntReturnMode autoHuntRepairMode autoHuntUseEnergyOfLife autoHuntReturnLowPot10
        autoHuntWalkBackCenter autoHuntMovePetInvWhenFull autoHuntAttackPillars autoPartyAutoAccept autoPartyShareMode
        autoScrollSpeedDrug autoScrollDetectStealth autoHuntAutoZuzazo autoPartyBuffEnabled autoPartyBuffPriority autoAttackSkillIds
        autoSupportSkillIds autoPrimaryWeaponItemId autoSecondaryWeaponItemId autoPotHpItemId autoPotMpItemId autoPotVigorItemId
        autoPotPillItemId autoBuyPotions autoBuyPotionBatchQty autoRepairRemote equipDurabilityPct autoReturnEmergency autoReturnHpPct
        autoHuntRadius petHgp petCustomName attackPetCustomName grabPetCustomName attackPetLevel grabPetRentalDays grabPetExpireUtcTicks
        petAutoGrabEnabled petGrabAllScope petLootGold petLootEquip petLootPotion petLootMisc petCombatEnabled petAggressive petExpPct
        petInventory trackedQuestId extraInvSlots mallInvSlots berserkPoints storageGold storageItems level hp maxHp mp maxMp exp maxExp
        sp spExp strPoints intPoints statPoints gold cityId resurrectCityId hasWorldPos posX posY posZ yawDeg masteries learnedSkillIds
        inventory equippedMeta quickSlots quickSlotsLayoutVersion quests activeBuffs deleteCompleteUtcTicks
        """;

    /// <summary>
    /// Must stand above Inside: static fields are initialised from top to bottom, and further down
    /// it would still be null when the dictionary takes it for its three lists of items. Of its
    /// names, magicOpts and socketStones are lists with entries of their own.
    /// </summary>
    static readonly string[] Item = Split("itemId count optLevel whitePct whiteStats magicOpts socketSlotCount socketStones");

    /// <summary>Fields of the records inside, by the list that holds them.</summary>
    static readonly Dictionary<string, string[]> Inside = new()
    {
        ["tradeCargo"] = Split("itemId originCityId count unitBuyPrice isStolen"),
        ["reverseBookmarks"] = Split("name cityId x y z"),
        ["letters"] = Split("""
            id sender senderRace title body receivedTime isRead attachGold attachOrim attachItemId attachItemCount attachmentClaimed
            """),
        ["masteries"] = Split("masteryId level"),
        ["inventory"] = Item, ["storageItems"] = Item, ["petInventory"] = Item,
        ["equippedMeta"] = Split("slotKey optLevel whitePct whiteStats magicOpts socketSlotCount socketStones"),
        ["magicOpts"] = Split("statKey nameVi fmtVi value"),
        ["socketStones"] = Split("slotIndex stoneItemId stoneCode skillLevel statKey nameVi effectVi value"),
        ["quickSlots"] = Split("slot kind refId"),
        ["quests"] = Split("questId state progress"),
        ["activeBuffs"] = Split("""
            skillId name desc icon remainingSec totalSec isPaused overlapSlot buffFamily tierRank defBonus magDefBonus dmgBonus
            magDmgBonusPct speedBonusPct mpShieldPct phyAbsorbPct hpBonus mpBonus phyDmgBonusPct blockBonus critBonus rangeBonus
            hitRateBonus evadeBonus reflectDmgPct manaReducePct magAtkBonus hpPctPenalty critResistPct statusResistPct aggroModPct
            mpStealPct retaliateStunChance hasNoise noiseProtectMaxLv noiseProtectTier regenSpeedBonusPct isHarmonyFieldBuff isDisguise
            isImbue isPhyAtkOnly hwanTimeBonusSec strBonus intBonus expBonusPct spBonusPct magAbsorbPct
            """),
    };

    static readonly string[] OfCharacter = Split(Character);

    /// <summary>
    /// A null separator splits at white space, line breaks included, so the lists above may be
    /// wrapped freely. The cast picks the overload, and empty pieces from runs of blanks are
    /// dropped.
    /// </summary>
    static string[] Split(string names) => names.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    public static JsonObject Keep(JsonNode character) => Keep(character.AsObject(), OfCharacter);

    /// <summary>
    /// With the names of an item, {"itemId":7,"a":1,"magicOpts":[{"statKey":"s","b":2}]} becomes
    /// {"itemId":7,"magicOpts":[{"statKey":"s"}]}: the inner list is cut by its own names.
    /// </summary>
    static JsonObject Keep(JsonObject sent, string[] fields)
    {
        var kept = new JsonObject();
        foreach (string field in fields)
        {
            // A missing field and a JSON null both read as null here, so neither appears in the
            // result.
            if (sent[field] is not { } value) continue;
            // Elements of a listed array must be objects; a null or a plain value among them
            // throws. If the field holds something other than an array, it is copied like a plain
            // value.
            kept[field] = value is JsonArray list && Inside.TryGetValue(field, out string[]? inside)
                ? new JsonArray([.. list.Select(one => (JsonNode)Keep(one!.AsObject(), inside))])
                : Shortened(value);
        }
        return kept;
    }

    /// <summary>
    /// 1.23456 becomes 1.235. Whole numbers are cloned and do not pass through double, which would
    /// cost long ones, such as tick counts, their last digits. The kind is checked as well because
    /// a text or an object may contain a dot; these are cloned as they are.
    /// </summary>
    static JsonNode Shortened(JsonNode value) =>
        value.ToJsonString() is var text && text.Contains('.') && value.GetValueKind() == System.Text.Json.JsonValueKind.Number
            ? Math.Round(value.GetValue<double>(), 3) : value.DeepClone();
}
