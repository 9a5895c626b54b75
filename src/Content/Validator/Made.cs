/*
 * Runs the art libraries and reduces what they make to `Made` records of name, kind and size, with
 * the faults that the checks for people, creatures and things report. `Libraries.All` is a table
 * of functions, so nothing is built until `Make` is called, and much of the work happens only
 * while the result is read. Models go through `Measured`, which reckons their bytes from counts;
 * pictures, maps and effects have their own methods. `Validation.Run` times each function and
 * gathers the records for its checks.
 */
using Studio;

namespace Validator;

public enum Kind { Cluster, Model, Picture, Effect, EffectPicture, EffectMesh, Sound, Tune }

/// <summary>One thing that a library hands over. Bytes are counted unpacked; sounds and tunes as files.</summary>
public sealed record Made(string Library, Kind Kind, string Name, long Bytes)
{
    /// <summary>
    /// Stays 0 for whatever has no mesh, such as pictures, sounds and effects.
    /// </summary>
    public int Triangles { get; init; }
    public int Vertices { get; init; }

    /// <summary>What its own library finds wrong with it.</summary>
    public string[] Faults { get; init; } = [];
}

/// <summary>Everything from every library. Each list is read once, and only names and sizes are kept.</summary>
public static class Libraries
{
    public static readonly (string Name, Func<IEnumerable<Made>> Make)[] All =
    [
        ("People", () => Humans.People.All().Select(m => Measured("People", m) with { Faults = [.. Humans.PeopleCheck.Faults(m)] })),
        ("Creatures", () => Bestiary.Creatures.All().Select(m => Measured("Creatures", m) with { Faults = [.. Bestiary.CreatureCheck.Faults(m)] })),
        ("Things", () => ThingArt.Things.All().Select(m => Measured("Things", m) with { Faults = [.. ThingArt.Things.Faults(m)] })),
        ("Pictures", Pictures),
        ("Effects", Effects),
        ("Atlas", Maps),
        ("Music", () => Music.Audio.All().Select(f =>
            new Made("Music", f.IsTune ? Kind.Tune : Kind.Sound, Path.GetFileNameWithoutExtension(f.Name), new FileInfo(f.Path).Length))),
    ];

    static Made Measured(string library, Model model, Kind kind = Kind.Model)
    {
        int triangles = model.Pieces.Sum(p => p.Mesh.Indices.Count / 3), vertices = model.Pieces.Sum(p => p.Mesh.Vertices.Count);
        // A texture shared by several pieces counts once in its model, but again in the next model
        // that uses it. Ten key times with ten places add 20 * 10 + 12 * 10 = 320 bytes.
        long pictures = model.Pieces.Select(p => p.Texture).Where(t => t != null).Distinct().Sum(t => (long)t!.ByteCount),
            keys = model.Clips.Sum(c => c.Tracks.Sum(t => 20L * t.Times.Length + 12 * (t.Places.Length + t.Sizes.Length)));
        return new(library, kind, model.Name, pictures + keys + 56L * vertices + 12L * triangles) { Triangles = triangles, Vertices = vertices };
    }

    static IEnumerable<Made> Pictures()
    {
        var all = Artwork.Pictures.All();
        Artwork.Pictures.Draw(all, Environment.ProcessorCount);
        var counted = new HashSet<object>();   // many names share one bitmap
        // Read this only once: `counted` outlives a pass, so a second one would give 0 bytes
        // throughout. Of three names on one bitmap the first carries its bytes.
        return all.Select(p => new Made("Pictures", Kind.Picture, p.Name, counted.Add(p.Bitmap) ? p.Bitmap.ByteCount : 0));
    }

    /// <summary>Clusters with all that stands in them, each form counted once, and the maps that players unfold.</summary>
    static IEnumerable<Made> Maps()
    {
        foreach (var c in Atlas.Cluster.All)
        {
            Mesh[] meshes = [.. c.Map.Regions.Select(r => r.Land[0]), .. c.Map.Parts.SelectMany(p => p.Meshes.Select(m => m.Value))];
            int triangles = meshes.Sum(m => m.Indices.Count / 3), vertices = meshes.Sum(m => m.Vertices.Count);
            yield return new("Atlas", Kind.Cluster, c.Name, 56L * vertices + 12L * triangles) { Triangles = triangles, Vertices = vertices };
        }
        using var camera = new Camera();
        foreach (var (name, picture) in Atlas.Plans.All(camera)) yield return new("Atlas", Kind.Picture, name, picture.ByteCount);
    }

    /// <summary>
    /// An effect itself weighs 0, since its pictures and meshes are listed on their own. Meshes
    /// ending in .bsr count as models, as `Names.KindOf` sorts names with that ending.
    /// </summary>
    static IEnumerable<Made> Effects() =>
    [
        .. Names.In("effects", EffectArt.Effects.Definitions()).Where(n => n.Kind == Kind.Effect)
            .Select(n => new Made("Effects", Kind.Effect, n.Name, 0)),
        .. EffectArt.Effects.Textures().Select(t => new Made("Effects", Kind.EffectPicture, t.Key, t.Value.ByteCount)),
        .. EffectArt.Effects.Meshes().Select(m => Measured("Effects", m, m.Name.EndsWith(".bsr") ? Kind.Model : Kind.EffectMesh)),
    ];
}
