namespace Client;

// Buffs and heals that the bot gives to the player and to the party.
public sealed partial class QelPlayerController
{
    const float RenewedBefore = 1.5f, OthersRenewedBefore = 2;   // seconds before a buff ends
    const float HealSelfAt = 0.72f, HealOthersAt = 0.78f;

    readonly Dictionary<(string Member, int Skill), double> _partyMemberBuffUntil = [];

    static bool IsSupport(QelSkillDef skill) => skill.skillType is "buff" or "imbue" or "heal";

    bool IsAutoBuffAlreadyActive(QelSkillDef skill)
    {
        if (skill.skillType == "heal") return false;
        bool isWall = SkillBuffs.IsWall(skill);
        foreach (var buff in Stats.ActiveBuffs)
        {
            if (buff.remainingSec <= RenewedBefore) continue;
            if (buff.skillId == skill.id || skill.overlapSlot > 1 && buff.overlapSlot == skill.overlapSlot
                || buff.isImbue && skill.skillType == "imbue" || buff.isWallShield && isWall || IsBetterOfItsFamily(buff, skill)) return true;
        }
        return false;
    }

    /// <summary>Two hawks would drive each other away for ever: the later form stays.</summary>
    internal static bool IsBetterOfItsFamily(QelActiveBuff buff, QelSkillDef skill) =>
        SkillBuffs.Supersedes(skill, buff) && buff.skillId >= skill.id;

    bool NeedsSupport(QelSavedCharacter character, QelSkillDef skill) => IsSupport(skill) && !IsAutoBuffAlreadyActive(skill)
        && (skill.skillType != "heal" || character.hp <= HealSelfAt * MathF.Max(character.maxHp, 1));

    bool TryCastAutoSupportSkill(QelSavedCharacter character, QelMonsterAI? target)
    {
        if (!character.autoHuntUseBuffs || Clock.Now < _autoSkillCastAt) return false;
        if (!character.autoSupportSkillIds.Exists(static id => id > 0)) return SupportFromQuickSlots(character, target);
        if (SupportParty(character, target)) return true;
        foreach (int id in character.autoSupportSkillIds) if (SupportSelf(character, id, target)) return true;
        return false;
    }

    /// <summary>Leaps only when the player has put them among the bot's skills.</summary>
    bool SupportFromQuickSlots(QelSavedCharacter character, QelMonsterAI? target)
    {
        foreach (var slot in character.quickSlots)
            if (slot.kind == "skill" && QelWorldDatabase.Instance.GetSkill(slot.refId) is { subKind: not "teleport" } skill
                && NeedsSupport(character, skill) && CanAutoCastSkill(character, skill, target, 0) && CastSupport(skill, target)) return true;
        return false;
    }

    bool SupportSelf(QelSavedCharacter character, int skillId, QelMonsterAI? target) =>
        QelWorldDatabase.Instance.GetSkill(skillId) is { } skill && NeedsSupport(character, skill) && !LeapsAstray(skill, target)
        && CanAutoCastWithConfiguredWeapons(character, skill, target, isSupport: true)
        && PrepareAutoWeaponForSkill(character, skill, isSupport: true, World) && CastSupport(skill, target);

    /// <summary>
    /// A leap leads to a target that is far off. Past a near one it would lead out of the land that the monster defends, where it is whole again.
    /// </summary>
    bool LeapsAstray(QelSkillDef skill, QelMonsterAI? target) =>
        skill.subKind == "teleport" && (!IsAlive(target) || target.DistanceTo(Node.Position) < skill.range);

    bool CastSupport(QelSkillDef skill, QelMonsterAI? target)
    {
        if (!Combat.TryCastSkill(skill.id, target, silent: true)) return false;
        _autoSkillCastAt = Clock.Now + (skill.actionOverlap ? 0.24 : 0.3);
        return true;
    }

    bool SupportParty(QelSavedCharacter character, QelMonsterAI? target)
    {
        var hud = Hud;
        if (!character.autoPartyBuffEnabled || !hud || !hud.MenuFeatures.HasActiveParty) return false;
        for (int place = 0; place < character.autoPartyBuffPriority.Count; place++)
        {
            string name = character.autoPartyBuffPriority[place].Trim();
            if (name.Length == 0 || hud.MenuFeatures.FindPartyMemberByName(name) is not { isNear: true } member) continue;
            bool isSelf = name.Is(character.characterName);
            foreach (int id in character.autoSupportSkillIds)
                if (isSelf ? SupportSelf(character, id, target) : SupportMember(character, id, target, member, place + 1)) return true;
        }
        return false;
    }

    bool SupportMember(QelSavedCharacter character, int skillId, QelMonsterAI? target, QelPartyMemberInfo member, int place)
    {
        if (QelWorldDatabase.Instance.GetSkill(skillId) is not { skillType: "buff" or "heal", subKind: not "teleport" } skill) return false;
        bool heals = skill.skillType == "heal";
        var key = (member.name.ToLowerInvariant(), skillId);
        if (heals ? member.hpPct > HealOthersAt : _partyMemberBuffUntil.GetValueOrDefault(key) > Clock.Now + OthersRenewedBefore) return false;
        if (!CanAutoCastWithConfiguredWeapons(character, skill, target, isSupport: true)
            || !PrepareAutoWeaponForSkill(character, skill, isSupport: true, World)) return false;
        var hud = Hud;
        hud.MenuFeatures.SelectQuickPartyMember(member.name);
        if (!Combat.TryCastSkill(skillId, target, silent: true)) return false;
        _autoSkillCastAt = Clock.Now + 0.35;
        if (heals)
        {
            member.hpPct = MathF.Min(member.hpPct + 0.3f, 1);
            hud.RefreshQuickPartyHud();
            hud.AppendSystemLog($"[Auto Buff #{place}] Đã hồi phục [{skill.name}] cho [{PlayerText.Name(member.name)}]!", "#78f0a8");
        }
        else
        {
            _partyMemberBuffUntil[key] = Clock.Now + RememberedSeconds(skill);
            hud.AppendSystemLog($"[Auto Buff #{place}] Đã buff [{skill.name}] cho [{PlayerText.Name(member.name)}]!", "#82d8ff");
        }
        return true;
    }

    internal static float RememberedSeconds(QelSkillDef skill)
    {
        float seconds = skill.buffDurationSec > 0 ? skill.buffDurationSec : skill.durMs / 1000f;
        return seconds > 0 ? Math.Clamp(seconds, 20, 600) : 60;
    }
}
