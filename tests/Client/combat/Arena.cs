namespace Client.Tests;

/// <summary>An empty field with a hero of level 1, a sword in his hand, and as many monsters as a test wants. He looks north.</summary>
sealed class Arena : IDisposable
{
    const string Weapons = """{"items":[{"id":1,"code":"SWORD","slot":"weapon","typeId4":2,"range":6},{"id":2,"code":"SHIELD","slot":"shield"}]}""";
    const string BasicAttack = """{"id":1,"code":"SKILL_CH_SWORD_BASE_01","reqWeapon1":255,"cooldownMs":1000,"dmgFactorPct":100}""";

    readonly CatalogWorld _catalogs;

    public readonly QelWorldManager World;
    public QelCombatSystem Combat => World.Combat;
    public QelSavedCharacter Hero => World.Stats.CharData;

    /// <param name="skills">Rows of the skill catalog. They begin with id 2.</param>
    public Arena(params string[] skills)
    {
        _catalogs = new(("items_shops_catalog", Weapons), ("skills_catalog", $$"""{"skills":[{{string.Join(',', [BasicAttack, .. skills])}}]}"""));
        World = BareWorld.With(new() { weaponId = 1 });
        (Hero.hp, Hero.mp) = (Hero.maxHp, Hero.maxMp);
    }

    public QelMonsterAI Monster(float ahead, int hp = 1000) => Monster(ahead, new QelMobDef { maxHp = hp, level = 1 });

    public QelMonsterAI Monster(float ahead, QelMobDef kind)
    {
        var monster = new Node("Monster") { Position = new(0, 0, -ahead) }.Add<QelMonsterAI>();
        monster.Init(kind, monster.Node.Position, 0, null, 0, 10, "", null);
        World.ActiveMobs.Add(monster);
        return monster;
    }

    public void Seconds(double duration) => Host.Current!.Seconds(duration, 0.02);

    public void Dispose() => _catalogs.Dispose();
}
