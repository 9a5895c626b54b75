namespace Client.Tests;

public sealed class HeadTopTests : IDisposable
{
    readonly Host _host = Host.Headless();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void NamesStandOverEarsButNotOverSpears()
    {
        var body = new Node("Body") { Position = new(5, 100, 5), LocalScale = new(2) };
        var head = new Node("Bip01 Head", body);
        var skin = body.Add<SkinnedRenderer>();
        skin.Bones = [new("Bip01 R Hand", body), head, new("Bip01 L Ear", head)];
        skin.Mesh = new()
        {
            Positions = [new(0, 30, 0), new(0, 14, 0), new(0, 17, 0), new(0, 25, 0)],
            Weights = [new(0, 0, 0, 0, new(1, 0, 0, 0)), new(1, 0, 0, 0, new(1, 0, 0, 0)), new(2, 1, 0, 0, new(0.7f, 0.3f, 0, 0)), new(0, 1, 0, 0, new(0.6f, 0.4f, 0, 0))],
        };
        Assert.Equal(34, HeadTops.Over(body, [skin]));
        skin.Bones = [skin.Bones[0], skin.Bones[0], skin.Bones[0]];
        Assert.Equal(0, HeadTops.Over(body, [skin]));
    }
}
