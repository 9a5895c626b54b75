/*
 * Exercises writing, reading, converting and damaging of archives on a real disk. A test writes
 * one with ArchiveWriter into the folder of its own headless host, opens it with Archive and
 * compares the bytes with content that Noise or Repeating can make again at will. Disposing the
 * host ends the test's hold on that folder, so an archive has to be closed before then.
 */
namespace Engine.Tests;

public sealed class ArchiveTests : IDisposable
{
    readonly Host _host = Host.Headless();
    /// <summary>
    /// Initialisers run from top to bottom, so the host must stay declared above this line:
    /// DataFiles.Folder is read here.
    /// </summary>
    readonly string _file = Path.Combine(DataFiles.Folder, "things");

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Equal seeds give equal bytes, so the expected content is made anew instead of being kept.
    /// Random bytes hardly shrink when packed.
    /// </summary>
    static byte[] Noise(int length, int seed = 1)
    {
        byte[] bytes = new byte[length];
        new Random(seed).NextBytes(bytes);
        return bytes;
    }

    /// <summary>
    /// Runs of 100 equal bytes, which pack well. The value wraps after 25,600 bytes: byte 25,599 is
    /// 255 and byte 25,600 is 0 again.
    /// </summary>
    static byte[] Repeating(int length) => Enumerable.Range(0, length).Select(i => (byte)(i / 100)).ToArray();

    // Small archives are read whole, larger ones are mapped.
    [Theory, InlineData(200), InlineData(3_000_000)]
    public void EntriesComeBackWhateverTheirPacking(int noise)
    {
        ArchiveWriter.Write(_file, "1.2", writer =>
        {
            writer.Add("Sounds/Step.wav", Repeating(50_000));
            writer.Add("noise", Noise(noise));
            writer.Add("slow", Repeating(50_000), Packing.Small);
            writer.Add("empty", Array.Empty<byte>());
        });
        // The two repeating entries are 100,000 bytes before packing, so this fails if either one
        // is stored as it is.
        Assert.True(new FileInfo(_file).Length < noise + 10_000);

        using var archive = Archive.Open(_file);
        Assert.Equal("1.2", archive.Version);
        Assert.Equal(Repeating(50_000), archive.ReadAll(archive.Find("sounds\\step.WAV")));
        Assert.Equal("Sounds/Step.wav", archive.PathOf(archive.Find("sounds/step.wav")));
        Assert.Equal(Noise(noise), archive.ReadAll(archive.Find("noise")));
        Assert.Equal(Repeating(50_000), archive.ReadAll(archive.Find("slow")));
        Assert.Empty(archive.ReadAll(archive.Find("empty")));
        // Case and the kind of slash are overlooked, but a path without its extension is no match.
        Assert.Equal(-1, archive.Find("sounds/step"));

        using var stream = archive.OpenStream(archive.Find("noise"));
        // The stream must outlive its archive. The using disposes the archive a second time at the
        // end, which has to be harmless.
        archive.Dispose();
        Assert.Equal(Noise(noise)[^1], new BinaryReader(stream).ReadBytes(noise)[^1]);
    }

    [Fact]
    public void ConvertingMakesASlowArchiveFast()
    {
        ArchiveWriter.Write(_file, "1", writer => writer.Add("slow", Repeating(50_000), Packing.Small));
        using (var slow = Archive.Open(_file)) Assert.False(slow.IsFast);
        float progress = 0;
        ArchiveWriter.Convert(_file, _file + "2", p => progress = p);
        using var fast = Archive.Open(_file + "2");
        Assert.True(fast.IsFast);
        Assert.Equal(1, progress);
        Assert.Equal(Repeating(50_000), fast.ReadAll(fast.Find("slow")));
    }

    [Fact]
    public void DamagedFilesAreRefusedInsteadOfMisread()
    {
        ArchiveWriter.Write(_file, "1", writer => writer.Add("a", Noise(5000)));
        byte[] whole = File.ReadAllBytes(_file);
        foreach (int length in new[] { 0, 5, 20, 3000, whole.Length - 1 })
        {
            File.WriteAllBytes(_file, whole[..length]);
            Assert.Throws<InvalidDataException>(() => Archive.Open(_file));
        }

        // The directory at the end says where the entry begins: so far out that its end, added up, is below zero.
        const int directory = 33, offset = 8;
        BitConverter.TryWriteBytes(whole.AsSpan(whole.Length - directory + offset), long.MaxValue);
        File.WriteAllBytes(_file, whole);
        Assert.Throws<InvalidDataException>(() => Archive.Open(_file));
    }

    [Fact]
    public void AnErrorWhileWritingKeepsTheOldArchive()
    {
        ArchiveWriter.Write(_file, "1", writer => writer.Add("a", Noise(10)));
        // The names differ only in case, so the second Add throws while version 2 is half written.
        Assert.Throws<ArgumentException>(() => ArchiveWriter.Write(_file, "2", writer =>
        {
            writer.Add("b", Noise(10));
            writer.Add("B", Noise(10));
        }));
        using var archive = Archive.Open(_file);
        Assert.Equal("1", archive.Version);
    }
}
