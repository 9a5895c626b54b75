/*
 * Sets up a small world for tests of the figure: a headless host, a package of models built from
 * one triangle, and catalogs made in memory. The constructor first collects the models in _models
 * through Body, Cloth and Thing, then writes them to an archive and points the data files and
 * catalogs at them, and creates the figure last. Tests then call Wear and look at Model. Some
 * items name models that the package lacks, so that the figure's search for a substitute can be
 * tested.
 */
using System.Text.Json;

namespace Client.Tests;

/// <summary>A program with a few bodies and things to wear, each made of one triangle a piece.</summary>
public sealed class Wardrobe : IDisposable
{
    /// <summary>
    /// These ids are the keys of the catalogs below. 0 isn't among them and means that nothing is
    /// worn.
    /// </summary>
    public const int Man = 1, Woman = 2, Sword = 10, Blade = 11, Shield = 12;
    public const int Chest = 20, LongChest = 21, Feet = 22, Legs = 23, Helmet = 24, Hat = 30, Dress = 31, Mask = 32;

    /// <summary>
    /// System.Text.Json leaves out public fields unless told otherwise, and the catalogs would lose
    /// whatever they keep in fields.
    /// </summary>
    static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    /// <summary>
    /// The order is that of the children of a body, and tests that list hidden parts rely on it.
    /// </summary>
    static readonly string[] BodyParts =
        ["face", "hair", "torso_upper", "torso_lower", "pelvis", "arm_upper", "arm_lower", "thigh", "calf", "foot"];

    /// <summary>
    /// Parent counts from 1, because the skeleton follows the root, which is node 0 of a template:
    /// 3 means Bip01 R Hand, the third entry. At is relative to that parent.
    /// </summary>
    static readonly (string Name, int Parent, Vector3 At)[] Bones =
    [
        ("Bip01", 0, new(0, 10, 0)), ("Bip01 Head", 1, new(0, 7, 0)), ("Bip01 R Hand", 1, new(0, 0, 0)), ("Bip01 R HandMid", 3, new(0.9f, 0, 0)),
        ("Bip01 R Finger1", 3, new(1.5f, 0, 0)), ("Bip01 L Hand", 1, new(0.3f, 0, -5)), ("Bip01 L HandMid2", 6, new(0.9f, 0, 0)),
        ("Bip01 L Finger1", 6, new(1.5f, 0, 0)),
    ];

    /// <summary>
    /// Written models by path. The archive and the asset catalog are both made from it, so they
    /// agree on what exists.
    /// </summary>
    readonly Dictionary<string, ReadOnlyMemory<byte>> _models = [];

    public Host Host { get; } = Host.Headless();
    public QelCharacterAssembler Figure { get; }

    public Wardrobe()
    {
        QelModelMetadata.AddToNewModels();
        Body("res/man.bsr");
        Body("res/woman.bsr");
        Thing("res/item/china/weapon/sword_01_r.bsr");
        Thing("res/item/china/weapon/tblade_01.bsr");
        Thing("res/item/china/shield/shield_01.bsr");
        Cloth("res/clothes_01_ba.bsr", pieces: 3);
        Cloth("res/clothes_05_ba.bsr", pieces: 1);
        Cloth("res/clothes_01_fa.bsr", pieces: 1);
        Cloth("res/clothes_01_la.bsr", pieces: 1);
        // The hair below this helmet is marked with the sex of the wearer, that below the hat with
        // the name of a body, so both ways of matching are covered.
        Cloth("res/clothes_01_ha.bsr", pieces: 1, hairOf: "woman");
        Cloth("res/avatar_m_hat.bsr", pieces: 1, hairOf: "res_man");
        Cloth("res/avatar_m_mask.bsr", pieces: 1);
        Cloth("res/avatar_m_carnival.bsr", pieces: 1);

        string package = Path.Combine(DataFiles.Folder, "package");
        // The folder has to exist before the archive can be written into it.
        Directory.CreateDirectory(package);
        DataFiles.Use(DataFiles.Folder, package);
        ArchiveWriter.Write(Path.Combine(package, Resources.FileName), "1", writer =>
        {
            foreach (var (path, model) in _models) writer.Add(path + ".template", model, Packing.Fast);
        });
        var files = new Dictionary<string, object>
        {
            ["QEL/QelAssetCatalog"] = new QelAssetCatalogJson
            {
                modelPrefabs = [.. _models.Keys.Select(path => new QelPrefabEntry { key = path, prefab = path })],
            },
            ["QEL/Data/charcreate_catalog"] = new QelCharCatalogJson
            {
                chars = [new() { id = Man, bsr = "res/man.bsr" }, new() { id = Woman, gender = 1, bsr = "res/woman.bsr" }],
            },
            ["QEL/Data/items_shops_catalog"] = new QelItemsShopsCatalogJson
            {
                items =
                [
                    Item(Sword, "item/china/weapon/sword_07", 2), Item(Blade, "item/china/weapon/tblade_01", 5),
                    Item(Shield, "item/china/shield/shield_01"), Item(Helmet, "clothes_01_ha"), Item(Chest, "clothes_01_ba"),
                    Item(LongChest, "clothes_05_ba"), Item(Legs, "clothes_01_la"), Item(Feet, "clothes_01_fa"),
                    Item(Hat, "avatar_w_hat"), Item(Dress, "avatar_m_carnival"),
                    Item(Mask, "avatar_m_mask"),
                ],
            },
        };
        // Files other than these three are reported as missing by null. The source is static, so a
        // later Wardrobe replaces it.
        CatalogFiles.Source = path => files.TryGetValue(path, out object? file) ? JsonSerializer.SerializeToUtf8Bytes(file, WithFields) : null;
        // Comes last, so that package and catalogs are in place when the figure begins to look for
        // them.
        Figure = new Node("Figure").Add<QelCharacterAssembler>();
    }

    /// <summary>
    /// The model isn't checked against the package, which is how sword_07 and avatar_w_hat can be
    /// named without existing.
    /// </summary>
    static QelGameItemDef Item(int id, string model, int kind = 0) =>
        new() { id = id, code = "ITEM_" + id, bsr = $"res/{model}.bsr", typeId4 = kind, armorStyle = 3 };

    public void Dispose() => Host.Dispose();

    /// <summary>Somebody new, or the same one in other things.</summary>
    public void Wear(int body = Man, QelGender gender = QelGender.Male, int head = 0, int chest = 0, int legs = 0, int feet = 0, int weapon = 0,
        int shield = 0)
    {
        // What isn't passed is taken off, since the defaults are 0. Shoulders and hands can't be
        // chosen here.
        Figure.ApplyCharacterWithGear(body, QelRace.China, gender, head, 0, chest, legs, 0, feet, 0, weapon, shield, 2, 2, 0, 0);
        Host.Frame();
    }

    /// <summary>
    /// Asked for anew at each use, as another body replaces the node. It fails when the figure has
    /// no children.
    /// </summary>
    public Node Model => Figure.Node.Children[0];

    static Mesh Triangle()
    {
        // The triangle reaches from 2 to -8 along z, which gives a weapon a clear long direction.
        var mesh = new Mesh
        {
            Positions = [new(0, 0, -8), new(0, 1, 2), new(0, 0, 2)], Uvs = new Vector2[3], Indices = [0, 1, 2], SubMeshes = [new(0, 3)],
        };
        mesh.Apply();
        return mesh;
    }

    static Mesh Skin()
    {
        var mesh = Triangle();
        // The three corners hang fully on the first bone, Bip01.
        mesh.Weights = [.. Enumerable.Repeat(new BoneWeight(0, 0, 0, 0, Vector4.UnitX), 3)];
        // The bones aren't rotated at rest, so moving back by their place is the whole inverse.
        mesh.BindPoses = [.. Bones.Select((_, i) => Matrix4x4.CreateTranslation(-Place(i)))];
        return mesh;
    }

    /// <summary>
    /// Adds up the offsets to the root. For index 3, Bip01 R HandMid: (0.9, 0, 0) + (0, 0, 0) + (0,
    /// 10, 0) = (0.9, 10, 0). The -1 turns the parent's number into an index of this table.
    /// </summary>
    static Vector3 Place(int bone) => Bones[bone].At + (Bones[bone].Parent > 0 ? Place(Bones[bone].Parent - 1) : default);

    /// <summary>
    /// Has to follow directly after the root in a template, or the parent numbers here and the bone
    /// numbers in Piece would point at the wrong nodes.
    /// </summary>
    static IEnumerable<TemplateNode> Skeleton() =>
        Bones.Select(bone => new TemplateNode { Name = bone.Name, Parent = bone.Parent, Position = bone.At });

    static TemplateNode Piece(string name, int material = 0) => new()
    {
        Name = name, Parent = 0, Parts = [new SkinPart(0, [material], [.. Enumerable.Range(1, Bones.Length)], -1, Bounds.Around(default, new(20)))],
    };

    /// <summary>
    /// Face alone gets the second material. The notes give the run its walking speed of 38, which a
    /// test of the figure reads back.
    /// </summary>
    void Body(string path) => Keep(path, new()
    {
        Nodes =
        [
            new() { Name = "body", Parts = [new ClipsPart()] }, .. Skeleton(), .. BodyParts.Select(part => Piece(part, part == "face" ? 1 : 0)),
        ],
        Meshes = [Skin()], Materials = [new("QEL/Model"), new("QEL/Face")],
        Clips =
        [
            .. new[] { "standcity", "run", "damage", "die", "sitground", "sitbreath", "sitstand", "cart_stand01", "applaud", "greeting" }
                .Select(Move),
        ],
    }, new QelActionGroupEntry { groupName = "default", actions = [new() { actionId = 7, clipName = "run", walkSpeed = 38 }] });

    /// <summary>
    /// Two equal keys at 0 and 1 make a clip of one second in which nothing moves, so tests can
    /// wait for its end without the pose changing.
    /// </summary>
    static Clip Move(string name) => new(name, 1, false, [new("Bip01", [0, 1], [Quaternion.Identity, Quaternion.Identity], [], [])]);

    /// <summary>
    /// The hair is an extra piece on top of the number asked for: a helmet with one piece has two
    /// skins.
    /// </summary>
    void Cloth(string path, int pieces, string? hairOf = null) => Keep(path, new()
    {
        Nodes =
        [
            new() { Name = "cloth" }, .. Skeleton(), .. Enumerable.Range(0, pieces).Select(i => Piece("piece" + i)),
            .. hairOf == null ? Array.Empty<TemplateNode>() : [Piece("tresses_" + hairOf)],
        ],
        Meshes = [Skin()], Materials = [new("QEL/Model")],
    });

    /// <summary>
    /// The root carries the name of the file, by which a test can tell which weapon model was
    /// chosen.
    /// </summary>
    void Thing(string path) => Keep(path, new()
    {
        Nodes = [new() { Name = Path.GetFileNameWithoutExtension(path), Parts = [new MeshPart(0, [0])] }],
        Meshes = [Triangle()], Materials = [new("QEL/Model")],
    });

    void Keep(string path, Template template, params List<QelActionGroupEntry> actions)
    {
        // The notes have to be in the template before it is written to bytes.
        template.Data = new ModelNotes { Source = path, ActionGroups = actions }.Write();
        _models[path] = TemplateFile.Write(template, _ => "");
    }
}
