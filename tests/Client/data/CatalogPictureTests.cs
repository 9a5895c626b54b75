namespace Client.Tests;

public class CatalogPictureTests
{
    /// <summary>Without its picture a thing leaves an empty cell in bag, shop and skill board.</summary>
    [Fact]
    public void EachItemAndSkillHasItsPicture()
    {
        using var host = Host.Headless();
        RealContent.Use();
        var world = QelWorldDatabase.Instance;
        var pictures = world.Items.Select(item => (item.code, item.icon)).Concat(world.Skills.Select(skill => (skill.code, skill.icon)))
            .Concat(world.SkillGroups.Select(group => (group.name, group.icon)));
        string[] missing = [.. from thing in pictures where HudKit.UiSp(thing.icon + ".ddj") == null select $"{thing.Item1}: {thing.icon}"];
        Assert.True(missing.Length == 0, $"{missing.Length} pictures are missing:\n{string.Join('\n', missing)}");
    }
}
