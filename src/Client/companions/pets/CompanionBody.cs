namespace Client;

/// <summary>The model of a companion with its clips.</summary>
class CompanionBody
{
    const float FadeSeconds = 0.14f;

    ClipPlayer? _anim;
    QelModelMetadata? _meta;

    /// <summary>The clip that plays, and the name by which it was asked for.</summary>
    ClipState? _state;
    string _asked = "";

    /// <summary>The item that it shows, also when that has no model; 0 = none.</summary>
    public int spawnedItemId;
    [AllowNull] public Node go;

    public bool IsOut => go && spawnedItemId > 0;

    /// <summary>Null while it is not to be seen.</summary>
    public Node? Visible => go && go.IsActive ? go : null;

    public void Leave()
    {
        EngineObject.Destroy(go);
        (go, _anim, _meta, _state, _asked) = (null, null, null, null, "");
    }

    /// <summary>Takes the model of an item. False when there is none.</summary>
    public bool TakeModel(QelGameItemDef item, int petLevel, string name, Node? parent)
    {
        var template = QelDatabase.Instance.Catalog.GetModelPrefab(QelCompanionController.ResolveCosBsrPath(item, petLevel));
        if (!template) return false;
        go = template.Instantiate(parent);
        go.Name = name + item.code;
        go.Add<QelCompanionActorMarker>();
        CompanionCoat.EnhanceCosModelClarity(go);
        bool isFurred = QelMobGraphicsEnhancer.ShouldHaveVolumetricFur(item.code) || QelMobGraphicsEnhancer.ShouldHaveVolumetricFur(template.Name);
        go.GetOrAdd<QelMobGraphicsEnhancer>().Initialize(item.code, isUniqueBoss: false, isFurred, CompanionCoat.BreathOf(go));
        SetupCosAnimation(go);
        OptionWindow.TakeShadowAsChosen(go);
        return true;
    }

    void SetupCosAnimation(Node model)
    {
        _meta = model.Get<QelModelMetadata>();
        _anim = model.GetOrAdd<ClipPlayer>();
        if (_meta) _anim.AddMissing(_meta.clips);
    }

    public Node? FindBone(string name) => _meta ? _meta.FindBone(name) : null;
    public bool HasClip(string name) => _meta && _meta.FindClip(name);

    /// <summary>Again while it plays: only the speed changes.</summary>
    /// <param name="name">Whole or a part of it.</param>
    public void PlayCosClip(string name, bool loop = true, float speed = 1)
    {
        if (!_anim) return;
        if (name != _asked)
        {
            var clip = ClipFor(name);
            (_asked, _state) = (name, clip ? _anim.StateOf(clip) : null);
        }
        if (_state == null) return;
        _state.Speed = speed;
        if (_anim.Current == _state) return;
        _state.Loops = loop;
        _anim.CrossFade(_state.Name, FadeSeconds);
    }

    Clip? ClipFor(string name)
    {
        if (!_meta) return null;
        var clip = _meta.FindClip(name);
        if (!clip) clip = name switch
        {
            "run" => _meta.FindClip("walk"),
            "walk" => _meta.FindClip("run"),
            "stand" => _meta.FindClip("wait"),
            _ => null,
        };
        return clip || name != "stand" || _meta.clips.Count == 0 ? clip : _meta.clips[0];
    }

    /// <summary>The pose of this moment, before anything is put on a bone of it.</summary>
    public void PoseNow()
    {
        if (_anim) _anim.SampleNow();
    }
}
