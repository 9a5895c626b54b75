using System.Collections;

namespace Client.Tests;

public class HeroFingerprintTests
{
    /// <summary>
    /// By their fingerprints the game knows again what it sent before an update. If this one has changed, a new field begins as something: let it
    /// begin as 0, false or empty.
    /// </summary>
    [Fact]
    public void ANewVersionKnowsTheHeroesOfTheOneBefore()
    {
        var hero = new QelSavedCharacter { characterName = "Mai" };
        foreach (var field in typeof(QelSavedCharacter).GetFields().Where(field => field.FieldType.GenericTypeArguments.Length == 1))
        {
            var kind = field.FieldType.GenericTypeArguments[0];
            ((IList)field.GetValue(hero)!).Add(kind == typeof(string) ? "x" : kind == typeof(int) ? 7 : Activator.CreateInstance(kind));
        }
        Assert.Equal("2f32f80b49a21ff8", HeroFingerprint.Of(hero));
    }
}
