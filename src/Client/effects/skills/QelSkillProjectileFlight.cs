/*
 * Carries its node from start to end by the share of flight time elapsed, then spawns the burst
 * and destroys the node; Begin has to set the path before the first tick.
 */
namespace Client;

/// <summary>Straight on at one speed; a burst of light at the end.</summary>
public sealed class QelSkillProjectileFlight : Component
{
    Vector3 _a, _b;
    float _t, _dur, _impactScale;
    Color _col;

    public void Begin(Vector3 from, Vector3 to, float seconds, Color color, float impactScale) =>
        (_a, _b, _dur, _col, _impactScale) = (from, to, MathF.Max(seconds, 0.08f), color, impactScale);

    protected override void Tick()
    {
        _t += Clock.Delta;
        Node.Position = Vector3.Lerp(_a, _b, MathF.Min(_t / _dur, 1));
        if (_t < _dur) return;
        // The burst sits 2 units below the end point.
        QelVfxPlayer.SpawnHitBurst(_b - new Vector3(0, 2, 0), _col, _impactScale);
        Destroy(Node);
    }
}
