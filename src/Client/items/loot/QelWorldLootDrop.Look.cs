namespace Client;

// Its model, the light about it, and a ring on the ground for what is rare.
public sealed partial class QelWorldLootDrop
{
    const float AboveGround = 0.1f;

    void Appear(string model, string effect, Color tint, bool isRare, float reach)
    {
        var body = Node.Add<Collider>();
        body.Shape = ColliderShape.Sphere;
        body.Size = new(reach, 0, 0);
        body.Centre = new(0, GoldAmount > 0 ? 2 : 2.5f, 0);
        var visual = new Node("Visual", Node);
        if (!AddModel(visual, model)) AddStandIn(visual, tint);
        QelEfpRuntime.SpawnPhaseEfp(effect, Node.Position + new Vector3(0, 0.4f, 0), Quaternion.Identity, tint, isRare ? 95 : 3.2f, Node,
            isRare ? 1.15f : 0.85f, loopUntilExpiry: isRare);
        if (isRare) AddRing(tint);
        CreateNameplate(tint);
    }

    bool AddModel(Node visual, string path)
    {
        var catalog = QelDatabase.Instance.Catalog;
        var template = catalog.GetModelPrefab(path);
        if (!template) template = catalog.GetModelPrefab(GoldAmount > 0 ? LootLook.GoldModel(500) : LootLook.Gear);
        if (!template) return false;
        var model = template.Instantiate(visual);
        model.SetLocalPose(default, Angles.Yaw(Rng.Range(0, 360f)), new(GoldAmount > 0 ? 1.15f : 1.05f));
        var covered = Bounds.Empty;
        List<Renderer> renderers = [];
        model.Collect(renderers);
        foreach (var renderer in renderers) covered.Include(renderer.Bounds);
        float below = covered.IsEmpty ? 0 : model.Position.Y - covered.Min.Y;
        if (below > 0) model.LocalPosition = new(0, below + AboveGround, 0);
        return true;
    }

    static void AddStandIn(Node visual, Color tint)
    {
        var node = new Node("StandIn", visual);
        node.SetLocalPose(new(0, 0.8f, 0), Quaternion.Identity, new(2.4f, 0.6f, 2.4f));
        var shape = node.Add<MeshRenderer>();
        (shape.Mesh, shape.Material) = (Primitives.Cylinder, QelEfpRuntime.MakeEfpMaterial(null, tint, false, 1.1f));
    }

    void AddRing(Color tint)
    {
        var picture = QelEfpRuntime.ResolveVfxTexture("vfx/circle_double");
        var ring = LightQuad.Make("Ring", Node, new(10.5f),
            QelEfpRuntime.MakeEfpMaterial(picture ? picture : QelVfxPlayer.GetSoftGlowTexture(), tint.WithAlpha(0.85f), true, 1.55f));
        ring.SetLocalPose(new(0, 0.35f, 0), LightQuad.LyingAt(_dropTarget));
    }
}
