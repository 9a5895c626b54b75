namespace Client.Tests;

public class WorldMessagesTests
{
    /// <summary>There and back: what one player wears arrives at the other's.</summary>
    [Fact]
    public void OthersSeeAHeroAsHeIs()
    {
        var hero = new QelSavedCharacter
        {
            characterName = "Lan", guildName = "Sen", level = 42, race = 1, gender = 1, bodyIndex = 2, heightIndex = 3, volumeIndex = 4,
            armorIndex = 5,
            weaponId = 11, shieldId = 12, headItemId = 13, shoulderItemId = 14, chestItemId = 15, legsItemId = 16, handsItemId = 17, feetItemId = 18,
            avatarHatId = 19, avatarDressId = 20, jobSuitId = 21, jobType = 2,
        };
        var seen = new QelRemotePlayerState();
        seen.LookLike(hero);
        Assert.Equal(FieldJson.WriteText(hero), FieldJson.WriteText(seen.ToCharacter()));
        Assert.Equal((3, 21, "Sen"), (seen.heightIndex, seen.jobSuitId, seen.guildName));
    }
}
