using Atlas;
using Studio;
using World;
using Mesh = Engine.Mesh;

namespace Content;

/// <summary>A part as all its copies share it: what is seen from near and far, and what is solid.</summary>
sealed class MapForm
{
    /// <summary>Some stuffs of a part with their forms, nearest first; null = nothing is left of them.</summary>
    public sealed record Share(Stuff[] Stuffs, bool IsDyed, (float From, Mesh? Mesh)[] Forms);

    /// <summary>A simpler form serves so much farther than the full one before a picture will do.</summary>
    const float PictureFrom = 2.1f;

    const int WorthThinning = 600;   // triangles
    const float ThinnedFrom = 12;   // times its size: the foot of a cliff that fills half of the picture keeps its shade

    public readonly Part Part;
    public readonly Share[] Shares;
    public readonly Mesh? Solid;
    public readonly Trunk? Trunk;

    public MapForm(Part part, MapMeshes.NightOf night)
    {
        Part = part;
        var stuffs = part.Meshes.Keys.Concat(part.Simple?.Meshes.Keys.AsEnumerable() ?? []).Distinct();
        Shares = [.. stuffs.GroupBy(s => part.Dyed.Length == 0 || part.Dyed.Contains(s)).Select(g => Make([.. g], g.Key, night))];
        if (SolidNames.Soft(part.Name)) return;
        if (NameWords.IsTree(part.Name)) Trunk = Colliders.TrunkOf(part);
        else Solid = Colliders.Of(part)?.Alone(part.Name + "_solid");
    }

    /// <summary>A copy's colour goes to what is dyed, or to the whole thing when nothing is said.</summary>
    Share Make(Stuff[] stuffs, bool isDyed, MapMeshes.NightOf night)
    {
        bool hasPicture = Part.Picture != null && isDyed == (Part.Dyed.Length == 0);
        if (hasPicture) stuffs = [.. stuffs, Stuff.Card];
        var forms = new List<(float, Mesh?)> { (0, MapMeshes.Make(Part.Name, Part.Meshes, stuffs, night)) };
        if (Part.Simple != null)
            forms.Add((Part.Near, Any(Part.Simple.Meshes, stuffs) ? MapMeshes.Make(Part.Name + "_far", Part.Simple.Meshes, stuffs, night) : null));
        else if (Part.Picture == null && MayBeThinned)
            forms.Add((MathF.Max(Part.Near, Part.Size * ThinnedFrom), MapMeshes.Make(Part.Name + "_far", Thinned(stuffs), stuffs, night)));
        if (Part.Picture == null) return new(stuffs, isDyed, [.. forms]);
        var picture = new Dictionary<Stuff, Studio.Mesh> { [Stuff.Card] = Part.Picture };
        forms.Add((Part.Near * (Part.Simple == null ? 1 : PictureFrom), hasPicture ? MapMeshes.Make(Part.Name + "_picture", picture, stuffs) : null));
        return new(stuffs, isDyed, [.. forms]);
    }

    /// <summary>Only bare rock: on a wall, corners that have gone would smear its pattern and its shade.</summary>
    bool MayBeThinned => Part.Triangles > WorthThinning && Part.Meshes.Keys.All(stuff => stuff is Stuff.Rock or Stuff.Strata);

    /// <summary>For what has no simpler form of its own.</summary>
    Dictionary<Stuff, Studio.Mesh> Thinned(Stuff[] stuffs) => stuffs.Where(Part.Meshes.ContainsKey).ToDictionary(stuff => stuff, stuff =>
    {
        var mesh = Part.Meshes[stuff];
        return new Thinner(new(Part.Name, mesh, [], null, new()), _ => 1).Thin(mesh.Indices.Count / 9).Mesh;
    });

    static bool Any(IReadOnlyDictionary<Stuff, Studio.Mesh> pieces, Stuff[] stuffs) => stuffs.Any(pieces.ContainsKey);
}
