namespace Client;

// What an effect is made of, worked out once when it begins. Families change these numbers, so that each frame is the same work for all.
public sealed partial class QelEfpGraphInstance
{
    enum Motion : byte { Free, Ring, QuakeRock, CastRock, FireBlow, HarmonyRing, Whirl, OuterWhirl, WhirlRim }

    /// <summary>What all clones of an emitter share.</summary>
    sealed class Emission(QelEfpEmitterDef def, int index)
    {
        public readonly QelEfpEmitterDef Def = def;
        public readonly int Index = index;
        public readonly bool IsAdditive = !"alpha".Is(def.blend), IsLinkPipe = "linkpipe".Is(def.kind), IsPlate = "plate".Is(def.kind);
        public readonly bool IsMany = def.emitCount > 1;
        public Texture? Texture;
        public QelEfpBanClip? Clip;

        /// <summary>Seconds that a particle lives, and in which particles are born.</summary>
        public float Life, Window;
        public float PeakAlpha;

        /// <summary>The quads of all clones, and of other emitters that look alike: one draw.</summary>
        public EffectQuads? Sheet;
    }

    /// <summary>All that decides about the surface of a sheet.</summary>
    readonly record struct SheetLook(Texture? Texture, bool IsAdditive, float Boost, float ColorBoost, bool IsBeforeLight, bool IsBehindThing);

    sealed class SheetMaterials : Dictionary<SheetLook, Material>;

    /// <summary>No number of a cycle: one that waits for its first birth has negative ones too.</summary>
    const int NeverBorn = -9999;

    /// <summary>One visible piece: a quad in its emitter's sheet, or a node with a mesh, a line or a trail.</summary>
    sealed class RuntimeParticle
    {
        public required QelEfpEmitterDef Def;
        public required int EmitterIdx;
        public int SymCopyIdx;

        // What it consists of: each kind has some of these, and the code of a kind relies on its own.
        [AllowNull] public QelEfpBanClip BanClip;
        [AllowNull] public EffectQuads Sheet;
        [AllowNull] public Node Go;
        [AllowNull] public Material Mat, CoreMat;
        [AllowNull] public LineRenderer Line;
        [AllowNull] public TrailRenderer Trail;
        [AllowNull] public LiveBand Band;

        // Where it starts and flies. Late starters wait so many seconds; none falls below LeastY.
        public Vector3 BasePos, Vel, Accel;
        public Quaternion BaseRot = Quaternion.Identity;
        public float VelFrom, AccelFrom, LeastY = float.MinValue, Bob;
        public Motion Motion;

        // When it is seen. A clock of its own repeats after ClockSpan seconds.
        public float SpawnDelay, LoopDelay, PartLife, CycleSpan, PhaseNorm, ClockSpan, ClockShift;
        public bool WaitsForStart;
        public int LastCycleIdx = NeverBorn;

        // How it looks.
        public Vector3 SizeFactor = Vector3.One;
        public float RandScale = 1, MostSize = 110, LiftByHeight;
        public float AlphaDensityScale = 1, MaxColorAlpha = 1, AlphaGain = 1, MostAlpha = float.MaxValue;
        public bool HasAlphaFloor = true, KeepsTint, FadesAfterClip;
        public float SpinAngleOffset, SpinByTime;
        public bool IsPlate, HasExplicitRot, IsSolid, IsLinkPipe, IsHwanRisingFlame, IsSolidRock, IsStretchedRing, FollowsBlade;

        public bool WorldSpaceEmit, OneShotDetach;
        public Vector3 BirthWorldPos;
        public Quaternion BirthWorldRot = Quaternion.Identity;
        public float EarthRadialAngleRad, EarthRadialRadius;
        public Vector3 BanChildOffset;
    }
}
