using GameData;

namespace Content.Tests;

public class CatalogTests
{
    [Fact]
    public void RecordsAgreeWithEachOther() => Assert.Empty(CatalogCheck.Findings());

    /// <summary>Names alone: nothing is drawn here. `content check` asks for models and effects too, which takes minutes.</summary>
    [Fact]
    public void EveryIconAndSoundThatARecordNamesExists()
    {
        var sounds = Music.Audio.All().Select(file => Path.GetFileNameWithoutExtension(file.Name));
        var art = new Art(Artwork.Pictures.All().Select(picture => picture.Name), [], [], sounds);
        Assert.DoesNotContain(CatalogCheck.Findings(art: art), finding => finding.Contains(": no icon") || finding.Contains(": no sound"));
    }
}
