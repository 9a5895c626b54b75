using Bestiary;
using Client;
using Humans;
using Studio;

namespace Content.Tests;

public sealed class ModelTemplateTests : IDisposable
{
    readonly Host _host = Host.Headless();

    public void Dispose() => _host.Dispose();

    /// <summary>The model as the game gets it: through the files of its bundle.</summary>
    static Template Reread(Model model, params Model[] far)
    {
        var files = ModelFiles.Make([model, .. far]).ToDictionary(f => f.File.Path, f => f.File.Bytes);
        return TemplateFile.Read(files[model.Name].Span, "wolf", name => files.ContainsKey(name) ? new Texture(name, 1, 1) : null);
    }

    [Fact]
    public void AModelMovesInTheGameAsItDoesInItsLibrary()
    {
        var wolf = Creatures.Find("wolf").Build();
        var template = Reread(wolf);
        var notes = ModelNotes.Read(template.Data)!;
        Assert.Equal("res/mob/europe/wolf.bsr", notes.Source);
        Assert.Contains(notes.ActionGroups[0].actions, a => a is { actionId: 7, clipName: "run", walkSpeed: > 10 });
        Assert.NotNull(template.Materials[0].MainTexture);

        var node = template.Instantiate();
        var body = node.GetInChildren<SkinnedRenderer>()!;
        var player = node.Need<ClipPlayer>();
        Assert.Equal("stand", player.Current!.Name);
        player.Play("run");
        player.State("run")!.Time = 0.2f;
        player.SampleNow();

        var wanted = wolf.On(wolf.Posed("run", 0.2f)).First().Mesh.Vertices;
        for (int i = 0; i < wanted.Count; i += 7)
        {
            var at = Moved(body, i);
            Assert.True(Vector3.Distance(wanted[i].Position, at) < 0.05f, $"corner {i} is at {at}, not at {wanted[i].Position}");
        }
    }

    [Fact]
    public void TheFartherSomebodyIsTheFewerTrianglesHeHas()
    {
        var wolf = Creatures.Find("wolf").Build();
        foreach (var template in new[] { Reread(wolf), Reread(wolf, wolf with { Name = "res/mob/europe/wolf_far.bsr" }) })
        {
            var parts = template.Nodes.SelectMany(node => node.Parts).OfType<SkinPart>().ToArray();
            int[] triangles = [.. new[] { 0, 200, 600, 2000 }.Select(away => parts.Sum(part => TrianglesAt(part, away)))];
            Assert.Equal(wolf.Pieces.Sum(piece => piece.Mesh.Indices.Count / 3), triangles[0]);
            Assert.Equal(triangles[0], triangles[1]);
            Assert.InRange(triangles[2], 200, triangles[0] / 3);
            Assert.InRange(triangles[3], 50, triangles[2]);

            int TrianglesAt(SkinPart part, float away)
            {
                int mesh = part.SimplerForms.LastOrDefault(form => form.From <= away, (0, part.Mesh)).Mesh;
                return mesh < 0 ? 0 : template.Meshes[mesh].Indices.Length / 3;
            }
        }
    }

    [Theory]
    [InlineData("bone_warrior")]
    [InlineData("centaur")]
    public void FromAfarASabreOrASpearIsAsLongAsNear(string name)
    {
        var template = Reread(Creatures.Find(name).Build());
        var body = template.Nodes.SelectMany(node => node.Parts).OfType<SkinPart>().First();
        float near = template.Meshes[body.Mesh].Bounds.Size.Z, far = template.Meshes[body.SimplerForms[0].Mesh].Bounds.Size.Z;
        Assert.InRange(far, near * 0.97f, near);
    }

    /// <summary>Clothes are drawn on the bones of whoever wears them, bone by bone and not by name.</summary>
    [Fact]
    public void EverythingWornCountsTheBonesOfItsWearer()
    {
        var hero = Reread(People.Find("china/woman_wanderer.bsr"));
        string[] bones = BonesOf(hero);
        var poses = hero.Meshes[0].BindPoses;
        Assert.Equal(bones.Length, poses.Length);
        string[] others = ["europe/woman_adventurer.bsr", "woman_item/heavy_01_ba.bsr", "woman_item/thief_eu_01.bsr", "avatar_w_feast_hat.bsr"];
        foreach (string name in others)
        {
            var worn = Reread(People.Find(name));
            Assert.Equal(bones, BonesOf(worn));
            Assert.All(worn.Meshes, mesh => Assert.All(mesh.BindPoses.Zip(poses), pair => Assert.True(Near(pair.First, pair.Second), name)));
        }
    }

    static string[] BonesOf(Template template) =>
        [.. template.Nodes.SelectMany(n => n.Parts).OfType<SkinPart>().First().Bones.Select(b => template.Nodes[b].Name)];

    static bool Near(Matrix4x4 a, Matrix4x4 b) =>
        Enumerable.Range(0, 16).All(i => MathF.Abs(a[i / 4, i % 4] - b[i / 4, i % 4]) < 1e-4f);

    static Vector3 Moved(SkinnedRenderer body, int corner)
    {
        var mesh = body.Mesh!;
        var weight = mesh.Weights[corner];
        byte[] bones = [weight.A, weight.B, weight.C, weight.D];
        var at = Vector3.Zero;
        for (int i = 0; i < 4; i++)
            at += weight.Share[i] * Vector3.Transform(mesh.Positions[corner], mesh.BindPoses[bones[i]] * body.Bones[bones[i]].WorldMatrix);
        return at;
    }
}
