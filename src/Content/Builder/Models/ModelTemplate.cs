using Records;
using Engine;
using Studio;
using Bounds = Engine.Bounds;
using Clip = Engine.Clip;
using Track = Engine.Track;

namespace Content;

/// <summary>
/// A finished model as the game loads it: the root with the clips, below it the bones, and one node a piece. All pieces name all bones in
/// the library's order, so that any garment fits on any body.
/// </summary>
sealed class ModelTemplate
{
    /// <summary>
    /// The lamps of a town are baked into what stands still. Who walks there would be a black shape at night without a share of them.
    /// </summary>
    const float CarriedLight = 0.4f;

    /// <summary>From here on people of the town are one simple piece.</summary>
    public const float FarFrom = 170;

    /// <summary>So many of its own heights away, a body and what it wears keep one in so many triangles.</summary>
    static readonly (float Heights, int Share)[] Thinned = [(30, 3), (90, 10)];

    const float Person = 18;   // the least height that counts: boots are thinned with their wearer
    const int WorthThinning = 150;   // triangles

    readonly TemplateBuilder _template = new();
    readonly List<Material> _materials = [];
    readonly ModelPictures _pictures;
    readonly Model _model;
    readonly Matrix4x4[] _bindPoses;

    /// <param name="far">The same one for the distance, on the same bones.</param>
    public static Template Make(Model model, ModelPictures pictures, Model? far = null) => new ModelTemplate(model, pictures).Build(far);

    ModelTemplate(Model model, ModelPictures pictures)
    {
        (_model, _pictures) = (model, pictures);
        _bindPoses = Array.ConvertAll(model.Posed(), rest => Matrix4x4.Invert(rest, out var back) ? back : Matrix4x4.Identity);
    }

    Template Build(Model? far)
    {
        string name = Path.GetFileNameWithoutExtension(_model.Name), idle = IdleClip(_model);
        int root = _template.AddNode(name, -1, _model.Clips.Length > 0 ? [new ClipsPart(Array.FindIndex(_model.Clips, c => c.Name == idle))] : []);
        foreach (var bone in _model.Bones)
            _template.AddNode(new TemplateNode { Name = bone.Name, Parent = bone.Parent + 1, Position = bone.Position, Rotation = bone.Rotation });

        var room = Room(idle);
        for (int i = 0; i < _model.Pieces.Length; i++)
        {
            var piece = _model.Pieces[i];
            bool isNamedAlone = _model.Pieces.Count(p => p.Name == piece.Name) == 1;
            string picture = _model.Pieces.Length == 1 ? "" : isNamedAlone ? "_" + piece.Name.Replace(' ', '_') : $"_{i + 1}";
            Add(piece, picture, room, to: far == null ? float.PositiveInfinity : FarFrom);
        }
        foreach (var piece in far?.Pieces ?? []) Add(piece, "_far", room, from: FarFrom);

        var template = _template.Finish(name, _materials, Notes().Write());
        template.Clips = Array.ConvertAll(_model.Clips, Convert);
        return template;
    }

    /// <param name="piece">Seen from one distance to the other.</param>
    void Add(Piece piece, string picture, Bounds room, float from = 0, float to = float.PositiveInfinity)
    {
        string path = Path.ChangeExtension(_model.Name, null) + picture + ".png";
        var texture = piece.Texture == null ? null : _pictures.Add(path, piece.Texture, piece.Look);
        _materials.Add(ModelSurfaces.Make(piece.Name, piece.Look, texture));
        if (piece.Look.Ember != default && piece.Texture != null)
        {
            using var embers = ModelSurfaces.EmbersOf(piece.Texture, piece.Look.Ember);
            ModelSurfaces.Kindle(_materials[^1], _pictures.Add(Path.ChangeExtension(path, null) + "_embers.png", embers, piece.Look));
        }
        int mesh = _template.AddMesh(ModelMeshes.Make(piece, _bindPoses)), material = _materials.Count - 1;
        var part = piece.Skin.Length > 0
            ? new SkinPart(mesh, [material], [.. Enumerable.Range(1, _model.Bones.Length)], -1, room)
            : new MeshPart(mesh, [material]);
        part.CastsShadow = !piece.Look.Ghost;
        part.LampLight = CarriedLight;
        part.SimplerForms = [.. from > 0 ? [(0, -1), (from, mesh)] : Array.Empty<(float, int)>(),
            .. to < float.PositiveInfinity ? [(to, -1)] : SimplerForms(piece, room)];
        _template.AddNode(piece.Name, piece.Skin.Length > 0 ? 0 : 1, part);
    }

    (float From, int Mesh)[] SimplerForms(Piece piece, Bounds room)
    {
        int triangles = piece.Mesh.Indices.Count / 3;
        if (_model.Bones.Length == 0 || piece.Look.Ghost || triangles < WorthThinning) return [];
        float head = float.Lerp(room.Min.Y, room.Max.Y, 0.85f);
        var thinner = new Thinner(piece, place => place.Y > head ? 3 : 1, isFar: true);
        return Array.ConvertAll(Thinned, form => (form.Heights * MathF.Max(room.Size.Y, Person),
            _template.AddMesh(ModelMeshes.Make(thinner.Thin(triangles / form.Share), _bindPoses))));
    }

    ModelNotes Notes() => new()
    {
        Source = _model.Name,
        AttachBone = _model.HangsOn,
        ActionGroups = [.. _model.Actions.GroupBy(a => a.Group).Select(g => new QelActionGroupEntry
        {
            groupName = g.Key,
            actions = [.. g.Select(a => new QelActionClipEntry { actionId = a.Id, clipName = a.Clip, walkSpeed = a.GroundSpeed })],
        })],
    };

    Clip Convert(Studio.Clip clip) => new(clip.Name, clip.Seconds, clip.Loops,
        Array.ConvertAll(clip.Tracks, t => new Track(_model.Bones[t.Bone].Name, t.Times, t.Turns, t.Places, t.Sizes)));

    /// <summary>What an instance does until somebody tells it otherwise: nobody is ever seen with arms stretched out.</summary>
    public static string IdleClip(Model model) =>
        Array.Find(model.Actions, a => a is { Group: "default", Id: 0 })?.Clip ?? model.Clips.FirstOrDefault(c => c.Name == "stand")?.Name ?? "";

    /// <summary>
    /// The room of the model while it stands: the game measures people and monsters by it. All pieces have the same, so that none of them is
    /// left out or simplified alone.
    /// </summary>
    Bounds Room(string idle)
    {
        var room = Bounds.Empty;
        foreach (var (_, posed) in _model.On(_model.Posed(idle)))
            foreach (var corner in posed.Vertices) room.Include(corner.Position);
        return room;
    }
}
