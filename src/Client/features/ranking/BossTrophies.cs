namespace Client;

/// <summary>The unique bosses whom a hero has beaten. Each is worth a point for every ten of its levels, each time.</summary>
sealed class BossTrophies(QelSavedCharacter hero)
{
    const int LevelsPerPoint = 10, Named = 2;

    static List<QelBossTrophy> Won => QelSaveProfileStore.Store.bossTrophies;

    readonly (QelMobDef Boss, int Times)[] _beaten =
        [.. from trophy in Won where trophy.characterName == hero.characterName
            let boss = QelWorldDatabase.Instance.GetMob(trophy.mobId) where boss != null orderby boss.level descending select (boss, trophy.times)];

    public int Points => _beaten.Sum(won => won.Times * Math.Max(won.Boss.level / LevelsPerPoint, 1));
    public string Famous => _beaten.Length == 0 ? "Chưa hạ Boss" : string.Join(" • ", _beaten.Take(Named).Select(won => won.Boss.name));

    public static void Add(QelSavedCharacter hero, QelMobDef boss)
    {
        var trophy = Won.Find(one => one.characterName == hero.characterName && one.mobId == boss.id);
        if (trophy == null) Won.Add(trophy = new() { characterName = hero.characterName, mobId = boss.id });
        trophy.times++;
    }
}
