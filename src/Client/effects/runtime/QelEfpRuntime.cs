namespace Client;

/// <summary>Turns to a camera: this one, or the main one while there is none.</summary>
interface IFacesCamera
{
    Camera? overrideCamera { get; set; }
}

/// <summary>Puts effects of the catalog into the world.</summary>
public static partial class QelEfpRuntime
{
    internal const string Blood = "hiteffect/hit_2_redblood.efp";

    sealed class SpawnScope
    {
        public int Layer = -1;
        public Camera? Camera;
        public List<Node>? Tracker;
    }

    static SpawnScope Scope => HostState<SpawnScope>.Value;

    /// <summary>Only the skill preview sets these three: what is spawned meanwhile is drawn on this layer (−1 = its own) …</summary>
    public static int CurrentSpawnLayer
    {
        get => Scope.Layer;
        set => Scope.Layer = value;
    }

    /// <summary>… faces this camera, whatever effects the player wants to see …</summary>
    public static Camera? CurrentSpawnCamera
    {
        get => Scope.Camera ? Scope.Camera : null;
        set => Scope.Camera = value;
    }

    /// <summary>… and is gathered here.</summary>
    public static List<Node>? CurrentSpawnTracker
    {
        get => Scope.Tracker;
        set => Scope.Tracker = value;
    }

    /// <summary>Null when the effect is unknown or the player does not want to see it.</summary>
    public static Node? SpawnPhaseEfpHandle(string? efpPath, Vector3 worldPos, Quaternion rot, Color masteryFallbackTint, float overrideLifeSec = 0,
        Node? follow = null, float scaleMult = 1, float layerHeightOffset = 0, float layerOrbitSpeedMult = 1, bool attachToBone = false,
        bool loopUntilExpiry = false, float radiusMult = 1)
    {
        if (FindWanted(efpPath) is not { } def) return null;
        var go = new Node(NameOf(def)) { Position = worldPos, Rotation = rot };
        if (follow) go.SetParent(follow);
        var effect = go.Add<QelEfpGraphInstance>();
        effect.overrideCamera = CurrentSpawnCamera;
        effect.Init(def, masteryFallbackTint, overrideLifeSec, loopUntilExpiry, scaleMult, layerHeightOffset, layerOrbitSpeedMult, attachToBone,
            radiusMult);
        ApplySpawnContext(go);
        return go;
    }

    public static bool SpawnPhaseEfp(string? efpPath, Vector3 worldPos, Quaternion rot, Color masteryFallbackTint, float overrideLifeSec = 0,
        Node? follow = null, float scaleMult = 1, float layerHeightOffset = 0, float layerOrbitSpeedMult = 1, bool attachToBone = false,
        bool loopUntilExpiry = false) =>
        IsPreview || attachToBone || layerHeightOffset != 0 || layerOrbitSpeedMult != 1
        ? SpawnPhaseEfpHandle(efpPath, worldPos, rot, masteryFallbackTint, overrideLifeSec, follow, scaleMult, layerHeightOffset, layerOrbitSpeedMult,
            attachToBone, loopUntilExpiry)
        : FindWanted(efpPath) is { } def && Play(def, null, follow, worldPos, rot, masteryFallbackTint, overrideLifeSec, scaleMult, loopUntilExpiry);

    static QelEfpDef? FindWanted(string? efpPath) => IsRefusedByOption(efpPath) ? null : FindPlayable(efpPath);

    static string NameOf(QelEfpDef def) => "Efp_" + Path.GetFileNameWithoutExtension(def.path);

    /// <summary>
    /// The player's options leave this effect out. Who has something else to show when an effect is missing asks first: nothing is to be shown then.
    /// </summary>
    public static bool IsRefusedByOption(string? efpPath) => !CurrentSpawnCamera && QelWorldWindowsUI.OptEffectMode switch
    {
        <= 0 => false,
        1 => !IsBelow(efpPath, "hiteffect/") && !IsBelow(efpPath, "system/"),
        _ => true,
    };

    static bool IsBelow(string? path, string folder) => path != null && path.Begins(folder);

    /// <summary>For what was not spawned by <see cref="SpawnPhaseEfpHandle"/>: layer, camera and list of the skill preview.</summary>
    public static void ApplySpawnContext(Node? go)
    {
        if (!go) return;
        CurrentSpawnTracker?.Add(go);
        if (CurrentSpawnLayer >= 0 || CurrentSpawnCamera) SetLayerAndCamRecursive(go, CurrentSpawnLayer, CurrentSpawnCamera);
    }

    /// <param name="layer">−1 = as it is.</param>
    public static void SetLayerAndCamRecursive(Node go, int layer, Camera? cam)
    {
        if (layer >= 0) go.Layer = layer;
        if (cam) for (int i = 0; i < go.ComponentCount; i++) if (go.ComponentAt(i) is IFacesCamera one) one.overrideCamera = cam;
        foreach (var child in go.Children) SetLayerAndCamRecursive(child, layer, cam);
    }
}
