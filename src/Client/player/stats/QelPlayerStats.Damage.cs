/*
 * Takes a blow at the player through its stages, and puts the player back on their feet after
 * death. TakeDamage leaves early with an outcome when the player is untouchable, a wall swallows
 * the whole blow, or the blow is evaded or blocked; otherwise armour and then mana reduce it
 * before HP fall. The defence numbers it reads come from the last Recalculate. A living attacker
 * is struck back before the HP are taken, and a blocked blow reflects by a percent of its own.
 */
namespace Client;

// A blow passes wall, evasion, armour, shield and mana before it hurts. Who struck it reports the death that may follow.
public sealed partial class QelPlayerStats
{
    const int ShieldBlockSlot = 82;

    /// <param name="outcome">"hit", "untouchable", "wall_absorb", "miss" or "block".</param>
    /// <returns>The HP lost, or what a wall took.</returns>
    public int TakeDamage(int rawDmg, bool isMagic, int attackerHitRate, out string outcome, QelMonsterAI? attacker)
    {
        outcome = "hit";
        if (CharData is not { } character || IsDead) return 0;
        if (World.IsReviveUntouchable || World.IsOnJourney)
        {
            outcome = "untouchable";
            return 0;
        }
        if (FindWall(isMagic) is { } wall)
        {
            // StrikeWall lowers rawDmg by reference; what the wall leaves over goes on through
            // evasion and armour.
            int absorbed = StrikeWall(wall, ref rawDmg, attacker);
            if (rawDmg == 0)
            {
                outcome = "wall_absorb";
                OnStatsChanged?.Invoke();
                return absorbed;
            }
        }
        if (Rng.Hits(DamageRules.EvadeChance(ParryRate, attackerHitRate)))
        {
            outcome = "miss";
            return 0;
        }
        int damage = DamageRules.AfterDefence(rawDmg, isMagic ? MagDef : PhyDef, isMagic ? EquipMagAbsorb : EquipPhyAbsorb,
            isMagic ? MagAbsorbPct : PhyAbsorbPct);
        if (CanBlock(character) && Rng.Hits(DamageRules.BlockChance(BlockRatio)))
        {
            outcome = "block";
            TryTriggerFireShieldDefenseEfp(forceBurst: true);
            if (attacker && !attacker.IsDead) Reflect(attacker, SocketReflectBlockPct, damage);
            return 0;
        }
        // Mana pays before the attacker is struck back, so the reflection is worked out from the
        // reduced damage.
        damage = SpendMana(character, damage);
        if (attacker && !attacker.IsDead) StrikeBack(attacker, damage);
        TryTriggerFireShieldDefenseEfp(forceBurst: false);
        character.hp = MathF.Max(0, character.hp - damage);
        IsSitting = false;
        World.NotifyPlayerTookDamage(damage);
        if (IsSleeping) WakeUp();
        OnStatsChanged?.Invoke();
        // This is the damage after mana, even where fewer HP were left: 100 against 30 HP returns
        // 100.
        return damage;
    }

    bool CanBlock(QelSavedCharacter character) => BlockRatio > 0
        && (character.shieldId > 0 || ActiveBuffs.Exists(buff => buff is { overlapSlot: ShieldBlockSlot, blockBonus: > 0 }));

    int SpendMana(QelSavedCharacter character, int damage)
    {
        if (MpShieldPct <= 0 || character.mp <= 1) return damage;
        // Both the percent and the mana left limit the payment: at 30 percent a blow of 100 would
        // cost 30 MP, but with 20 left it costs 20, and 80 goes on to HP.
        float taken = MathF.Min(character.mp, MpShieldPct / 100f * damage);
        character.mp -= taken;
        return DamageRules.AtLeastOne(damage - taken);
    }

    void StrikeBack(QelMonsterAI attacker, int damage)
    {
        Reflect(attacker, ReflectDmgPct, damage);
        // The reflected damage may have killed or removed the attacker, so it is tested again
        // before the stun.
        if (!attacker || attacker.IsDead || !Blows.Hits(RetaliateStunChance)) return;
        attacker.ApplyStatusEffect("stun", 5, Node);
        QelEfpRuntime.SpawnPhaseEfp("skill/europe/warlock_dark_linkstun_a.efp", Node.Position, Quaternion.Identity, new(0.75f, 0.3f, 1), 0.9f);
    }

    void Reflect(QelMonsterAI attacker, int percent, int damage)
    {
        if (percent <= 0) return;
        attacker.TakeDamage(DamageRules.AtLeastOne(percent / 100f * damage), isCrit: false, Node);
        if (ReturnEffect() is { Length: > 0 } effect && attacker)
            QelEfpRuntime.SpawnPhaseEfp(effect, attacker.Node.Position + new Vector3(0, 8, 0), Quaternion.Identity, new(0.85f, 0.35f, 1), 0.75f);
    }

    /// <summary>What the first of the reflecting buffs shows at the one who is struck back.</summary>
    string ReturnEffect()
    {
        foreach (var buff in ActiveBuffs)
        {
            if (buff.reflectDmgPct <= 0 || buff.Skill is not { } skill) continue;
            foreach (var shown in skill.effectEvents)
                if (shown.efpPath.Length > 0 && shown.phase.Is("S_RETURN")) return shown.efpPath;
        }
        return "";
    }

    void WakeUp()
    {
        if (ActiveBadStatuses.Find(status => status.key == "sleep") is { } sleep) RemoveStatus(sleep);
        Recalculate();
    }

    public void ReviveFull() => Revive(1);
    public void ReviveInTown() => Revive(0.7f);

    void Revive(float share)
    {
        if (CharData is not { } character) return;
        // Statuses and skill buffs go first, because the Recalculate inside ClearSkillBuffsOnDeath
        // then sets maxHp and maxMp without them. The share is taken of those maxima: 0.7 of 1000
        // gives 700.
        ClearAllBadStatuses();
        ClearSkillBuffsOnDeath();
        (character.hp, character.mp, IsSitting) = (character.maxHp * share, character.maxMp * share, false);
        OnStatsChanged?.Invoke();
    }
}
