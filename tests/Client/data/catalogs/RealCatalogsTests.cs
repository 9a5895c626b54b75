using System.Reflection;
using System.Text.Json;

namespace Client.Tests;

public class RealCatalogsTests
{
    [Fact]
    public void TheGamesOwnDataLoadsWholeAndSilently()
    {
        using var world = CatalogWorld.Real();
        var database = QelWorldDatabase.Instance;
        for (int section = 0; section < 3; section++) database.PreloadSection(section);
        database.EnsureJobNpcTz4Loaded();
        Assert.NotEmpty(QelDatabase.Instance.Chars);
        Assert.Empty(world.Logged);

        var map = database.AuthenticWorldMap;
        var written = GameData.Catalogs.All().ToDictionary(file => file.Name, file => JsonDocument.Parse(file.Text).RootElement);
        (string file, string list, int loaded)[] lists =
        [
            ("world_cities", "cities", database.Cities.Length),
            ("world_cities", "links", database.TeleportLinks.Length),
            ("items_shops_catalog", "items", database.Items.Length),
            ("magic_options_catalog", "options", database.MagicOptions.Length),
            ("world_npcs", "npcs", database.NpcSpawns.Length),
            ("world_mobs", "mobs", database.Mobs.Length),
            ("world_mobs", "spawns", database.Cities.Sum(city => database.GetCityMobSpawns(city.id).Count)),
            ("worldmap_authentic", "icons", map.icons.Length),
            ("worldmap_authentic", "guideMonsters", map.guideMonsters.Length),
            ("quests_catalog", "quests", database.Quests.Length),
            ("menu_systems_catalog", "collectionBooks", database.CollectionBooks.Length),
            ("menu_systems_catalog", "fortresses", database.Fortresses.Length),
            ("menu_systems_catalog", "craftRecipes", database.CraftRecipes.Length),
            ("menu_systems_catalog", "itemMallEntries", database.ItemMallEntries.Length),
            ("reverse_return_points", "points", database.ReverseReturnPoints.Length),
            ("skills_catalog", "skills", database.Skills.Length),
        ];
        Assert.All(lists, list => Assert.Equal((list.file, list.list, written[list.file].GetProperty(list.list).GetArrayLength()), list));

        int wares = written["items_shops_catalog"].GetProperty("shops").EnumerateArray()
            .SelectMany(shop => shop.GetProperty("tabs").EnumerateArray()).Sum(tab => tab.GetProperty("goods").GetArrayLength());
        Assert.Equal(wares, database.Shops.Sum(shop => shop.tabs.Sum(tab => tab.goods.Length)));
        Assert.All(written["menu_systems_catalog"].GetProperty("tabletFormulas").EnumerateArray(),
            tablet => Assert.NotNull(database.GetTabletFormula(tablet.GetProperty("tabletCode").GetString())));
    }

    /// <summary>The builder leaves out what the game's records begin with, and has records of its own: theirs must begin with the same.</summary>
    [Fact]
    public void WhatTheFilesLeaveOutTheGameAssumes()
    {
        const BindingFlags fields = BindingFlags.Public | BindingFlags.Instance;
        var known = new HashSet<(Type, Type)>();
        var wrong = new List<string>();
        var roots = typeof(QelDatabase).Assembly.GetTypes().Where(type => type.Name.EndsWith("Json") && type.GetFields(fields).Length > 0).ToArray();
        foreach (var written in typeof(GameData.Catalogs).GetNestedTypes(BindingFlags.NonPublic))
            foreach (var read in roots.Where(root => IsReaderOf(written, root))) Compare(written, read);
        Assert.Empty(wrong);
        Assert.True(known.Count > 30);

        static Type Entry(Type type) => type.GetElementType() ?? type.GetGenericArguments().FirstOrDefault(type);

        static bool IsReaderOf(Type written, Type read) => written.GetFields(fields) is { Length: > 0 } all
            && all.All(f => read.GetField(f.Name) is { } other
                && Entry(f.FieldType).GetFields(fields).All(part => Entry(other.FieldType).GetField(part.Name) != null));

        void Compare(Type written, Type read)
        {
            if (!known.Add((written, read))) return;
            object own = Activator.CreateInstance(written)!, game = Activator.CreateInstance(read)!;
            foreach (var field in written.GetFields(fields))
            {
                var (other, entry) = (read.GetField(field.Name)!, Entry(field.FieldType));
                if (entry == field.FieldType && !Equals(field.GetValue(own), other.GetValue(game))) wrong.Add($"{read.Name}.{field.Name}");
                if (entry != field.FieldType && entry.IsClass && entry != typeof(string)) Compare(entry, Entry(other.FieldType));
            }
        }
    }
}
