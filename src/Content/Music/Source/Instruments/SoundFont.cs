/*
 * Reads a SoundFont 2 file and flattens its two levels, presets that point to instruments and
 * instruments that point to samples, into one list of zones per bank and program. The constructor
 * first notes where each chunk lies, then reads sample heads, instruments and presets, and merges
 * each preset zone with the zones of its instrument. Waveforms stay on disk until Wave is asked
 * for one, so the file must remain at its path while the object is in use.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Music;

/// <summary>One recording inside a sound font; Data is filled when first used.</summary>
sealed class Sample
{
    public string Name = "";
    /// <summary>
    /// Start, End and the loop points count samples from the beginning of the sample chunk, not
    /// bytes and not from this recording's start. Correction is in cents.
    /// </summary>
    public int Start, End, LoopStart, LoopEnd, Rate, Key, Correction, Type;
    /// <summary>
    /// Written only under the lock in Wave, so get it through there.
    /// </summary>
    public float[]? Data;
}

/// <summary>Generator numbers of the SoundFont 2 format that the sampler understands.</summary>
enum Gen
{
    /// <summary>
    /// The numbers are the operator codes in the file and also the indexes into the generator
    /// arrays, so they can't be renumbered. Count sizes those arrays.
    /// </summary>
    StartOffset = 0, EndOffset = 1, LoopStartOffset = 2, LoopEndOffset = 3, StartCoarse = 4,
    ModEnvToPitch = 7, FilterCutoff = 8, FilterQ = 9, ModEnvToCutoff = 11, EndCoarse = 12, Pan = 17,
    ModDelay = 25, ModAttack = 26, ModHold = 27, ModDecay = 28, ModSustain = 29, ModRelease = 30,
    VolDelay = 33, VolAttack = 34, VolHold = 35, VolDecay = 36, VolSustain = 37, VolRelease = 38,
    KeyToHold = 39, KeyToDecay = 40, Instrument = 41, KeyRange = 43, VelRange = 44, LoopStartCoarse = 45,
    Attenuation = 48, LoopEndCoarse = 50, CoarseTune = 51, FineTune = 52, SampleId = 53, SampleModes = 54,
    ScaleTuning = 56, RootKey = 58, Count = 61,
}

/// <summary>A playable zone: one sample with all its settings, preset and instrument level merged.</summary>
sealed class Zone
{
    public int[] G = new int[(int)Gen.Count];
    /// <summary>
    /// Both ends are inclusive, and Merge only narrows them.
    /// </summary>
    public int KeyLow, KeyHigh = 127, VelLow, VelHigh = 127;
    public Sample Sample = null!;
    public int this[Gen g] => G[(int)g];
}

sealed class SoundFont
{
    public readonly string Path;
    readonly long _sampleChunk;
    readonly Sample[] _samples;
    readonly Dictionary<(int Bank, int Program), (string Name, Zone[] Zones)> _presets = [];

    public IEnumerable<(int Bank, int Program, string Name, int Zones)> List =>
        _presets.OrderBy(p => p.Key).Select(p => (p.Key.Bank, p.Key.Program, p.Value.Name, p.Value.Zones.Length));

    /// <summary>
    /// An unknown bank and program throws KeyNotFoundException.
    /// </summary>
    public Zone[] Zones(int bank, int program) => _presets[(bank, program)].Zones;

    public SoundFont(string path)
    {
        Path = path;
        using var file = new BinaryReader(File.OpenRead(path));
        var chunks = new Dictionary<string, (long At, int Size)>();
        // Skips the RIFF mark, the size and the form type, four bytes each.
        file.BaseStream.Position = 12;
        while (file.BaseStream.Position < file.BaseStream.Length - 8)
        {
            var id = Encoding.ASCII.GetString(file.ReadBytes(4));
            int size = file.ReadInt32();
            // Only the list's type is stepped over, so the chunks inside it are found by the same
            // loop as if they lay at the top.
            if (id == "LIST")
            {
                file.BaseStream.Position += 4;
                continue;
            }
            chunks[id] = (file.BaseStream.Position, size);
            // Chunks are padded to even length: one of 5 bytes takes 6.
            file.BaseStream.Position += size + (size & 1);
        }
        byte[] Read(string id)
        {
            file.BaseStream.Position = chunks[id].At;
            return file.ReadBytes(chunks[id].Size);
        }
        _sampleChunk = chunks["smpl"].At;

        var shdr = Read("shdr");
        // Heads are 46 bytes each and the last only marks the end: 138 bytes give two samples.
        _samples = new Sample[shdr.Length / 46 - 1];
        for (int i = 0; i < _samples.Length; i++)
        {
            var r = shdr.AsSpan(i * 46, 46);
            int Int(ReadOnlySpan<byte> s, int at) => BitConverter.ToInt32(s[at..]);
            _samples[i] = new Sample
            {
                Name = Text(r[..20]), Start = Int(r, 20), End = Int(r, 24), LoopStart = Int(r, 28), LoopEnd = Int(r, 32),
                Rate = Int(r, 36), Key = r[40], Correction = (sbyte)r[41], Type = BitConverter.ToUInt16(r[44..]),
            };
        }

        // Instruments come first because preset zones refer to them by index.
        var instruments = ReadBags(Read("inst"), 22, 20, Read("ibag"), Read("igen"), Gen.SampleId);
        var programs = ReadBags(Read("phdr"), 38, 24, Read("pbag"), Read("pgen"), Gen.Instrument);
        var phdr = Read("phdr");
        for (int p = 0; p < programs.Count; p++)
        {
            int program = BitConverter.ToUInt16(phdr, p * 38 + 20), bank = BitConverter.ToUInt16(phdr, p * 38 + 22);
            // The generators forced with ! below are present, as ReadBags keeps only zones that
            // have their last one.
            var zones = new List<Zone>();
            foreach (var outer in programs[p]) foreach (var inner in instruments[outer[(int)Gen.Instrument]!.Value])
                if (Merge(outer, inner) is { } zone) zones.Add(zone);
            _presets[(bank, program)] = (Text(phdr.AsSpan(p * 38, 20)), [.. zones]);
        }
    }

    static string Text(ReadOnlySpan<byte> s) => Encoding.ASCII.GetString(s).Split('\0')[0].Trim();

    /// <summary>For every head: its zones as generator values, the global zone already applied.</summary>
    static List<List<int?[]>> ReadBags(byte[] heads, int size, int bagAt, byte[] bags, byte[] gens, Gen last)
    {
        var all = new List<List<int?[]>>();
        // The closing head is no entry of its own, but its bag index tells where the last real
        // entry ends.
        for (int h = 0; h < heads.Length / size - 1; h++)
        {
            int from = BitConverter.ToUInt16(heads, h * size + bagAt), to = BitConverter.ToUInt16(heads, (h + 1) * size + bagAt);
            var zones = new List<int?[]>();
            int?[]? common = null;
            for (int b = from; b < to; b++)
            {
                // A clone, so that a zone's own values replace the common ones without changing
                // them for the next zone.
                var zone = common is null ? new int?[(int)Gen.Count] : (int?[])common.Clone();
                int g0 = BitConverter.ToUInt16(bags, b * 4), g1 = BitConverter.ToUInt16(bags, b * 4 + 4);
                for (int g = g0; g < g1; g++)
                {
                    int op = BitConverter.ToUInt16(gens, g * 4);
                    // Codes beyond the table are passed over. Values are kept as signed 16 bits;
                    // ranges are unpacked later in Merge.
                    if (op < (int)Gen.Count) zone[op] = BitConverter.ToInt16(gens, g * 4 + 2);
                }
                if (zone[(int)last] is null)
                {
                    // Only the first zone may be the common one; a later zone without its link is
                    // dropped.
                    if (b == from) common = zone;
                }
                else zones.Add(zone);
            }
            all.Add(zones);
        }
        return all;
    }

    Zone? Merge(int?[] outer, int?[] inner)
    {
        // A range holds its low end in the lower byte and its high end in the upper. Outer and
        // inner ranges are intersected: 0-60 with 48-127 leaves 48-60.
        var zone = new Zone { Sample = _samples[inner[(int)Gen.SampleId]!.Value] };
        foreach (var range in new[] { outer, inner })
        {
            if (range[(int)Gen.KeyRange] is { } k)
            {
                zone.KeyLow = Math.Max(zone.KeyLow, k & 255);
                zone.KeyHigh = Math.Min(zone.KeyHigh, k >> 8 & 255);
            }
            if (range[(int)Gen.VelRange] is { } v)
            {
                zone.VelLow = Math.Max(zone.VelLow, v & 255);
                zone.VelHigh = Math.Min(zone.VelHigh, v >> 8 & 255);
            }
        }
        // With no key or velocity in common the pair can never sound, so the constructor leaves it
        // out.
        if (zone.KeyLow > zone.KeyHigh || zone.VelLow > zone.VelHigh) return null;
        // The instrument's value, or the default, is absolute and the preset's is added: no inner
        // cutoff and an outer -1200 give 13500 - 1200 = 12300. Loop mode, root key and the first
        // five offsets ignore the preset.
        for (int g = 0; g < (int)Gen.Count; g++)
            zone.G[g] = (inner[g] ?? Default((Gen)g)) + (g is (int)Gen.SampleModes or (int)Gen.RootKey or < 5 ? 0 : outer[g] ?? 0);
        return zone;
    }

    /// <summary>
    /// A root key of -1 tells the sampler to use the sample's own key, and -12000 makes a stage
    /// last no time.
    /// </summary>
    static int Default(Gen g) => g switch
    {
        Gen.FilterCutoff => 13500,
        Gen.ScaleTuning => 100,
        Gen.RootKey => -1,
        Gen.ModDelay or Gen.ModAttack or Gen.ModHold or Gen.ModDecay or Gen.ModRelease => -12000,
        Gen.VolDelay or Gen.VolAttack or Gen.VolHold or Gen.VolDecay or Gen.VolRelease => -12000,
        _ => 0,
    };

    /// <summary>The sample's waveform, read from the file when first asked for.</summary>
    public float[] Wave(Sample s)
    {
        // The lock is per sample: two threads asking for the same one load it once, while others
        // load in parallel through their own file handles.
        lock (s)
        {
            if (s.Data is { } ready) return ready;
            using var file = File.OpenRead(Path);
            file.Position = _sampleChunk + s.Start * 2L;
            var raw = new short[s.End - s.Start];
            file.ReadExactly(MemoryMarshal.AsBytes(raw.AsSpan()));
            // The cached array itself is handed out, so callers must not write to it. Values run
            // from -1 to just below 1.
            return s.Data = Array.ConvertAll(raw, v => v / 32768f);
        }
    }
}
