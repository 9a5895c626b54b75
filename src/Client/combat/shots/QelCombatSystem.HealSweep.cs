/*
 * Runs as a routine that moves one orb node along a Bezier curve, a step per frame, with the
 * effect attached to that node. The curve's end is read anew from the player in each step, so the
 * orb meets him even if he walks. The closing effect appears on him if he still exists.
 */
namespace Client;

// The orb of water that leaves the hand, turns round before the caster and comes back into him.
public sealed partial class QelCombatSystem
{
    const float SweepSeconds = 0.34f;

    internal IEnumerator<Wait> CoWaterChainHealSweep(QelWorldManager wm, QelSkillDef sk, Vector3 handOrig, Color actCol)
    {
        var player = wm.PlayerCtrl;
        if (!player) yield break;
        var ahead = FlatWay.Of(player.VisualForward, Vector3.UnitZ);
        var right = new Vector3(ahead.Z, 0, -ahead.X);
        var orb = new Node("WaterChainHealOrb") { Position = handOrig, Rotation = Angles.LookRotation(ahead) };
        // Booked before the loop, so the orb also goes when the loop ends early.
        Destroy(orb, SweepSeconds + 0.4f);
        QelEfpRuntime.SpawnPhaseEfp(sk.projEfp, handOrig, orb.Rotation, actCol, 0.85f, orb);
        var body = new Vector3(0, 9.8f, 0);
        for (float elapsed = 0; elapsed < SweepSeconds && player && orb;)
        {
            elapsed += Clock.Delta;
            var (last, end) = (orb.Position, player.Node.Position + body);
            orb.Position = Bezier(handOrig, handOrig + new Vector3(0, 5, 0) + 11.5f * ahead + 7.5f * right,
                end + new Vector3(0, 4.5f, 0) + 11.5f * ahead - 7.5f * right, end, MathF.Min(elapsed / SweepSeconds, 1));
            // A step of almost no length gives no direction to look in, so the old rotation stays.
            if (Vector3.Distance(last, orb.Position) > 0.02f) orb.Rotation = Angles.LookRotation(orb.Position - last);
            yield return Wait.Frame;
        }
        if (player) QelEfpRuntime.SpawnPhaseEfp(sk.hitEfp, player.Node.Position + body, Quaternion.Identity, actCol, 0, player.Node);
    }

    static Vector3 Bezier(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t)
    {
        float u = 1 - t;
        return u * u * u * a + 3 * u * u * t * b + 3 * u * t * t * c + t * t * t * d;
    }
}
