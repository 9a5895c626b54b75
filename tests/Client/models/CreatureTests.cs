namespace Client.Tests;

public sealed class CreatureTests : IDisposable
{
    readonly Host _host = Host.Headless();

    public void Dispose() => _host.Dispose();

    /// <summary>Quads in a row, each of two triangles.</summary>
    static Mesh Strip(int vertices)
    {
        var mesh = new Mesh("skin")
        {
            Positions = [.. Enumerable.Range(0, vertices).Select(i => new Vector3(i / 2, i % 2, 0))],
            Normals = [.. Enumerable.Range(0, vertices).Select(i => Vector3.Normalize(new(0.2f * (i / 2 % 3 - 1), 0, -1)))],
            Uvs = new Vector2[vertices],
            Weights = [.. Enumerable.Range(0, vertices).Select(i => new BoneWeight((byte)(i % 3), 0, 0, 0, Vector4.UnitX))],
            Indices = [.. Enumerable.Range(0, vertices - 2).SelectMany(i => i % 2 == 0 ? new[] { i, i + 1, i + 2 } : [i + 1, i, i + 2])],
        };
        mesh.SubMeshes = [new(0, mesh.Indices.Length)];
        mesh.Apply();
        return mesh;
    }

    [Fact]
    public void RoundSkinsShareTheMiddlesOfTheirEdges()
    {
        var round = SkinRounding.Round(Strip(4), "");
        Assert.Equal((4 + 5, 24, 24), (round.VertexCount, round.IndexCount, round.SubMeshes[0].IndexCount));
        Assert.All(round.Weights, weight => Assert.Equal(1, weight.Share.X + weight.Share.Y + weight.Share.Z + weight.Share.W, 0.001f));
        Assert.Contains(round.Positions, place => place.Z < -0.01f);   // towards where the normals bulge
    }

    [Theory]
    [InlineData(3500, false, 1)]
    [InlineData(3501, false, 0)]
    [InlineData(900, true, 2)]
    [InlineData(900, false, 1)]
    public void OnlySmallSkinsAreRoundedAndThoseOfBossesTwice(int vertices, bool isBoss, int times)
    {
        var creature = new Node("Creature");
        var source = Strip(vertices);
        var skin = creature.Add<SkinnedRenderer>();
        skin.Mesh = source;
        creature.Add<QelMobGraphicsEnhancer>().Initialize("MOB_WOLF", isBoss, isFurred: true, 0);
        Assert.Equal(source.IndexCount * (int)Math.Pow(4, times), skin.Mesh.IndexCount);
    }

    [Fact]
    public void TurnsOfABoneThatNoClipMovesDontAddUp()
    {
        var creature = new Node("Creature");
        var head = new Node("Bip01 Head", creature);
        creature.Add<QelMobGraphicsEnhancer>().Initialize("MOB_WOLF", false, false, 0);
        for (int i = 0; i < 600; i++)
        {
            _host.Frame();
            Assert.True(Angles.Between(head.LocalRotation, Quaternion.Identity) < 15);
        }
    }

    [Fact]
    public void WhoTakesFewerPosesSwaysAsFast()
    {
        var clip = new Clip("stand", 1, loops: true, [new("spine", [0], [Quaternion.Identity], [], [])]);
        var ((_, smooth), (sparing, tail)) = (Make(1), Make(2));
        _host.Frames(60);
        if (!sparing.HasNewPose) _host.Frame();
        Assert.True(Angles.Between(tail.LocalRotation, Quaternion.Identity) > 0.5f);
        Assert.True(Angles.Between(tail.LocalRotation, smooth.LocalRotation) < 0.1f);

        (ClipPlayer, Node) Make(int framesPerPose)
        {
            var creature = new Node("Creature");
            var (_, tail) = (new Node("spine", creature), new Node("tail", creature));
            var player = creature.Add<ClipPlayer>();
            player.FramesPerPose = framesPerPose;
            player.AddClip("stand", clip);
            player.Play("stand");
            creature.Add<QelMobGraphicsEnhancer>().Initialize("MOB_WOLF", false, false, 0);
            return (player, tail);
        }
    }

    [Theory]
    [InlineData("MOB_CH_FOX_OLD", "fox_old", Coat.Fur)]
    [InlineData("MOB_CH_TIGERWOMAN", "dress", Coat.Other)]
    [InlineData("MOB_EU_STONE", "body", Coat.Hard)]
    [InlineData("MOB_EU_WOLF", "wolf_weapon", Coat.Other)]
    [InlineData("MOB_CH_BANDIT", "skin", Coat.Other)]
    internal void WordsTellFurFromShell(string species, string picture, Coat expected) =>
        Assert.Equal(expected, Coats.Of(species, picture));
}
