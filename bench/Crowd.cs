/*
 * Times one frame of a hundred animated skeletons and of the bone palettes made from them. Run
 * builds one clip and one mesh for all the people, but gives each a node tree and a player of his
 * own. The timed step advances the host first and asks for the palettes afterwards, once per skin.
 */
namespace Bench;

/// <summary>Many people who walk: clips, bones and the palettes that the driver gets.</summary>
sealed class Crowd : ITopic
{
    const int People = 100, Bones = 30;

    public void Run(Table table)
    {
        using var host = Host.Headless();
        // The fixed seed gives the same turns in each run, so that results can be compared.
        var random = new Random(3);
        var tracks = new Track[Bones];
        for (int b = 0; b < Bones; b++)
        {
            var times = Enumerable.Range(0, 20).Select(i => i / 19f).ToArray();
            var turns = times.Select(_ => Angles.Euler(random.NextSingle() * 40, random.NextSingle() * 40, 0)).ToArray();
            tracks[b] = new("bone" + b, times, turns, [], []);
        }
        var clip = new Clip("walk", 1, true, tracks);
        var poses = new Matrix4x4[Bones];
        Array.Fill(poses, Matrix4x4.Identity);
        var mesh = new Mesh("body") { BindPoses = poses };
        var people = new Node[People][];
        for (int p = 0; p < People; p++)
        {
            var root = new Node("person") { Position = new(p * 5, 0, 0) };
            people[p] = new Node[Bones];
            // Parents come first: bones 1 to 3 hang on bone 0, 4 to 7 on bone 3, 8 to 11 on bone
            // 7.
            for (int b = 0; b < Bones; b++)
                people[p][b] = new Node("bone" + b, b == 0 ? root : people[p][Math.Max(b - 1 - b % 4, 0)]) { LocalPosition = new(0, 1, 0) };
            var player = root.Add<ClipPlayer>();
            player.AddClip("walk", clip);
            player.Play("walk");
        }
        var palettes = new BonePalettes();
        var skins = Array.ConvertAll(people, bones => palettes.Of(bones, mesh));
        table.Milli("100 people × 30 bones: poses and palettes", 0.3, () =>
        {
            host.Frame();
            palettes.Begin();
            foreach (var skin in skins) palettes.RowOf(skin);
        }, mayAllocate: false);
    }
}
