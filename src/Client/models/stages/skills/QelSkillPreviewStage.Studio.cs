/*
 * Builds the place where skills are shown: a camera that draws into a texture, three lamps, a
 * round tiled floor, a ring of light, the caster and the training dummies. EnsureStage does it all
 * once, on the first call from PreviewTexture, SetVisible or ShowSkill, and returns at once after
 * that. Everything hangs under _stageRoot, so switching or destroying that node takes the whole
 * arena along; the texture is destroyed separately.
 */
namespace Client;

// The arena: floor, ring, lamps and camera.
public sealed partial class QelSkillPreviewStage
{
    /// <summary>
    /// The floor is 320 across and a tile 320 / 22, about 14.5, so 22 tiles fit along the diameter.
    /// </summary>
    const float FloorRadius = 160, FloorTile = 320 / 22f;

    /// <summary>
    /// Direction is the way the lamp looks, not where it stands: the key light points down, the
    /// bounce light up.
    /// </summary>
    static readonly (string Name, Vector3 Direction, Color Color, float Intensity)[] Lamps =
    [
        ("PreviewKeyLight", new(0.38f, -0.52f, 0.76f), new(1, 0.96f, 0.89f), 1.84f),
        ("PreviewRimLight", new(-0.55f, -0.24f, -0.8f), new(0.62f, 0.8f, 1), 1.08f),
        ("PreviewBounceLight", new(0.2f, 1.7f, 0.9f), new(0.95f, 0.78f, 0.54f), 0.44f),
    ];

    /// <summary>
    /// These are empty until EnsureStage has run, whatever their types say.
    /// </summary>
    Node _stageRoot = null!;
    Node _arenaRingTf = null!;
    Camera _cam = null!;
    RenderTexture _rt = null!;

    void EnsureStage()
    {
        if (_stageRoot) return;
        _stageRoot = new Node("QelSkillPreviewStudio") { Position = new(-4500, -250, -4500) };
        _rt = new("SkillPreviewRT", 640, 280);
        _cam = new Node("SkillPreviewCamera", _stageRoot).Add<Camera>();
        _cam.Clear = CameraClear.Color;
        _cam.Background = new(0.042f, 0.046f, 0.066f);
        // Only the preview layer is drawn, so a node that is not on it stays out of the picture.
        _cam.LayerMask = 1 << PreviewLayer;
        _cam.Near = 0.5f;
        _cam.Far = 540;
        _cam.FieldOfView = 28;
        _cam.HasPostProcess = false;
        _cam.Target = _rt;
        _cam.Depth = -22;
        foreach (var (name, direction, color, intensity) in Lamps)
            StageLamp.Add(_stageRoot, name, Angles.LookRotation(direction), color, intensity, PreviewLayer);
        BuildFloor();
        var light = QelEfpRuntime.MakeEfpMaterial(RingTexture, new(0.92f, 0.74f, 0.36f, 0.38f), additive: true, 1.28f);
        _arenaRingTf = LightQuad.Make("ArenaRing", _stageRoot, Vector3.One, light);
        _arenaRingTf.LocalRotation = LightQuad.Lying;
        _casterGo = new Node("PreviewCaster", _stageRoot);
        _casterAsm = _casterGo.Add<QelCharacterAssembler>();
        BuildTargetDummies();
        // This comes after the building, for it reaches what hangs under the root by now. Heroes
        // made later are taken in by EnsureAllyTargets.
        TakeIn(_stageRoot);
        // The stage may be built before its window is shown, by ShowSkill or PreviewTexture, and
        // then stays off.
        _stageRoot.SetActive(_visible);
    }

    static Texture? RingTexture
    {
        get
        {
            var ring = QelEfpRuntime.ResolveVfxTexture("vfx/circle_double");
            return ring ? ring : QelEfpRuntime.ResolveVfxTexture("vfx/eu_circle");
        }
    }

    void BuildFloor()
    {
        var tile = QelDatabase.Instance.Catalog.GetUiSprite("interface/ifcommon/bg_tile/com_bg_tile_d.png")?.Texture;
        var surface = new Material("QEL/Model") { Color = tile ? new(1.5f, 1.3f, 1.15f) : new(0.28f, 0.26f, 0.28f) };
        // Repeating is needed because the floor's texture coordinates run from -11 to 11.
        if (tile) (surface.MainTexture, tile.Wrap) = (tile, TextureWrap.Repeat);   // windows cut it off by themselves
        surface.Set(Prop.Named("_Smoothness"), 0.24f);
        surface.Set(Prop.Named("_ExposureTrim"), 0.9f);
        var floor = new Node("ArenaFloor", _stageRoot).Add<MeshRenderer>();
        floor.Mesh = Disc();
        floor.OwnsMesh = true;
        floor.Material = surface;
        floor.CastsShadow = false;
    }

    /// <summary>A round floor with square tiles.</summary>
    static Mesh Disc()
    {
        const int Sides = 64;
        // Points 0 to 63 form the rim. Point 64 is the middle and is never written, so it keeps
        // the zero of a new array.
        var mesh = new Mesh("ArenaFloor") { Positions = new Vector3[Sides + 1], Normals = new Vector3[Sides + 1], Indices = new int[Sides * 3] };
        for (int i = 0; i < Sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sides);
            mesh.Positions[i] = new Vector3(cos, 0, sin) * FloorRadius;
            (mesh.Indices[i * 3], mesh.Indices[i * 3 + 1], mesh.Indices[i * 3 + 2]) = (Sides, (i + 1) % Sides, i);
        }
        Array.Fill(mesh.Normals, Vector3.UnitY);
        // Coordinates come from the flat position, which keeps the tiles square on a round floor:
        // the rim at x = 160 gets 160 / 14.5 = 11.
        mesh.Uvs = Array.ConvertAll(mesh.Positions, p => new Vector2(p.X, p.Z) / FloorTile);
        mesh.Apply();
        return mesh;
    }

    /// <summary>What was built belongs to this stage's camera and lamps.</summary>
    void TakeIn(Node node) => QelEfpRuntime.SetLayerAndCamRecursive(node, PreviewLayer, _cam);
}
