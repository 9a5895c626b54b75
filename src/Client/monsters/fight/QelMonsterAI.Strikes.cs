/*
 * Carries a blow from the moment it is decided to its effect on the target. Throw stores it as the
 * one pending strike and calls CarryOutStrike, which has to be called again later for a strike
 * that is not yet due. That shows a miss, lands the blow or sends it through Shoot, which comes
 * back to Land by a callback or by storing the strike once more. Land checks again that both sides
 * are still there, since time may have passed.
 */
namespace Client;

// A blow on its way: most land at once, some a moment later or with their shot, wherever the target has run meanwhile.
public sealed partial class QelMonsterAI
{
    /// <summary>All that was decided when the movement began.</summary>
    struct Strike
    {
        public Node Target;
        public QelMobSkillDef? Skill;
        /// <summary>
        /// Damage is for each hit, not for the whole strike.
        /// </summary>
        public int Damage, Hits;
        public bool IsMagic, IsCrit, Misses;

        /// <summary>The effect where it hits.</summary>
        public string Effect;

        /// <summary>What flies there; empty for what the body does itself.</summary>
        public string Shot;
        /// <summary>
        /// Zero lands without a flight.
        /// </summary>
        public float FlightSeconds;
        public Color ShotColor;
        public BossEffect? Dust;

        // Statuses that come with the last hit
        public int Pain, UsualChance;
        public float StatusSeconds, SecondStatusSeconds;
        public string OtherStatus;
        public float OtherChance;
    }

    /// <summary>
    /// Only one can wait: a new Throw replaces it. A shot already flying with its callback keeps
    /// its own copy.
    /// </summary>
    Strike _strike;
    double? _strikesAt;

    /// <param name="strike">What it does.</param>
    /// <param name="delay">Seconds until it hits.</param>
    void Throw(in Strike strike, float delay = 0)
    {
        (_strike, _strikesAt) = (strike, Clock.Now + delay);
        CarryOutStrike();
    }

    void CarryOutStrike()
    {
        // Comparing with null is false, so this returns both when nothing waits and when it is too
        // early.
        if (!(Clock.Now >= _strikesAt)) return;
        // Cleared before the strike is carried out, because Shoot may set a new time that must
        // survive.
        _strikesAt = null;
        var strike = _strike;
        if (!strike.Target) return;
        if (strike.Misses) QelVfxPlayer.SpawnTz4HitCount(strike.Target.Position, 0, QelVfxPlayer.QelHitCountKind.MissPlayer);
        else if (strike.FlightSeconds > 0) Shoot(strike);
        else Land(strike);
    }

    /// <summary>
    /// Taken by value, as the arrival callback captures it and an in parameter cannot be captured.
    /// </summary>
    void Shoot(Strike strike)
    {
        var from = _humanoidAsm && _humanoidAsm.TryGetMuzzle(out var muzzle) ? muzzle : MouthTowards(strike.Target.Position);
        var to = strike.Target.Position + new Vector3(0, 9.5f, 0);
        if (strike.Shot.Length > 0)
        {
            var shot = new QelSkillDef
            {
                projMesh = ProjectileLook.BodyOf(strike.Shot), projEfp = strike.Shot, hitEfp = strike.Effect, isMagic = strike.IsMagic,
            };
            QelEfpRuntime.SpawnProjectileWithEfp(shot, from, to, strike.ShotColor, strike.FlightSeconds, strike.Target, onArrive: () => Land(strike));
            return;
        }
        // The flight time is set to 0 for the second round, so that CarryOutStrike then lands the
        // blow instead of shooting it again.
        QelVfxPlayer.SpawnProjectile(from, to, strike.ShotColor, strike.FlightSeconds);
        (_strike, _strikesAt) = (strike with { FlightSeconds = 0 }, Clock.Now + strike.FlightSeconds);
    }

    /// <summary>Whoever it is after feels it: the player, or a monster that the player's side set against it.</summary>
    void Land(in Strike strike)
    {
        if (!this || IsDead || !strike.Target || FlatWay.Distance(strike.Target.Position, Node.Position) > Leash) return;   // he has travelled away
        if (strike.Dust is { } dust) Show(dust, strike.Target.Position);
        if (strike.Skill is { sfxHit.Length: > 0 } skill) QelAudioManager.Instance.PlaySfxPitch(skill.sfxHit, 0.72f, 0.94f, 1.06f);
        // Another monster takes all hits as one sum, 3 of 33 as 99, and gets none of the statuses.
        if (strike.Target.GetInParents<QelPlayerController>() == null)
        {
            var other = strike.Target.Get<QelMonsterAI>();
            if (!other) return;
            if (IsAlliedJobNpc && strike.Shot.Length == 0)   // a shot shows it by itself
                QelEfpRuntime.SpawnPhaseEfp(strike.Effect, other.Above(10), Quaternion.Identity, Color.White, 0.7f, scaleMult: 0.95f);
            other.TakeDamage(strike.Damage * strike.Hits, strike.IsCrit, Node);
            return;
        }
        var stats = World is var world && world ? world.Stats : null;
        // Deaths are checked before each hit, as the one before may have ended the fight. Only the
        // first hit is shown as critical; the doubling is already in the damage of all.
        for (int i = 0; i < strike.Hits && stats && !stats.IsDead && !IsDead; i++)
        {
            bool hasLanded = ApplyBossHitToPlayer(strike.Damage, strike.IsMagic, strike.IsCrit && i == 0, strike.Effect);
            // Statuses hang on the last hit alone: if that one is blocked, earlier hits do not
            // bring them.
            if (hasLanded && i == strike.Hits - 1 && !stats.IsDead) CauseStatuses(strike, stats);
        }
    }

    void CauseStatuses(in Strike strike, QelPlayerStats stats)
    {
        var skill = strike.Skill;
        var (here, pain) = (Node.Position, strike.Pain);
        // Without a skill the comparison is false, so a bite never pushes.
        if (skill?.knockbackDist > 1 && !IsFarFromHome && Rng.Hits(0.6f))
            World.PlayerCtrl.ApplyKnockback(FlatWay.Between(here, strike.Target.Position), skill.knockbackDist);
        // The skill's own chance and duration go first; a chance of 0 falls back to UsualChance, a
        // duration up to 0.5 to StatusSeconds.
        bool isHit = Cause(skill?.statusEffect, skill?.statusChancePct ?? 0, strike.UsualChance,
            skill?.statusDurationSec > 0.5f ? skill.statusDurationSec : strike.StatusSeconds);
        if (!isHit && strike.OtherStatus.Length > 0 && Rng.Hits(strike.OtherChance)) stats.ApplyBadStatus(strike.OtherStatus, 5, pain, 0, here);
        // Rolled on its own, whatever became of the first, with 25 percent if the skill names no
        // chance.
        Cause(skill?.status2Effect, skill?.status2ChancePct ?? 0, 25, strike.SecondStatusSeconds);

        bool Cause(string? status, int chance, int usualChance, float seconds)
        {
            if (string.IsNullOrEmpty(status) || !Blows.Hits(chance > 0 ? chance : usualChance)) return false;
            stats.ApplyBadStatus(status, seconds, pain, 0, here);
            return true;
        }
    }
}
