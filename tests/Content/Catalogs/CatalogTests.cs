using GameData;

namespace Content.Tests;

public class CatalogTests
{
    [Fact]
    public void RecordsAgreeWithEachOther() => None(CatalogCheck.Findings());

    [Fact]
    public void EverySoundThatARecordNamesExists()
    {
        var sounds = Music.Audio.All().Select(file => Path.GetFileNameWithoutExtension(file.Name));
        None(CatalogCheck.Findings(art: new([], [], [], sounds)).Where(finding => finding.Contains(": no sound")));
    }

    /// <summary>Each is read whole: it names the record that somebody has to mend.</summary>
    static void None(IEnumerable<string> findings) => Assert.True(!findings.Any(), string.Join('\n', findings));
}
