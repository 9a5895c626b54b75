using System.Text;

namespace Client.Tests;

/// <summary>A program whose data files a test writes itself, and what it logged.</summary>
public sealed class CatalogWorld : IDisposable
{
    readonly Host _host = Host.Headless();
    readonly Action<string> _usualLog = Log.Write;
    readonly Dictionary<string, byte[]> _files = [];

    public List<string> Logged { get; } = [];

    /// <summary>How often each file was asked for.</summary>
    public Dictionary<string, int> Reads { get; } = [];

    public CatalogWorld(params (string name, string json)[] files)
    {
        Log.Write = Logged.Add;
        foreach (var (name, json) in files) _files[name] = Encoding.UTF8.GetBytes(json);
        CatalogFiles.Source = path =>
        {
            string name = path["QEL/Data/".Length..];
            Reads[name] = Reads.GetValueOrDefault(name) + 1;
            return _files.GetValueOrDefault(name);
        };
    }

    /// <summary>With the data that the game ships, but for the effects, which come from another workshop.</summary>
    public static CatalogWorld Real() => new([.. GameData.Catalogs.All(), ("skill_efp_catalog", "{}")]);

    public void Dispose()
    {
        Log.Write = _usualLog;
        _host.Dispose();
    }
}
