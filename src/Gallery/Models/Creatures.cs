/*
 * Lays out the models of each folder in rows, with monsters in groups of seven and a shorter last
 * row where they do not divide evenly. The row number starts again for the west, and ++row makes
 * the first one 1.
 */
namespace Gallery;

/// <summary>Every monster and companion by name, with its clips.</summary>
sealed class Creatures : ModelStage
{
    protected override void Furnish()
    {
        int row = 0;
        foreach (var kinds in In("res/mob/china/").Chunk(7)) Row($"east {++row}", kinds, 24, 20);
        row = 0;
        foreach (var kinds in In("res/mob/europe/").Chunk(7)) Row($"west {++row}", kinds, 24, 20);
        Row("companions", In("res/cos/"), 20, 20);
        Row("birds", [.. In("res/nature/"), .. In("res/npc/animal/")], 16, 12);
        foreach (string clip in new[] { "stand", "walk", "run", "attack01", "attack02", "damage", "die" }) Step(clip, () => PlayAll(clip));
        Check("all kinds are there", () => In("res/mob/").Length > 40 && In("res/cos/").Length > 7);
    }
}
