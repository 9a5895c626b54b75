namespace Client;

/// <summary>The unique bosses whom a hero has beaten. Each is worth a point for every ten of its levels, each time.</summary>
sealed class BossTrophies(QelSavedCharacter hero)
{
    const int LevelsPerPoint = 10, Named = 2;

    readonly (QelMobDef Boss, int Times)[] _beaten =
    [
        .. from boss in QelWorldDatabase.Instance.Mobs
           where boss.rarity == QelMonsterGrade.UniqueBoss
           let times = Math.Max(Find(hero, boss)?.times ?? 0, AskedFor(hero, boss))
           where times > 0
           orderby boss.level descending
           select (boss, times),
    ];

    public int Points => _beaten.Sum(won => won.Times * Math.Max(won.Boss.level / LevelsPerPoint, 1));
    public string Famous => _beaten.Length == 0 ? "Chưa hạ Boss" : string.Join(" • ", _beaten.Take(Named).Select(won => won.Boss.name));

    static QelBossTrophy? Find(QelSavedCharacter hero, QelMobDef boss) =>
        QelSaveProfileStore.Store.bossTrophies.Find(trophy => trophy.characterName == hero.characterName && trophy.mobId == boss.id);

    /// <summary>By quests that he has finished: they tell of those whom he beat before anybody counted.</summary>
    static int AskedFor(QelSavedCharacter hero, QelMobDef boss) => QelWorldDatabase.Instance.Quests
        .Where(quest => quest.targetMobId == boss.id && hero.ProgressOf(quest.id)?.state == QuestState.Done).Sum(quest => quest.targetCount);

    public static void Add(QelSavedCharacter hero, QelMobDef boss)
    {
        var trophy = Find(hero, boss);
        if (trophy == null) QelSaveProfileStore.Store.bossTrophies.Add(trophy = new() { characterName = hero.characterName, mobId = boss.id });
        trophy.times++;
    }
}
