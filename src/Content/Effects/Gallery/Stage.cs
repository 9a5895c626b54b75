using SkiaSharp;
using Studio;

namespace EffectArt;

/// <summary>The camera on the meadow with the stand-in person.</summary>
sealed class Stage : IDisposable
{
    readonly EffectDrawList _list = new();
    public readonly Camera Camera = new();

    public static Stage WithPerson(float slope = 0)
    {
        var stage = new Stage();
        Meadow.Plain(stage.Camera, slope);
        stage.Camera.Add(Figure.Make(Figure.Neutral), Matrix4x4.Identity, new Look(0.2f, 0, 0.3f, 0.2f));
        return stage;
    }

    public SKBitmap Shoot(int width, int height, Vector3 eye, Vector3 target, float field, Air air,
        params IEnumerable<(EffectPlayer Effect, float Time)> playing)
    {
        _list.Clear();
        foreach (var (effect, time) in playing) effect.Draw(time, new(eye, target), _list);
        return Camera.Shoot(width, height, eye, target, field, air, effects: _list);
    }

    /// <summary>The same from a little to the left and above, as the game looks at its hero.</summary>
    public SKBitmap Shoot(int width, int height, float distance, float lookAt, Air air, IEnumerable<(EffectPlayer, float)> playing, float field = 45)
    {
        var target = new Vector3(0, lookAt, 0);
        return Shoot(width, height, target + Vector3.Normalize(new(-0.33f, 0.45f, -1)) * distance, target, field, air, playing);
    }

    public void Dispose() => Camera.Dispose();
}
