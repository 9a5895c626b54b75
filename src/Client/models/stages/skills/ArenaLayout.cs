/*
 * Works out how a skill is staged: where the caster and the targets stand, how far and how steeply
 * the camera looks, and where the ground ring lies. Of takes the skill's aim, ModeOf turns skill
 * and aim into a Kind, and that Kind is either written out in Of or handed to a builder. The
 * builders with several targets place them first and then derive the camera distance from the room
 * they take up. Nothing here touches the scene; the result is only numbers for the stage to apply.
 */
namespace Client;

/// <summary>Where everybody stands while a skill is shown, and what the camera sees of it. The eye is on the side of −z.</summary>
sealed record ArenaLayout(ArenaLayout.Kind Mode, SkillAim Aim, Vector3[] Targets)
{
    public enum Kind { SelfOnly, Teleport, Single, FrontCone, Chain, TargetAoe, SelfAoe }

    // Half the width and the height that the camera sees at distance 1.
    const float Wide = 0.455f, High = 0.365f, Air = 14;

    public Vector3 Caster { get; private init; }

    /// <summary>Degrees; 90 looks along +x.</summary>
    public float CasterYaw { get; private init; } = FacingTargets;
    public Vector3 Focus { get; private init; }
    public float Distance { get; private init; }
    public float Pitch { get; private init; }
    public float RingX { get; private init; }
    /// <summary>
    /// The full width, not the radius: the builders for several targets give roughly twice the
    /// radius or more, so that the ring reaches past the feet.
    /// </summary>
    public float RingSize { get; private init; }

    const float FacingTargets = -90;   // a model's front is its own −z

    public static ArenaLayout Of(QelSkillDef sk)
    {
        var aim = SkillAim.Of(sk);
        return ModeOf(sk, aim) switch
        {
            Kind.SelfOnly when sk.subKind == "summon_hawk" =>
                new(Kind.SelfOnly, aim, []) { CasterYaw = -16, Focus = new(0, 14, 0), Distance = 66, Pitch = 8, RingSize = 44 },
            Kind.SelfOnly => new(Kind.SelfOnly, aim, []) { CasterYaw = -16, Focus = new(0, 10.2f, 0), Distance = 42, Pitch = 15, RingSize = 44 },
            Kind.Teleport => new(Kind.Teleport, aim, [])
            {
                Caster = new(-13.5f, 0, 0), Focus = new(0, 9.8f, 0), Distance = 71.736f, Pitch = 18, RingSize = 56,
            },
            Kind.SelfAoe => AroundCaster(sk, aim),
            Kind.Chain => InChain(sk, aim),
            Kind.FrontCone => InCone(sk, aim),
            Kind.TargetAoe => AroundTarget(sk, aim),
            _ => FaceToFace(sk, aim),
        };
    }

    /// <summary>
    /// The order counts: self-only and teleport skills are settled before the shape is read, and a
    /// skill with one target never gets that far.
    /// </summary>
    static Kind ModeOf(QelSkillDef sk, SkillAim aim)
    {
        if (aim.IsSelfOnly) return Kind.SelfOnly;
        if (aim.IsTeleport) return Kind.Teleport;
        if (!aim.IsMultiTarget) return Kind.Single;
        bool isChain = sk.aoeShape.Is("chain"), isCone = !aim.IsSupport && sk.aoeShape.Is("front_cone");
        // A cone or a chain counts as aimed even without targetRequired; other shapes need it.
        // Support skills are aimed only as a chain, and "self_circle" and "trap" never are. What
        // is left over gathers round the caster, so a "trap" with targetRequired still becomes
        // SelfAoe.
        bool isAimed = !sk.aoeShape.Is("self_circle") && !sk.aoeShape.Is("trap") && (!aim.IsSupport || isChain)
            && (sk.targetRequired || isCone || isChain);
        return !isAimed ? Kind.SelfAoe : isChain ? Kind.Chain : isCone ? Kind.FrontCone : Kind.TargetAoe;
    }

    /// <summary>The skill's own radius made to fit, or the usual one.</summary>
    static float RadiusOf(QelSkillDef sk, float usual, float share, float least, float most) =>
        sk.aoeRadius <= 1 ? usual : Math.Clamp(sk.aoeRadius * share, least, most);

    static ArenaLayout AroundCaster(QelSkillDef sk, SkillAim aim)
    {
        // With aoeRadius 100 the circle is 20 wide from the middle; with 0 or 1 it is the usual
        // 18. A sky drop adds 14 to the distance and 3.5 to the focus height, which leaves room
        // above for what falls.
        float r = RadiusOf(sk, 18, 0.2f, 16, 34), sky = SkillAim.IsSkyDropAoeSkill(sk) ? 14 : 0;
        return new(Kind.SelfAoe, aim, Circle(aim.IsSupport ? 3 : 5, r, 24, Vector3.Zero))
        {
            CasterYaw = -14, Focus = new(0, 10.5f + 0.25f * sky, 0), Pitch = Math.Clamp(27 + 0.35f * (r - 16), 27, 34),
            Distance = MathF.Max(82, MathF.Max((r + 20) / Wide, (r + 20) / High * 0.82f) + Air + sky), RingSize = r * 2.3f,
        };
    }

    static ArenaLayout InChain(QelSkillDef sk, SkillAim aim)
    {
        const float Step = 11.5f;
        // Three places for support or for a skill with 2 or 3 targets, otherwise four, whatever
        // maxTargets says.
        var targets = new Vector3[aim.IsSupport || sk.maxTargets is 2 or 3 ? 3 : 4];
        // The places zigzag in depth, so that the links between them don't lie on one line: x is
        // −2, 9.5, 21, 32.5 and z changes between −6.5 and 7.
        for (int i = 0; i < targets.Length; i++) targets[i] = new(Step * i - 2, 0, i % 2 != 0 ? 7 : -6.5f);
        // The picture runs from 15.5 left of the caster (−22 − 15.5 = −37.5) to 15.5 right of the
        // last target. Four targets give right = 48 and middle = 5.25, and half of the 85.5
        // between the edges, divided by Wide, plus Air, makes a distance of about 108. If the
        // caster moves, 37.5 must move with him.
        float right = targets[^1].X + 15.5f, middle = (right - 37.5f) / 2;
        return new(Kind.Chain, aim, targets)
        {
            Caster = new(-22, 0, 0), Focus = new(middle, 10.2f, 0), Pitch = 23, Distance = MathF.Max(86, (right + 37.5f) / 2 / Wide + Air),
            RingX = middle, RingSize = (right + 37.5f) * 0.92f,
        };
    }

    static ArenaLayout InCone(QelSkillDef sk, SkillAim aim)
    {
        const float Caster = -14;
        float r = RadiusOf(sk, 18, 0.45f, 16, 25);
        // The angles are measured at the caster, with 0 along +x, so the four stand on an arc
        // before him.
        Vector3[] targets = Array.ConvertAll([-38f, -13, 13, 38], degrees => At(degrees, r, new(Caster, 0, 0)));
        // The targets at ±13 degrees reach farthest right and those at ±38 farthest in depth, so
        // one of each is enough to measure the group. For r = 18 the depth decides: (11.1 + 14) /
        // High + Air is about 82.7, more than the width asks for.
        float right = targets[1].X + 19.5f, side = MathF.Abs(targets[0].Z);
        return new(Kind.FrontCone, aim, targets)
        {
            Caster = new(Caster, 0, 0), Focus = new((right - 29.5f) / 2, 10.2f, 0), Pitch = 25,
            Distance = MathF.Max(80, MathF.Max((right + 29.5f) / 2 / Wide, (side + 14) / High) + Air), RingX = r * 0.55f - 14, RingSize = r * 2.1f,
        };
    }

    static ArenaLayout AroundTarget(QelSkillDef sk, SkillAim aim)
    {
        const float Middle = 14;
        bool isSky = SkillAim.IsSkyDropAoeSkill(sk);
        float r = RadiusOf(sk, 12, 0.16f, 10.5f, 17.5f), right = r + Middle + 19.5f;
        // The middle target must come first, because the stage takes target 0 as the main place
        // where area effects land. The others stand round it from 45 degrees on.
        return new(Kind.TargetAoe, aim, [new(Middle, 0, 0), .. Circle(aim.IsSupport ? 2 : 4, r, 45, new(Middle, 0, 0))])
        {
            // The left edge is −36.5, 15.5 beyond the caster, and the focus is halfway to the
            // right edge: r = 12 gives right = 45.5 and a focus at x = 4.5.
            Caster = new(-21, 0, 0), Focus = new((right - 36.5f) / 2, isSky ? 13.5f : 10.5f, 0), Pitch = isSky ? 25 : 27,
            Distance = MathF.Max(88, MathF.Max((right + 36.5f) / 2 / Wide, (r + 15) / High) + (isSky ? 24 : 16)),
            RingX = Middle, RingSize = r * 2.45f,
        };
    }

    static ArenaLayout FaceToFace(QelSkillDef sk, SkillAim aim)
    {
        // Close means a physical, hostile skill of short range with neither projectile effect nor
        // mesh. One with a projectile stands farther off, 25 apart instead of 18, so that there is
        // a flight to see.
        bool isClose = !sk.isMagic && !aim.IsSupport && sk.range <= 42 && sk.projEfp.Length == 0 && sk.projMesh.Length == 0;
        float away = isClose ? 9 : 12.5f;
        return new(Kind.Single, aim, [new(away, 0, 0)])
        {
            Caster = new(-away, 0, 0), Focus = new(0, 9.8f, 0), Pitch = 16, Distance = isClose ? 60.846f : 68.538f, RingSize = 48,
        };
    }

    static Vector3[] Circle(int count, float radius, float from, Vector3 middle)
    {
        var places = new Vector3[count];
        for (int i = 0; i < count; i++) places[i] = At(360f / count * i + from, radius, middle);
        return places;
    }

    /// <summary>
    /// 0 degrees is +x and 90 is +z, away from the eye; y stays that of the middle.
    /// </summary>
    static Vector3 At(float degrees, float radius, Vector3 middle)
    {
        var (sin, cos) = MathF.SinCos(degrees * Angles.ToRadians);
        return middle + new Vector3(radius * cos, 0, radius * sin);
    }
}
