/*
 * Sets up the common scene for model exhibits and gives them the tools to fill it. Show opens the
 * bundles, makes eye, sun and floor, and calls Furnish last, because the subclass's rows and looks
 * need these to exist. Row replaces the contents of _shown with models from Stand and their name
 * tags, then aims the eye; PlayAll later animates whatever _shown holds. Models are looked up by
 * Find, which goes through the bundles in their listed order.
 */
using Client;

namespace Gallery;

/// <summary>A wide floor in warm light, on which models out of the game's bundles stand and move.</summary>
abstract class ModelStage : Exhibit
{
    static readonly string[] Bundles =
        ["models_chars_ch", "models_chars_eu", "models_npcs_cos", "models_mobs_east", "models_mobs_west", "models_items", "models_props"];

    static readonly HourLight Daylight = new()
    {
        SunDirection = Vector3.Normalize(new(-0.55f, 0.6f, -0.75f)), SunColor = new(1, 0.9f, 0.77f), SunStrength = 1.75f,
        SkyLight = new(0.72f, 0.78f, 0.92f), SideLight = new(0.8f, 0.74f, 0.7f), GroundLight = new(0.62f, 0.5f, 0.4f), AmbientStrength = 0.78f,
        Zenith = new(0.5f, 0.58f, 0.66f), Horizon = new(0.86f, 0.8f, 0.7f), FogColor = new(0.86f, 0.8f, 0.7f), FogStart = 700, FogEnd = 4000,
    };

    /// <summary>Words under a model, wherever the eye goes.</summary>
    sealed class NameTag : Component
    {
        public Node Of = null!;

        protected override void LateTick()
        {
            var camera = Camera.Main!;
            // The tag hangs from the model's spot on the floor, whatever the model's own height.
            // The page is taken as 720 units high and 720 times the aspect wide; the viewport's Y
            // runs upward, hence 1 - at.Y, and 75 is half the tag's width of 150.
            var at = camera.WorldToViewport(Of.Position with { Y = 0 });
            ((UiNode)Node).PlaceTopLeft(at.X * 720 * camera.Aspect - 75, (1 - at.Y) * 720 + 8, 150, 18);
        }
    }

    /// <summary>
    /// Holds models and their name tags alike, so that clearing a row removes both.
    /// </summary>
    readonly List<Node> _shown = [];
    Node _eye = null!;
    Light _sun = null!;

    protected sealed override void Show()
    {
        foreach (string bundle in Bundles)
        {
            string path = Path.Combine(DataFiles.PackageFolder, "QelBundles", bundle);
            // A bundle that is not on the disk is passed over; Find and PathsIn later skip what is
            // not open.
            if (File.Exists(path)) BundleStore.Open(path);
        }
        _eye = new Node("Eye");
        var camera = _eye.Add<Camera>();
        camera.FieldOfView = 30;
        camera.MakeMain();
        _sun = new Node("Sun").Add<Light>();
        (_sun.Shadow, _sun.ShadowStrength) = (ShadowKind.Soft, 1);
        Light(Daylight);
        // The floor is 10 thick and centred at -5, which puts its top at height 0, where the
        // models stand.
        var floor = new Node("Floor") { Position = new(0, -5, 0), LocalScale = new(2000, 10, 2000) }.Add<MeshRenderer>();
        (floor.Mesh, floor.Material) = (Primitives.Cube, new Material("QEL/Model") { Color = new(0.6f, 0.55f, 0.44f) });
        Furnish();
    }

    protected abstract void Furnish();

    protected void Light(in HourLight hour) => HourLights.Show(hour, _sun);

    /// <summary>The eye stands south of everybody, whom it sees from the front.</summary>
    protected void Look(Vector3 at, float from, float height)
    {
        _eye.Position = at + new Vector3(0, height, -from);
        _eye.LookAt(at);
        // Shadows reach twice as far as the eye stands off, so they cover the subject and about as
        // much again behind it.
        Quality.Current.ShadowDistance = from * 2;
    }

    protected static Template? Find(string model)
    {
        foreach (string bundle in Bundles)
        {
            var open = BundleStore.Find(bundle);
            var template = open ? open.Load<Template>(model) : null;
            // The first bundle that has the model wins, so the order of Bundles decides between
            // equal paths.
            if (template) return template;
        }
        return null;
    }

    /// <summary>All models of a folder by name.</summary>
    protected static string[] In(string folder) => [.. PathsIn(folder).Order(StringComparer.Ordinal)];

    static IEnumerable<string> PathsIn(string folder)
    {
        foreach (string name in Bundles)
        {
            var bundle = BundleStore.Find(name);
            for (int i = 0; bundle && i < bundle.Count; i++)
                if (bundle.PathOf(i) is var path && path.StartsWith(folder) && path.EndsWith(".bsr")) yield return path;
        }
    }

    protected Node Stand(string model, Vector3 at, float turn)
    {
        var template = Find(model);
        // A model that is not found still gets a node, so the row keeps its place and the tag
        // names what is missing.
        var node = template ? template.Instantiate() : new Node("missing " + model);
        (node.Position, node.LocalAngles) = (at, new(0, turn, 0));
        _shown.Add(node);
        return node;
    }

    /// <summary>A whole set of clothes. They follow the bones of whoever wears them; of the body only head and hands stay bare.</summary>
    protected static IEnumerable<Node> Wear(Node body, string wardrobe, string look)
    {
        foreach (var part in body.Children)
        {
            var skin = part.Get<SkinnedRenderer>();
            if (skin) skin.IsShown = part.Name is "face" or "hand";
        }
        foreach (string slot in new[] { "ha", "sa", "ba", "aa", "la", "fa" })
        {
            string piece = $"{wardrobe}_{look}_{slot}.bsr";
            var template = Find(piece);
            if (!template) continue;
            var node = new Node(piece, body);
            var cloth = node.Add<SkinnedRenderer>();
            (cloth.Mesh, cloth.Materials) = (template.Meshes[0], [template.Materials[0]]);
            // The cloth shares the wearer's bones and so moves with the body without a player of
            // its own.
            cloth.Bones = body.Need<QelModelMetadata>().skeletonBones;
            yield return node;
        }
    }

    /// <summary>A button that puts these models side by side in place of all others.</summary>
    protected void Row(string name, string[] models, float apart, float height)
    {
        // Show means the local function below, not the stage's method of that name. The first row
        // with models appears at once because _shown is still empty; later rows wait for their
        // button.
        Step(name, Show);
        if (_shown.Count == 0) Show();

        void Show()
        {
            foreach (var old in _shown) EngineObject.Destroy(old);
            _shown.Clear();
            for (int i = 0; i < models.Length; i++)
            {
                // Centres the row on x = 0: four models 6 apart stand at -9, -3, 3 and 9. The 2f
                // keeps the half that integer division would drop.
                var node = Stand(models[i], new((i - (models.Length - 1) / 2f) * apart, 0, 0), 30);
                Arrange(node);
                AddName(node);
            }
            // Widens with the row but counts at least three models, so one alone is not seen from
            // too near: eight at 12 apart give 8 * 12 * 1.12 = 107.5.
            float from = MathF.Max(models.Length, 3) * apart * 1.12f;
            Look(new(-apart * 0.4f, height * 0.4f, 0), from, from * 0.2f);
        }
    }

    /// <summary>For what would not stand by itself.</summary>
    protected virtual void Arrange(Node model) { }

    void AddName(Node node)
    {
        var tag = new UiNode(node.Name, Page);
        tag.Add<NameTag>().Of = node;
        var text = tag.Add<TextBlock>();
        text.Text = node.Name;
        text.FontSize = 11;
        text.Align = TextAlign.UpperCentre;
        text.TakesHits = false;
        _shown.Add(tag);
    }

    /// <summary>Everybody who knows the clip plays it, each at a moment of his own.</summary>
    protected void PlayAll(string clip)
    {
        float moment = 0;
        foreach (var node in _shown)
        {
            var player = node.Get<ClipPlayer>();
            // Name tags in _shown have no player and drop out here, as do models without the clip.
            var found = player ? node.Need<QelModelMetadata>().FindClip(clip) : null;
            if (!found || !player!.Play(found.Name)) continue;
            var state = player.State(found.Name)!;
            (state.Loops, state.NormalizedTime) = (true, moment);
            // Moves on just for those who play: 0, 0.37, 0.74, then 1.11 % 1 = 0.11, so neighbours
            // are out of step.
            moment = (moment + 0.37f) % 1;
        }
    }
}
