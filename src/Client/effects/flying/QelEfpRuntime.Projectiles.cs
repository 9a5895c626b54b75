/*
 * Puts together a shot that flies to one point or target. SpawnProjectileWithEfp settles the
 * start, the time and the target, then SpawnMovingObj builds the node: body, force effect, main
 * effect and, if wanted, a trail. QelEfpProjectileMover flies it and lets go of the parts on
 * arrival, which it finds by the names given here. AddPart and AddForce also serve the piercing,
 * chain and bow shots.
 */
namespace Client;

// What flies from one who fights to another.
public static partial class QelEfpRuntime
{
    const float MeteorHeight = 30;   // what comes from so far above falls as a meteor

    /// <summary>Negative arc: as the shot wants it. The callback comes once, in place of the skill's own impact.</summary>
    public static void SpawnProjectileWithEfp(QelSkillDef? sk, Vector3 startPos, Vector3 endPos, Color fallbackCol, float travelSec,
        Node? targetTf = null, float arcHeightOverride = -1, float lateralArc = 0, bool accelerate100To400 = false, float wobbleDeg = 0,
        float wobblePhase = 0, Action? onArrive = null, int fadeInMs = 0, float accelStartSpeed = 0, float accelEndSpeed = 0)
    {
        if (sk == null) return;
        // A start at height 50 and an end at 10 differ by 40, more than 30, so any such skill
        // falls as a meteor.
        bool isFromAbove = startPos.Y - endPos.Y > MeteorHeight, isMeteor = isFromAbove || sk.vfxKind.Is("meteor");
        // A meteor skill cast from lower down gets a new start, 72 above the end and up to 18 off
        // on each level axis, so that it comes down at a slant.
        if (isMeteor && !isFromAbove) startPos = endPos + new Vector3(Rng.Range(-18f, 18f), 72, Rng.Range(-18f, 18f));
        SpawnMovingObj(sk, startPos, endPos, fallbackCol, isMeteor, fadeInMs, new(MathF.Max(travelSec, ProjectileLook.LeastSeconds(sk, isMeteor)))
        {
            // What was already started from above keeps to its end point and does not follow the
            // target.
            Target = isFromAbove ? null : targetTf,
            ArcHeight = arcHeightOverride,
            LateralArc = lateralArc,
            Accelerates = accelerate100To400,
            Speeds = (accelStartSpeed, accelEndSpeed),
            WobbleDeg = wobbleDeg,
            WobblePhase = wobblePhase,
            OnArrive = onArrive,
        });
    }

    static void SpawnMovingObj(QelSkillDef sk, Vector3 from, Vector3 to, Color col, bool isMeteor, int fadeInMs, in Flight flight)
    {
        var shot = new Node("Proj_" + sk.baseCode) { Position = from };
        var mover = shot.Add<QelEfpProjectileMover>();   // before its effects, or they would lie a frame behind it
        // The turn must be set before the parts are added, because some take their world pose from
        // the shot. Start and end in one place give no direction, and the turn is left alone.
        if ((to - from).LengthSquared() > 0.001f) shot.Rotation = SafeLookAlong(to - from);
        bool isSword = sk.projMesh.Has("sword_skill_"), hasLine = false;
        var body = isSword ? null : AddBody(shot, sk, col);
        bool hasBody = isSword ? BuildSwordSpecialVisual(shot, sk, flight.Seconds) : body;
        // The ball is for skills that would show nothing. A skill that names an effect gets none,
        // even if that effect cannot be played.
        if (!hasBody && sk.projEfp.Length == 0) AddBall(shot, sk, col, isMeteor);
        // Swords bring their own force effects and skip both of these. The others outlive the
        // flight by 0.15 and 0.25 s, so they do not run out before arrival.
        if (!isSword)
        {
            AddForce(shot, sk, col, flight.Seconds + 0.15f);
            hasLine = AddProjectileEffect(shot, sk, col, flight.Seconds + 0.25f, isMeteor, fadeInMs);
        }
        // An effect with a line of its own needs no second one.
        if (!hasLine && ProjectileLook.HasTrail(sk)) AddCoreTrail(shot, sk, col, isMeteor);
        // Begin must come before the first Tick, which divides by the duration set there. Only an
        // arrow's body is passed on to roll.
        mover.Begin(from, to, sk, col, flight, ProjectileLook.IsArrow(sk) ? body : null);
        ApplySpawnContext(shot);
    }

    /// <summary>Returns whether it draws a line behind it by itself.</summary>
    static bool AddProjectileEffect(Node shot, QelSkillDef sk, Color col, float life, bool isMeteor, int fadeInMs)
    {
        if (FindPlayable(sk.projEfp) is not { } def) return false;
        float scale = ProjectileLook.EffectScale(sk.projEfp, isMeteor), depth = sk.projEfp.Has("mirage_bow_critical") ? -9.5f : 0;
        bool isTurned = ProjectileLook.IsMadeBackwards(sk.projEfp);
        // Both ways give the same pose: AddPart sets it relative to the shot, while Play wants it
        // in world space, so depth and half turn are worked out from the shot here.
        var part = IsPreview ? AddPart(shot, "ProjEfp", def, col, life, scale, depth, isTurned)
            : Play(def, "ProjEfp", shot, shot.PointToWorld(new(0, 0, depth)), isTurned ? shot.Rotation * HalfTurn : shot.Rotation, col, life, scale,
                loops: true);
        part.SetFadeMs(fadeInMs, 0);
        part.ComeOutOf(shot.Position);
        return Array.Exists(def.emitters, emitter => emitter.kind.Is("linkpipe"));
    }

    /// <summary>A looping effect as a part of something that moves.</summary>
    static QelEfpGraphInstance AddPart(Node owner, string name, QelEfpDef def, Color tint, float life, float scale, float depth = 0,
        bool isTurned = false)
    {
        // The name matters: the projectile mover keeps parts called ProjEfp or CoreTrail for their
        // fade and lets the others go with the shot.
        var part = new Node(name, owner);
        part.SetLocalPose(new(0, 0, depth), isTurned ? HalfTurn : Quaternion.Identity);
        var playing = part.Add<QelEfpGraphInstance>();
        playing.overrideCamera = CurrentSpawnCamera;
        playing.Init(def, tint, life, loop: true, scale);
        return playing;
    }

    /// <summary>
    /// Scale and depth follow from the effect's path. As ArrowForceEfp is not among the names the
    /// mover keeps, this effect ends with the arrow.
    /// </summary>
    static QelEfpGraphInstance? AddForce(Node shot, QelSkillDef sk, Color col, float life) => FindPlayable(sk.projForceEfp) is not { } def ? null
        : AddPart(shot, "ArrowForceEfp", def, col, life, ProjectileLook.ResolveBowForceEfpScale(def.path),
            ProjectileLook.ResolveBowForceLocalZ(def.path), isTurned: true);

    static void AddCoreTrail(Node shot, QelSkillDef sk, Color col, bool isMeteor)
    {
        var trail = new Node("CoreTrail", shot).Add<TrailRenderer>();
        trail.Material = MakeEfpMaterial(null, col, additive: true);
        trail.Time = isMeteor ? 0.36f : 0.22f;
        (trail.StartWidth, trail.EndWidth) = (isMeteor ? 3.8f : sk.projEfp.Has("mirage_bow_critical") ? 0.6f : 1.25f, 0.05f);
        (trail.StartColor, trail.EndColor) = (Color.White.WithAlpha(0.5f), Color.White.WithAlpha(0));
        trail.CastsShadow = false;
    }
}
