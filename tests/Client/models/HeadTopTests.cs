/*
 * Checks the height at which a name stands over a body, which HeadTops.Over takes from the skinned
 * corners that belong to the head.
 */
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
        // The ear is a child of the head, so its corners count as part of it.
        skin.Bones = [new("Bip01 R Hand", body), head, new("Bip01 L Ear", head)];
        skin.Mesh = new()
        {
            Positions = [new(0, 30, 0), new(0, 14, 0), new(0, 17, 0), new(0, 16, 0)],
            Weights = [Of(0, 1), Of(1, 1), Of(2, 0.7f), Of(1, 0.6f)],
        };
        // The ear's corner at 17 wins and is doubled by the scale: 34. The hand's corner at 30 is
        // ignored, and so is the body's own height of 100.
        Assert.Equal(34, HeadTops.Over(body, [skin]));
        skin.Bones = [skin.Bones[0], skin.Bones[0], skin.Bones[0]];
        // With no head among the bones the result is 0.
        Assert.Equal(0, HeadTops.Over(body, [skin]));
        skin.Bones = [new("Bip01 L Leg01", body), head, head];
        Assert.Equal(60, HeadTops.Over(body, [skin]));   // a spider's knees
    }

    /// <summary>The rest belongs to the hand.</summary>
    static BoneWeight Of(byte bone, float share) => new(bone, 0, 0, 0, new(share, 1 - share, 0, 0));
}
