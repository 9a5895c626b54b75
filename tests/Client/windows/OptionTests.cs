using static Client.QelWorldWindowsUI;

namespace Client.Tests;

public class OptionTests
{
    [Fact, Trait("Category", "Forgotten")]
    public void EveryOptionOutlivesTheGame()
    {
        using var host = Host.Headless();
        var (usual, changed, read) = (new VantorraOptionState(), new VantorraOptionState(), new VantorraOptionState());
        var options = typeof(VantorraOptionState).GetFields().Where(option => option.Name != nameof(usual.langId)).ToArray();
        foreach (var option in options)
            option.SetValue(changed, option.GetValue(usual) is bool isOn ? !isOn : (int)option.GetValue(usual)! == 0 ? 1 : 0);
        OptionRows.Store(changed);
        OptionRows.Load(read);
        Assert.Empty(options.Where(option => !Equals(option.GetValue(read), option.GetValue(changed))).Select(option => option.Name));
    }

    [Fact]
    public void TheSettingsFileKeepsItsOrder()
    {
        byte[] file = OptionRows.Bytes(new() { brightness = 4, camSensIdx = 3, nameBeginner = false, otherLockHud = true, langId = 7 });
        Assert.Equal([0, 4, 0, 0, 2, 2, 2, 2, 2, 2, 0, 2, 1, 1, 1, 1, 1, 1, 3, 1, 5, 9, 4, 0, 0, 0, 0, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 0, 1,
            1, 0, 1, 7], file);
    }
}
