using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>Puts plain values one after the other. <see cref="ByteReader"/> takes them back in the same order.</summary>
/// <param name="room">For how many bytes there is room before all must move.</param>
public sealed class ByteWriter(int room = 1024)
{
    byte[] _bytes = GC.AllocateUninitializedArray<byte>(room);
    int _count;

    public ReadOnlyMemory<byte> Written => _bytes.AsMemory(0, _count);

    public void Put<T>(T value) where T : unmanaged => MemoryMarshal.Write(Room(Unsafe.SizeOf<T>()), in value);

    Span<byte> Room(int length)
    {
        if (_bytes.Length - _count < length)
        {
            byte[] larger = GC.AllocateUninitializedArray<byte>(Math.Max(2 * _bytes.Length, _count + length));
            Written.CopyTo(larger);
            _bytes = larger;
        }
        _count += length;
        return _bytes.AsSpan(_count - length, length);
    }

    /// <summary>Whole numbers that are mostly small: one byte up to 127.</summary>
    public void PutCount(int value)
    {
        uint rest = (uint)value;
        for (; rest > 127; rest >>= 7) Put((byte)(rest | 128));
        Put((byte)rest);
    }

    public void Put(string text)
    {
        int length = Encoding.UTF8.GetByteCount(text);
        PutCount(length);
        Encoding.UTF8.GetBytes(text, Room(length));
    }

    /// <summary>Bytes without their number: the reader knows how many there are.</summary>
    public void PutRaw(ReadOnlySpan<byte> bytes) => bytes.CopyTo(Room(bytes.Length));

    public void PutArray<T>(ReadOnlySpan<T> values) where T : unmanaged
    {
        PutCount(values.Length);
        PutRaw(MemoryMarshal.AsBytes(values));
    }
}
