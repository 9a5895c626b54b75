/*
 * Checks that preferences, secrets and the log survive a restart of the program. The tests keep
 * their data in a temporary folder of their own, because a host takes its usual folder with it
 * when disposed. Restart swaps the host and points DataFiles at the same folder again, so that
 * what is read afterwards has to come from the disk.
 */
namespace Engine.Tests;

/// <summary>What the program remembers: preferences, secrets and its log.</summary>
public sealed class KeepingTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("keeping-").FullName;
    Host _host = Host.Headless();

    public KeepingTests() => DataFiles.Use(_folder);

    public void Dispose()
    {
        _host.Dispose();
        Directory.Delete(_folder, true);
    }

    void Restart()
    {
        _host.Dispose();
        _host = Host.Headless();
        DataFiles.Use(_folder);
    }

    [Fact]
    public void PreferencesOutliveTheProgramOnceSaved()
    {
        Preferences.Set("sound", 3);
        // The key contains the signs that a simple text format would split at, and must come back
        // whole.
        Preferences.Set("odd = key", -5);
        Preferences.Set("gone", 1);
        Preferences.Delete("gone");
        Preferences.Save();
        Preferences.Set("unsaved", 1);
        Restart();
        Assert.Equal((3, -5, 8), (Preferences.Get("sound"), Preferences.Get("odd = key"), Preferences.Get("gone", 8)));
        Assert.False(Preferences.Has("unsaved"));
    }

    [Fact]
    public void SecretsAreReadOnlyWithTheKeyOfThisMachine()
    {
        string kept = Secrets.Protect("mật khẩu");
        Assert.DoesNotContain("khẩu", kept);
        // Protecting the same text twice gives different results, so equal secrets can't be
        // recognised by comparing them.
        Assert.NotEqual(kept, Secrets.Protect("mật khẩu"));
        Restart();
        Assert.Equal("mật khẩu", Secrets.Reveal(kept));
        Assert.Equal("from an old file", Secrets.Reveal("from an old file"));
        // A damaged end must reveal nothing at all, whereas text that was never protected, as
        // above, comes back unchanged.
        Assert.Equal("", Secrets.Reveal(kept[..^4] + "AAA="));

        // Unix file modes can't be read on Windows, so the rest is for other systems.
        if (OperatingSystem.IsWindows()) return;
        string key = Path.Combine(_folder, ".key");
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(key));
        File.Delete(key);
        Assert.Equal("", Secrets.Reveal(kept));
    }

    [Fact]
    public void TheLogOfTheStartBeforeStaysAndNoOtherCopyTouchesThatOfARunningOne()
    {
        using (var first = LogFile.TryOpen(_folder)) first!.Write("Đã lưu, 저장됨");
        using (var second = LogFile.TryOpen(_folder))
        {
            second!.Write("running");
            // Had this attempt moved the logs along, "running" would now lie under NameBefore.
            Assert.Null(LogFile.TryOpen(_folder));
        }
        Assert.Equal("running", File.ReadAllText(Path.Combine(_folder, LogFile.Name)));
        Assert.Equal("Đã lưu, 저장됨", File.ReadAllText(Path.Combine(_folder, LogFile.NameBefore)));
    }
}
