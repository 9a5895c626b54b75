using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>Puts plain values one after the other. <see cref="ByteReader"/> takes them back in the same order.</summary>
public sealed class ByteWriter
{
    readonly ArrayBufferWriter<byte> _bytes = new(1024);

    public ReadOnlyMemory<byte> Written => _bytes.WrittenMemory;

    public void Put<T>(T value) where T : unmanaged
    {
        MemoryMarshal.Write(_bytes.GetSpan(Unsafe.SizeOf<T>()), in value);
        _bytes.Advance(Unsafe.SizeOf<T>());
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
        PutCount(Encoding.UTF8.GetByteCount(text));
        Encoding.UTF8.GetBytes(text, _bytes);
    }

    /// <summary>Bytes without their number: the reader knows how many there are.</summary>
    public void PutRaw(ReadOnlySpan<byte> bytes)
    {
        bytes.CopyTo(_bytes.GetSpan(bytes.Length));   // room for all at once: pictures are large
        _bytes.Advance(bytes.Length);
    }

    public void PutArray<T>(ReadOnlySpan<T> values) where T : unmanaged
    {
        PutCount(values.Length);
        PutRaw(MemoryMarshal.AsBytes(values));
    }
}
