using System.Buffers.Binary;
using System.IO.MemoryMappedFiles;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>How an entry lies in an archive.</summary>
public enum Packing : byte
{
    Stored,
    /// <summary>Unpacked at the speed of memory: what the program ships.</summary>
    Fast,
    /// <summary>Smaller to send and many times slower to read: converted once on the player's machine.</summary>
    Small,
}

/// <summary>
/// A file with many files in it, found by path in any case. Entries are read when asked for, out of the mapped file; any thread may read.
/// A closed archive stays readable for whoever is reading at that moment. Never write into an archive file that may be open: replace it.
/// </summary>
/// <remarks>
/// Header: the signature, a format number, two version texts each ended by a zero, the length of the file (8 bytes), that of the directory
/// and the number of entries (4 each), the flags (4); numbers of the header are big-endian. The directory closes the file: records sorted by
/// the hash of their path, then the paths.
/// </remarks>
public sealed unsafe partial class Archive : IDisposable
{
    public static ReadOnlySpan<byte> Signature => "ARCHIVE\0"u8;

    /// <summary>Flag: no entry is packed <see cref="Packing.Small"/>.</summary>
    internal const uint IsFastFlag = 0x80;
    internal const int Format = 1;
    internal const int Alignment = 16;

    // Smaller files are read whole and closed, so that they can be replaced while they are in use.
    const int LargestUnmapped = 1 << 20;

    [StructLayout(LayoutKind.Sequential, Pack = 8)]
    internal struct Record
    {
        public ulong Hash;
        public long Offset;
        public int PackedSize, Size, PathStart;
        public ushort PathLength;
        public Packing Packing;
        readonly byte _free;
    }

    readonly byte[]? _bytes;
    readonly SafeMemoryMappedViewHandle? _mapping;
    readonly byte* _start;
    readonly long _length;
    readonly Record[] _records = [];
    readonly byte[] _paths = [];

    /// <summary>The file that it was opened from.</summary>
    public string FilePath { get; }

    /// <summary>What the one who wrote it called its version.</summary>
    public string Version { get; }
    public int Count { get; }

    /// <summary>False when some entries read slowly and <see cref="ArchiveWriter.Convert"/> is worth its time.</summary>
    public bool IsFast { get; }

    public static Archive Open(string path) => new(path);

    /// <summary>Whether a file is an archive with entries that read slowly. Looks at its beginning alone, also while it is in use.</summary>
    public static bool IsSlow(string path)
    {
        Span<byte> beginning = stackalloc byte[Header.Longest];
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete, 1);
        beginning = beginning[..file.ReadAtLeast(beginning, beginning.Length, throwOnEndOfStream: false)];
        return beginning.StartsWith(Signature) && Header.TryRead(beginning, out var header) && !header.IsFast;
    }

    readonly record struct Header(int Format, string Version, long Length, int Directory, int Count, bool IsFast)
    {
        public const int Longest = 128;

        /// <summary>False when the bytes end too early.</summary>
        public static bool TryRead(ReadOnlySpan<byte> bytes, out Header header)
        {
            header = default;
            int number = Signature.Length, texts = number + 4;
            if (bytes.Length <= texts) return false;
            int version = texts + bytes[texts..].IndexOf((byte)0) + 1, end = version + bytes[version..].IndexOf((byte)0);
            if (version == texts || end < version || bytes.Length < end + 21) return false;
            var numbers = bytes[(end + 1)..];
            header = new(BinaryPrimitives.ReadInt32BigEndian(bytes[number..]), Encoding.UTF8.GetString(bytes[version..end]),
                BinaryPrimitives.ReadInt64BigEndian(numbers), BinaryPrimitives.ReadInt32BigEndian(numbers[8..]),
                BinaryPrimitives.ReadInt32BigEndian(numbers[12..]), (BinaryPrimitives.ReadUInt32BigEndian(numbers[16..]) & IsFastFlag) != 0);
            return true;
        }
    }

    Archive(string path)
    {
        FilePath = path;
        using (var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete, 1))
        {
            _length = file.Length;
            if (_length <= LargestUnmapped)
            {
                _bytes = GC.AllocateUninitializedArray<byte>((int)_length, pinned: true);
                file.ReadExactly(_bytes);
                _start = (byte*)Unsafe.AsPointer(ref MemoryMarshal.GetArrayDataReference(_bytes));
            }
            else
            {
                using var map = MemoryMappedFile.CreateFromFile(file, null, 0, MemoryMappedFileAccess.Read, HandleInheritability.None, true);
                var view = map.CreateViewAccessor(0, _length, MemoryMappedFileAccess.Read);
                _mapping = view.SafeMemoryMappedViewHandle;
                _mapping.AcquirePointer(ref _start);
                _mapping.ReleasePointer();   // the handle itself keeps the memory until it is closed and nobody reads
            }
        }
        try
        {
            var beginning = new ReadOnlySpan<byte>(_start, (int)Math.Min(_length, Header.Longest));
            if (!beginning.StartsWith(Signature)) throw Damaged("not an archive");
            if (!Header.TryRead(beginning, out var header)) throw Damaged("its header is cut off");
            if (header.Format != Format) throw Damaged($"format {header.Format}, this program reads {Format}");
            (Version, Count, IsFast) = (header.Version, header.Count, header.IsFast);
            int directory = header.Directory;
            if (header.Length != _length) throw Damaged($"{_length} bytes of {header.Length}");
            if (Count < 0 || directory > _length || directory < (long)Count * sizeof(Record)) throw Damaged("its directory does not fit");
            var end = new ReadOnlySpan<byte>(_start + _length - directory, directory);
            _records = MemoryMarshal.Cast<byte, Record>(end[..(Count * sizeof(Record))]).ToArray();
            _paths = end[(Count * sizeof(Record))..].ToArray();
            for (int i = 0; i < Count; i++)
            {
                if (i > 0 && _records[i].Hash <= _records[i - 1].Hash) throw Damaged("its directory is in disorder");
                if (!Fits(_records[i])) throw Damaged($"entry {i} does not fit");
            }
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>Reading looks at nothing again: what lies outside must be refused here.</summary>
    bool Fits(in Record record) => record is { Offset: >= 0, PackedSize: >= 0, Size: >= 0, PathStart: >= 0 }
        && record.Offset <= _length - record.PackedSize && record.PathStart <= _paths.Length - record.PathLength
        && (record.Packing != Packing.Stored || record.Size == record.PackedSize);

    InvalidDataException Damaged(string why) => new($"{Path.GetFileName(FilePath)}: {why}.");

    public void Dispose() => _mapping?.Dispose();

    /// <summary>The number of the entry, or −1. Costs the same for a miss; makes no garbage.</summary>
    public int Find(ReadOnlySpan<char> path)
    {
        ulong hash = HashOf(path);
        var records = _records;
        int low = 0, high = records.Length - 1;
        while (low <= high)
        {
            int middle = (low + high) >>> 1;
            ulong there = records[middle].Hash;
            if (there == hash) return middle;
            if (there < hash) low = middle + 1;
            else high = middle - 1;
        }
        return -1;
    }

    public string PathOf(int entry)
    {
        ref var record = ref _records[entry];
        return Encoding.UTF8.GetString(_paths, record.PathStart, record.PathLength);
    }

    public int SizeOf(int entry) => _records[entry].Size;

    /// <summary>FNV-1a over the path; ASCII letters count as small ones and backslashes as slashes.</summary>
    internal static ulong HashOf(ReadOnlySpan<char> path)
    {
        ulong hash = 14695981039346656037;
        foreach (char given in path)
        {
            uint c = given;
            if (c - 'A' <= 'Z' - 'A') c |= 0x20;
            else if (c == '\\') c = '/';
            hash = (hash ^ c) * 1099511628211;
        }
        return hash;
    }
}
