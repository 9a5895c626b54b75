/*
 * Draws moving glints on a weapon or shield from a list that is worked out once. Configure makes
 * three quad sheets and lets FollowBlade or CircleShield fill _glints by tier and level; it must
 * run once, before the first LateTick, since the sheets are null until then and the list is only
 * added to. After that LateTick empties the sheets and refills them, asking OnBlade or OnShield
 * for the place and pulse of each glint. No position is carried from frame to frame, so the
 * picture depends on the clock alone.
 */
namespace Client;

/// <summary>Sparkles on a sealed or reinforced thing that has no effect of its own: they run along a blade, or circle a shield.</summary>
public sealed class QelEquipGlowRig : Component
{
    /// <summary>
    /// Phase and Speed have two meanings: on a blade they are shares of its length, from 0 to 1 and
    /// per second, on a shield radians and radians per second. Lateral is a swing to the side on a
    /// blade but a height on a shield, and only shields use Radius.
    /// </summary>
    readonly record struct Glint(EffectQuads Sheet, Color Color, float Size, float Phase, float Speed, Vector2 Radius, float Lateral);

    readonly List<Glint> _glints = [];
    EffectQuads _diamonds = null!, _lights = null!, _haze = null!;
    Vector3 _localStart, _localEnd;
    bool _isShield;

    /// <param name="localStart">The blade from here to the end; of a shield its middle.</param>
    public void Configure(Vector3 localStart, Vector3 localEnd, Vector3 boundsSize, int sealTier, int optLevel, bool isShield, Color optColor)
    {
        (_localStart, _localEnd, _isShield) = (localStart, localEnd, isShield);
        bool isGreat = sealTier >= 3;
        var (bright, hazy) = isShield ? isGreat ? (2.25f, 1.8f) : (2.05f, 1.55f) : isGreat ? (2.28f, 1.82f) : (2.08f, 1.58f);
        _diamonds = GlintSheet.Make(Node, bright, GlintSheet.Diamond, GlintSheet.Light);
        _lights = GlintSheet.Make(Node, bright, GlintSheet.Light, GlintSheet.Diamond);
        _haze = GlintSheet.Make(Node, hazy, GlintSheet.Haze, "vfx/smoke3", GlintSheet.Light);
        var seal = sealTier switch
        {
            >= 3 => new(1, 0.78f, 0.22f, 0.96f),
            2 => new(0.96f, 0.36f, 0.8f, 0.95f),
            1 => new(0.64f, 0.86f, 1, 0.94f),
            _ => optColor.WithAlpha(0.84f),
        };
        if (isShield) CircleShield(boundsSize, sealTier, optLevel, seal, optColor);
        else FollowBlade(sealTier, optLevel, seal, optColor);
    }

    void FollowBlade(int tier, int plus, Color seal, Color own)
    {
        int count = tier switch { >= 3 => 6, 2 => 5, 1 => 4, _ => plus >= 7 ? 3 : 2 };
        for (int i = 0; i < count; i++)
        {
            bool isOdd = i % 2 != 0;
            float size = (isOdd ? 0.85f : 1.15f) * (tier >= 3 ? 1.22f : tier == 2 ? 1.1f : 1), lateral = tier >= 3 ? 0.42f : 0.34f;
            var color = !isOdd || plus < 3 ? seal : Color.Lerp(seal, own.WithAlpha(0.92f), tier == 0 ? 1 : 0.32f);
            // Three speeds keep the glints from moving in step: at tier 2 the second covers 0.44 +
            // 0.12 + 0.12 = 0.68 lengths a second.
            _glints.Add(new(isOdd ? _lights : _diamonds, color, size, (float)i / count, 0.44f + 0.06f * tier + 0.12f * (i % 3),
                default, isOdd ? -lateral : lateral));
        }
        if (tier < 2 && plus < 3) return;
        int strip = tier >= 3 || plus >= 9 ? 6 : tier == 2 || plus >= 5 ? 5 : 4;
        float alpha = tier >= 3 ? 0.54f : tier == 2 ? 0.44f : plus >= 7 ? 0.48f : plus >= 5 ? 0.38f : 0.28f;
        var hazy = Color.Lerp(own, seal, tier switch { 0 => 0, 1 => 0.55f, _ => 0.68f }).WithAlpha(alpha);
        for (int j = 0; j < strip; j++)
            _glints.Add(new(_haze, hazy, tier >= 3 ? 2.45f : 2.15f, (j + 0.35f) / strip, j % 2 == 0 ? 0.36f : 0.46f, default,
                j % 2 == 0 ? 0.3f : -0.3f));
    }

    void CircleShield(Vector3 room, int tier, int plus, Color seal, Color own)
    {
        // A shield 6 wide and 6.5 deep gives radii of 2.4 and 2.6; the limits keep the ring in
        // proportion when the mesh is tiny or huge.
        var radius = new Vector2(Math.Clamp(0.4f * room.X, 1.8f, 3.6f), Math.Clamp(0.4f * room.Z, 2, 3.9f));
        int count = tier switch { >= 3 => 6, 2 => 5, 1 => 4, _ => plus >= 5 ? 3 : 2 };
        for (int j = 0; j < count; j++)
        {
            bool isOdd = j % 2 != 0;
            var color = isOdd && plus >= 5 ? Color.Lerp(seal, own.WithAlpha(0.92f), tier == 0 ? 1 : 0.35f) : seal;
            _glints.Add(new(isOdd ? _lights : _diamonds, color, (isOdd ? 0.92f : 1.25f) * (tier >= 3 ? 1.18f : tier == 2 ? 1.08f : 1),
                MathF.Tau * j / count, 1.8f + 0.16f * tier + 0.28f * (j % 3), radius, isOdd ? 0.28f : 0.16f));
        }
        // Below tier 2 the haze needs level 5 here, where a blade needs only 3.
        if (tier < 2 && plus < 5) return;
        int ring = tier >= 3 ? 6 : plus >= 9 ? 5 : 4;
        var hazy = (tier < 2 ? own : seal).WithAlpha(tier >= 3 ? 0.54f : plus >= 7 ? 0.46f : 0.38f);
        // Negative speeds send the haze round against the glints.
        for (int k = 0; k < ring; k++)
            _glints.Add(new(_haze, hazy, tier >= 3 ? 2.25f : 1.95f, MathF.Tau * k / ring + 0.5f, k % 2 == 0 ? -1.3f : -1.52f, radius * 1.02f, 0.12f));
    }

    protected override void LateTick()
    {
        float t = (float)(Clock.UnscaledNow % 3600);
        _diamonds.Count = _lights.Count = _haze.Count = 0;
        foreach (var glint in _glints)
        {
            var (place, pulse) = _isShield ? OnShield(glint, t) : OnBlade(glint, t);
            GlintSheet.Add(glint.Sheet, place, glint.Size * pulse, glint.Color, 65 * t + 180 * glint.Phase);
        }
    }

    (Vector3 Place, float Pulse) OnShield(in Glint glint, float t)
    {
        // The ring breathes between 0.68 and 1.04 of its radius.
        float a = glint.Phase + t * glint.Speed, wide = 0.86f + 0.18f * MathF.Sin(2.4f * t + 2 * glint.Phase);
        var (sin, cos) = MathF.SinCos(a);
        return (_localStart + new Vector3(glint.Radius.X * cos * wide, glint.Lateral + 0.12f * MathF.Sin(2 * a), glint.Radius.Y * sin * wide),
            0.62f + 0.52f * MathF.Abs(MathF.Sin(3.6f * t + 1.7f * glint.Phase)));
    }

    (Vector3 Place, float Pulse) OnBlade(in Glint glint, float t)
    {
        // The remainder begins the run anew at the start: phase 0.5 and speed 0.5 after 1.5
        // seconds give 1.25, so 0.25, which lies 0.08 + 0.22 = 0.3 along the blade.
        float way = (glint.Phase + t * glint.Speed) % 1;
        var (sin, cos) = MathF.SinCos(MathF.Tau * glint.Phase + 3 * MathF.PI * way);
        // The last sine brings the size to zero at both ends of the run, which hides the jump back
        // from the tip.
        return (Vector3.Lerp(_localStart, _localEnd, 0.08f + 0.88f * way) + new Vector3(glint.Lateral * cos, 0.16f * sin, 0),
            (0.65f + 0.45f * MathF.Abs(MathF.Sin(4.5f * t + 9 * glint.Phase))) * MathF.Sin(MathF.PI * way));
    }
}
