/*
 * Times the loading of the game's data from memory: the base catalogs, two later sections, a
 * change of language and the rolling of drops.
 */
using System.Text;
using Client;

namespace Bench;

/// <summary>Reading the game's data: at once at the start, then in three steps behind the loading screen.</summary>
sealed class Catalogs : ITopic
{
    public void Run(Table table)
    {
        using var host = Host.Headless();
        // Texts become bytes beforehand, so neither making nor encoding them is timed.
        var files = GameData.Catalogs.All().ToDictionary(file => "QEL/Data/" + file.Name, file => Encoding.UTF8.GetBytes(file.Text));
        CatalogFiles.Source = files.GetValueOrDefault;
        var database = QelWorldDatabase.Instance;
        table.Milli("cities, levels and items, 2,200 of them", 40, () => database = QelWorldDatabase.LoadAll());
        // The step before swaps in a fresh database through the shared variable; otherwise later
        // runs would find the section already loaded.
        table.Milli("people, monsters, quests", 15, () => database.PreloadSection(0), before: () => database = QelWorldDatabase.LoadAll());
        table.Milli("skills", 40, () => database.PreloadSection(1), before: () => database = QelWorldDatabase.LoadAll());
        int language = 4;
        // 10 - language swaps 4 and 6, so each run really changes the language.
        table.Milli("all texts in another language", 15, () => database.ApplyLanguage(language), before: () => language = 10 - language);
        var mob = database.Mobs[^1];
        table.Micro("gear that a monster drops", 30, 1000, () =>
        {
            for (int i = 0; i < 1000; i++) database.RollMonsterDropEquipment(mob, 1, 0, 4);
        }, mayAllocate: true);
    }
}
