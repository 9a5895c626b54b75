namespace Client;

/// <summary>
/// Lets the animals that stand about turn their heads. Those of one form share a mesh, whose head and neck are moved a few times a second while
/// one of them is near.
/// </summary>
public sealed class Flock : Component
{
    const float Near = 260, Moves = 1 / 15f;
    const float Neck = 1.8f;   // how long it is
    const float Rest = 2.6f, Widest = 0.55f, Chewing = 0.05f;   // seconds between two looks; how far round, and how deep a bite goes

    static readonly Vector3 Shoulder = new(0, 6, -3.5f);   // they look to -z

    readonly record struct Form(Mesh Mesh, Vector3[] Still, int[] Head, MeshRenderer[] Animals);

    Form[] _forms = [];
    double _next;

    public static void Wake(Node scenery, Node map)
    {
        var all = new List<MeshRenderer>();
        map.Collect(all, alsoInactive: true);
        Form[] forms = [.. all.Where(a => a.Mesh && a.Node.Name.HasAny(SolidWords.Animal)).GroupBy(a => a.Mesh!).Select(Live)];
        if (forms.Length > 0) scenery.Add<Flock>()._forms = forms;
    }

    /// <summary>The map keeps its own mesh as it was: it may be entered again.</summary>
    static Form Live(IGrouping<Mesh, MeshRenderer> animals)
    {
        var mesh = animals.Key.Copy();
        mesh.ChangesOften = true;
        foreach (var animal in animals) animal.Mesh = mesh;
        var head = Enumerable.Range(0, mesh.VertexCount).Where(i => mesh.Positions[i].Z < Shoulder.Z);
        return new(mesh, animals.Key.Positions, [.. head], [.. animals]);
    }

    protected override void Tick()
    {
        var camera = Camera.Main;
        if (!camera || Clock.Now < _next) return;
        _next = Clock.Now + Moves;
        var eye = camera.Node.Position;
        for (int i = 0; i < _forms.Length; i++)
            if (Array.Exists(_forms[i].Animals, a => a.WasSeen && Vector3.DistanceSquared(a.Node.Position, eye) < Near * Near))
                Move(_forms[i], (float)(Clock.Now / Rest) + i * 0.37f, i);
    }

    static void Move(Form form, float time, int number)
    {
        float round = Widest * Look(time, number), nod = 0.25f * Look(time + 0.5f, number + 9) + Chewing * MathF.Sin(time * 14);
        foreach (int i in form.Head)
        {
            var at = form.Still[i] - Shoulder;
            float share = Scalar.SmoothStep(0, 1, -at.Z / Neck);
            var turn = Angles.Euler(nod * share * Angles.ToDegrees, round * share * Angles.ToDegrees, 0);
            form.Mesh.Positions[i] = Shoulder + Vector3.Transform(at, turn);
        }
        form.Mesh.Apply(keepBounds: true);
    }

    /// <summary>From −1 to 1. It rests, and within a moment looks elsewhere.</summary>
    static float Look(float time, int who)
    {
        float now = MathF.Floor(time);
        static float Goal(float moment, int who) => MathF.Sin(moment * 12.9f + who * 4.7f);
        return Scalar.Lerp(Goal(now - 1, who), Goal(now, who), Scalar.SmoothStep(0, 1, (time - now) * 4));
    }

    protected override void Destroyed()
    {
        foreach (var form in _forms) Destroy(form.Mesh);
    }
}
