/*
 * Marks the ground of one blow with two cloths that share a picture: a steady edge and, just above
 * it, a light. Lay builds the sign and sets the fields that LateTick needs; LateTick then lays
 * both cloths each frame and calls ShineThrough last, because that reads the edge's place. The
 * sign doesn't end by itself: when its time is up it stays full until its node is destroyed, and
 * Destroyed then lets go of the cloths.
 */
namespace Client;

/// <summary>
/// The sign on the ground where a great blow will fall (telegraph). It fills up until then; one that spares its middle flares up instead.
/// </summary>
sealed partial class DangerSign : Component
{
    const int Side = 256;
    const float Margin = 1.42f;   // the cloth is round: a lane lies within it
    const float Edge = 0.035f, Fill = 0.44f, Between = 0.14f;
    const int Rays = 12, Arrows = 6;   // no ring under a monster has them
    const int Flares = 6;
    const float Above = 0.35f;   // of the light that fills it, over the edge

    /// <summary>Pictures by what is spared in the middle; −1 for a lane.</summary>
    sealed class Pictures : Dictionary<float, Texture>;

    static readonly Color Glow = new(1, 0.62f, 0.2f, 0.75f);

    BossWarning _warning = null!;
    Material _light = null!;
    GroundCloth _edge = null!, _fill = null!;
    Vector3 _middle;
    Quaternion _turn;
    double _from;

    public static DangerSign Lay(Node? parent, BossWarning warning, Vector3 middle, Vector3 ahead)
    {
        var sign = new Node("DangerSign", parent).Add<DangerSign>();
        bool isLane = warning.Wide > 0;
        sign._middle = isLane ? middle + ahead * (warning.Reach / 2) : middle;
        sign._warning = warning;
        sign._from = Clock.Now;
        sign._turn = Angles.LookRotation(ahead);
        // The key is a share, not a length: 30 spared of a reach of 120 gives 0.25, the same
        // picture as 20 of 80.
        float spared = isLane ? -1 : warning.Spared / warning.Reach;
        sign._edge = GroundCloth.Ring("Edge", sign.Node,
            QelEfpRuntime.MakeEfpMaterial(PictureOf(spared), new(1, 0.20f, 0.08f, 0.9f), additive: false, 1.3f));
        sign._light = QelEfpRuntime.MakeEfpMaterial(PictureOf(spared), Glow, additive: true, 1.2f);
        sign._fill = GroundCloth.Ring("Fill", sign.Node, sign._light);
        // Comes last, for it reads the edge cloth, the warning, the middle and the turn.
        sign.PrepareToShineThrough(PictureOf(spared));
        return sign;
    }

    protected override void LateTick()
    {
        float done = Math.Clamp((float)(Clock.Now - _from) / _warning.Seconds, 0.02f, 1);
        var size = _warning.Wide > 0 ? new Vector2(_warning.Wide, _warning.Reach) * Margin : new(2 * _warning.Reach);
        // The squared time makes the six flares follow ever faster: the first takes 0.41 of the
        // time, the last 0.09.
        if (_warning.Spared > 0) _light.Color = Glow.WithAlpha(Glow.A * done * (0.75f + 0.25f * MathF.Cos(done * done * Flares * MathF.Tau)));
        _edge.Lay(_middle, _turn, size);
        _fill.Lay(_middle + new Vector3(0, Above, 0), _turn, size, swell: _warning.Spared > 0 ? 1 : done);
        ShineThrough();
    }

    protected override void Destroyed()
    {
        _edge.Forget();
        _fill.Forget();
    }

    static Texture PictureOf(float spared)
    {
        var known = HostState<Pictures>.Value;
        if (known.TryGetValue(spared, out var picture)) return picture;
        picture = new("DangerSign", Side, Side) { HasMips = false, Wrap = TextureWrap.Clamp };
        for (int y = 0; y < Side; y++)
            for (int x = 0; x < Side; x++)
            {
                float u = 2 * (x + 0.5f) / Side - 1, v = 2 * (y + 0.5f) / Side - 1;
                // How far a pixel lies within the border, negative outside. A lane ends at 1 /
                // 1.42 = 0.704, so that its corners, at 0.996, still lie on the round cloth.
                float inside = spared < 0 ? 1 - Margin * MathF.Max(MathF.Abs(u), MathF.Abs(v)) : 0.98f - MathF.Sqrt(u * u + v * v);
                if (spared > 0) inside = MathF.Min(inside, MathF.Sqrt(u * u + v * v) - spared);
                float edge = Scalar.SmoothStep(0, 1, 1 - MathF.Abs(inside - Edge) / Edge);
                float stripe = spared < 0 ? Arrows * (v + MathF.Abs(u)) : Rays * MathF.Atan2(v, u) / MathF.Tau;
                // Whole stripe numbers get the strong fill, halves the weak one, with a soft step
                // between.
                float fill = Scalar.SmoothStep(Between, Fill, 4 * MathF.Abs(2 * (stripe - MathF.Floor(stripe)) - 1) - 1.5f);
                picture[x, y] = Color.White.WithAlpha(inside <= 0 ? 0 : MathF.Max(edge, fill));
            }
        return known[spared] = picture;
    }
}
