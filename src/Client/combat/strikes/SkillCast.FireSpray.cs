/*
 * Runs a channelled strike as a routine that the cast waits for. On each blow StrikeFireSpray
 * turns the player, lets Point move the pivot node and lets Burn deal the damage. The flame hangs
 * on that pivot, so moving the node is what steers it. The finally block clears up after the last
 * blow, an early break or disposal of the routine.
 */
namespace Client;

// A stream of fire out of the wizard's hands. It turns with its target and burns whoever is in it, tick by tick.
sealed partial class SkillCast
{
    const float SprayTickSec = 0.68f;

    IEnumerator<Wait> StrikeFireSpray()
    {
        var tint = HitColor;
        FaceTarget();
        var player = Player;
        var aim = AimAt(IsLiving(target) ? target.Node.Position : player.Position);
        if (_figure && sk.waitAid > 0) _figure.PlaySkillAction(sk.aniGroup, sk.waitAid, _hero.weaponId, loop: true);
        Efp("skill/europe/skill_cast_firebolt_motion_shoot.efp", player.Position + Up(13) + aim * 8, tint, Angles.LookRotation(-aim));
        var pivot = new Node("WizardFireSprayPivot");
        Point(pivot, aim);
        combat.TrackCastEfx(3, QelEfpRuntime.SpawnPhaseEfpHandle(sk.hitEfp, pivot.Position, pivot.Rotation, tint, 6, pivot, loopUntilExpiry: true));
        try
        {
            for (int i = 0; i < FullBlows; i++)
            {
                // The first blow falls at once and the wait precedes the others, so five blows
                // span 4 x 0.68 = 2.72 seconds. CanGoOn is asked after the wait because things may
                // have changed during it.
                if (i > 0) yield return Wait.Seconds(SprayTickSec);
                if (!CanGoOn) break;
                if (i is 0 or 3) Sound("usk_wizard_fire_spray_a.wav", 0.94f);
                if (i == 2) combat.FadeOutCastEfxsById(1, 0.35f);
                FaceTarget();
                // Almost on top of the target there is no usable direction, so the last aim is
                // kept, as it is when the target dies.
                if (IsLiving(target) && Vector2.Distance(Ground(target.Node), Ground(player)) > 0.1f) aim = AimAt(target.Node.Position);
                Point(pivot, aim);
                Burn(aim, tint);
            }
        }
        finally
        {
            combat.FadeOutAllCastEfxs(0.25f);
            // The pivot outlives the 0.25 second fade, otherwise the flame would lose its node
            // while still fading.
            EngineObject.Destroy(pivot, 0.4f);
            _releaseLength = 0.25f;
        }
    }

    static Vector2 Ground(Node node) => new(node.Position.X, node.Position.Z);

    /// <summary>From the hands to the body of the target: a stream at the height of the eyes would pass over the small.</summary>
    void Point(Node pivot, Vector3 aim)
    {
        if (!pivot) return;
        var from = pivot.Position = Player.Position + Up(13) + aim * 8;
        var to = IsLiving(target) ? target.MetFrom(from) : from + aim;
        // The floor of 20 keeps a close target from tipping the stream: 10 lower and 5 away would
        // be about 63 degrees down, but counts as 27.
        float away = MathF.Max(FlatWay.Distance(from, to), 20);
        pivot.Rotation = Angles.LookRotation(aim * away + Up(to.Y - from.Y));
    }

    void Burn(Vector3 aim, Color tint)
    {
        float length = sk.RadiusOr(100);
        var from = Player.Position;
        // With a length of 100, a target at 114 is still passed as the main one; farther off,
        // HitArea gets null.
        bool isReached = IsLiving(target) && target.DistanceTo(from) <= length + 14;
        combat.HitArea(wm, sk, isReached ? target : null, from, from + aim * length, aim, length, sk.SplashOr(0.65f),
            Mark(tint, Angles.LookRotation(-aim)));
    }
}
