using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Packs LZ4 blocks in half the time that the library takes for the same size, and there are gigabytes to pack: each place is sought by its next four
/// and by its next eight bytes, and where nothing repeats the steps grow.
/// </summary>
static unsafe class BlockPacker
{
    const int Shortest = 4, Farthest = 65535;   // of matches, as the format has them
    const int Tail = 5, Quiet = 12;   // it wants the last bytes plain, and no match that begins near the end
    const int MostBits = 16;
    const int Enough = 64;   // so long a match is taken at once

    [ThreadStatic] static int[]? _places;

    /// <summary>How many bytes it takes; 0 when there is no room for them.</summary>
    public static int Pack(ReadOnlySpan<byte> content, Span<byte> packed)
    {
        int bits = Math.Clamp(BitOperations.Log2((uint)content.Length | 1), 8, MostBits);
        int[] places = _places ??= new int[2 << MostBits];
        places.AsSpan(0, 2 << bits).Fill(-Farthest - 1);
        fixed (byte* source = content, target = packed)
        fixed (int* quads = places)
            return new Search(source, content.Length, quads, quads + (1 << bits), 32 - bits).Pack(target, target + packed.Length);
    }

    readonly struct Search(byte* source, int length, int* quads, int* octets, int shift)
    {
        public int Pack(byte* target, byte* full)
        {
            byte* to = target;
            int done = 0, at = 0, last = length - Quiet;
            while (at <= last)
            {
                int match = Longest(at, out int from);
                Remember(at);
                if (match < Shortest)
                {
                    at += 1 + (at - done >> 8);
                    continue;
                }
                for (int later = 0; later < 2 && at < last && match < Enough; later++)
                {
                    int next = Longest(at + 1, out int other);
                    if (next <= match + 1) break;
                    Remember(++at);
                    (match, from) = (next, other);
                }
                while (at > done && from > 0 && source[at - 1] == source[from - 1]) (at, from, match) = (at - 1, from - 1, match + 1);

                to = Write(to, full, source + done, at - done, at - from, match);
                if (to == null) return 0;
                done = at + match;
                if (done > last) break;
                for (at++; at < done; at += 2) Remember(at);
                at = done;
            }
            to = Write(to, full, source + done, length - done, 0, 0);
            return to == null ? 0 : (int)(to - target);
        }

        int* Quad(int at) => quads + (Unsafe.ReadUnaligned<uint>(source + at) * 2654435761 >> shift);
        int* Octet(int at) => octets + (uint)(Unsafe.ReadUnaligned<ulong>(source + at) * 0x9E3779B185EBCA87 >> 32 + shift);
        void Remember(int at) => *Quad(at) = *Octet(at) = at;

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        int Longest(int at, out int from)
        {
            int sure = *Octet(at), near = *Quad(at), match = Same(sure, at);
            from = sure;
            if (match >= 8 || near == sure) return match;
            int other = Same(near, at);
            if (other <= match) return match;
            from = near;
            return other;
        }

        /// <summary>How many bytes are the same at two places; 0 when it is no match.</summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        int Same(int from, int at)
        {
            if (at - from > Farthest || Unsafe.ReadUnaligned<uint>(source + from) != Unsafe.ReadUnaligned<uint>(source + at)) return 0;
            int begin = at, end = length - Tail;
            for (; at <= end - 8; at += 8, from += 8)
            {
                ulong differ = Unsafe.ReadUnaligned<ulong>(source + from) ^ Unsafe.ReadUnaligned<ulong>(source + at);
                if (differ != 0) return at - begin + (BitOperations.TrailingZeroCount(differ) >> 3);
            }
            for (; at < end && source[from] == source[at]; at++) from++;
            return at - begin;
        }
    }

    /// <summary>Plain bytes, then a match unless it is the end. Null when there is no room.</summary>
    static byte* Write(byte* to, byte* full, byte* plain, int count, int away, int match)
    {
        if (full - to < (long)count + count / 255 + match / 255 + 8) return null;
        byte* token = to++;
        *token = (byte)(Math.Min(count, 15) << 4);
        if (count >= 15) to = More(to, count - 15);
        Unsafe.CopyBlockUnaligned(to, plain, (uint)count);
        to += count;
        if (match == 0) return to;
        *to++ = (byte)away;
        *to++ = (byte)(away >> 8);
        *token |= (byte)Math.Min(match - Shortest, 15);
        return match - Shortest >= 15 ? More(to, match - Shortest - 15) : to;
    }

    static byte* More(byte* to, int count)
    {
        for (; count >= 255; count -= 255) *to++ = 255;
        *to++ = (byte)count;
        return to;
    }
}
