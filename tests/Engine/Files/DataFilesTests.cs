/*
 * Checks how files are replaced, how names are kept inside a folder and how the folder is locked,
 * all on a real disk. The host made for a test supplies DataFiles.Folder and removes it when
 * disposed, so tests can count what lies in it. Failures are provoked from within the writing
 * callback, while the new content is still incomplete.
 */
namespace Engine.Tests;

public sealed class DataFilesTests : IDisposable
{
    readonly Host _host = Host.Headless();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void AWriteThatBreaksOffKeepsTheOldFile()
    {
        string path = Path.Combine(DataFiles.Folder, "save.json");
        DataFiles.WriteAtomic(path, "old");
        Assert.Throws<IOException>(() => DataFiles.WriteAtomic(path, file =>
        {
            file.Write("ne"u8);
            throw new IOException("the disk is full");
        }));
        Assert.Equal("old", File.ReadAllText(path));

        // A leftover from a killed program must neither stop the next write nor remain: the count
        // below allows save.json alone.
        File.WriteAllText(path + ".tmp", "half of a text that a killed program lef");
        DataFiles.WriteAtomic(path, "new");
        Assert.Equal("new", File.ReadAllText(path));
        Assert.Single(Directory.GetFiles(DataFiles.Folder));
    }

    [Fact]
    public void ASecondWriterLeavesTheFirstOneAlone()
    {
        string path = Path.Combine(DataFiles.Folder, "save.json");
        DataFiles.WriteAtomic(path, file =>
        {
            // The inner write starts while the outer one is still open, and has to fail without
            // spoiling what the outer one goes on to write.
            Assert.ThrowsAny<IOException>(() => DataFiles.WriteAtomic(path, "second"));
            file.Write("first"u8);
        });
        Assert.Equal("first", File.ReadAllText(path));
    }

    [Theory]
    [InlineData("maps/town", "maps/town")]
    [InlineData("\\maps\\town", "maps/town")]
    [InlineData("/maps/../town", "town")]
    [InlineData("../town", null)]
    [InlineData("maps/../../elsewhere/x", null)]
    [InlineData("maps\\..\\..\\x", null)]
    [InlineData(".", null)]
    [InlineData("", null)]
    public void NamesFromOutsideStayInTheirFolder(string name, string? expected)
    {
        string folder = Path.Combine(DataFiles.Folder, "bundles");
        // An expected null means refusal. Dots may climb as long as the result ends below the
        // folder; the folder itself, from "." or an empty name, is refused too.
        Assert.Equal(expected != null, DataFiles.TryPathIn(folder, name, out string path));
        if (expected != null) Assert.Equal(Path.Combine(folder, expected), path);
    }

    [Fact]
    public void OnlyOneCopyOfTheProgramGetsTheFolder()
    {
        string folder = DataFiles.Folder;
        Assert.True(DataFiles.TryLock());
        Assert.True(DataFiles.TryLock());
        Assert.Throws<IOException>(() => File.Open(Path.Combine(folder, ".lock"), FileMode.Open, FileAccess.ReadWrite, FileShare.None));
        // The path was copied beforehand because disposing ends the folder. Dispose runs again
        // after the test and must bear it.
        _host.Dispose();
        Assert.False(Directory.Exists(folder));
    }

    [Fact]
    public void AFolderThatCannotBeWrittenToIsNobodys()
    {
        // A directory of that name makes it impossible to open the lock as a file, yet the program
        // may start.
        Directory.CreateDirectory(Path.Combine(DataFiles.Folder, ".lock"));
        Assert.True(DataFiles.TryLock());
    }
}
