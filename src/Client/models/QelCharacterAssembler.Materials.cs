namespace Client;

// Surfaces. The hero has copies of his own, so that his rage never shows on others; these share theirs and are drawn together.
public sealed partial class QelCharacterAssembler
{
    static readonly Prop PropDetailSharpness = Prop.Named("_DetailSharpness"), PropMicroBump = Prop.Named("_MicroBump"),
        PropSkinSubsurface = Prop.Named("_SkinSubsurface"), PropRimStrength = Prop.Named("_RimStrength"),
        PropExposureTrim = Prop.Named("_ExposureTrim"), PropSmoothness = Prop.Named("_Smoothness"), PropMetallic = Prop.Named("_Metallic"),
        PropNormalPush = Prop.Named("_NormalPush");

    /// <summary>How a kind of surface takes the light. A negative cutoff leaves that of the material.</summary>
    readonly record struct Surface(float Sharpness, float MicroBump, float Smoothness, float Metallic, float SkinSss, float Rim, float ExpTrim,
        float Cutoff = -1);

    static readonly Surface FaceSkin = new(0.42f, 0.12f, 0.16f, 0, 0.22f, 0.1f, 0.94f), Hair = new(0.56f, 0.42f, 0.32f, 0.06f, 0, 0.2f, 0.9f, 0.34f),
        BodySkin = new(0.46f, 0.24f, 0.16f, 0, 0.22f, 0.1f, 0.94f);

    sealed class SharedSurfaces : Dictionary<(Material Source, Surface Surface), Material>;

    /// <summary>For one of many who never rages, before he is dressed: skin, hair and armour have the surfaces of all who wear the same.</summary>
    public bool SharesSurfaces;

    /// <summary>All copies that this person alone has, destroyed with the body.</summary>
    readonly List<Material> _runtimeMaterials = [];

    readonly List<Material> _newMaterials = [];

    void SetupCharacterMaterialsAndFace()
    {
        ForgetFace();
        _blinkTimer = Rng.Range(1.8f, 3.8f);
        foreach (var (renderer, _, materials) in _bodyRenderers)
        {
            if (!renderer) continue;
            bool isFace = renderer.Name.Has("face");
            renderer.Materials = CopyAndTune(materials, isFace ? FaceSkin : IsHair(renderer) ? Hair : BodySkin, mayShare: !isFace);
            if (!isFace || _faceSmr) continue;
            _faceSmr = renderer;
            _faceMat = Array.Find(renderer.Materials, material => material);
        }
        SetupFaceExpressionRig(_meta && _meta.sourceBsr.Has("europewoman_oracle"));
    }

    static bool IsHair(Component part) => part.Name.Has("hair") || part.Name.Has("ponytail") || part.Name.Has("bang");

    Material?[] CopyAndTune(Material?[] materials, in Surface surface, bool mayShare = false)
    {
        var copies = new Material?[materials.Length];
        for (int i = 0; i < copies.Length; i++)
        {
            var source = materials[i];
            if (!source) continue;
            var known = mayShare && SharesSurfaces ? HostState<SharedSurfaces>.Value : null;
            if (known == null || !known.TryGetValue((source, surface), out var copy))
            {
                copy = new(source);
                Tune(copy, surface);
                if (known == null) _runtimeMaterials.Add(copy);
                else known.Add((source, surface), copy);
            }
            _newMaterials.Add(copy);
            copies[i] = copy;
        }
        return copies;
    }

    /// <summary>A new look is seen whole from the first frame on: a head without its face would flash up.</summary>
    void AwaitPictures()
    {
        foreach (var material in _newMaterials) if (material) material.AwaitPictures();
        _newMaterials.Clear();
    }

    /// <summary>Gives a renderer copies of these materials; those that it had of its own go.</summary>
    void Dress(Renderer renderer, Material?[] materials, in Surface surface, bool mayShare = false)
    {
        DropMaterials(renderer);
        renderer.Materials = CopyAndTune(materials, surface, mayShare);
    }

    void DropMaterials(Renderer renderer)
    {
        foreach (var old in renderer.Materials) if (old && _runtimeMaterials.Remove(old)) EngineObject.Destroy(old);
    }

    static void Tune(Material? material, in Surface to) =>
        TuneMaterialSurface(material, to.Sharpness, to.MicroBump, to.Smoothness, to.Metallic, to.SkinSss, to.Rim, to.ExpTrim, to.Cutoff);

    /// <summary>Sets what the shader knows of these; a negative cutoff changes none.</summary>
    public static void TuneMaterialSurface(Material? mat, float sharpness, float microBump, float smoothness, float metallic, float skinSss,
        float rim, float expTrim, float cutoff)
    {
        if (!mat) return;
        UpgradeTextureClarity(mat);
        mat.Set(PropDetailSharpness, sharpness);
        mat.Set(PropMicroBump, microBump);
        mat.Set(PropSmoothness, smoothness);
        mat.Set(PropMetallic, metallic);
        mat.Set(PropSkinSubsurface, skinSss);
        mat.Set(PropRimStrength, rim);
        mat.Set(PropExposureTrim, expTrim);
        if (cutoff >= 0) mat.Set(Prop.Cutoff, cutoff);
    }

    /// <summary>People are looked at from near and from flat angles: their pictures stay sharp.</summary>
    public static void UpgradeTextureClarity(Material? material)
    {
        var picture = material ? material.MainTexture : null;
        if (!picture) return;
        picture.Filter = TextureFilter.Trilinear;
        (picture.Anisotropy, picture.MipBias) = (16, -0.75f);
    }

    /// <summary>Gives back everything that was made for this body beside its nodes.</summary>
    void CleanupRuntimeAssets()
    {
        RestoreBerserkMaterials();
        ClearAvatarExtras();
        foreach (var material in _runtimeMaterials) EngineObject.Destroy(material);
        _runtimeMaterials.Clear();
        ForgetFace();
    }
}
