/*
 * Decides whether a skill can be learned, and learns it. GetSkillLearnOrUpgradeState checks the
 * earlier skill, the required groups, the character's level, the mastery and the points, in that
 * order, and changes nothing on the character. TryLearnSkill asks it first, then pays, adds the
 * skill and the free ones chained to it, and puts it in place of the one it follows. Celebrate
 * ends the work by recalculating and saving, for masteries too.
 */
namespace Client;

// Which skills can be learned, and learning them. The skill window asks these rules for every button.
public sealed partial class QelCombatSystem
{
    /// <summary>
    /// Bounds the walk along the chain, so that skills which point back at each other cannot keep
    /// it going forever.
    /// </summary>
    const int LongestChain = 8;

    Node? _learnedLight;

    static QelWorldHudUI Hud => QelWorldManager.ActiveHud;

    /// <param name="groupSkillName">What the player knows the group as.</param>
    public static bool HasLearnedGroupLevel(QelSavedCharacter character, QelWorldDatabase world, int groupId, int minLevel, out string groupSkillName)
    {
        // Set before the search, so the name is there for the refusal as well. It is taken from
        // the group's first skill, and an empty group goes by its number.
        groupSkillName = world.GetSkillsByGroup(groupId) is [var first, ..] ? first.name : $"Kỹ năng #{groupId}";
        foreach (int id in character.learnedSkillIds)
            if (world.GetSkill(id) is { } skill && skill.groupId == groupId && skill.skillLevel >= minLevel) return true;
        return false;
    }

    /// <param name="missingText">The first group that is missing.</param>
    public static bool AreSkillGroupPrereqsMet(QelSavedCharacter? character, QelSkillDef? skill, out string missingText)
    {
        missingText = "";
        // The second group is asked for only when the first is met, so the text names one group at
        // a time.
        return character != null && skill != null && Knows(skill.reqGroupId, skill.reqGroupLevel, ref missingText)
            && Knows(skill.reqGroupId2, skill.reqGroupLevel2, ref missingText);

        bool Knows(int group, int level, ref string missing)
        {
            // A group or level below 1 means that nothing is required.
            if (group < 1 || level < 1 || HasLearnedGroupLevel(character, QelWorldDatabase.Instance, group, level, out string name)) return true;
            missing = $"Cần học {name} Cấp {level} trước!";
            return false;
        }
    }

    /// <summary>Stops at the first thing that is missing; its flag and the reason tell which.</summary>
    public static bool GetSkillLearnOrUpgradeState(QelSavedCharacter? character, QelSkillDef? skill, out bool prereqOk, out bool mastOk,
        out bool spOk, out bool capOk, out string reason)
    {
        (prereqOk, mastOk, spOk, capOk, reason) = (false, true, true, true, "Không hợp lệ");
        if (character == null || skill == null) return false;
        if (!KnowsPreviousSkill(character, skill, out reason) || !AreSkillGroupPrereqsMet(character, skill, out reason)) return false;
        prereqOk = true;
        int needed = skill.reqMasteryLevel, mastery = MasteryLevel(character, skill.masteryId);
        // Flags after the first failure stay true without having been checked: with too low a
        // mastery and no points, mastOk is false but spOk is still true.
        if (!(capOk = HighestSingleMastery(character) >= needed)) reason = $"Cần Nhân vật Cấp {needed}";
        else if (!(mastOk = mastery >= needed)) reason = $"Cần Tuyệt kỹ Cấp {needed} (hiện Cấp {mastery})";
        else if (!(spOk = character.sp >= skill.spCost)) reason = $"Thiếu Điểm KN (cần {skill.spCost}, còn {character.sp})";
        else
        {
            reason = "Sẵn sàng học";
            return true;
        }
        return false;
    }

    static bool KnowsPreviousSkill(QelSavedCharacter character, QelSkillDef skill, out string reason)
    {
        reason = "";
        // An id of 0 or less asks for no earlier skill.
        if (skill.reqSkillId <= 0 || character.learnedSkillIds.Contains(skill.reqSkillId)) return true;
        var world = QelWorldDatabase.Instance;
        var previous = world.GetSkill(skill.reqSkillId);

        // What nobody sees and nothing costs came along with an earlier level.
        if (previous is { spCost: 0, uiRow: < 0 } && HasLearnedGroupLevel(character, world, skill.groupId, Math.Max(1, skill.skillLevel - 1), out _))
            return true;
        reason = $"Cần học {previous?.name ?? "cấp trước"} Cấp {skill.reqSkillLevel}";
        return false;
    }

    public bool TryLearnSkill(int skillId)
    {
        if (PlayerData is not { } character || QelWorldDatabase.Instance.GetSkill(skillId) is not { } skill) return false;
        // The rules below do not look at whether the skill is already known; without this line a
        // second call would take the points again and add the id twice.
        if (character.learnedSkillIds.Contains(skillId)) return false;
        if (!GetSkillLearnOrUpgradeState(character, skill, out _, out _, out _, out _, out string reason))
        {
            QelWorldManager.Tell(reason);
            return false;
        }
        character.sp -= skill.spCost;
        character.learnedSkillIds.Add(skillId);
        LearnFreeChain(character, skill);
        if (skill.reqSkillId > 0) UseInsteadOf(character, skill.reqSkillId, skillId);
        Celebrate(new(1, 0.9f, 0.45f), $"<color=#ffe878>Đạt được kỹ năng [{skill.name}] (Cấp {skill.skillLevel})!</color>");
        return true;
    }

    static void LearnFreeChain(QelSavedCharacter character, QelSkillDef skill)
    {
        // A skill that costs points is passed over but does not end the walk: free ones behind it
        // are still learned. It ends where no next skill is found, or after eight links.
        for (int links = 0; links < LongestChain && QelWorldDatabase.Instance.GetSkill(skill.chainNextId) is { } next; links++)
        {
            if (next.spCost == 0 && !character.learnedSkillIds.Contains(next.id)) character.learnedSkillIds.Add(next.id);
            skill = next;
        }
    }

    /// <summary>On the keys, and where the bot looks.</summary>
    static void UseInsteadOf(QelSavedCharacter character, int oldSkillId, int newSkillId)
    {
        foreach (var slot in character.quickSlots) if (slot.kind == "skill" && slot.refId == oldSkillId) slot.refId = newSkillId;
        // The new skill takes the old one's place in the list, so the order stays; a list without
        // the old skill is left alone.
        foreach (var skills in new[] { character.autoAttackSkillIds, character.autoSupportSkillIds })
            if (skills.IndexOf(oldSkillId) is >= 0 and int place) skills[place] = newSkillId;
        Hud.RefreshQuickBar();
    }

    static void Celebrate(Color light, string line)
    {
        var player = QelWorldManager.Instance.Stats;
        var combat = QelWorldManager.Instance.Combat;
        QelAudioManager.Instance.PlayLevelUp();
        EngineObject.Destroy(combat._learnedLight);   // of several skills learned in a row: together they would hide the hero
        combat._learnedLight = QelEfpRuntime.SpawnPhaseEfpHandle("system/system_levelup.efp", player.Node.Position, Quaternion.Identity, light, 2,
            player.Node, 0.85f);
        // Callers change the character before they come here, so that the new numbers and the save
        // below include what was just learned.
        player.Recalculate();
        Hud.AppendChatLog(line);
        QelSaveProfileStore.Save();
    }
}
