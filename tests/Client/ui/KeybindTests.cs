namespace Client.Tests;

public sealed class KeybindTests : IDisposable
{
    readonly Host _host = Host.Headless();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void TwoActionsNeverShareAKey()
    {
        QelKeybindStore.SetKey("INV", Key.K);
        Assert.Equal((Key.K, Key.I), (QelKeybindStore.GetKey("inv"), QelKeybindStore.GetKey("skill")));
        Assert.Equal(((int)Key.K, (int)Key.I), (Preferences.Get("qel_key_inv"), Preferences.Get("qel_key_skill")));
        Input.Report(new(InputKind.KeyDown, Key.I));
        _host.Frame();
        Assert.True(QelKeybindStore.WasPressed("skill"));
        Assert.False(QelKeybindStore.WasPressed("inv") || QelKeybindStore.WasPressed("no such action"));

        QelKeybindStore.ResetDefaults();
        Assert.Equal(Key.I, QelKeybindStore.GetKey("inv"));
        Assert.DoesNotContain(QelKeybindStore.Entries, entry => Preferences.Has("qel_key_" + entry.id));
    }

    [Theory]
    [InlineData(0, Key.C)]
    [InlineData(9999, Key.C)]
    [InlineData(23, Key.I)]
    public void AStoredNumberIsTakenIfItIsAKeyAndNoOtherActionKeepsThatKey(int stored, Key expected)
    {
        Preferences.Set("qel_key_char", stored);
        Assert.Equal(expected, QelKeybindStore.GetKey("char"));
        Assert.Equal(QelKeybindStore.Entries.Length, QelKeybindStore.Entries.DistinctBy(entry => QelKeybindStore.GetKey(entry.id)).Count());
    }

    [Fact]
    public void KeysAreNamedAsTheyStandOnThePlayersBoard()
    {
        Assert.Equal("Y", QelKeybindStore.LabelOf("alchemy"));
        Keyboard.Read = key => key switch   // three German keys and a Turkish one
        {
            Key.Y => 'z', Key.Semicolon => 'ö', Key.Minus => 'ß', Key.I => 'ı', _ => '\0',
        };
        Key[] keys = [QelKeybindStore.GetKey("alchemy"), Key.Semicolon, Key.Minus, Key.I, Key.Digit0, Key.F10];
        Assert.Equal("Z Ö ß I 0 F10", string.Join(' ', keys.Select(QelKeybindStore.FormatKeyLabel)));
        Assert.Equal("Alchemy (Z)", QelKeybindStore.WithKey("Alchemy (A)", "alchemy"));   // also where the text still names an older key
        Assert.Equal("Alchemy (Elixirs)", QelKeybindStore.WithKey("Alchemy (Elixirs)", "alchemy"));   // no key stands there
    }

    [Fact, Trait("Category", "Forgotten")]
    public void EveryActionIsNamedInEveryLanguage() =>
        Assert.All(QelKeybindStore.Entries, entry => Assert.True(QelLocalization.IsKnown(entry.descVi, 4), entry.descVi));

    [Fact, Trait("Category", "Forgotten")]
    public void EveryDefaultKeyIsFreeForItsAction()
    {
        var wanted = QelKeybindStore.Entries.GroupBy(entry => entry.defaultKey, entry => entry.id);
        Assert.Empty(wanted.Where(key => key.Count() > 1 || QelPlayerController.QuickSlotKeys.Contains(key.Key))
            .Select(key => $"{key.Key} is wanted by {string.Join(" and ", key)}"));
    }
}
