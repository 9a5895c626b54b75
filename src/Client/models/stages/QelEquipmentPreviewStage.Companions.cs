namespace Client;

// Pets and mounts, framed by their size.
public sealed partial class QelEquipmentPreviewStage
{
    static readonly string[] Fallbacks = ["res/cos/p_wolf_02.bsr", "res/cos/p_wolf_01.bsr", "res/mob/europe/wolf.bsr"];

    [AllowNull] Node _petPreviewGo;
    string _petPreviewAction = "stand";

    bool IsShowingPet => _petPreviewGo;

    void RemovePet()
    {
        Destroy(_petPreviewGo);
        _petPreviewGo = null;
        _charGo.SetActive(true);
    }

    void ShowPetOrMountPreview(QelGameItemDef item)
    {
        string name = "MallPet_" + item.id;
        if (!IsShowingPet || _petPreviewGo.Name != name)
        {
            RemovePet();
            var catalog = QelDatabase.Instance.Catalog;
            var template = catalog.GetModelPrefab(QelCompanionController.ResolveCosBsrPath(item, 1));
            foreach (string path in Fallbacks) if (!template) template = catalog.GetModelPrefab(path);
            if (!template) return;
            _charGo.SetActive(false);
            _petPreviewGo = template.Instantiate(_turntableRoot);
            _petPreviewGo.Name = name;
            _petPreviewGo.LocalAngles = new(0, item.code.Has("OSTRICH") ? 180 : 0, 0);
            FaceWith(CompanionYaw);
            TakeIn();
            FrameBounds(ComputeRendererBounds(_petPreviewGo));
        }
        PlayPetPreviewAction(_petPreviewAction);
    }

    public void PlayPetPreviewAction(string actionKey)
    {
        _petPreviewAction = actionKey.Length > 0 ? actionKey : "stand";
        if (!IsShowingPet || !_petPreviewGo.Get<QelModelMetadata>()) return;
        var notes = _petPreviewGo.Need<QelModelMetadata>();
        string[] also = _petPreviewAction switch { "attack" => ["pick", "emoticon", "attract"], "run" => ["walk"], _ => [] };
        Clip? clip = null;
        foreach (string key in (string[])[_petPreviewAction, .. also, "stand", "wait"]) if (!clip) clip = notes.FindClip(key);
        if (!clip) return;
        var player = _petPreviewGo.GetOrAdd<ClipPlayer>();
        player.RunsUnseen = true;
        player.StateOf(clip).Loops = true;
        player.Play(clip.Name);
    }

    void FrameBounds(Bounds bounds)
    {
        const float HalfView = 16 * Angles.ToRadians, Air = 1.35f, BelowButtons = 0.1f;
        var centre = _stageRoot.PointToLocal(bounds.Centre) + new Vector3(0, BelowButtons * bounds.Extents.Y, 0);
        var extents = bounds.Extents;
        float high = MathF.Max(extents.Y, 2.6f), wide = MathF.Max(extents.X, extents.Z) * 0.72f, tan = MathF.Tan(HalfView);
        float away = Math.Clamp(MathF.Max(high * Air / tan, wide * Air / (_cam.Aspect * tan)), 14, 110);
        LookFrom(centre + new Vector3(0, 0.24f * high, -away), centre, 32);
    }

    /// <summary>What all pictures of a model take up; a person's size where there is none.</summary>
    public static Bounds ComputeRendererBounds(Node model)
    {
        var all = Bounds.Empty;
        var pictures = new List<Renderer>();
        model.Collect(pictures, alsoInactive: true);
        foreach (var picture in pictures)
            if (picture.IsEnabled && picture.Bounds.Size.LengthSquared() >= 0.001f) all.Include(picture.Bounds);
        return all.IsEmpty ? Bounds.Around(model.Position + new Vector3(0, 8, 0), new(10, 16, 10)) : all;
    }
}
