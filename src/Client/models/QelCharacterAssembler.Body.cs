namespace Client;

// The body and the places for what is worn on it: skins on the body's own bones.
public sealed partial class QelCharacterAssembler
{
    readonly record struct BodyPart(SkinnedRenderer Renderer, Mesh? Mesh, Material?[] Materials);

    [AllowNull] Node _charRoot;
    [AllowNull] QelModelMetadata _meta;

    /// <summary>The parts of the naked body as they were made.</summary>
    readonly List<BodyPart> _bodyRenderers = [];

    SkinnedRenderer? _headSlotSmr, _shoulderSlotSmr, _chestSlotSmr, _legsSlotSmr, _handsSlotSmr, _feetSlotSmr;
    SkinnedRenderer? _avatarDressSmr, _avatarHatSmr, _avatarAttachSmr, _avatarSpiritSmr, _avatarFlagSmr, _jobSuitSmr;

    void CacheBaseRenderers()
    {
        var found = new List<SkinnedRenderer>();
        _charRoot.Collect(found, alsoInactive: true);
        _bodyRenderers.Clear();
        foreach (var renderer in found) _bodyRenderers.Add(new(renderer, renderer.Mesh, renderer.Materials));
    }

    void EnsureArmorSlotRenderers()
    {
        _headSlotSmr = CreateOrGetArmorSlot("__Armor_HA");
        _shoulderSlotSmr = CreateOrGetArmorSlot("__Armor_SA");
        _chestSlotSmr = CreateOrGetArmorSlot("__Armor_BA");
        _legsSlotSmr = CreateOrGetArmorSlot("__Armor_LA");
        _handsSlotSmr = CreateOrGetArmorSlot("__Armor_AA");
        _feetSlotSmr = CreateOrGetArmorSlot("__Armor_FA");
        _avatarDressSmr = CreateOrGetArmorSlot("__Avatar_Dress");
        _avatarHatSmr = CreateOrGetArmorSlot("__Avatar_Hat");
        _avatarAttachSmr = CreateOrGetArmorSlot("__Avatar_Attach");
        _avatarSpiritSmr = CreateOrGetArmorSlot("__Avatar_Spirit");
        _avatarFlagSmr = CreateOrGetArmorSlot("__Avatar_Flag");
        _jobSuitSmr = CreateOrGetArmorSlot("__Job_Suit");
    }

    void ForgetSlots()
    {
        _headSlotSmr = _shoulderSlotSmr = _chestSlotSmr = _legsSlotSmr = _handsSlotSmr = _feetSlotSmr = null;
        _avatarDressSmr = _avatarHatSmr = _avatarAttachSmr = _avatarSpiritSmr = _avatarFlagSmr = _jobSuitSmr = null;
    }

    /// <summary>An empty skin on the body, switched off until something is worn there.</summary>
    SkinnedRenderer CreateOrGetArmorSlot(string slotName)
    {
        var slot = SkinBelow(_charRoot, slotName);
        slot.Node.SetActive(false);
        return slot;
    }

    SkinnedRenderer SkinBelow(Node parent, string name)
    {
        var node = parent.Find(name);
        if (!node) node = new Node(name, parent);
        node.Layer = parent.Layer;
        var skin = node.GetOrAdd<SkinnedRenderer>();
        TieToBody(skin);
        return skin;
    }

    /// <summary>Bones, room and lamp light of the body: what is worn leaves the picture together with its wearer, and isn't black at night.</summary>
    void TieToBody(SkinnedRenderer skin)
    {
        if (!_meta || _meta.skeletonBones.Length == 0) return;
        skin.Bones = _meta.skeletonBones;
        if (_bodyRenderers.Count == 0) return;
        var body = _bodyRenderers[0].Renderer;
        skin.RootBone = body.RootBone ? body.RootBone : body.Node;
        skin.LocalBounds = body.LocalBounds;
        skin.LampLight = body.LampLight;
    }

    public static void SetLayerRecursive(Node? go, int layer)
    {
        if (go) go.SetLayerDeep(layer);
    }
}
