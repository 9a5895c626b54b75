namespace Client.Tests;

public class HeroFingerprintTests
{
    /// <summary>As she was saved long ago. Lists that came later stay out of it: players' files lack them, too.</summary>
    const string Saved = """
        {
            "characterName": "Mai", "tradeCargo": [{}], "reverseBookmarks": [{}], "friends": ["x"], "blockedPlayers": ["x"], "letters": [{}],
            "collectedTalismans": [7], "claimedCollectionThemes": ["x"], "learnedRecipeIds": [7], "autoPartyBuffPriority": ["x"],
            "autoAttackSkillIds": [7], "autoSupportSkillIds": [7], "petInventory": [{}], "storageItems": [{}], "masteries": [{}],
            "learnedSkillIds": [7], "inventory": [{}], "equippedMeta": [{}], "quickSlots": [{}], "quests": [{}], "activeBuffs": [{}]
        }
        """;

    /// <summary>
    /// By their fingerprints the game knows again what it sent before an update. If this one has changed, a new field begins as something: let it
    /// begin as 0, false or empty.
    /// </summary>
    [Fact]
    public void ANewVersionKnowsTheHeroesOfTheOneBefore() =>
        Assert.Equal("2f32f80b49a21ff8", HeroFingerprint.Of(FieldJson.Read<QelSavedCharacter>(Saved)!));
}
