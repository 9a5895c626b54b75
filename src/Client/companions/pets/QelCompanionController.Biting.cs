/*
 * Picks whom the attack pet goes for and deals its bite in two steps. ChoosePrey returns a monster
 * or null; StartBite plays the clip and notes on the pet whom it will hit and when; LandBite does
 * nothing until that time, then checks the reach and does the damage. The two halves meet only in
 * pendingHitMob and pendingHitAt, so clearing the first calls a bite off.
 */
namespace Client;

// The attack pet fights beside its master.
public sealed partial class QelCompanionController
{
    /// <summary>
    /// The first four are measured from the player; the engaged and the free must be as near to the
    /// pet too. BiteReach runs from the pet to the monster's edge.
    /// </summary>
    const float ForcedWithin = 220, SelectedWithin = 180, EngagedWithin = 185, FreeWithin = 165, BiteReach = 42;

    bool IsMasterAlive => !_stats.IsDead;

    /// <summary>While nobody can fight its master, whom it bit would go home and be healed there.</summary>
    bool MayBite => IsMasterAlive && !QelWorldManager.Instance.IsReviveUntouchable;

    /// <summary>The ordered one, the player's own target, who fights already, then whoever is near.</summary>
    QelMonsterAI? ChoosePrey(PetActor pet, Vector3 place, Vector3 player)
    {
        // Comes before every return, so that an order whose monster died or got too far from the
        // player is forgotten even while the pet may not fight.
        if (!IsPrey(pet.forcedTarget) || Vector3.Distance(pet.forcedTarget.Node.Position, player) > ForcedWithin) pet.forcedTarget = null;
        if (Owner is not { } owner) return null;
        if (!owner.petCombatEnabled) pet.forcedTarget = pet.pendingHitMob = null;
        var world = QelWorldManager.Instance;
        // These only pause the hunt: unlike switching combat off, they leave the order and a bite
        // under way as they are.
        if (!owner.petCombatEnabled || owner.petHgp < 1 || pet.holdPosition || AttackPetDead || IsSafe(player)) return null;
        if (pet.forcedTarget) return pet.forcedTarget;
        bool isInCombat = world.Combat.IsInCombatStance || _player.IsCombatAssistActive;
        var selected = _player.SelectedMonster;
        if (IsPrey(selected) && !IsSafe(selected.Node.Position) && Vector3.Distance(selected.Node.Position, player) <= SelectedWithin
            && (owner.petAggressive || isInCombat || selected.IsEngaged)) return selected;

        // An engaged monster wins at any distance: one 100 from the pet goes before a free one at
        // 10.
        QelMonsterAI? engaged = null, free = null;
        float nearestEngaged = EngagedWithin, nearestFree = FreeWithin;
        foreach (var monster in world.ActiveMobs)
        {
            if (!IsPrey(monster)) continue;
            var at = monster.Node.Position;
            float toPlayer = Vector3.Distance(at, player), toPet = Vector3.Distance(at, place);
            if (toPlayer > EngagedWithin || IsSafe(at)) continue;
            if (monster.IsEngaged && toPet < nearestEngaged) (engaged, nearestEngaged) = (monster, toPet);
            if (owner.petAggressive && toPlayer <= FreeWithin && toPet < nearestFree) (free, nearestFree) = (monster, toPet);
        }
        return engaged ? engaged : free;
    }

    /// <summary>Alive, there, and not on the player's side.</summary>
    internal static bool IsPrey([NotNullWhen(true)] QelMonsterAI? monster) => QelCombatSystem.IsLiving(monster) && monster.Node.IsActive;

    static bool IsSafe(Vector3 place) => QelWorldDatabase.IsInsideSafeZone(QelWorldManager.Instance.CurrentCity, place);

    void StartBite(PetActor pet, in PetMoment m)
    {
        bool isBear = m.Code.Has("BEAR");
        double now = Clock.Now;
        // The hit must fall within the lock, and the lock within the pause: for a bear 0.46, 0.95
        // and 1.85 seconds. The pause is only noted here, not checked.
        pet.nextAttackAt = now + (isBear ? 1.85 : m.Code.Has("WHITEWOLF") ? 1.38 : 1.52);
        pet.actionLockUntil = now + (isBear ? 0.95 : 0.78);
        (pet.pendingHitMob, pet.pendingHitAt) = (m.Prey, now + (isBear ? 0.46 : 0.36));
        pet.PlayCosClip("attack", loop: false, 1.15f);
        QelAudioManager.Instance.PlayCosAttack(m.Code);
    }

    void LandBite(PetActor pet, QelGameItemDef item)
    {
        if (!pet.pendingHitMob || Clock.Now < pet.pendingHitAt) return;
        var monster = pet.pendingHitMob;
        // Cleared before the checks, so a bite that misses is spent and not tried again.
        pet.pendingHitMob = null;
        if (monster.IsDead || !IsMasterAlive || Vector3.Distance(pet.go.Position, monster.Node.Position) - monster.Spread >= BiteReach) return;
        var stats = ComputeAuthenticStats(item, GetEffectiveAttackPetLevel(Owner), Owner?.petHgp ?? 1000, UsualRental, Owner);
        int roll = Rng.Range(stats.phyAtkMin, Math.Max(stats.phyAtkMin, stats.phyAtkMax) + 1);
        // A roll of 100 with a master's 200 gives 144, or 122 with the penalty. The least of 10
        // holds before the factors below.
        float damage = MathF.Max(10, MathF.Round(roll + (stats.isHgpLowPenalty ? 0.11f : 0.22f) * _stats.PhyAtkMin));
        bool isStrong = item.code.Has("WHITEWOLF") && Rng.Hits(0.18f);
        // This starts the pauses of the skills, so it comes after the reach check: a miss uses
        // none up.
        var (skill, isCrit) = UseBiteSkills(item.code);
        damage = MathF.Round(damage * skill * (isStrong ? 1.45f : 1));
        var color = isStrong ? new Color(0.7f, 0.92f, 1) : new(1, 0.78f, 0.38f);
        var (met, ground) = (monster.MetFrom(pet.go.Position), monster.Node.Position.Y);
        QelVfxPlayer.SpawnHitBurst(met with { Y = ground }, color, isStrong ? 5.2f : 4.2f, met.Y - ground);
        monster.TakeDamage((int)damage, isCrit, Node);
    }
}
