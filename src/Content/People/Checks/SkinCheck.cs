namespace Humans;

/// <summary>Finds skin and lining that come through clothes: what lies under cloth when standing but just outside of it in another pose.</summary>
public static class SkinCheck
{
    const float Loose = 0.9f;   // how far a wide sleeve stands off from a bent arm

    static (Vector3 P, Vector3 N)[] Posed(Part part, Matrix4x4[] m) => part.Points.Select((p, i) =>
    {
        var s = Rig.Skin(m, part.Weights[i]);
        return (Vector3.Transform(p, s), Vector3.Normalize(Vector3.TransformNormal(part.Normals[i], s)));
    }).ToArray();

    static MeshTree? Tree(IEnumerable<Part> clothes, Matrix4x4[] m) => MeshTree.Build([.. clothes.SelectMany(c =>
    {
        var p = Posed(c, m);
        return c.Triangles.Select(i => p[i].P);
    })]);

    /// <summary>How many covered points there are, and how many of them come out in the given pose; the worst one as text.</summary>
    public static (int Covered, int Out, string Worst) Count(Person person, Pose pose)
    {
        static bool IsBelow(Part p) =>
            p.Name == "lining" || p.Slot == Slot.None && p.Name is not ("face" or "hair" or "hand" or "beard" or "ornament");
        var skin = person.Parts.Where(IsBelow).ToArray();
        var clothes = person.Parts.Where(p => p.Slot != Slot.None && !IsBelow(p)).ToArray();
        if (skin.Length == 0 || clothes.Length == 0) return (0, 0, "");
        Matrix4x4[] still = Rig.Matrices(Poses.Stand), moved = Rig.Matrices(pose);
        MeshTree? a = Tree(clothes, still), b = Tree(clothes, moved);
        int covered = 0, through = 0;
        string worst = "";
        foreach (var part in skin)
        {
            var before = Posed(part, still);
            var after = Posed(part, moved);
            for (int i = 0; i < before.Length; i++)
            {
                var (p, n) = before[i];
                if (a.Hit(p + n * 0.002f, n, 0.6f) >= 0.6f) continue;
                covered++;
                (p, n) = after[i];
                if (b.Hit(p + n * 0.002f, n, Loose) >= Loose && b.Hit(p - n * 0.002f, -n, 0.2f) < 0.2f)
                {
                    through++;
                    worst = $"{part.Name} at {part.Points[i]:f1}";
                }
            }
        }
        return (covered, through, worst);
    }
}
