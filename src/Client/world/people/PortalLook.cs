/*
 * Builds the light of a gate from flat quads: three on the ground, two lying higher up and two
 * standing upright. EnsurePortalVisuals picks the pictures and Add makes each quad with a material
 * of its own. The spin component on each quad then turns it, and swells some of them, on top of
 * the pose that it finds when it starts.
 */
namespace Client;

/// <summary>The turning rings of light in a teleport gate.</summary>
static class PortalLook
{
    /// <summary>Of the upright rings.</summary>
    public const float Radius = 8.75f, Height = Middle + Radius;
    /// <summary>
    /// Centre of the upright rings above the gate's origin. Their top, Height, is therefore 11.5 +
    /// 8.75 = 20.25.
    /// </summary>
    const float Middle = 11.5f;

    static readonly Prop Boost = Prop.Named("_Boost");

    /// <summary>
    /// Doesn't look for rings that are already there, so it is to be called once for a gate, as
    /// InitGate does.
    /// </summary>
    public static void EnsurePortalVisuals(Node gate)
    {
        Texture? Find(string name) => QelDatabase.Instance.Catalog.GetUiSprite($"vfx/portal_{name}.png")?.Texture;
        var circle = Find("outcircle");
        var symbol = Find("outsymbol");
        var twirl = Find("twirl");
        // A missing symbol or twirl is replaced by the circle, so one picture is enough for all
        // the rings.
        if (!symbol) symbol = circle;
        if (!twirl) twirl = circle;
        var flat = LightQuad.Lying;
        Add(gate, "PortalGroundOuter", circle, 0.45f, flat, 24, new(0.32f, 0.86f, 1, 0.85f), 22, false);
        Add(gate, "PortalGroundRune", symbol, 0.58f, flat, 21, new(0.55f, 0.94f, 1, 0.92f), -34, true);
        Add(gate, "PortalGroundTwirl", twirl, 0.72f, flat, 16, new(0.28f, 0.76f, 1, 0.72f), 58, false);
        Add(gate, "PortalHaloMid", symbol, Middle, flat, 15.5f, new(0.45f, 0.92f, 1, 0.55f), 46, true);
        Add(gate, "PortalHaloTop", circle, 20.5f, flat, 10.5f, new(0.62f, 0.96f, 1, 0.45f), -64, false);
        // The same ring twice, a quarter turn apart and spinning opposite ways, so that one of
        // them shows its face when the other is seen edge-on.
        Add(gate, "PortalVortexA", symbol, Middle, Quaternion.Identity, 2 * Radius, new(0.35f, 0.88f, 1, 0.65f), 38, true);
        Add(gate, "PortalVortexB", symbol, Middle, Angles.Yaw(90), 2 * Radius, new(0.35f, 0.88f, 1, 0.65f), -38, true);
    }

    static void Add(Node gate, string name, Texture? picture, float height, Quaternion turn, float size, Color color, float spin, bool pulses)
    {
        var look = Resources.Load<Material>("QEL/QelVfxAddBase");
        // A new material for each ring: picture and colour are set on it below and must not spill
        // over to the others.
        var material = look ? new Material(look) : new Material("QEL/VfxAdditive");
        material.MainTexture = picture;
        material.Color = color;
        material.Order = 3100;
        material.Set(Boost, 1.65f);
        var node = LightQuad.Make(name, gate, new(size, size, 1), material);
        node.SetLocalPose(new(0, height, 0), turn);
        var motion = node.Add<QelPortalVfxSpin>();
        (motion.spinDegPerSec, motion.pulseScale) = (spin, pulses);
    }
}

/// <summary>Turns a flat thing in its plane, and lets it breathe.</summary>
public sealed class QelPortalVfxSpin : Component
{
    public float spinDegPerSec = 30;
    public bool pulseScale;

    Vector3 _baseScale;
    float _phase, _turned;
    Quaternion _baseTurn;

    /// <summary>
    /// The pose must be set by now, since each later turn and swell is reckoned from it. The random
    /// phase keeps rings from swelling in step.
    /// </summary>
    protected override void Started() => (_baseScale, _baseTurn, _phase) = (Node.LocalScale, Node.LocalRotation, Rng.Range(0, 6.28f));

    protected override void Tick()
    {
        // The remainder keeps the angle small however long the gate stands; a negative speed gives
        // angles between -360 and 0.
        _turned = (_turned + spinDegPerSec * Clock.Delta) % 360;
        Node.LocalRotation = _baseTurn * Angles.AngleAxis(_turned, Vector3.UnitZ);
        if (!pulseScale) return;
        // The remainder is taken in double, before the cast, so the wave stays smooth when the
        // clock has run long. The scale goes from 0.935 to 1.065, once in about 2.4 seconds.
        float k = 1 + 0.065f * MathF.Sin((float)(2.6 * Clock.Now % Math.Tau) + _phase);
        Node.LocalScale = _baseScale * new Vector3(k, k, 1);
    }
}
