namespace Client;

/// <summary>The dragon of the first town spouts water. The map has only its statue.</summary>
static class DragonFountain
{
    const int MouthSheets = 2;   // the first two sheets fall out of the mouth
    static readonly Vector3 UsualFall = new(971.9609f, 69.0752f, 804.5667f);
    static readonly Vector3[] BasinPoints = [new(977.8f, -32.8f, 782.4f), new(966.2f, -32.8f, 785.6f), new(957.6f, -32.8f, 789.8f)];

    public static void SpawnJanganDragonFountainVfx(Node place)
    {
        var flow = QelGameFlowManager.Instance;
        if (flow && flow.ActiveMapRoot) ShowBothSidesOfDragon(flow.ActiveMapRoot);

        var root = new Node("Jangan_GoldenDragon_WaterFountain", place);
        var mist = Resources.Load<Texture>("QEL/Weather/snow1");
        var ripples = Resources.Load<Texture>("QEL/Weather/rain2");
        if (CatalogFiles.Read<QelDragonWaterfallJson>("QEL/Data/jangan_dragon_waterfall", out _) is { meshes: not null } fall)
            AddWaterSheets(root, fall, mist);
        SpawnWaterMistEmitter("DragonMouthMist", new(971.9f, 54, 815), 2.2f, (3.2f, 6), 18, 3.5f, 0.12f);
        SpawnWaterMistEmitter("DragonCoilShelfSpray", new(971.9f, 29.8f, 804.8f), 4.8f, (4.5f, 8.8f), 28, 7.5f, 0.19f);
        for (int k = 0; k < BasinPoints.Length; k++)
        {
            SpawnWaterMistEmitter("DragonBasinSplash_" + k, BasinPoints[k], 4.2f, (4.8f, 9.6f), 24, 11.5f, 0.25f);
            SpawnRipples("DragonBasinRipples_" + k, BasinPoints[k] + new Vector3(0, 0.45f, 0));
        }

        void SpawnWaterMistEmitter(string name, Vector3 at, float radius, (float, float) size, float rate, float upward, float alpha)
        {
            var spray = Emitter(name, at, mist, new(0.81f, 0.96f, 1, alpha), 96);
            spray.Shape = EmitterShape.Hemisphere;
            spray.Extent = new(radius);
            spray.Rate = rate;
            spray.Life = (0.75f, 1.35f);
            spray.Size = size;
            (spray.StartSpeed, spray.Gravity) = ((upward / 2, upward), 0.65f * 9.81f);
            spray.Colors = new([new(Color.White, 0), new(new(0.8f, 0.95f, 1), 1)], [new(0, 0), new(0.72f, 0.28f), new(0, 1)]);
        }

        void SpawnRipples(string name, Vector3 at)
        {
            var rings = Emitter(name, at, ripples ? ripples : mist, new(0.66f, 0.9f, 1, 0.25f), 24);
            rings.Shape = EmitterShape.Circle;
            rings.Extent = new(3.5f);
            rings.Rate = 4.2f;
            rings.Life = (1.1f, 1.6f);
            rings.Size = (16, 25);
            (rings.Facing, rings.SizeOverLife) = (ParticleFacing.Lying, Curve.Linear(0.25f, 1.25f));
            rings.Colors = new([new(Color.White, 0)], [new(0.7f, 0), new(0.42f, 0.55f), new(0, 1)]);
        }

        ParticleEmitter Emitter(string name, Vector3 at, Texture? picture, Color color, int most)
        {
            var emitter = new Node(name, root) { Position = at }.Add<ParticleEmitter>();
            emitter.Material = QelEfpRuntime.MakeEfpMaterial(picture, color, additive: true, 1.15f);
            (emitter.MostParticles, emitter.CastsShadow) = (most, false);
            return emitter;
        }
    }

    static void ShowBothSidesOfDragon(Node map)
    {
        List<MeshRenderer> all = [];
        map.Collect(all, alsoInactive: true);
        foreach (var renderer in all)
        {
            var (node, parent) = (renderer.Node, renderer.Node.Parent);
            if (!node.Name.Has("cj_jang_dragon")
                && !(parent && parent.Name.Has("cj_jang_gate_dragon"))) continue;
            renderer.Materials = Array.ConvertAll(renderer.Materials, material => material ? new Material(material) : null);   // others share them
            renderer.ShowBothSides();
        }
    }

    static void AddWaterSheets(Node root, QelDragonWaterfallJson fall, Texture? mist)
    {
        var group = new Node("cj_wf_dr_AuthenticMeshes", root)
            { Position = QelWorldDatabase.Position(fall.worldPos) ?? UsualFall, Rotation = Angles.Yaw(-fall.yawDeg) };
        var smooth = Resources.Load<Texture>("QEL/Weather/dragon_pokpo1test");
        var foaming = Resources.Load<Texture>("QEL/Weather/dragon_pokpo2");
        for (int i = 0; i < fall.meshes!.Length; i++)
        {
            var entry = fall.meshes[i];
            var mesh = FallingWater.MeshOf(entry, entry.name ?? "cj_wf_dr_" + i, isFromMouth: i < MouthSheets);
            if (!mesh) continue;
            bool foams = entry.tex.Is("dragon_pokpo2");
            var (picture, other) = foams ? (foaming, smooth) : (smooth, foaming);
            if (!picture) picture = other ? other : mist;
            if (picture) picture.Wrap = TextureWrap.Repeat;
            var material = QelEfpRuntime.MakeEfpMaterial(picture,
                foams ? new(0.95f, 0.98f, 1, 0.92f) : new(0.84f, 0.93f, 1, i < MouthSheets ? 0.72f : 0.78f), additive: false, 1);
            material.Set(Prop.Cull, 0);
            material.Order = foams ? 3004 : 3000;
            var sheet = new Node(mesh.Name, group).Add<MeshRenderer>();
            sheet.Mesh = mesh;
            sheet.OwnsMesh = true;
            sheet.Material = material;
            sheet.CastsShadow = false;
            var scroller = sheet.Node.Add<QelWaterfallUvScroller>();
            (scroller.targetMat, scroller.scrollSpeed) = (material, entry.scrollSpeed > 0.1f ? entry.scrollSpeed : 1.45f);
        }
    }
}
