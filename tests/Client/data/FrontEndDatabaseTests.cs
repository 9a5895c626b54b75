namespace Client.Tests;

public class FrontEndDatabaseTests
{
    [Fact]
    public void OnlyNamesBecomeServers()
    {
        using (new CatalogWorld(("divisioninfo", """{"strings":["DIV01","Orvane","10.0.0.7","7 Sao","ab","","Orvane","orvane",null]}""")))
            Assert.Equal(["Orvane", "7 Sao", "orvane"], QelDatabase.Instance.Servers);
        using (new CatalogWorld())
            Assert.Equal(["Orvane"], QelDatabase.Instance.Servers);
    }

    [Fact]
    public void TextsAndSizesHaveAnAnswerForEveryQuestion()
    {
        using var world = new CatalogWorld(
            ("textuisystem_ui", """{"entries":[{"key":"OK_Text","text":"Đồng\\ný"},{"key":"ok_text","text":"Xong\\nrồi"}]}"""),
            ("charcreate_catalog", """{"height_scale_table":[0.9,0.05,1.2]}"""));
        var database = QelDatabase.Instance;
        Assert.Equal("Xong\nrồi", database.GetText("OK_TEXT", "?"));
        Assert.Equal("?", database.GetText("none", "?"));
        Assert.Equal([0.9f, 0.9f, 1, 1.2f], new[] { -4, 0, 1, 9 }.Select(database.GetHeightScale));
    }

    [Fact]
    public void NewCharactersAreOfferedWhatFitsThem()
    {
        using var world = new CatalogWorld(("charcreate_catalog", """
            {"chars":[{"id":4,"code":"CHAR_CH_WOMAN_2"},{"id":3,"bsr":"res/ch_Woman.bsr"},{"id":2,"gender":1},{"id":1},{"id":9,"country":1}],
            "items":[{"id":2,"tid":[3,1,6,2]},{"id":1,"tid":[3,1,6,3]},{"id":3,"tid":[3,1,4,1]},{"id":4,"tid":[3,1]},
            {"id":10,"code":"A_M_1","tid":[3,1,1,3]},{"id":11,"code":"A_W_1","tid":[3,1,1,3]},{"id":12,"code":"A_M_2","tid":[3,1,1,3]},
            {"id":13,"code":"A_M_1","tid":[3,1,1,6]},{"id":14,"code":"A_M_1","tid":[3,1,3,3]}]}
            """));
        var database = QelDatabase.Instance;
        Assert.Equal([2, 3, 4], database.GetCreateChars(0, 1).Select(body => body.id));
        Assert.Equal([1], database.GetCreateChars(0, 0).Select(body => body.id));
        Assert.Equal([1, 2], database.GetCreateWeapons(0).Select(item => item.id));
        Assert.Equal(3, database.GetStarterShield(0)?.id);
        var (chest, legs, feet) = database.GetStarterArmorSet(0, 0, 5);
        Assert.Equal((12, null, 13), (chest?.id, legs?.id, feet?.id));
        Assert.Equal(14, database.GetStarterArmorSet(0, 0, 1).chest?.id);
        Assert.Equal((null, null, null), database.GetStarterArmorSet(0, 0, 0));
    }
}
