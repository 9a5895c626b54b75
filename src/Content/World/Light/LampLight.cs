using Studio;

namespace World;

/// <summary>Warm light of many lamps, stopped by walls.</summary>
public sealed class LampLight(IEnumerable<Vector3> lamps, Blocker blocked, Hour hour)
{
    readonly float _reach = hour.LampReach;
    readonly ILookup<(int, int), Vector3> _cells = lamps.ToLookup(l => Cell(l, hour.LampReach));
    static (int X, int Z) Cell(Vector3 p, float reach) => ((int)MathF.Floor(p.X / reach), (int)MathF.Floor(p.Z / reach));

    /// <summary>How many times brighter a place gets, in linear units.</summary>
    public Vector3 Gain(Vector3 at, Vector3 normal, float open, bool soft = false)
    {
        float light = On(at, normal, soft);
        return light < 0.005f ? Vector3.One : Vector3.One + hour.Lamp * (hour.LampStrength * light) / (hour.LampAmbient * MathF.Max(open, 0.15f));
    }

    /// <summary>What arrives at a place: 1 close to one lamp. Soft things (leaves) take light from all sides.</summary>
    public float On(Vector3 at, Vector3 normal, bool soft = false)
    {
        float light = 0;
        var (cx, cz) = Cell(at, _reach);
        for (int x = cx - 1; x <= cx + 1; x++) for (int z = cz - 1; z <= cz + 1; z++) foreach (var lamp in _cells[(x, z)])
        {
            var d = lamp - at;
            float l = d.Length();
            if (l > _reach || l < 0.01f) continue;
            float facing = Vector3.Dot(d / l, normal), fade = 1 - l / _reach;
            facing = soft ? 0.5f + 0.5f * facing : 0.12f + 0.88f * MathF.Max(facing, 0);
            float add = facing * fade * fade / (1 + l * l / 500);
            if (add > 0.01f && !blocked(at + normal * 0.4f, d / l, l - 2)) light += add;
        }
        return light;
    }
}
