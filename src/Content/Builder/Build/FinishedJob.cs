using Engine;

namespace Content;

/// <summary>What a job has made, packed and ready to be copied into bundles. Which files these are stays known when it is closed.</summary>
sealed class FinishedJob : IDisposable
{
    readonly Archive _archive;
    readonly ILookup<string, (string Path, int Entry)> _files;

    /// <param name="mark">Stands between the bundle and the path of an entry.</param>
    public FinishedJob(Archive archive, char mark)
    {
        _archive = archive;
        _files = Enumerable.Range(0, archive.Count).Select(i => (Path: archive.PathOf(i), Entry: i))
            .ToLookup(f => f.Path[..f.Path.IndexOf(mark)], f => (f.Path[(f.Path.IndexOf(mark) + 1)..], f.Entry));
    }

    public IEnumerable<string> Bundles => _files.Select(f => f.Key);
    public IEnumerable<(string Path, int Entry)> FilesOf(string bundle) => _files[bundle];
    public void Copy(string path, int entry, ArchiveWriter to) => to.Copy(path, _archive, entry);
    public byte[] Unpack(int entry) => _archive.ReadAll(entry);
    public void Dispose() => _archive.Dispose();
}
