using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;

namespace Content;

/// <summary>
/// The game's own letters, by resource path. They come out of a package that carries them as data inside a library; nothing of that
/// library is run.
/// </summary>
static class LetterFonts
{
    static readonly (string Inside, string Path)[] Wanted =
    [
        ("/Assets/Inter-Regular.ttf", "QEL/Fonts/Qel_Vietnamese.ttf"),
        ("/Assets/Inter-Bold.ttf", "QEL/Fonts/Qel_Vietnamese_Bold.ttf"),
    ];

    public static List<(string Path, byte[] File)> Read() => Read(Path.Combine(AppContext.BaseDirectory, "Fonts", "Inter.dll"));

    static List<(string Path, byte[] File)> Read(string library)
    {
        using var reader = new PEReader(File.OpenRead(library));
        byte[] packed = FindResource(reader, "!AvaloniaResources");
        using var index = new BinaryReader(new MemoryStream(packed));
        int filesAt = index.ReadInt32() + 4;
        index.ReadInt32();   // the version of the list
        var found = new List<(string, byte[])>();
        for (int left = index.ReadInt32(); left > 0; left--)
        {
            var (name, at, size) = (index.ReadString(), index.ReadInt32(), index.ReadInt32());
            foreach (var (inside, path) in Wanted) if (inside == name) found.Add((path, packed[(filesAt + at)..(filesAt + at + size)]));
        }
        return found.Count == Wanted.Length ? found : throw new InvalidDataException("The package with the fonts lacks some of them.");
    }

    static byte[] FindResource(PEReader library, string name)
    {
        var metadata = library.GetMetadataReader();
        int start = library.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress;
        foreach (var handle in metadata.ManifestResources)
        {
            var resource = metadata.GetManifestResource(handle);
            if (!metadata.StringComparer.Equals(resource.Name, name)) continue;
            var data = library.GetSectionData(start).GetReader();
            data.Offset = (int)resource.Offset;
            return data.ReadBytes(data.ReadInt32());
        }
        throw new InvalidDataException("The package with the fonts has another form than expected.");
    }
}
