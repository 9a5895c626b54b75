/*
 * Draws two pictures that compare people with their far models, and saves them as one. The upper
 * one puts near and far models side by side in the same pose, with three far heroes beside them.
 * The lower one fills a field with 160 far people seen from above. Both use the stage's one
 * camera, which is therefore cleared in between.
 */
namespace Humans;

/// <summary>Whether people who are one piece still look like themselves.</summary>
static class CrowdPages
{
    /// <summary>Four people near and far, side by side, and three far heroes; then a crowd of far ones at its distance.</summary>
    public static void Crowds(this Stage stage)
    {
        var all = People.All().Where(m => !m.Name.Contains("/weapon/")).ToDictionary(m => m.Name);
        stage.Ground();
        foreach (var (i, name) in new[] { (0, "china/smith"), (1, "europe/grandmother"), (2, "china/guard"), (3, "europe/merchant") })
        {
            var near = all[$"res/npc/{name}.bsr"];
            // Near and far model are set on the same bones, so a difference between them comes
            // from the model and not from the pose.
            var bones = near.Posed("standcity", 1);
            stage.Place(near, bones, Stage.Turned(-12, -38 + i * 15));
            stage.Place(all[$"res/npc/{name}_far.bsr"], bones, Stage.Turned(-12, -31 + i * 15));
        }
        foreach (var (i, far, body) in new[] { (0, "china/far/man_heavy_07", "china/man_wanderer"),
            (1, "europe/far/woman_clothes_07", "europe/woman_adventurer"), (2, "china/far/woman_light_04", "china/woman_wanderer") })
            stage.Place(all[$"res/char/{far}.bsr"], Playing.Posed(all[$"res/char/{body}.bsr"], i == 0 ? "run" : "standcity", 0.1f),
                Stage.Turned(-20, 24 + i * 9));
        var air = Stage.Warm with { ShadowRadius = 52, FogStart = 130, FogEnd = 420 };
        var above = stage.Camera.Shoot(2000, 700, new(0, 15, -120), new(1, 10, 0), 16, air);

        stage.Camera.Clear();
        stage.Ground();
        // Inhabitants are told by "_far" in the name, heroes by their "/far/" folder.
        var people = all.Values.Where(m => m.Name.Contains("_far") || m.Name.Contains("/far/")).ToArray();
        var walker = all["res/char/china/man_wanderer.bsr"];
        for (int i = 0; i < 160; i++)
        {
            // Sixteen to a row, 13 apart, with every second row shifted by 6. For i = 17: x = (1 -
            // 7.5) * 13 + 6 = -78.5 and z = 15.
            float x = (i % 16 - 7.5f) * 13 + i / 16 % 2 * 6, z = i / 16 * 15;
            // Steps of 31 through the list keep neighbours from being neighbours in it too; the
            // remainder keeps the index in range.
            stage.Place(people[i * 31 % people.Length], walker.Posed(i % 3 == 0 ? "walk" : "standcity", i * 0.37f % 1), Stage.Turned(i * 77, x, z));
        }
        var below = stage.Camera.Shoot(2000, 700, new(0, 40, -78), new(0, 10, 10), 40, air with { ShadowRadius = 130, FogStart = 200, FogEnd = 900 });
        stage.Save(Stage.Tiles([above, below], 1), "crowd");
    }
}
