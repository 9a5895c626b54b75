/*
 * Checks that a template survives being written to bytes and read again, that instances made from
 * it stand and share as expected, and that broken input is refused. Guard builds one small
 * template by hand, and Reread sends it through TemplateFile.Write and TemplateFile.Read; the
 * tests compare the outcome, spoil the template first or make instances of it. They address nodes,
 * meshes and clips by index, so their numbers depend on the order in which Guard lists them.
 */
namespace Engine.Tests;

public sealed class TemplateTests : IDisposable
{
    readonly Host _host = Host.Headless();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Nodes 0 to 4 are Guard, Body, Hip, Spine and Shield, and there is one mesh, one material and
    /// one clip, each at index 0. Whoever adds to these lists must recheck the cases below that use
    /// 1 or 5 as an index past the end. The values include edges: a zero normal, a texture
    /// coordinate above 1 and a track with one empty list of keys.
    /// </summary>
    static Template Guard()
    {
        var skin = new Texture("skin", 1, 1);
        var material = new Material("QEL/Model") { Name = "cloth", MainTexture = skin, Color = Color.Red, Order = 2450 };
        material.Switch("_ALPHATEST_ON", true);
        var body = new Mesh("body")
        {
            Positions = [new(0, 0, 0), new(1, 0, 0), new(0, 1, 0)],
            Normals = [Vector3.Normalize(new(1, 2, -3)), -Vector3.UnitZ, Vector3.Zero],
            Uvs = [new(0, 0), new(1, 0), new(0, 7.5f)],
            Colors = [0xFF0000FF, 0x80FFFFFF, 1],
            ColorScale = 1.5f,
            NightLight = [0, 0xFF80, 7],
            Weights = [new(0, 1, 0, 0, new(0, 0.5f, 0.5f, 0)), new(1, 0, 0, 0, new(1, 0, 0, 0)), new(0, 1, 0, 1, new(0.25f))],
            BindPoses = [Matrix4x4.Identity, Matrix4x4.CreateTranslation(1, 2, 3)],
            Indices = [0, 2, 1],
            SubMeshes = [new(0, 3)],
        };
        body.Apply();
        return new()
        {
            Name = "guard",
            Meshes = [body],
            Materials = [material],
            Clips =
            [
                new("walk", 1.2f, true,
                    [new("Hip", [0, 1], [Angles.Euler(new(10, 20, 30)), Quaternion.Identity], [], [new(1, 2, 1), Vector3.One])]),
            ],
            Nodes =
            [
                new() { Name = "Guard", Parts = [new ClipsPart(0)] },
                new() { Name = "Body", Parent = 0, Layer = 29, Parts = [new SkinPart(0, [0], [2, 3], 2, Bounds.Around(default, new(3)))] },
                new() { Name = "Hip", Parent = 0, Position = new(0, 9, 0), Rotation = Angles.Euler(new(0, 90, 0)) },
                new() { Name = "Spine", Parent = 2, Position = new(0, 3, 0), Scale = new(2), IsActive = false },
                new()
                {
                    Name = "Shield", Parent = 3,
                    Parts =
                    [
                        new MeshPart(0, [0, 0]) { Tint = Color.Blue, LampLight = 0.5f, CastsShadow = false, SimplerForms = [(50, 0), (99, -1)] },
                    ],
                },
            ],
            Data = [1, 2, 3],
        };
    }

    /// <summary>
    /// The template's name goes to Read separately, and a picture travels as a name: "skin" is
    /// written as "pictures/skin", for which the callback makes a fresh one-pixel texture. An
    /// exception from either half reaches the caller, so a test that expects one does not tell
    /// writing from reading.
    /// </summary>
    static Template Reread(Template template)
    {
        var bytes = TemplateFile.Write(template, picture => "pictures/" + picture.Name);
        return TemplateFile.Read(bytes.Span, template.Name, name => new Texture(name, 1, 1));
    }

    [Fact]
    public void ComesBackAsItWasWritten()
    {
        var before = Guard();
        var after = Reread(before);
        var (mesh, meshBefore) = (after.Meshes[0], before.Meshes[0]);
        Assert.Equal(meshBefore.Positions, mesh.Positions);
        Assert.Equal(meshBefore.Uvs, mesh.Uvs);
        Assert.Equal(meshBefore.Colors, mesh.Colors);
        Assert.Equal(1.5f, mesh.ColorScale);
        Assert.Equal(meshBefore.NightLight, mesh.NightLight);
        Assert.Equal(meshBefore.Indices, mesh.Indices);
        Assert.Equal(meshBefore.BindPoses, mesh.BindPoses);
        for (int i = 0; i < 3; i++)
        {
            // The zero normal has to come back as nearly zero; a NaN would fail this comparison
            // too.
            Assert.True(Vector3.Distance(meshBefore.Normals[i], mesh.Normals[i]) < 1e-4f);
            // Single shares may shift a little, but their sum has to stay 1 to within a millionth,
            // or a skinned vertex would be pulled off its place.
            Assert.Equal(1, Vector4.Dot(mesh.Weights[i].Share, Vector4.One), 1e-6f);
            Assert.True(Vector4.Distance(meshBefore.Weights[i].Share, mesh.Weights[i].Share) < 0.01f);
        }

        var material = after.Materials[0];
        Assert.Equal("QEL/Model", material.Shader.Name);
        Assert.Equal("pictures/skin", material.MainTexture!.Name);
        Assert.Equal(Color.Red, material.Color);
        Assert.True(material.IsOn("_ALPHATEST_ON"));
        Assert.Equal(2450, material.Order);

        var (track, trackBefore) = (after.Clips[0].Tracks[0], before.Clips[0].Tracks[0]);
        Assert.Equal(trackBefore.Times, track.Times);
        Assert.Equal(trackBefore.Scales, track.Scales);
        // A quaternion and its negative are the same turn, so the sign of the dot product is
        // dropped.
        Assert.True(Math.Abs(Quaternion.Dot(trackBefore.Turns[0], track.Turns[0])) > 0.999999f);
        Assert.Equal(before.Data, after.Data);
    }

    [Fact]
    public void InstancesStandLikeTheTemplateAndShareWhatIsHeavy()
    {
        var template = Reread(Guard());
        var hall = new Node("hall") { LocalPosition = new(100, 0, 0) };
        Node[] told = [];
        // Each Instantiate replaces the list, so after both calls it holds the nodes of b, in the
        // order of template.Nodes.
        Template.Made += (_, nodes) => told = nodes;
        var a = template.Instantiate(hall);
        var b = template.Instantiate();
        Assert.Equal(template.Nodes.Select(n => n.Name), told.Select(n => n.Name));
        Assert.True(a.IsActive);
        Assert.False(a.Find("Hip/Spine")!.IsActiveSelf);

        var body = a.Find("Body")!.Need<SkinnedRenderer>();
        Assert.Same(template.Meshes[0], body.Mesh);
        Assert.Same(body.Material, b.Find("Body")!.Need<SkinnedRenderer>().Material);
        Assert.Equal(["Hip", "Spine"], body.Bones.Select(bone => bone.Name));
        Assert.Same(a.Find("Hip"), body.RootBone);
        // The hall gives x = 100, Hip a height of 9 and Spine 3 more, hence 12; the quarter turn
        // of Hip about the vertical axis does not move an offset along that axis.
        Assert.Equal(new Vector3(100, 12, 0), a.Find("Hip/Spine")!.Position);
        Assert.Same(template.Clips[0], a.Need<ClipPlayer>().State("walk")!.Clip);

        var shield = a.Find("Hip/Spine/Shield")!.Need<MeshRenderer>();
        // There are two materials although the template has one, because the part lists index 0
        // twice.
        Assert.Equal((Color.Blue, 0.5f, false, 2), (shield.Tint, shield.LampLight, shield.CastsShadow, shield.Materials.Length));
        // A mesh index of -1 in a simpler form means no mesh, so the entry at 99 holds null.
        Assert.Equal([new(50, template.Meshes[0]), new(99, null)], shield.SimplerForms);
    }

    /// <summary>An instance of it would break off halfway, and a broken clip would hold up everybody who moves.</summary>
    [Theory]
    [InlineData("mesh")]
    [InlineData("material")]
    [InlineData("bone")]
    [InlineData("simpler form")]
    [InlineData("solid")]
    [InlineData("first clip")]
    [InlineData("parent")]
    [InlineData("part of a mesh")]
    [InlineData("key of a clip")]
    public void ATemplateThatRefersToNothingIsRefused(string what)
    {
        // Guard makes a new template for each case, so the damage stays within the case that did
        // it.
        var broken = Guard();
        var (nodes, track) = (broken.Nodes, broken.Clips[0].Tracks[0]);
        switch (what)
        {
            case "mesh": nodes[4].Parts = [new MeshPart(1, [0])]; break;
            case "material": nodes[4].Parts = [new MeshPart(0, [0, 1])]; break;
            // With five nodes the last index is 4, so bone 5 is one too far.
            case "bone": nodes[1].Parts = [new SkinPart(0, [0], [2, 5], 2, default)]; break;
            case "simpler form": nodes[4].Parts = [new MeshPart(0, [0]) { SimplerForms = [(50, 1)] }]; break;
            case "solid": nodes[4].Parts = [new ColliderPart(ColliderShape.Box, 0, default, default), new ClipsPart(), new MeshPart(-1, [0])]; break;
            case "first clip": nodes[0].Parts = [new ClipsPart(1)]; break;
            // Spine is not the first node, and a parent of -1 is refused there.
            case "parent": nodes[3].Parent = -1; break;
            // The mesh has three indices; a second part of three that starts at 3 would run to 6.
            case "part of a mesh": broken.Meshes[0].SubMeshes = [new(0, 3), new(3, 3)]; break;
            // Three times now face two turns and two scales, so the lists no longer pair up,
            // whereas the empty list in the same track is accepted.
            case "key of a clip": broken.Clips = [new("walk", 1, true, [track with { Times = [0, 0.5f, 1] }])]; break;
        }
        Assert.Throws<InvalidDataException>(() => Reread(broken));
    }

    [Fact]
    public void ADamagedNumberTakesNoRoom()
    {
        // The first four bytes stay as written, so that reading gets as far as the count. At seven
        // bits a byte, lowest group first, the five bytes after them give 2^30 - 1 =
        // 1,073,741,823, and no text follows.
        byte[] file = [.. TemplateFile.Write(Guard(), _ => "").Span[..4], 0xFF, 0xFF, 0xFF, 0xFF, 0x03];   // a thousand million texts
        // Taken after the file is built, so the limit covers the reading and its exception. A
        // reader that reserved room by the count, before looking at how many bytes remain, would
        // go far beyond it.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Throws<InvalidDataException>(() => TemplateFile.Read(file, "huge", _ => null));
        Assert.True(GC.GetAllocatedBytesForCurrentThread() - before < 100_000);
    }

    [Fact]
    public void SolidPartsBringTheirCollisionTrees()
    {
        var template = Guard();
        template.Nodes[4].Parts = [new ColliderPart(ColliderShape.Mesh, 0, default, default)];
        template.Nodes[2].Parts = [new ColliderPart(ColliderShape.Sphere, -1, new(0, 1, 0), new(2)) { IsTrigger = true }];
        template = Reread(template);
        // The tree has to exist once reading is over, before an instance is made; the collider
        // must then use this very object.
        var tree = template.Meshes[0].Tree.Made!;
        Assert.Equal(1, tree.TriangleCount);
        var guard = template.Instantiate();
        Assert.Same(tree, guard.Find("Hip/Spine/Shield")!.Need<Collider>().Tree);
        var ball = guard.Find("Hip")!.Need<Collider>();
        Assert.True(ball.IsTrigger);
        // Hip stands at 9, the centre of the sphere is 1 above it and the radius is 2: 9 + 1 + 2 =
        // 12.
        Assert.Equal(12, ball.Bounds.Max.Y, 1e-4f);
    }

    [Fact]
    public void AnInstanceMadeOverFramesWakesUpWhenItIsTakenOut()
    {
        var stage = new Node("stage");
        stage.SetActive(false);
        var making = Reread(Guard()).InstantiateOverFrames(stage);
        Assert.False(making.IsDone);
        _host.Frame();
        Assert.True(making.IsDone);
        Assert.Equal(1, making.Progress);
        Assert.False(making.Result.IsActive);
        making.Result.SetParent(null, false);
        Assert.True(making.Result.IsActive);

        // When the parent goes before the work is done, the operation still ends, with an error to
        // read, so that whoever waits for it is not held up.
        var lost = Reread(Guard()).InstantiateOverFrames(stage);
        EngineObject.Destroy(stage);
        _host.Frame();
        Assert.True(lost is { IsDone: true, Error: not null });
    }
}
