/*
 * Builds the hawk that accompanies the player and hands it to a QelHawkCompanionBehaviour, whose
 * ActiveInstance holds the current one. EnsureHawkCompanion removes the previous hawk, fills in
 * the behaviour, then adds body, clips and effects, in that order, because clips and bones are
 * reached through the body's QelModelMetadata. MakeHawkFigure shares the body and flight clip but
 * adds no behaviour and leaves ActiveInstance alone.
 */
namespace Client;

// The hawk that some skills call.
public static partial class QelEfpRuntime
{
    const string HawkName = "QelHawkCompanion";

    /// <summary>It takes the place of the one that is there.</summary>
    public static void EnsureHawkCompanion(QelWorldManager? wm, QelSkillDef? sk, float durationSec)
    {
        var player = PlayerOf(wm);
        if (!player) return;
        // The var pattern also matches null; the second test is what makes sure that a hawk is
        // still there.
        if (QelHawkCompanionBehaviour.ActiveInstance is var last && last) EngineObject.Destroy(last.Node);
        var kind = HawkKind.Of(sk?.code ?? "");
        var facing = player.VisualForward with { Y = 0 };
        // Looking almost straight up or down leaves next to nothing once Y is dropped, and a zero
        // vector cannot be normalized, so the hawk then faces along Z.
        facing = facing.Length() < 0.1f ? Vector3.UnitZ : Vector3.Normalize(facing);
        var hawk = new Node(HawkName) { Position = player.Node.Position + new Vector3(0, 34, 0) - facing * 12,
            Rotation = Angles.LookRotation(facing) };
        var mind = hawk.Add<QelHawkCompanionBehaviour>();
        mind.ownerRoot = player.Node;
        mind.wm = wm;
        // A hawk stays at least 20 seconds: 5 becomes 20, while 45 stays 45.
        mind.remainingSec = MathF.Max(durationSec, 20);
        mind.skillId = sk?.id ?? 0;
        mind.atkDmg = sk?.atkBonus ?? 0;
        mind.isLightningHawk = kind.IsLightning;
        mind.tint = kind.Tint;
        // Without a skill the comparison is false. Then, as with anything under 500 ms, the
        // behaviour keeps its own interval; 1500 ms gives 1.5 seconds.
        if (sk?.dotIntervalMs >= 500) mind.intervalSec = sk.dotIntervalMs / 1000f;
        QelHawkCompanionBehaviour.ActiveInstance = mind;

        var body = AddHawkBody(hawk, kind);
        if (!body)
        {
            // With no model at all a flattened, glowing ball flies instead, and the method ends
            // before the steps that need clips and bones.
            var ball = new Node("Ball", hawk) { LocalScale = new(2.2f, 1.2f, 3) }.Add<MeshRenderer>();
            (ball.Mesh, ball.Material) = (Primitives.Sphere, MakeEfpMaterial(null, kind.Tint, additive: true));
            return;
        }
        var notes = body.Get<QelModelMetadata>();
        if (!notes) return;
        Animate(mind, notes);
        // Takes the lengthened time, not durationSec, so that the effects last as long as the
        // hawk.
        AddHawkEffects(kind, notes, mind.remainingSec);
    }

    /// <summary>Its figure alone, which flies on the spot.</summary>
    public static Node MakeHawkFigure(string skillCode, Node parent)
    {
        var hawk = new Node("Hawk", parent);
        var body = AddHawkBody(hawk, HawkKind.Of(skillCode));
        var notes = body ? body.Get<QelModelMetadata>() : null;
        if (notes) AnimateHawk(notes).Play(FlightOf(notes));
        return hawk;
    }

    static Node? AddHawkBody(Node hawk, in HawkKind kind)
    {
        var body = AddModel(hawk, kind.Model);
        if (!body)
        {
            foreach (string path in HawkKind.StandIns)
            {
                if (!body) body = AddModel(hawk, path);
            }
            if (!body) return null;
            kind.Dress(body);
        }
        body.SetLocalPose(new(0, -1.89f, 5.22f), HalfTurn, new(0.9f));
        return body;
    }

    static void Animate(QelHawkCompanionBehaviour mind, QelModelMetadata notes)
    {
        mind.hawkAnim = AnimateHawk(notes);
        mind.flyClipName = FlightOf(notes);
        // An empty name means that the model has no attack clip.
        mind.attackClipName = ClipOf(notes, "attack01", "attack") ?? "";
        mind.hawkAnim.Play(mind.flyClipName);
    }

    static ClipPlayer AnimateHawk(QelModelMetadata notes)
    {
        var clips = notes.Node.GetOrAdd<ClipPlayer>();
        // Attack clips play once; the others repeat.
        foreach (var clip in notes.clips) clips.StateOf(clip).Loops = !clip.Name.Has("attack");
        return clips;
    }

    /// <summary>
    /// Without any of the three wishes the first clip serves, and without clips the name is empty.
    /// </summary>
    static string FlightOf(QelModelMetadata notes) =>
        ClipOf(notes, "run", "walk", "stand") ?? (notes.clips is [var first, ..] ? first.Name : "");

    static string? ClipOf(QelModelMetadata notes, params ReadOnlySpan<string> wishes)
    {
        // The order of the wishes decides, not the order of the clips in the model.
        foreach (string wish in wishes) if (notes.FindClip(wish) is var clip && clip) return clip.Name;
        return null;
    }

    static void AddHawkEffects(in HawkKind kind, QelModelMetadata notes, float life)
    {
        if (kind.IsBlack)
        {
            var back = notes.FindBone("Bone03");
            AddTo(back ? back : notes.FindBone("Bip01 Tail1"), "skill/china/mirage_blackeagle.efp", new(0.08f, 0.08f, 0.12f), 0.9f);
        }
        else if (kind.IsLightning)
        {
            Node? left = notes.FindBone("Bip01 L Hand"), right = notes.FindBone("Bip01 R Hand");
            AddTo(left, "skill/china/bow_bird_a.efp", kind.Tint, 0.95f);
            // If both names lead to the same bone, or the right hand is missing, one effect is
            // enough.
            if (right && right != left) AddTo(right, "skill/china/bow_bird_a.efp", kind.Tint, 0.95f);
        }

        void AddTo(Node? bone, string effect, Color tint, float scale)
        {
            // A missing bone does not cost the effect: it sits at the root of the model.
            if (!bone) bone = notes.Node;
            SpawnPhaseEfp(effect, bone.Position, bone.Rotation, tint, life, bone, scale, attachToBone: true, loopUntilExpiry: true);
        }
    }
}
