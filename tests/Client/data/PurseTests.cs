namespace Client.Tests;

public sealed class PurseTests : IDisposable
{
    readonly Host _host = Host.Headless();
    public void Dispose() => _host.Dispose();

    /// <summary>Nothing else is asked to save.</summary>
    [Theory]
    [InlineData(-100, true, 0)]
    [InlineData(-101, false, 100)]
    [InlineData(20, true, 120)]
    public void WhatAPurseTakesAndGivesIsSaved(long change, bool isDone, long left)
    {
        var hero = new QelSavedCharacter { characterName = "Mai", Gold = 100 };
        QelSaveProfileStore.AddCharacter(hero);
        if (change > 0) hero.Purse.Give(change);
        else Assert.Equal(isDone, hero.Purse.Pay(-change));
        _host.Frames(1);
        QelSaveProfileStore.Writer.Finish();
        Assert.Equal(left, Assert.Single(QelSaveProfileStore.Load().characters).gold);
    }

    [Theory]
    [InlineData("7", 7L)]
    [InlineData("-7", 0L)]   // an old debt
    [InlineData("null", null)]
    public void InTheFileItIsANumber(string written, long? gold)
    {
        var hero = FieldJson.TryRead<QelSavedCharacter>($$"""{"gold":{{written}}}""");
        Assert.Equal(gold, hero?.gold);
        if (hero != null) Assert.Contains($"\"statPoints\":0,\"gold\":{gold},\"cityId\":0,", FieldJson.WriteText(hero));
    }
}
