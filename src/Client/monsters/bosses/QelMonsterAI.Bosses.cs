/*
 * Carries out an ordinary attack of a boss: it picks a move and a skill, starts sound, clip,
 * effects and shaking at once, and hands Throw the blow with its delay. Prepare rolls the damage
 * and the critical hit before the blow is under way, and Show finds the place of an effect; the
 * great blows use both as well. The attack counter drives the turn of the moves and their cries.
 * All this needs a move table in _moves that isn't empty.
 */
namespace Client;

// The seven great bosses fight by moves of their own; what these do to the player comes from the boss's skills.
public sealed partial class QelMonsterAI
{
    BossMove[]? _moves;   // null for all others
    int _bossAttackCount;

    bool IsClassicSevenBoss => _moves != null;
    /// <summary>
    /// Compares the array itself, not what is in it: a copy of the table wouldn't count.
    /// </summary>
    bool IsUruchiBoss => _moves == BossMoves.Uruchi;
    public bool IsIsyutaruBoss => _moves == BossMoves.Isyutaru;

    /// <param name="target">Whom it attacks.</param>
    /// <param name="forceMode">The number of a move; −1 = the next in turn.</param>
    void ExecuteUniqueBossSkillAttack(Node target, int forceMode)
    {
        _bossAttackCount++;
        var skills = Def.skills;
        // The counter has already gone up, so the turn begins at 1: with three skills 1, 2, 0.
        // Forced moves count too and shift the turn.
        int mode = forceMode >= 0 ? forceMode : _bossAttackCount % (skills.Length > 0 ? skills.Length : 3);
        var skill = skills.Length > 0 ? skills[mode % skills.Length] : null;
        // Skills and moves wrap by their own lengths: a forced 4 with three skills and five moves
        // takes skill 1 and move 4.
        var move = _moves![mode % _moves.Length];
        if (skill is { sfxCast.Length: > 0 }) QelAudioManager.Instance.PlaySfxPitch(skill.sfxCast, 0.75f, 0.94f, 1.06f);
        var world = World;
        // With Left = 2 it cries at attacks 2, 8 and 14, but only if this move is on then.
        if (move.Cry is { } cry && _bossAttackCount % 6 == cry.Left && world) world.Hud.ShowToast(cry.Text, logToChat: true);
        _atkCooldown = move.Pause * (IsSlowed ? 1.28f : 1);
        PlayAnim(move.Clip);
        foreach (var effect in move.Effects) Show(effect, target.Position);
        if (move.Scatter != null) Routines.Start(this, CoScatter(move.Scatter, target.Position));
        if (move.Shake.Strength > 0) Shake(move.Shake.Strength, move.Shake.Seconds);
        float away = FlatWay.Distance(Node.Position, target.Position);
        // A spray needs longer to a far target: 60 away at a speed of 150 is 0.4 seconds.
        Throw(Prepare(move, skill, target, away), move.SpraySpeed > 0 ? Math.Clamp(away / move.SpraySpeed, 0.18f, 0.55f) : move.Delay);
    }

    Strike Prepare(BossMove move, QelMobSkillDef? skill, Node target, float away)
    {
        // A skill's maximum counts only above the minimum; otherwise the range spans at least 5:
        // 100 and 80, with 90 as the monster's own maximum, give 100 to 105.
        int low = skill?.minAtk > 0 ? skill.minAtk : Def.minAtk, high = skill?.maxAtk > low ? skill.maxAtk : Math.Max(low + 5, Def.maxAtk);
        int damage = Roll(low, high, skill?.dmgFactorPct >= 1 ? skill.dmgFactorPct / 100f : 2.2f);
        bool isCrit = RollCritical(target, 0.02f, 0.25f, 0.05f);
        return new()
        {
            Target = target, Skill = skill, Damage = isCrit ? 2 * damage : damage,
            Hits = 1, IsMagic = move.IsMagic, IsCrit = isCrit, Effect = move.Hit,
            Shot = move.Shot, ShotColor = move.ShotColor, FlightSeconds = move.Shot.Length > 0 ? Math.Clamp(away / move.ShotSpeed, 0.16f, 0.65f) : 0,
            Dust = move.Dust, Pain = Math.Max(18, low / 6), UsualChance = 40, StatusSeconds = 6, SecondStatusSeconds = 6,
            OtherStatus = move.Status.Key, OtherChance = move.Status.Chance,
        };
    }

    void Show(in BossEffect effect, Vector3 target)
    {
        var here = Node.Position;
        var ahead = FlatWay.Between(here, target);
        var place = effect.At switch
        {
            BossSpot.Mouth => Above(Math.Clamp(0.45f * _headLift, 9, 26)) + ahead * Math.Clamp(0.55f * Def.collisionRadius, 7, 18),
            BossSpot.BeforeIt => OnGround(here + ahead * 12, 1.2f),
            BossSpot.Target => OnGround(target, 1.5f),
            BossSpot.AboveFeet => OnGround(here, 3),
            _ => OnGround(here, 1.5f),
        };
        // Only effects on its own body are given its node; without LooksAhead they also take its
        // rotation, the others none.
        bool isItsOwn = effect.At is not (BossSpot.Target or BossSpot.BeforeIt);
        var turn = effect.LooksAhead ? Angles.LookRotation(ahead) : isItsOwn ? Node.Rotation : Quaternion.Identity;
        QelEfpRuntime.SpawnPhaseEfp(effect.Path, place, turn, effect.Tint, effect.Life, isItsOwn ? Node : null, effect.Scale);
    }

    static Vector3 OnGround(Vector3 place, float above) => place with { Y = SampleMobVfxGroundY(place, place.Y) + above };

    IEnumerator<Wait> CoScatter(BossScatter scatter, Vector3 centre)
    {
        for (int k = 0; k < scatter.Steps; k++)
        {
            var (least, most) = k < scatter.NearSteps ? scatter.Near : scatter.Far;
            // Turn and Wobble are in radians; the centre stays where the target stood at the
            // start.
            var place = centre + FlatWay.At(k * scatter.Turn + Rng.Range(-scatter.Wobble, scatter.Wobble)) * Rng.Range(least, most);
            foreach (var (path, height, tint, life, scale) in scatter.Effects)
                QelEfpRuntime.SpawnPhaseEfp(path, OnGround(place, height), Quaternion.Identity, tint, life, scaleMult: scale);
            yield return Wait.Seconds(scatter.Pause);
        }
    }
}
