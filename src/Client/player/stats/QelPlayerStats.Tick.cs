/*
 * Counts down buffs, bad statuses, berserk and the worn spirit by the time passed, then restores
 * HP and MP. Each ticker takes out what has run out and reports whether anything ended; Tick
 * gathers the answers and derives the numbers once for all of them. Regeneration comes last and so
 * works with the fresh numbers. PayForWall and Hurt raise OnStatsChanged in the middle of a loop,
 * which is why both loops run backwards and check the index again.
 */
namespace Client;

// Time goes on for everything that lasts. All of it waits while the player is dead. Listeners may take buffs and statuses away meanwhile.
public sealed partial class QelPlayerStats
{
    const float CountedInWholeSeconds = 10_000, CountedInMinutes = 10_000_000;   // floats of this size lose parts of a frame, and whole seconds
    const float RegenSeconds = 1.25f;

    float _regenTimer;

    protected override void Tick()
    {
        if (CharData is not { } character || IsDead) return;
        bool buffEnded = TickBuffs(character);
        // The single | calls every ticker; with || the first one that ended something would keep
        // the later ones from counting in this tick.
        if (TickBadStatuses(character) | TickBerserk() | TickZuzazo(character) | buffEnded) Recalculate();
        if (buffEnded)
        {
            QelAudioManager.Instance.PlayBuffExpire();
            ShowBuffs();
        }
        Regenerate(character);
    }

    bool TickBuffs(QelSavedCharacter character)
    {
        if (ActiveBuffs.Count == 0) return false;
        bool anyEnded = false;
        int weaponType = WeaponType(character);
        for (int i = ActiveBuffs.Count - 1; i >= 0; i--)
        {
            // A listener told during an earlier round may have shortened the list below this
            // index.
            if (i >= ActiveBuffs.Count) continue;
            var buff = ActiveBuffs[i];
            if (!buff.isPaused) CountDown(buff);
            var skill = buff.Skill;
            // Upkeep is settled first, so it may be charged even in the tick in which the time
            // runs out. A paused buff keeps its time but still has to pass all these checks.
            bool goesOn = PayForWall(character, buff) && buff.remainingSec > 0 && (!buff.isWallShield || buff.wallShieldHp > 0)
                && (skill == null || !HasLostShield(skill, character) && !HasLostWeapon(skill, weaponType));
            if (goesOn) continue;
            // Removed by object, not by index: PayForWall may have told listeners, and the buff
            // may have moved or gone since.
            ActiveBuffs.Remove(buff);
            if (skill is { IsStealth: true }) QelEfpRuntime.ClearStealthVisual(World);
            anyEnded = true;
        }
        return anyEnded;
    }

    /// <summary>
    /// Short times lose each frame directly. Longer ones gather frames in subSecAccum and drop by a
    /// whole second, or by 60 from ten million up, because so small a subtraction would be rounded
    /// away.
    /// </summary>
    static void CountDown(QelActiveBuff buff)
    {
        if (buff.remainingSec <= CountedInWholeSeconds)
        {
            buff.remainingSec -= Clock.Delta;
            return;
        }
        buff.subSecAccum += Clock.Delta;
        int step = buff.remainingSec < CountedInMinutes ? 1 : 60;
        if (buff.subSecAccum < step) return;
        // The surplus is kept: 1.01 gathered seconds take off 1 and leave 0.01 for the next step.
        buff.subSecAccum -= step;
        buff.remainingSec -= step;
    }

    /// <summary>False when there is not MP enough to hold the wall up.</summary>
    bool PayForWall(QelSavedCharacter character, QelActiveBuff wall)
    {
        // A wall without a price, or with an interval of half a second or less, stands for free.
        if (wall is not { isWallShield: true, wallUpkeepIntervalSec: > 0.5f, wallMpDrainPerTick: > 0 }) return true;
        wall.wallUpkeepTimer += Clock.Delta;
        if (wall.wallUpkeepTimer < wall.wallUpkeepIntervalSec) return true;
        wall.wallUpkeepTimer -= wall.wallUpkeepIntervalSec;
        // MP equal to the price is enough and leaves 0. With less, nothing is taken and the false
        // answer makes TickBuffs end the wall.
        if (character.mp < wall.wallMpDrainPerTick)
        {
            Toast(wall.name + ": Hết Nội lực duy trì tường chắn!");
            return false;
        }
        character.mp -= wall.wallMpDrainPerTick;
        OnStatsChanged?.Invoke();
        return true;
    }

    bool TickBadStatuses(QelSavedCharacter character)
    {
        bool anyEnded = false;
        for (int i = ActiveBadStatuses.Count - 1; i >= 0; i--)
        {
            if (i >= ActiveBadStatuses.Count) continue;
            var status = ActiveBadStatuses[i];
            status.remainingSec -= Clock.Delta;
            // In the tick in which a status runs out it no longer hurts.
            if (status.remainingSec > 0)
            {
                if (BadStatusRules.Hurts(status.key)) Hurt(character, status);
                continue;
            }
            ActiveBadStatuses.Remove(status);   // what shows it ends by itself, at the same time: ice breaks
            if (status.key == "knockdown") Controller.TriggerGetupFromKnockdown();
            anyEnded = true;
        }
        return anyEnded;
    }

    /// <summary>Once a second; it never kills.</summary>
    void Hurt(QelSavedCharacter character, QelActiveBadStatus status)
    {
        status.dotTimer -= Clock.Delta;
        if (status.dotTimer > 0) return;
        status.dotTimer = 1;
        // Without a damage of its own the status takes 1.5% of full health, at least 8: 2000 gives
        // 30, while 400 would give 6 and is raised to 8.
        int damage = status.dotDmgPerSec >= 1 ? status.dotDmgPerSec : Math.Max(8, Scalar.Round(0.015f * character.maxHp));
        // The floor of 1 lies above the 0.5 at which IsDown counts the player as dead.
        character.hp = MathF.Max(1, character.hp - damage);
        if (status.key == "combust") character.mp = MathF.Max(0, character.mp - MathF.Max(10, 0.015f * character.maxMp));
        QelVfxPlayer.SpawnTz4HitCount(Node.Position, damage, QelVfxPlayer.QelHitCountKind.DotTick, status.key switch
        {
            "poison" => new Color(0.45f, 0.98f, 0.35f),
            "bleed" => new Color(1, 0.24f, 0.3f),
            _ => new Color(1, 0.54f, 0.18f),
        });
        OnStatsChanged?.Invoke();
    }

    void Regenerate(QelSavedCharacter character)
    {
        _regenTimer += Clock.Delta;
        if (_regenTimer < RegenSeconds) return;
        // Cleared even at full health, so a wound taken later waits for the rest of the running
        // interval, not for a whole new one.
        _regenTimer = 0;
        if (character.hp >= character.maxHp && character.mp >= character.maxMp) return;
        // Sitting with a 50% bonus gives 3.2 * 1.5 = 4.8. At 1000 full health that restores 86.4
        // instead of 18; the minimums of 4 and 8 are not multiplied.
        float speed = (IsSitting ? 3.2f : 1) * (1 + RegenSpeedBonusPct / 100f);
        character.hp = MathF.Min(character.maxHp, character.hp + MathF.Max(4, 0.018f * character.maxHp * speed));
        character.mp = MathF.Min(character.maxMp, character.mp + MathF.Max(8, 0.036f * character.maxMp * speed));
        OnStatsChanged?.Invoke();
    }
}
