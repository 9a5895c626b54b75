using System.Text.Json.Serialization;

namespace EffectArt;

/// <summary>One emitter of an effect, field by field as the catalog stores it. Without particles it only keeps its number free.</summary>
public sealed record Emitter
{
    public string? NodeName, Kind, Blend, OrbitBan, Mesh, Tex;
    public bool Billboard, Vbillboard, Ybillboard, UvSlide, LoopEmit;
    public int UvCols, UvRows, EmitCount, LinkMode;
    public float UvFps, OrbitDeg, OrbitRadius, OrbitSpeedDeg, OffsetY, RotX, RotY, RotZ;
    public float Delay, Life, EmitLife, EmitInterval, RotVel, Attraction, ColorBoost;
    [JsonIgnore(Condition = JsonIgnoreCondition.Never)] public float RandScaleMin = 1, ColorOp = 4;
    public Vec3? Pos, ParentPos, SpherePos, ConePos, Vel, Rvel, ConeVel, RotAxis, Force, ConeForce;
    public Vec4? ShapeRot;
    public ScaleKey[]? ScaleKeys;
    public ColorKey[]? ColorKeys;

    [JsonIgnore] public bool Additive => !string.Equals(Blend, "alpha", StringComparison.OrdinalIgnoreCase);
}

public sealed record Vec3(float X = 0, float Y = 0, float Z = 0)
{
    public static implicit operator Vector3(Vec3? v) => v == null ? default : new(v.X, v.Y, v.Z);
    public static implicit operator Vec3(Vector3 v) => new(v.X, v.Y, v.Z);
}

public sealed record Vec4(float X, float Y, float Z, float W)
{
    public static implicit operator Vec4(Quaternion q) => new(q.X, q.Y, q.Z, q.W);
    public static implicit operator Quaternion(Vec4 v) => new(v.X, v.Y, v.Z, v.W);
}

/// <summary>Keys over the life of a particle, T from 0 to 1.</summary>
public readonly record struct ScaleKey(float T, float X, float Y, float Z);
public readonly record struct ColorKey(float T, float R, float G, float B, float A);
