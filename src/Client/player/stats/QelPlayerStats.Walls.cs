/*
 * Lets a wall buff take a blow and shows the hit, and makes a burning shield flare up. FindWall
 * yields a standing wall for the kind of blow; StrikeWall then lowers both the damage and the
 * wall's health in place. A wall that is used up leaves ActiveBuffs at once and the numbers are
 * derived again. The flare changes no numbers; its bursts are spaced by _lastFireShieldFxTime.
 */
namespace Client;

// Walls of ice and fire take blows in place of the player; a shield on fire flares up when something bounces off.
public sealed partial class QelPlayerStats
{
    const int DefenceEffectSlot = 16;
    const double ShieldPause = 0.85;

    static readonly Color Ice = new(0.45f, 0.88f, 1);

    /// <summary>
    /// Starts far enough in the past that the first flare need not wait, even at clock time 0.
    /// </summary>
    double _lastFireShieldFxTime = -10;

    /// <summary>
    /// Physical walls answer blows that are not magic, the others magic ones. Of several that fit,
    /// the last in the list is taken.
    /// </summary>
    QelActiveBuff? FindWall(bool isMagic) =>
        ActiveBuffs.FindLast(buff => buff is { isWallShield: true, wallShieldHp: > 0 } && buff.isPhysicalWall != isMagic);

    /// <param name="damage">Becomes what passes through.</param>
    /// <returns>What the wall took.</returns>
    int StrikeWall(QelActiveBuff wall, ref int damage, QelMonsterAI? attacker)
    {
        // The wall's defence weakens the blow before its health is touched. If 80 are left and the
        // wall has 50, it takes 50, 30 pass through and it breaks. What the defence removed is not
        // part of the returned number.
        int reduced = DamageRules.AfterWall(damage, wall.defBonus), absorbed = Math.Min(wall.wallShieldHp, reduced);
        wall.wallShieldHp -= absorbed;
        damage = reduced - absorbed;
        ShowWallStruck(wall, attacker);
        if (wall.wallShieldHp >= 1) return absorbed;
        ActiveBuffs.Remove(wall);
        Recalculate();
        ShowBuffs();
        QelVfxPlayer.SpawnFloatingDamage(Node.Position + new Vector3(0, 18, 0), wall.isPhysicalWall ? "Vỡ Tường Băng!" : "Vỡ Tường Lửa!",
            wall.isPhysicalWall ? Ice : new(1, 0.55f, 0.2f));
        return absorbed;
    }

    void ShowWallStruck(QelActiveBuff wall, QelMonsterAI? attacker)
    {
        var (place, turn) = (Node.Position + new Vector3(0, 10.5f, 0), Node.Rotation);
        // Height is ignored, so the effect stays upright. An attacker standing almost on the spot
        // gives no direction, and normalising a zero vector would give no usable place.
        if (attacker && (attacker.Node.Position - place) with { Y = 0 } is var way && way.Length() > 0.1f)
        {
            place += Vector3.Normalize(way) * 6.5f;
            turn = Angles.LookRotation(way);
        }
        if (wall.wallDefenseEfp.Length > 0)
            QelEfpRuntime.SpawnPhaseEfp(wall.wallDefenseEfp, place, turn, wall.isPhysicalWall ? Ice : new(1, 0.52f, 0.18f), 0.75f);
        QelAudioManager.Instance.PlaySfx(wall.wallDefenseSfx, 0.92f);
    }

    /// <param name="forceBurst">Even if it flared up a moment ago.</param>
    public void TryTriggerFireShieldDefenseEfp(bool forceBurst)
    {
        // Forcing skips the pause but not the need for a shield.
        if (CharData is not { shieldId: > 0 } || !forceBurst && Clock.Now < _lastFireShieldFxTime + ShieldPause) return;
        foreach (var buff in ActiveBuffs)
        {
            if (buff is not { overlapSlot: DefenceEffectSlot, statusResistPct: > 0 }
                || buff.Skill is not { defenseEfp.Length: > 0 } skill) continue;
            // Noted only when a fitting buff is found, so a vain search does not start the pause.
            _lastFireShieldFxTime = Clock.Now;
            FlareUp(skill);
            return;
        }
    }

    void FlareUp(QelSkillDef skill)
    {
        var (anchor, offset, isOnBone) = (Node, Vector3.Zero, false);
        // Without a figure the effect hangs on the player's own node with no offset; the anchor's
        // rotation is used only when a bone was found.
        if (Figure is var figure && figure) anchor = figure.GetSkillBoneTransform(SkillBones.LeftHand, out offset, out isOnBone);
        QelEfpRuntime.SpawnPhaseEfp(skill.defenseEfp, anchor.PointToWorld(offset), isOnBone ? anchor.Rotation : Node.Rotation,
            QelVfxPlayer.ParseHexColor(skill.castColorHex, new(1, 0.42f, 0.14f)), 0, anchor, attachToBone: isOnBone);
    }
}
