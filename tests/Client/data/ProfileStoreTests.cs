namespace Client.Tests;

public sealed class ProfileStoreTests : IDisposable
{
    readonly Host _host = Host.Headless();
    public void Dispose() => _host.Dispose();

    static string SavedText => File.ReadAllText(QelSaveProfileStore.SavePath);

    [Fact]
    public void AFreshCharacterKeepsItsDefaultsThroughTheFile()
    {
        string text = FieldJson.WriteText(new QelSavedCharacter { grabPetExpireUtcTicks = 638_999_999_999_999_999 });
        Assert.StartsWith("""{"characterName":"","serverName":"Vantorra","race":0,"gender":0,"charRefId":0,""", text);
        Assert.Contains("\"activeBuffs\":[],\"deleteCompleteUtcTicks\":0", text);
        Assert.Contains("638999999999999999", text);
        Assert.Equal(text, FieldJson.WriteText(FieldJson.Read<QelSavedCharacter>(text)!));

        var old = FieldJson.Read<QelSavedCharacter>("""{"characterName":"Mai","unknown":[1],"activeBuffs":null}""")!;
        Assert.Equal((118, 20, 150, 4), (old.maxExp, old.strPoints, old.autoLootRange, old.weaponQuickSlots.Length));
        Assert.Empty(old.activeBuffs);
    }

    [Fact]
    public void ABurstDuringASlowWriteEndsInOneMoreWriteOfTheNewestText()
    {
        int writes = 0;
        using var slow = new ManualResetEventSlim();
        using var writing = new ManualResetEventSlim();
        QelSaveProfileStore.Writer.Writing = () =>
        {
            writing.Set();
            if (Interlocked.Increment(ref writes) == 1) slow.Wait();
        };
        var store = QelSaveProfileStore.Store;
        QelSaveProfileStore.Save();
        writing.Wait();
        for (int i = 1; i <= 10; i++)
        {
            store.lastLoginId = "login " + i;
            QelSaveProfileStore.Save();
        }
        slow.Set();
        QelSaveProfileStore.Writer.Finish();
        Assert.Equal(2, writes);
        Assert.Contains("login 10", SavedText);
        store.lastLoginId = "at the end";
        QelSaveProfileStore.SaveImmediate();
        Assert.Contains("at the end", SavedText);
    }

    /// <summary>A text is queued and must wait for a write that is under way; what is saved at once meanwhile is newer.</summary>
    [Fact]
    public void AWaitingTextIsNotWrittenAfterANewerOne()
    {
        var (writer, store) = (QelSaveProfileStore.Writer, QelSaveProfileStore.Store);
        writer.Writing = () =>
        {
            writer.Writing = null;
            store.lastLoginId = "waiting";
            QelSaveProfileStore.SaveLocalOnly();
            store.lastLoginId = "newest";
            QelSaveProfileStore.SaveImmediate();
        };
        writer.WriteNow(QelSaveProfileStore.SavePath + ".other", FieldJson.Write(store));
        writer.Finish();
        Assert.Contains("newest", SavedText);
    }

    [Fact]
    public void AFileThatCannotBeReadIsKeptAside()
    {
        File.WriteAllText(QelSaveProfileStore.SavePath, """{"characters":[{"characterName":"Mai","level":"many"}]}""");
        Assert.Empty(QelSaveProfileStore.Store.characters);
        QelSaveProfileStore.SaveImmediate();
        Assert.DoesNotContain("Mai", SavedText);
        Assert.Contains("Mai", File.ReadAllText(Assert.Single(Directory.GetFiles(DataFiles.Folder, "*.bad-*"))));
    }

    /// <summary>Emptied, cut off, another file's text, gone.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("""{"characters":[{"characterName":"Ma""")]
    [InlineData("""{"patchVersion":"1.2"}""")]
    [InlineData(null)]
    public void TheSaveBeforeStepsInForADamagedFile(string? damaged)
    {
        QelSaveProfileStore.AddCharacter(new() { characterName = "Mai", level = 8 });
        QelSaveProfileStore.SaveImmediate();
        QelSaveProfileStore.SaveImmediate();
        File.Delete(QelSaveProfileStore.SavePath);
        if (damaged != null) File.WriteAllText(QelSaveProfileStore.SavePath, damaged);
        Assert.Equal(8, Assert.Single(QelSaveProfileStore.Load().characters).level);
        Assert.Equal(damaged != null, QelSaveProfileStore.LoadTrouble.Length > 0);
        QelSaveProfileStore.SaveImmediate();
        Assert.Contains("Mai", SavedText);
    }

    [Fact]
    public void AFullDiskIsNoticedAndTheNextSaveIsWhole()
    {
        QelSaveProfileStore.AddCharacter(new() { characterName = "Mai" });
        QelSaveProfileStore.SaveImmediate();
        Directory.CreateDirectory(QelSaveProfileStore.SavePath + ".tmp");   // nothing can be written there, as on a full disk
        QelSaveProfileStore.Store.characters[0].level = 9;
        QelSaveProfileStore.SaveImmediate();
        Assert.True(QelSaveProfileStore.IsFailing);
        Assert.Contains("\"level\":1,", SavedText);
        Directory.Delete(QelSaveProfileStore.SavePath + ".tmp");
        QelSaveProfileStore.SaveImmediate();
        Assert.False(QelSaveProfileStore.IsFailing);
        Assert.Contains("\"level\":9,", SavedText);
    }

    [Fact]
    public void OddEntriesOfAFileDoNoHarm()
    {
        File.WriteAllText(QelSaveProfileStore.SavePath, """{"characters":[null,{"characterName":"Mai","weaponQuickSlots":[7]}]}""");
        Assert.Equal([7, 0, 0, 0], Assert.Single(QelSaveProfileStore.Store.characters).weaponQuickSlots);
    }

    [Fact]
    public void ABarePasswordOfAnOldFileIsProtectedByTheNextSave()
    {
        File.WriteAllText(QelSaveProfileStore.SavePath, """{"lastPassword":"secret","characters":[]}""");
        Assert.Equal("secret", Secrets.Reveal(QelSaveProfileStore.Store.lastPassword));
        QelSaveProfileStore.SaveImmediate();
        Assert.DoesNotContain("secret", SavedText);
        Assert.Equal("secret", Secrets.Reveal(QelSaveProfileStore.Load().lastPassword));
    }

    [Fact]
    public void DeletionTakesSevenDaysAndCanBeTakenBack()
    {
        var (mai, lan) = (new QelSavedCharacter { characterName = "Mai" }, new QelSavedCharacter { characterName = "Lan", serverName = "Orvane" });
        QelSaveProfileStore.AddCharacter(mai);
        QelSaveProfileStore.AddCharacter(lan);
        QelSaveProfileStore.RequestDelete(mai);
        QelSaveProfileStore.RequestDelete(lan);
        QelSaveProfileStore.RestoreCharacter(lan);
        Assert.Equal(TimeSpan.FromDays(7), QelSaveProfileStore.GetRemainingDeleteTime(mai));
        Assert.Equal([mai], QelSaveProfileStore.GetServerCharacters("VANTORRA"));
        Assert.Equal([mai, lan], QelSaveProfileStore.GetServerCharacters("ORVANE"));   // there is no Vantorra any more
        ((ManualTime)Clock.Source).Utc += TimeSpan.FromDays(7) - TimeSpan.FromSeconds(1);
        Assert.Equal([mai, lan], QelSaveProfileStore.GetServerCharacters(""));
        Assert.True(QelSaveProfileStore.CharacterNameExists("mai"));
        ((ManualTime)Clock.Source).Advance(1);
        Assert.Equal([lan], QelSaveProfileStore.GetServerCharacters(""));
        Assert.DoesNotContain("Mai", SavedText);
    }

    /// <summary>Set back by years: it was wrong when a time began, or is so now.</summary>
    [Fact]
    public void AClockThatIsWrongMakesNobodyWaitForYearsAndTakesNothingThatIsPaid()
    {
        var mai = new QelSavedCharacter { characterName = "Mai", grabPetRentalDays = 28, grabPetExpireUtcTicks = Clock.UtcNow.AddDays(20).Ticks };
        mai.jobPenaltyEndUtcTicks = Clock.UtcNow.AddMinutes(8).Ticks;
        QelSaveProfileStore.RequestDelete(mai);
        Assert.Equal((7, 20, 8), Left());
        ((ManualTime)Clock.Source).Utc -= TimeSpan.FromDays(900);
        Assert.Equal((7, 28, 10), Left());
        ((ManualTime)Clock.Source).Utc += TimeSpan.FromDays(900);
        Assert.Equal((7, 20, 0), Left());

        (double Hero, double Pet, double Suit) Left()
        {
            QelJobTradeSystem.IsInJobPenalty(mai, out var suit);
            return (QelSaveProfileStore.GetRemainingDeleteTime(mai).TotalDays, QelCompanionController.GetGrabPetRemainingTime(mai).TotalDays,
                suit.TotalMinutes);
        }
    }

    /// <summary>Three stay. The player is told the name of the newest, and the machine's clock may have been ahead before.</summary>
    [Fact]
    public void TheCopyJustWrittenStays()
    {
        for (int i = 0; i < 4; i++)
        {
            QelSaveProfileStore.KeepCopy(QelSaveProfileStore.Store, "login");
            ((ManualTime)Clock.Source).Utc += TimeSpan.FromDays(1);
        }
        ((ManualTime)Clock.Source).Utc -= TimeSpan.FromDays(900);
        string newest = QelSaveProfileStore.KeepCopy(QelSaveProfileStore.Store, "login")!;
        string[] files = Directory.GetFiles(DataFiles.Folder, "*.before-login-*");
        Assert.Equal(3, files.Length);
        Assert.Contains(Path.Combine(DataFiles.Folder, newest), files);
    }
}
