using Engine;

namespace Records;

/// <summary>A soft picture that turns to the eye and thins out when it comes near.</summary>
/// <param name="Picture">Lower corner and size of its part of the sheet.</param>
public readonly record struct MistSheet(Vector3 At, Vector2 Size, Vector4 Color, Vector3 Picture, bool IsCloud, bool TakesLight, float ShownAbove);

/// <summary>A light adrift: fireflies, will-o'-the-wisps.</summary>
public readonly record struct DriftingLight(Vector3 At, float Size, Vector3 Color);

/// <summary>Light and air of a place at one time. Colours are sRGB; strengths multiply them as light.</summary>
public readonly record struct HourLight(Vector3 SunDirection, Vector3 SunColor, float SunStrength, Vector3 SkyLight, Vector3 SideLight,
    Vector3 GroundLight, float AmbientStrength, Vector3 Zenith, Vector3 Horizon, Vector3 FogColor, float FogStart, float FogEnd, float Exposure,
    float Contrast, float Night);

/// <summary>
/// What the scenery of a map needs beside its nodes. It travels as <see cref="Template.Data"/>.
/// </summary>
public sealed class SceneryData
{
    /// <summary>Names of nodes that begin so are discs: they turn with the camera and stay round.</summary>
    public const string Disc = "disc_";

    /// <summary>The sheets of mist and of painted clouds, and that of the lights: "bundle:path".</summary>
    public string MistPicture = "", CloudPicture = "", LightPicture = "";

    public MistSheet[] Mists = [];
    public DriftingLight[] Lights = [];
    public HourLight Day, Dusk, Night, Rain;

    /// <summary>Its day is a night: neither sun nor weather comes there.</summary>
    public bool IsBelowEarth => Day.Night > 0.5f;

    /// <summary>Nodes of the template that are only seen by eyes above a height.</summary>
    public (int Node, float Height)[] ShownAbove = [];

    public PlantData Plants = new();

    public byte[] Write()
    {
        var to = new ByteWriter();
        to.Put(MistPicture);
        to.Put(CloudPicture);
        to.Put(LightPicture);
        to.PutArray<MistSheet>(Mists);
        to.PutArray<DriftingLight>(Lights);
        to.PutArray<HourLight>([Day, Dusk, Night, Rain]);
        to.PutArray<(int, float)>(ShownAbove);
        Plants.Write(to);
        return to.Written.ToArray();
    }

    public static SceneryData Read(ReadOnlySpan<byte> bytes)
    {
        var from = new ByteReader(bytes);
        var data = new SceneryData
        {
            MistPicture = from.GetText(), CloudPicture = from.GetText(), LightPicture = from.GetText(), Mists = from.GetArray<MistSheet>(),
            Lights = from.GetArray<DriftingLight>(),
        };
        var hours = from.GetArray<HourLight>();
        if (hours is [var day, var dusk, var night, var rain])
        {
            data.Day = day;
            data.Dusk = dusk;
            data.Night = night;
            data.Rain = rain;
        }
        data.ShownAbove = from.GetArray<(int, float)>();
        data.Plants = PlantData.Read(ref from);
        return data;
    }
}
