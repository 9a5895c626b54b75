/*
 * Writes an animated PNG by taking finished PNG files apart and putting their chunks in a new
 * order. Save copies the signature and header of the first picture, then gives each picture a
 * frame control chunk and its pixel data. The list must hold at least one picture, and as one
 * header serves them all, they must share size and pixel format.
 */
using System.Buffers.Binary;

namespace Humans;

/// <summary>Joins PNG pictures of one size into a moving one, which browsers play.</summary>
public static class MovingPicture
{
    public static void Save(string path, List<byte[]> pictures, int rate)
    {
        using var file = File.Create(path);
        file.Write(pictures[0].AsSpan(0, 8));
        // Frame controls and fdAT chunks share this one count without gaps: two pictures of one
        // IDAT each give fcTL 0, IDAT, fcTL 1, fdAT 2.
        uint order = 0;
        byte[] header = Chunks(pictures[0]).First(c => c.Name == "IHDR").Data;
        Write(file, "IHDR", header);
        Write(file, "acTL", [.. Big((uint)pictures.Count), .. Big(0)]);
        for (int i = 0; i < pictures.Count; i++)
        {
            // A frame lasts 1/rate of a second, and rate is cut to two bytes, so it must stay
            // within 65535.
            Write(file, "fcTL", [.. Big(order++), .. header[..8], .. Big(0), .. Big(0), 0, 1, (byte)(rate >> 8), (byte)rate, 0, 0]);
            foreach (var (name, data) in Chunks(pictures[i]))
                if (name == "IDAT") Write(file, i == 0 ? "IDAT" : "fdAT", i == 0 ? data : [.. Big(order++), .. data]);
        }
        Write(file, "IEND", []);
    }

    static IEnumerable<(string Name, byte[] Data)> Chunks(byte[] png)
    {
        for (int at = 8; at < png.Length;)
        {
            int length = BinaryPrimitives.ReadInt32BigEndian(png.AsSpan(at));
            yield return (System.Text.Encoding.ASCII.GetString(png, at + 4, 4), png[(at + 8)..(at + 8 + length)]);
            // Twelve is length, name and checksum, four bytes each.
            at += length + 12;
        }
    }

    static byte[] Big(uint value)
    {
        var b = new byte[4];
        BinaryPrimitives.WriteUInt32BigEndian(b, value);
        return b;
    }

    static void Write(Stream to, string name, byte[] data)
    {
        // The checksum covers name and data, while the length counts the data alone.
        byte[] body = [.. System.Text.Encoding.ASCII.GetBytes(name), .. data];
        to.Write(Big((uint)data.Length));
        to.Write(body);
        to.Write(Big(Sum(body)));
    }

    static uint Sum(byte[] data)
    {
        uint crc = ~0u;
        foreach (byte b in data)
        {
            crc ^= b;
            for (int k = 0; k < 8; k++) crc = (crc & 1) != 0 ? crc >> 1 ^ 0xEDB88320 : crc >> 1;
        }
        return ~crc;
    }
}
