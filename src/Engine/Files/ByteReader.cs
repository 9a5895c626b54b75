using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>Takes values out of bytes that <see cref="ByteWriter"/> wrote. Running out of bytes throws; nothing outside is ever read.</summary>
public ref struct ByteReader(ReadOnlySpan<byte> bytes)
{
    ReadOnlySpan<byte> _rest = bytes;

    public readonly bool IsAtEnd => _rest.IsEmpty;

    /// <summary>Before room is made for something that may be damaged.</summary>
    readonly void Expect(int count)
    {
        if ((uint)count > (uint)_rest.Length) throw new InvalidDataException("The data ends too early.");
    }

    public ReadOnlySpan<byte> Take(int count)
    {
        Expect(count);
        var taken = _rest[..count];
        _rest = _rest[count..];
        return taken;
    }

    public T Get<T>() where T : unmanaged => MemoryMarshal.Read<T>(Take(Unsafe.SizeOf<T>()));

    public int GetCount()
    {
        uint value = 0;
        for (int shift = 0; shift < 35; shift += 7)
        {
            byte b = Get<byte>();
            value |= (uint)(b & 127) << shift;
            if (b < 128) return (int)value;
        }
        throw new InvalidDataException("A number has no end.");
    }

    public string GetText() => Encoding.UTF8.GetString(Take(GetCount()));

    /// <summary>Room for as many things as the next number says. The caller reads them one by one; each takes a byte at least.</summary>
    public T[] MakeRoom<T>()
    {
        int count = GetCount();
        Expect(count);
        return count == 0 ? [] : new T[count];
    }

    public T[] GetArray<T>() where T : unmanaged
    {
        int count = GetCount();
        if (count == 0) return [];
        var bytes = Take(checked(count * Unsafe.SizeOf<T>()));
        var values = GC.AllocateUninitializedArray<T>(count);
        bytes.CopyTo(MemoryMarshal.AsBytes(values.AsSpan()));
        return values;
    }

    /// <summary>An array whose elements were written in another form.</summary>
    public T[] GetArray<TWritten, T>(Func<TWritten, T> unpack) where TWritten : unmanaged
    {
        int count = GetCount();
        if (count == 0) return [];
        var written = MemoryMarshal.Cast<byte, TWritten>(Take(checked(count * Unsafe.SizeOf<TWritten>())));
        var values = new T[count];
        for (int i = 0; i < values.Length; i++) values[i] = unpack(written[i]);
        return values;
    }
}
