/*
 * Measures what a frame full of running effects costs, from their movement to the filled draw
 * list. Run sets up a camera and a grid of effects that share one array of emitter definitions,
 * which Emitter varies by index. The list, the palettes and the candidates are made once and used
 * again in each timed step, which may not allocate.
 */
using Client;

namespace Bench;

/// <summary>A crowded fight: sixty effects play, and what they show becomes triangles.</summary>
sealed class Effects : ITopic
{
    /// <summary>
    /// 8 emitters of 12 quads make 96 for an effect, 5760 in all. The title of the measurement has
    /// 60 and 96 as plain text, so change it along with these.
    /// </summary>
    const int Count = 60, EmittersEach = 8, QuadsOfEmitter = 12;

    public void Run(Table table)
    {
        using var host = Host.Headless();
        var eye = new Node("eye") { Position = new(0, 0, -300) }.Add<Camera>();
        eye.MakeMain();
        var emitters = Enumerable.Range(0, EmittersEach).Select(Emitter).ToArray();
        for (int e = 0; e < Count; e++)
        {
            // Ten columns and six rows, 20 apart: effect 37 stands at x = 7 * 20 - 90 = 50, y = 3
            // * 20 - 50 = 10.
            var effect = new Node("Efp_bench") { Position = new(e % 10 * 20 - 90, e / 10 * 20 - 50, 0) }.Add<QelEfpGraphInstance>();
            effect.Init(new() { emitters = emitters }, Color.White, 0, loop: true);
        }
        var list = new DrawList();
        var palettes = new BonePalettes();
        var candidates = HostState<Candidates>.Value;
        table.Milli("60 effects of 96 quads, own colour and picture part each", 1, () =>
        {
            host.Frame(0.016);
            candidates.Measure();
            list.Fill(candidates, new(new Frustum(eye.View * eye.Projection), eye.Node.Position, -1, null), palettes);
        }, mayAllocate: false);
    }

    /// <summary>Sparks that fly, turn, fall and change their colour; every fourth emitter lies flat, every other one has many pictures.</summary>
    static QelEfpEmitterDef Emitter(int i) => new()
    {
        kind = "plate", billboard = i % 4 != 0, rotX = i % 4 == 0 ? 90 : 0, emitCount = QuadsOfEmitter, life = 1 + i * 0.1f, rotVel = i % 3 * 40,
        coneVel = new() { x = 5, y = 20, z = 120 }, force = new() { y = -20 }, uvCols = i % 2 * 4, uvRows = i % 2 * 4, uvFps = 20,
        scaleKeys = [new() { x = 1, y = 1, z = 1 }, new() { t = 0.3f, x = 4, y = 4, z = 4 }, new() { t = 1, x = 2, y = 2, z = 2 }],
        colorKeys = [new() { r = 1, g = 1, b = 1, a = 0.2f }, new() { t = 0.2f, r = 1, g = 0.8f, b = 0.4f, a = 1 }, new() { t = 1, r = 1, a = 0.1f }],
    };
}
