using Studio;
using World;

namespace Content;

/// <summary>What the lamps of a map throw on it after dark. Day and night share one mesh: the light is a number of its own at each corner.</summary>
sealed class MapLamps
{
    /// <summary>How strong the game's lamps are beside those of the kit.</summary>
    const float Strength = 1.5f / 2.1f;

    readonly Hour _hour;
    readonly Surroundings _around;
    readonly Vector3[] _lamps;
    readonly LampLight _all;

    public MapLamps(Map map)
    {
        _hour = map.Hours.Night;
        _around = new(map.Props);
        _lamps = [.. map.Props.SelectMany(p => p.Part.Lamps.Select(l => Vector3.Transform(l, p.Pose)))];
        _all = new(_lamps, _around.Blocked, _hour);
    }

    /// <summary>For the ground of a region whose mesh begins at this place.</summary>
    public ushort OnGround(Vector3 low, in Vertex corner) => Byte(_all.On(low + corner.Position + new Vector3(0, 0.5f, 0), Vector3.UnitY));

    /// <summary>On a part that was built in place, from all lamps; on one with copies, only from its own.</summary>
    public MapMeshes.NightOf For(Part part, Vector3 at)
    {
        var light = part.InPlace
            ? new LampLight(_lamps.Select(l => l - at), (from, ray, length) => _around.Blocked(from + at, ray, length), _hour)
            : new LampLight(part.Lamps, (from, ray, length) => part.Caster?.Blocked(from, ray, length) ?? false, _hour);
        return (Stuff stuff, in Vertex corner) =>
        {
            if (stuff is Stuff.Lamp or Stuff.Window) return 0xFF00;
            return World.Material.Of(stuff).Look is { Fade: true, Cut: false } or { Bare: > 0 } ? (ushort)0
                : Byte(light.On(corner.Position, corner.Normal, stuff is Stuff.Foliage or Stuff.Leaves));
        };
    }

    /// <summary>What reaches a copy as a whole from lamps that are not its own, 0..1.</summary>
    public float OnCopy(Prop prop)
    {
        if (prop.Part.InPlace || prop.Part.Lamps.Count > 0) return 0;
        var middle = prop.At + new Vector3(0, prop.Part.High.Y * prop.Scale * 0.6f, 0);
        float light = 0;
        foreach (var lamp in _lamps)
        {
            var way = lamp - middle;
            float far = way.Length();
            if (far > _hour.LampReach || far < 1) continue;
            float fade = 1 - far / _hour.LampReach;
            if (!_around.Blocked(middle + way / far * MathF.Min(prop.Size, far / 2), way / far, far / 2))
                light += 0.5f * fade * fade / (1 + far * far / 500);
        }
        return MathF.Min(light * Strength, 1);
    }

    static ushort Byte(float light) => (ushort)MathF.Round(Math.Clamp(light * Strength, 0, 1) * 255);
}
