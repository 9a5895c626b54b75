/*
 * Draws one frame of a playing effect from its time. UpdateVisuals is run by Init at time 0, by
 * LateTick while the effect neither is over nor rests, and by ComeOutOf. It takes one Moment
 * (camera, place, fade) for the whole frame, empties the quad sheets, then sends the particles
 * that are alive to UpdateLinkPipe or UpdateBody. UpdateBody works out colour, size and place in
 * that order and ends either in a quad added to a sheet or in the particle's own node. Sheets are
 * refilled from nothing, while nodes outlast the frame and must be switched on and off.
 */
namespace Client;

// One frame of the effect: a function of its time alone, but for what is left behind where the effect was.
public sealed partial class QelEfpGraphInstance
{
    const float Faintest = 0.002f;

    readonly List<(SheetLook Look, EffectQuads Quads)> _sheets = [];
    float _slashRollDeg;
    /// <summary>
    /// Kept apart from the angle because 0 degrees is a valid roll.
    /// </summary>
    bool _hasSlashRoll;
    /// <summary>
    /// World place the shot comes from; null holds nothing back.
    /// </summary>
    Vector3? _leaves;

    /// <summary>
    /// Takes effect at the next UpdateVisuals, and there on plates alone, while a camera exists.
    /// </summary>
    public void SetSlashRollDeg(float deg) => (_slashRollDeg, _hasSlashRoll) = (deg, true);

    /// <summary>A shot comes out of this place: nothing of it is seen behind there, where its shooter stands.</summary>
    internal void ComeOutOf(Vector3 place)
    {
        _leaves = place;
        // Draws again at once, so that what lies behind the place does not stay until the next
        // tick.
        UpdateVisuals(_elapsed);
    }

    /// <param name="behind">How far what is seen there reaches back.</param>
    bool HasLeft(in Moment now, Vector3 at, float behind) =>
        _leaves is not { } start || Vector3.Dot(at - start, Vectors.Normalize(now.At - start)) > behind;

    /// <summary>What all particles need to know in a frame.</summary>
    readonly struct Moment
    {
        public required float Time { get; init; }
        public required float Fade { get; init; }
        public required Vector3 At { get; init; }
        public required Vector3 Scale { get; init; }
        public required Quaternion Turn { get; init; }
        public required bool IsCarried { get; init; }
        public required bool HasEye { get; init; }
        public Vector3 Eye { get; init; }
        public Quaternion Look { get; init; }
        public Vector3 Right { get; init; }
        public Vector3 Up { get; init; }
    }

    /// <summary>
    /// Without a camera the axes fall back to world x and y, and HasEye keeps particles off the
    /// paths that need a real view.
    /// </summary>
    Moment MomentAt(float t)
    {
        var camera = overrideCamera ? overrideCamera : QelGameFlowManager.GetCachedMainCamera();
        var eye = camera ? camera.Node : null;
        return new()
        {
            Time = t,
            Fade = ComputeGlobalFadeAlpha(t),
            At = Node.Position,
            Scale = Node.WorldScale,
            Turn = Node.Rotation,
            IsCarried = Node.Parent || _detachedFromMover,
            HasEye = eye,
            Eye = eye ? eye.Position : Vector3.Zero,
            Look = eye ? eye.Rotation : Quaternion.Identity,
            Right = eye ? eye.Right : Vector3.UnitX,
            Up = eye ? eye.Up : Vector3.UnitY,
        };
    }

    void UpdateVisuals(float t)
    {
        var now = MomentAt(t);
        _shownAt = now.At;
        FeelGround(now.At);
        // Without this the quads of the last frame would stay beside the new ones.
        foreach (var (_, sheet) in _sheets) (sheet.Count, sheet.Shift) = (0, Vector3.Zero);
        for (int n = 0; n < _items.Count; n++)
        {
            var it = _items[n];
            bool isSeen = TryGetAge(it, t, now.IsCarried, out float age, out int cycle);
            if (!it.Sheet)
            {
                if (!it.Go) continue;
                // A particle with a sheet needs no switching off: it is unseen when no quad is
                // added for it.
                it.Go.SetActive(isSeen);
            }
            if (!isSeen) continue;
            // The birth place is taken once per cycle, when the cycle is first seen. What is
            // emitted into the world therefore stays behind while the effect moves on.
            if (it.WorldSpaceEmit && cycle != it.LastCycleIdx)
            {
                it.LastCycleIdx = cycle;
                it.BirthWorldPos = now.At;
                it.BirthWorldRot = now.Turn;
            }
            // Share of its life that has passed: age 0.3 of 1.2 gives 0.25. The floor keeps a life
            // of zero from dividing by zero.
            float u = Math.Clamp(age / MathF.Max(it.PartLife, 0.05f), 0, 1);
            if (it.IsLinkPipe) UpdateLinkPipe(it, now, age, u);
            else UpdateBody(it, n, now, age, cycle, u);
        }
    }

    void UpdateBody(RuntimeParticle it, int n, in Moment now, float e, int cycle, float u)
    {
        var def = it.Def;
        var color = SampleColor(def.colorKeys, u, _fallbackTint, it.MaxColorAlpha, it.HasAlphaFloor);
        if (it.KeepsTint) color = _fallbackTint.WithAlpha(color.A);
        // The cap comes before the fade, so a capped particle still fades evenly: 0.8 with gain
        // 1.5 is cut to a MostAlpha of 0.9, and a fade of 0.5 leaves 0.45 at density 1.
        color.A = MathF.Min(color.A * it.AlphaGain, it.MostAlpha) * now.Fade * it.AlphaDensityScale;
        // Full until the clip ends, then gone within 0.18 seconds: with a clip of 0.5 it is at
        // half at age 0.59.
        if (it.FadesAfterClip) color.A *= Math.Clamp(1 - (e - MathF.Max(it.BanClip.duration, 0.1f)) / 0.18f, 0, 1);
        // A mesh must go on: its node is already active and would keep showing the colour of the
        // last frame.
        if (it.Sheet && color.A < Faintest) return;
        var size = SampleScale(def.scaleKeys, u) * (it.RandScale * _scaleMult);
        if (_hasSlashRoll && it.IsPlate && now.HasEye)
        {
            var along = now.Look * Angles.AngleAxis(_slashRollDeg, Vector3.UnitZ);
            // The plate runs down the rolled up axis of the camera, from 5.5 above the middle at u
            // = 0 to 5.5 below it at u = 1. This branch leaves out SizeFactor, the ground and
            // HasLeft.
            var tip = now.At + new Vector3(0, 9.5f, 0) + Vector3.Transform(new(0, 5.5f - 11 * u, 0), along);
            Show(it, tip, along, new(Math.Clamp(size.X, 0.25f, 12), Math.Clamp(0.72f * size.Y, 2, 34), 1), color, e, u);
            return;
        }

        size *= it.SizeFactor;
        if (it.IsSolidRock) size *= RockSize(it, now.Fade, u);
        if (it.IsStretchedRing) (size.X, size.Y) = (Math.Clamp(1.45f * size.X, 3, 10.2f), Math.Clamp(0.56f * size.Y, 9, 26));
        var p = PlaceOf(it, n, now, e, cycle, u, out var ownTurn);
        p.Y += it.LiftByHeight * size.Y;
        // World-space particles use the place and turn of their birth and ignore the node's scale;
        // the others follow the node as it is now.
        var at = it.WorldSpaceEmit ? it.BirthWorldPos + Vector3.Transform(p, it.BirthWorldRot) : now.At + Vector3.Transform(p * now.Scale, now.Turn);
        bool isOnGround = IsOnGround(it, now);
        if (isOnGround) at.Y += RiseTo(at, now);
        // A rock shrunk to almost nothing becomes exactly zero, since the clamp would hold it at
        // 0.01. MostSize limits the size before the node's scale is applied.
        size = it.IsSolidRock && size.LengthSquared() < 0.0005f ? Vector3.Zero : Vector3.Clamp(size, new(0.01f), new(it.MostSize));
        if (!it.WorldSpaceEmit) size *= now.Scale;
        // With a height of 4, a vbillboard must be more than 2 units past the start to be seen,
        // anything else more than 1.
        if (!HasLeft(now, at, size.Y * (def.vbillboard ? 0.5f : 0.25f)))   // round lights are faint at their edge
        {
            // UpdateVisuals has already switched the node on for this frame.
            if (!it.Sheet) it.Go.SetActive(false);
            return;
        }
        // Three ways to face: squarely to the camera, stretched along the axes TryStretch finds,
        // or by TurnOf. The last also serves meshes, solid things and frames without a camera.
        if (it.Sheet && !it.IsSolid && now.HasEye && !def.ybillboard && !def.vbillboard) ShowFacing(it, now, at, size, color, e, u);
        else if (it.Sheet && now.HasEye && def is { vbillboard: true, ybillboard: false } && TryStretch(it, now, p, at, e) is var (side, way))
            AddQuad(it, at, side * (size.X * 0.5f), way * (size.Y * 0.5f), color, e, u);
        else
        {
            var turn = TurnOf(it, now, p, at, ownTurn, e);
            Show(it, at, isOnGround && IsFlat(it) ? _lean * turn : turn, size, color, e, u);
        }
    }

    /// <summary>Solid things cannot fade: they shrink.</summary>
    float RockSize(RuntimeParticle it, float fade, float u)
    {
        // Shrinks late: at a fade of 0.5 the rock still has about 0.73 of its size.
        if (it.Motion == Motion.CastRock) return MathF.Pow(Math.Clamp(fade, 0, 1), 0.45f);
        if (it.Motion == Motion.QuakeRock) return 1;
        // Full size until the fade drops below 0.8. Without a loop it also shrinks over the last
        // 18 percent of its life: u = 0.91 gives half.
        return Math.Clamp(1.25f * fade, 0, 1) * (!_loop && u > 0.82f ? Math.Clamp((1 - u) / 0.18f, 0, 1) : 1);
    }

    /// <summary>A quad that faces the camera, by far the most frequent case.</summary>
    void ShowFacing(RuntimeParticle it, in Moment now, Vector3 at, Vector3 size, in Color color, float e, float u)
    {
        float roll = Spin(it, e) + it.SpinAngleOffset + it.SpinByTime * now.Time;
        var (right, up) = (now.Right, now.Up);
        if (roll != 0)
        {
            // Turns both axes within the picture plane: at 90 degrees right becomes up, and up
            // becomes the old right reversed.
            var (sin, cos) = MathF.SinCos(roll * Angles.ToRadians);
            (right, up) = (right * cos + up * sin, up * cos - right * sin);
        }
        AddQuad(it, at, right * (size.X * 0.5f), up * (size.Y * 0.5f), color, e, u);
    }

    void Show(RuntimeParticle it, Vector3 at, Quaternion turn, Vector3 size, in Color color, float e, float u)
    {
        if (it.Sheet)
        {
            AddQuad(it, at, Vector3.Transform(new(size.X * 0.5f, 0, 0), turn), Vector3.Transform(new(0, size.Y * 0.5f, 0), turn), color, e, u);
            return;
        }
        var go = it.Go;
        (go.Position, go.Rotation) = (at, turn);
        // The size is meant in world units, so the parent's scale is divided out: 6 under a parent
        // of scale 2 becomes 3.
        go.LocalScale = size / go.Parent!.WorldScale;
        if (!it.IsSolidRock) UpdateMaterialProps(it, color, e, u);
    }

    static void UpdateMaterialProps(RuntimeParticle it, in Color color, float e, float u)
    {
        it.Mat.Color = color;
        it.Mat.TextureTransform = PartOfPicture(it.Def, e, u);
        if (it.CoreMat) it.CoreMat.Color = new(1, 1, 1, Math.Clamp(1.15f * color.A, 0, 1));
    }

    /// <summary>
    /// Takes half extents: right and up reach from the centre to the edges.
    /// </summary>
    void AddQuad(RuntimeParticle it, Vector3 at, Vector3 right, Vector3 up, in Color color, float e, float u)
    {
        // The ref writes into the sheet's own element; a plain local would fill a copy.
        ref var quad = ref it.Sheet.Add();
        quad.Centre = at;
        quad.Right = right;
        quad.Up = up;
        quad.Color = color;
        var part = PartOfPicture(it.Def, e, u);
        // PartOfPicture gives scale before offset, the quad wants offset before scale.
        quad.Uv = new(part.Z, part.W, part.X, part.Y);
        quad.OverFloor = OverGround(at, right, up);
    }

    /// <summary>Scale and offset of the picture: one of its frames, or all of it, sliding.</summary>
    internal static Vector4 PartOfPicture(QelEfpEmitterDef em, float age, float u)
    {
        if (em.uvCols <= 1 && em.uvRows <= 1) return new(1, 1, 0, em.uvSlide ? -1.4f * age : 0);
        int columns = Math.Max(em.uvCols, 1), rows = Math.Max(em.uvRows, 1), count = columns * rows;
        // A 3 by 3 picture at 22 frames per second or more plays once over the particle's life,
        // whatever its length: u = 0.5 shows frame 4, and u = 1 is held at 8. Others repeat by
        // age, at 15 per second when no usable rate is given.
        int frame = columns == 3 && rows == 3 && em.uvFps >= 22
            ? Math.Clamp((int)(count * u), 0, count - 1)
            : (int)((em.uvFps > 0.05f ? em.uvFps : 15) * age) % count;
        // Frames run from left to right, top row first, while the offset counts from the bottom:
        // in 4 by 4, frame 5 has offset (0.25, 0.5).
        return new(1f / columns, 1f / rows, (float)(frame % columns) / columns, 1 - (frame / columns + 1f) / rows);
    }
}
