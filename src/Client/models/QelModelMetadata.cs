namespace Client;

/// <summary>
/// Stands on the root of every model and finds its bones and clips. Nothing of it changes after the model was made.
/// </summary>
public sealed class QelModelMetadata : Component
{
    Dictionary<string, Node>? _boneLookup;
    Dictionary<string, Clip?>? _clipLookup;

    public string sourceBsr = "", attachBone = "";
    public Vector3 attachLocalPosition;
    public Quaternion attachLocalRotation = Quaternion.Identity;
    public bool coversUpperArms = true;

    /// <summary>The bones in the order in which meshes count them, each with its bind pose.</summary>
    public Node[] skeletonBones = [];
    public Matrix4x4[] bindposes = [];

    public List<Clip> clips = [];
    public List<QelActionGroupEntry> actionGroups = [];

    /// <summary>From now on every instance of a model gets its metadata while it is made.</summary>
    public static void AddToNewModels() => Template.Made += (template, nodes) =>
    {
        if (ModelNotes.Read(template.Data) is { } notes) nodes[0].Add<QelModelMetadata>().Fill(notes, template, nodes[0]);
    };

    void Fill(ModelNotes notes, Template template, Node root)
    {
        (sourceBsr, attachBone, actionGroups) = (notes.Source, notes.AttachBone, notes.ActionGroups);
        clips = [.. template.Clips];
        var body = root.GetInChildren<SkinnedRenderer>(alsoInactive: true);
        if (body) (skeletonBones, bindposes) = (body.Bones, body.Mesh!.BindPoses);
    }

    /// <summary>The bone of that name in any case, else anything else below the model.</summary>
    public Node? FindBone(string? boneName)
    {
        if (string.IsNullOrEmpty(boneName)) return null;
        if (_boneLookup == null)
        {
            _boneLookup = new(StringComparer.OrdinalIgnoreCase);
            foreach (var bone in skeletonBones) if (bone) _boneLookup.TryAdd(bone.Name, bone);
            Collect(Node, _boneLookup);
        }
        return _boneLookup.GetValueOrDefault(boneName);
    }

    static void Collect(Node node, Dictionary<string, Node> into)
    {
        into.TryAdd(node.Name, node);
        foreach (var child in node.Children) Collect(child, into);
    }

    /// <summary>The clip of that name in any case, else the first one whose name contains it.</summary>
    public Clip? FindClip(string? nameOrPartial)
    {
        if (string.IsNullOrEmpty(nameOrPartial)) return null;
        if (_clipLookup == null)
        {
            _clipLookup = new(StringComparer.OrdinalIgnoreCase);
            foreach (var clip in clips) _clipLookup[clip.Name] = clip;
        }
        if (_clipLookup.TryGetValue(nameOrPartial, out var known)) return known;
        foreach (var clip in clips) if (clip.Name.Has(nameOrPartial)) return _clipLookup[nameOrPartial] = clip;
        return _clipLookup[nameOrPartial] = null;
    }

    /// <summary>
    /// The clip for an action, of the group "default" where the group has none. A clip that is named but missing gives none; an action that
    /// nobody names gives the model's idle clip.
    /// </summary>
    public Clip? GetActionClip(string groupName, int actionId)
    {
        if ((ClipNameOf(groupName, actionId) ?? ClipNameOf("default", actionId)) is { } name) return FindClip(name);
        var idle = FindClip("pose");
        if (!idle) idle = FindClip("stand");
        return idle ? idle : clips.FirstOrDefault();
    }

    /// <summary>Where the steps of a clip fit the ground, in units a second; 0 when it has none.</summary>
    public float GroundSpeedOf(string clipName)
    {
        foreach (var group in actionGroups)
            foreach (var action in group.actions)
                if (action.walkSpeed > 0 && action.clipName.Is(clipName)) return action.walkSpeed;
        return 0;
    }

    string? ClipNameOf(string groupName, int actionId)
    {
        foreach (var group in actionGroups)
        {
            if (!group.groupName.Is(groupName)) continue;
            foreach (var action in group.actions) if (action.actionId == actionId && action.clipName.Length > 0) return action.clipName;
        }
        return null;
    }
}
