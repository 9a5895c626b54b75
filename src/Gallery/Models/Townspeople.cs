/*
 * Splits the people of two countries into rows of up to eight, and lets whichever row is shown
 * play a clip.
 */
namespace Gallery;

/// <summary>Everybody who lives in the towns, by trade.</summary>
sealed class Townspeople : ModelStage
{
    protected override void Furnish()
    {
        foreach (string country in new[] { "china", "europe" })
        {
            int row = 0;
            // The number restarts for each country: 20 people make rows 1 and 2 of eight and row 3
            // of four.
            foreach (var people in In($"res/npc/{country}/").Chunk(8)) Row($"{country} {++row}", people, 12, 18);
        }
        foreach (string clip in new[] { "standcity", "walk" }) Step(clip, () => PlayAll(clip));
        Step("far away", () => Look(new(0, 9, 0), 240, 20));
        Check("people live there", () => In("res/npc/china/").Length > 15 && In("res/npc/europe/").Length > 15);
    }
}
