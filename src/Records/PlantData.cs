using Engine;

namespace Records;

/// <summary>A corner of a form, which is one unit high. Four make a leaf.</summary>
/// <param name="Light">Multiplies the colour of the plant.</param>
public readonly record struct PlantCorner(Vector3 At, Vector3 Normal, Vector2 Uv, float Light);

/// <summary>One small plant, packed: there are hundreds of thousands.</summary>
/// <param name="X">Where in its field, in 256ths of the side; so is Z.</param>
/// <param name="Y">Height of the ground, in 16ths.</param>
/// <param name="Size">In 12ths.</param>
/// <param name="Turn">In 256ths of a full one.</param>
/// <param name="Lamp">Light of lamps after dark.</param>
/// <param name="Color">Half of it.</param>
public readonly record struct Plant(byte X, byte Z, short Y, byte Form, byte Size, byte Turn, byte Lamp, uint Color);

/// <summary>
/// Grass, corn and flowers of a map, by square fields. Only those around the eye are ever drawn.
/// </summary>
public sealed class PlantData
{
    public string Picture = "";
    public PlantCorner[] Corners = [];

    /// <summary>The first corner of each form, and the end of the last one.</summary>
    public int[] Forms = [];

    /// <summary>Side of a field, the corner of the first one, how many lie in a row from west to east.</summary>
    public float Side = 1;
    public Vector2 From;
    public int Wide;

    /// <summary>The first plant of each field, and the end of the last one.</summary>
    public int[] Fields = [];
    public Plant[] Plants = [];

    public ReadOnlySpan<Plant> In(int x, int z)
    {
        int field = z * Wide + x;
        return (uint)x < (uint)Wide && z >= 0 && field + 1 < Fields.Length ? Plants.AsSpan(Fields[field]..Fields[field + 1]) : [];
    }

    public void Write(ByteWriter to)
    {
        to.Put(Picture);
        to.PutArray<PlantCorner>(Corners);
        to.PutArray<int>(Forms);
        to.Put(Side);
        to.Put(From);
        to.Put(Wide);
        to.PutArray<int>(Fields);
        to.PutArray<Plant>(Plants);
    }

    public static PlantData Read(ref ByteReader from) => new()
    {
        Picture = from.GetText(), Corners = from.GetArray<PlantCorner>(), Forms = from.GetArray<int>(), Side = from.Get<float>(),
        From = from.Get<Vector2>(), Wide = from.Get<int>(), Fields = from.GetArray<int>(), Plants = from.GetArray<Plant>(),
    };
}
