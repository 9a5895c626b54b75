using System.IO.Compression;
using K4os.Compression.LZ4;

namespace Engine;

// Getting at the content of entries.
public sealed unsafe partial class Archive
{
    /// <summary>The content of an entry; dispose it soon. Stored entries are not copied.</summary>
    public ArchiveData Read(int entry)
    {
        var record = Hold(entry);
        var packed = new ReadOnlySpan<byte>(_start + record.Offset, record.PackedSize);
        if (record.Packing == Packing.Stored) return new(this, packed);

        try
        {
            // No rented array: the pool would keep hundreds of megabytes after a town has been read.
            byte[] unpacked = GC.AllocateUninitializedArray<byte>(record.Size);
            Unpack(record.Packing, packed, unpacked);
            return new(null, unpacked);
        }
        finally
        {
            Release();
        }
    }

    public byte[] ReadAll(int entry)
    {
        using var data = Read(entry);
        return data.Bytes.ToArray();
    }

    /// <summary>The entry as it lies in the file, for a copy in another archive; dispose it soon.</summary>
    internal ArchiveData ReadPacked(int entry, out Packing packing)
    {
        var record = Hold(entry);
        packing = record.Packing;
        return new(this, new(_start + record.Offset, record.PackedSize));
    }

    /// <summary>Fills the span with the first bytes of an entry without unpacking all of it; gives how many there were.</summary>
    public int ReadBeginning(int entry, Span<byte> into)
    {
        var record = Hold(entry);
        try
        {
            var packed = new ReadOnlySpan<byte>(_start + record.Offset, record.PackedSize);
            into = into[..Math.Min(into.Length, record.Size)];
            if (record.Packing == Packing.Fast) return LZ4Codec.PartialDecode(packed, into);
            if (record.Packing == Packing.Stored)
            {
                packed[..into.Length].CopyTo(into);
                return into.Length;
            }
        }
        finally
        {
            Release();
        }
        using var all = Read(entry);
        all.Bytes[..into.Length].CopyTo(into);
        return into.Length;
    }

    /// <summary>
    /// For long sounds: reads a stored entry bit by bit out of the file, which it keeps open until it is disposed itself.
    /// </summary>
    public Stream OpenStream(int entry)
    {
        if (_records[entry].Packing != Packing.Stored) return new MemoryStream(ReadAll(entry), writable: false);
        var record = Hold(entry);
        return new EntryStream(this, _start + record.Offset, record.Size);
    }

    sealed class EntryStream(Archive archive, byte* start, int length) : UnmanagedMemoryStream(start, length)
    {
        Archive? _archive = archive;

        protected override void Dispose(bool disposing)
        {
            base.Dispose(disposing);
            Interlocked.Exchange(ref _archive, null)?.Release();
        }
    }

    /// <summary>Keeps the memory readable until <see cref="Release"/>, even when the archive is closed meanwhile.</summary>
    Record Hold(int entry)
    {
        var record = _records[entry];
        bool held = false;
        _mapping?.DangerousAddRef(ref held);
        return record;
    }

    internal void Release()
    {
        _mapping?.DangerousRelease();
        GC.KeepAlive(this);
    }

    void Unpack(Packing packing, ReadOnlySpan<byte> packed, Span<byte> into)
    {
        bool done = packing switch
        {
            Packing.Fast => LZ4Codec.Decode(packed, into) == into.Length,
            Packing.Small => BrotliDecoder.TryDecompress(packed, into, out int written) && written == into.Length,
            _ => false,
        };
        if (!done) throw Damaged("an entry cannot be unpacked");
    }
}

/// <summary>The content of an archive entry while it is being read.</summary>
public readonly ref struct ArchiveData
{
    readonly Archive? _held;

    public ReadOnlySpan<byte> Bytes { get; }

    internal ArchiveData(Archive? held, ReadOnlySpan<byte> bytes)
    {
        _held = held;
        Bytes = bytes;
    }

    public void Dispose() => _held?.Release();
}
