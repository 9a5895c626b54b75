namespace Client;

// What stands on the shore: characters on their places with rings and name plates, and the props of the race selection behind them.
public sealed partial class Step2CharSelectUI
{
    const float StandingHeight = 19, KneelingHeight = 12.5f, BodyRadius = 4.2f;
    const float ShadeHeight = 0.1f;
    const float PlateStanding = 20.5f, PlateKneeling = 13.4f, PlateHeight = 32;
    const float Gone = 14, Whole = 22;   // from the eye, which stays farther from who is chosen
    const float GoneOver = 0.05f;   // the edge of the upper bar, as a share of the screen's height

    sealed record Podium(QelSavedCharacter Character, QelCharacterAssembler Assembler, Node Go, UiNode Plate, TextBlock Label, Node Ring);

    readonly List<Podium> _podiums = [];
    readonly List<Renderer> _parts = [];
    Node? _chinaIdolGo, _europeIdolGo, _lizardGo, _worldStageRoot;

    void SpawnOuterStagePropsAndPodiums()
    {
        ClearStage();
        _worldStageRoot = new Node("OuterStagePropsAndChars");
        SpawnProp("res/interface/box.bsr", new(155, -20, 652), 3, clickable: false);
        _europeIdolGo = SpawnProp("res/interface/interface_idol_europe.bsr", new(157, -20, 654.4f), 3.31f, clickable: true);
        _chinaIdolGo = SpawnProp("res/interface/interface_idol_china.bsr", new(156.2f, -20, 651.6f), 3.03f, clickable: true);
        _lizardGo = SpawnProp("res/interface/interface_lizard.bsr", new(155.6f, -20, 651.6f), 3, clickable: false);
        if (_lizardGo) _lizardGo.SetActive(false);

        var characters = QelSaveProfileStore.GetServerCharacters(QelSaveProfileStore.Store.selectedServer);
        int count = Math.Min(characters.Count, MostCharacters);
        for (int i = 0; i < count; i++) _podiums.Add(BuildPodium(characters[i], i, SlotOf(i, count)));
        SelectPodium(-1, zoomCamera: false);
        if (count > 0) StartBackgroundPrewarmForCharacter(characters[0]);
    }

    /// <summary>The middle of a character's share of the row, 0..1.</summary>
    internal static float SlotOf(int index, int count) => count == 0 ? 0.5f : Math.Clamp((2 * index + 1) / (2f * count), 0, 1);

    internal static (Vector3 Position, float YawDeg) PlaceAt(float slot) =>
        (new(95 - 66 * slot, -27.6f, 654 - 10 * slot), -183.3465f - 8.59436f * slot);

    Podium BuildPodium(QelSavedCharacter character, int index, float slot)
    {
        var (position, yaw) = PlaceAt(slot);
        var go = new Node($"PodiumChar_{index}_{character.characterName}", _worldStageRoot);
        go.SetLocalPose(position, Angles.Yaw(yaw));
        go.Add<Collider>();
        var assembler = go.Add<QelCharacterAssembler>();
        assembler.ApplyCharacterFromSaved(character);
        if (FootShadows.IsNeeded) StandingShade.Add(go, go.Position + new Vector3(0, ShadeHeight, 0), _flow.SunLight.Node.Forward);
        if (character.IsPendingDelete) assembler.SetDeletePendingPose(true, false, character.weaponId);

        var plate = QelScreenScaler.CreatePanel(_charSelectUi, $"Plate_{index}", 0, 0, 0, PlateHeight);
        plate.Pivot = new(0.5f);
        QelScreenScaler.ScaleHudWidget(plate, QelScreenScaler.HudTitleScale);
        plate.MoveToBack();   // windows lie over names
        var label = QelUiFactory.CreateCrispChildText3x(plate, "", 13, TextAlign.MiddleCentre, bold: true,
            effectColor: new(0, 0, 0, 0.92f), effectDist: new(1.3f, -1.3f));
        (label.Wraps, label.TakesHits) = (false, true);
        label.Node.Add<QelSkipLocalizationTag>();
        AddClick(plate, () => SelectPodium(index, zoomCamera: true));
        var podium = new Podium(character, assembler, go, plate, label, BuildRing(go));
        FitCollider(podium);
        return podium;
    }

    static Node BuildRing(Node podium)
    {
        var material = QelDatabase.Instance.Catalog.selectionRingMat;
        var ring = LightQuad.Make("SelectionRing", podium, new(11.5f, 11.5f, 1),
            material ? material : new("QEL/Sprite") { Color = new(1, 0.84f, 0.28f, 0.72f) });
        ring.SetLocalPose(new(0, 0.25f, 0), LightQuad.Lying);
        ring.SetActive(false);
        return ring;
    }

    static void FitCollider(Podium podium)
    {
        float height = podium.Character.IsPendingDelete ? KneelingHeight : StandingHeight;
        podium.Go.Need<Collider>().SetCapsule(new(0, height / 2, 0), BodyRadius, height);
    }

    Node? SpawnProp(string model, Vector3 position, float yawRad, bool clickable)
    {
        var template = QelDatabase.Instance.Catalog.GetModelPrefab(model);
        if (!template) return null;
        var prop = template.Instantiate(_worldStageRoot);
        prop.SetLocalPose(position, Angles.Yaw(-yawRad * Angles.ToDegrees));
        if (clickable) AddBoxAround(prop);
        return prop;
    }

    /// <summary>Larger than what is seen: fingers are thick.</summary>
    static void AddBoxAround(Node prop)
    {
        List<Renderer> renderers = [];
        prop.Collect(renderers);
        var bounds = Bounds.Empty;
        foreach (var renderer in renderers) bounds.Include(renderer.Bounds);
        var box = prop.Add<Collider>();
        box.Shape = ColliderShape.Box;
        box.Centre = renderers.Count > 0 ? prop.PointToLocal(bounds.Centre) : Vector3.Zero;
        box.Size = renderers.Count > 0 ? Vector3.Max(bounds.Size * 1.4f, new(3)) / 2 : new(2);
    }

    /// <summary>The name of whose head is behind the upper bar stands below that.</summary>
    void PlacePlates()
    {
        var camera = _flow.CameraCtrl.Cam;
        float highest = EdgeBars.Top * camera.PixelHeight;
        foreach (var podium in _podiums)
        {
            var at = OnScreen(podium, PlateStanding, PlateKneeling);
            podium.Plate.ScreenPosition = new(at.X, MathF.Min(at.Y, highest));
            podium.Plate.SetActive(at.Z > 0.1f);
        }
    }

    /// <summary>A place over somebody's feet, whether he stands, kneels or is about to.</summary>
    Vector3 OnScreen(Podium podium, float standing, float kneeling)
    {
        float height = Scalar.Lerp(standing, kneeling, Math.Clamp(podium.Assembler.DeleteKneelBlend, 0, 1));
        return _flow.CameraCtrl.Cam.WorldToScreen(podium.Go.Position + new Vector3(0, height, 0));
    }

    /// <summary>
    /// The way to the idols leads through the row: whoever the eye comes close to fades before it would fly into him. So does a neighbour of the
    /// chosen one who would stand there without a head; then only his name can be pressed.
    /// </summary>
    void GiveWay()
    {
        var eye = _flow.CameraCtrl.Node.Position;
        foreach (var podium in _podiums)
        {
            float away = Vector3.Distance(eye, podium.Go.Position + new Vector3(0, StandingHeight / 2, 0));
            float opacity = Scalar.SmoothStep(0, 1, (away - Gone) / (Whole - Gone));
            if (podium != Selected)
            {
                float over = OnScreen(podium, StandingHeight, KneelingHeight).Y / _flow.CameraCtrl.Cam.PixelHeight - EdgeBars.Top;
                opacity *= Scalar.SmoothStep(1, 0, over / GoneOver);
            }
            podium.Go.Need<Collider>().IsEnabled = opacity > 0;
            podium.Go.Collect(_parts, alsoInactive: true);
            foreach (var part in _parts) part.Opacity = opacity < 1 ? opacity : null;
            _parts.Clear();
        }
    }

    void ClearStage()
    {
        foreach (var podium in _podiums) Destroy(podium.Plate);
        _podiums.Clear();
        _lizardCo?.Stop();
        _chinaIdolGo = _europeIdolGo = _lizardGo = null;
        Destroy(_worldStageRoot);
        _worldStageRoot = null;
        _selectedIndex = -1;
    }
}
