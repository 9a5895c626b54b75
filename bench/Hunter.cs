using Client;
using Gallery;
using GameData;

namespace Bench;

/// <summary>
/// What a hunt brought. Kills are counted by what they taught, in ordinary monsters of his first level; Fighting = seconds with somebody at his
/// heels; Seconds = all of them.
/// </summary>
record Hunt(double Kills, double Fighting, int Potions, long Gold, int Deaths, double Seconds)
{
    /// <summary>What the potions cost.</summary>
    public long Spent { get; init; }
}

/// <summary>
/// One fight: whether he lives, how long it took, what he drank, the smallest part of his health that he had left, and what his foe has at the end.
/// </summary>
record Duel(bool IsAlive, double Seconds, int Potions, float LeastHealth)
{
    public float FoeHealth;

    /// <summary>The part of a full life that the worst blow took.</summary>
    public float Strongest;
}

/// <summary>A hero of some mastery in the running world, without a picture, whom the Auto Bot leads among monsters of exactly his level.</summary>
sealed partial class Hunter : IDisposable
{
    const double Frame = 0.03;
    const double Fright = 3.5;   // seconds, until who looks on helps him up
    const int Plenty = 1_000_000, PackRadius = 58;

    readonly Host _host;
    readonly Fighter _fighter;
    readonly QelMobDef _prey;
    readonly int _health, _mana;

    static QelWorldManager World => QelWorldManager.Instance;
    public QelSavedCharacter Hero { get; private set; } = null!;

    /// <summary>His player sleeps, and nobody helps him up: the bot doesn't. Else he chooses to go on where he fell.</summary>
    public bool IsAlone { get; init; }

    /// <param name="fighter">Who he is.</param>
    /// <param name="prepare">Changes the hero before he enters the world.</param>
    /// <param name="host">Where he is seen; without one nobody looks.</param>
    public Hunter(Fighter fighter, Action<QelSavedCharacter>? prepare = null, Host? host = null)
    {
        _host = host ?? Host.Headless();
        Rng.Source = new Random(100 * fighter.Plan.Mastery + fighter.Level).NextDouble;   // each has luck of his own
        _fighter = fighter;
        GameStart.Prepare();
        _prey = FindPrey();
        (_health, _mana, _, _) = Supplies.Usual(fighter.Level);
        SampleHero.Enter(() =>
        {
            Hero = Create();
            prepare?.Invoke(Hero);
            return Hero;
        });
        _host.Until(() => SampleHero.HasArrived);
        World.PlayerCtrl.SetCombatAssistActive(true);
    }

    /// <summary>The kind whose level is next to the hero's, or that was asked for, as strong as the curve wants one of his.</summary>
    QelMobDef FindPrey()
    {
        int level = _fighter.Level, home = _fighter.Race == 0 ? 1 : 20;
        Mob[] all = [.. Monsters.All.Where(mob => mob.Roams && mob.runSpeed > 1 && (mob.City == home || mob.level > 20))];
        var next = Asked.Of(all, mob => mob.id).MinBy(mob => Math.Abs(mob.level - level))!;
        var (kind, plain) = (QelWorldDatabase.Instance.GetMob(next.id)!, Monsters.Plain(level));
        float share = (float)next.maxHp / Monsters.Plain(next.level).maxHp;   // who shrugs off blows or heals himself has less
        kind.level = level;
        kind.maxHp = (int)(plain.maxHp * share);
        kind.minAtk = plain.minAtk;
        kind.maxAtk = plain.maxAtk;
        kind.phyDef = plain.phyDef;
        kind.magDef = plain.magDef;
        kind.hitRate = plain.hitRate;
        kind.parryRate = plain.parryRate;
        (kind.exp, kind.goldDrop) = (plain.exp, plain.goldDrop);
        foreach (var skill in kind.skills) if (skill.minAtk > 0) (skill.minAtk, skill.maxAtk) = (plain.minAtk, plain.maxAtk);
        return kind;
    }

    QelSavedCharacter Create()
    {
        var (plan, level) = (_fighter.Plan, _fighter.Level);
        var pack = QelWorldDatabase.Instance.GetCityMobSpawns(Monsters.Find(_prey.id)!.City).Where(spawn => spawn.mobId == _prey.id)
            .OrderBy(spawn => spawn.respawnSec).ThenByDescending(spawn => spawn.count).First();
        var hero = new QelSavedCharacter
        {
            characterName = "Bench", race = _fighter.Race, level = level, cityId = pack.cityId,
            strPoints = 20 + (1 + plan.Strong) * (level - 1), intPoints = 20 + (4 - plan.Strong) * (level - 1),
            hasWorldPos = true, posX = pack.pos[0], posY = pack.pos[1], posZ = pack.pos[2],
            inventory = [new() { itemId = _health, count = Plenty }, new() { itemId = _mana, count = Plenty }],
            autoHuntBasicAttack = true, autoHuntPartyRange = true, autoLootPotion = false,
            autoAttackSkillIds = [.. _fighter.Attacks.OrderBy(skill => skill.cooldownMs).Take(BotSlots.Count).Select(skill => skill.id)],
            autoSupportSkillIds = [.. _fighter.Known.Where(skill => skill.skillType is "buff" or "imbue" or "heal"
                && skill.subKind is not ("wall" or "teleport" or "stealth")).Select(skill => skill.id)],
        };
        foreach (int mastery in new[] { plan.Mastery, plan.Also }) if (mastery > 0) hero.masteries.Add(new() { masteryId = mastery, level = level });
        hero.learnedSkillIds.AddRange(_fighter.Known.Select(skill => skill.id));
        foreach (var item in _fighter.Worn)
            WornItems.IdAt(hero, item.slot != "ring" ? item.slot : hero.ring1ItemId == 0 ? EquipSlot.Ring1 : EquipSlot.Ring2) = item.id;
        QelWorldDatabase.Instance.EnsureCharacterWorldInitialized(hero);
        return hero;
    }

    int Drunk => Missing(_health) + Missing(_mana);
    long Spent => Cost(_health) + Cost(_mana);
    int Missing(int potion) => Plenty - Supplies.Count(Hero.inventory, potion);
    long Cost(int potion) => (long)Missing(potion) * QelWorldDatabase.Instance.GetItem(potion)!.price;

    /// <summary>Skill experience also comes at the highest level.</summary>
    double Learned => (double)Hero.sp * RewardRules.SpExpPerPoint + Hero.spExp;

    /// <param name="seconds">In the world; who is alone comes back as soon as he falls.</param>
    /// <param name="mayGrow">
    /// He rises in level, and monsters come back in higher ranks. Without, all stays as it began: ranks would need days to even out.
    /// </param>
    /// <param name="look">Called in every frame.</param>
    public Hunt HuntFor(double seconds, bool mayGrow = false, Action? look = null)
    {
        double learned = Learned, fighting = 0, clock = 0, fell = 0;
        int drunk = Drunk, deaths = 0;
        long gold = Hero.gold, spent = Spent;
        bool wasDead = World.Stats.IsDead;
        for (; clock < seconds && !(wasDead && IsAlone); clock += Frame)
        {
            _host.Frame(Frame);
            if (!mayGrow) Hold();
            look?.Invoke();
            if (World.ActiveMobs.Exists(static monster => IsAround(monster) && monster.IsEngaged)) fighting += Frame;
            bool isDead = World.Stats.IsDead;
            if (isDead && !wasDead) (deaths, fell) = (deaths + 1, clock);
            if (isDead && !IsAlone && clock >= fell + Fright) World.RespawnAtCurrentSpot();
            wasDead = isDead;
        }
        return new((Learned - learned) / Math.Round(0.1 * _prey.exp), fighting, Drunk - drunk, Hero.gold - gold, deaths, clock)
        {
            Spent = Spent - spent
        };
    }

    /// <summary>Thieves stop him on the road, where nobody else is.</summary>
    public Duel Meet(int stars, double longest)
    {
        _host.Seconds(1, Frame);
        World.JobTrade.BeginPendingJobWave(QelJobTradeSystem.JobTrader, stars, "");
        return Fight(longest, static () => World.JobTrade.CountActiveJobMobs(JobRole.Ambusher) == 0,
            static monster => monster.JobNpcRole != JobRole.None);
    }

    /// <summary>A boss finds him, or somebody of another rank.</summary>
    public Duel Meet(QelMobDef kind, double longest, int grade = QelMonsterGrade.UniqueBoss)
    {
        var boss = Call(kind, grade);
        var fight = Fight(longest, () => boss.IsDead, monster => monster == boss || monster.IsBossSummon);
        return fight with { FoeHealth = (float)boss.CurrentHp / boss.EffectiveMaxHp };
    }

    /// <param name="place">Without one it comes from near him.</param>
    QelMonsterAI Call(QelMobDef kind, int grade = QelMonsterGrade.UniqueBoss, Vector3? place = null)
    {
        _host.Seconds(1, Frame);
        var home = place ?? World.PlayerGo.Position + new Vector3(0, 0, 40);
        home.Y = QelWorldManager.SampleTerrainY(home, home.Y, terrainOnly: true);
        var node = QelDatabase.Instance.Catalog.GetModelPrefab(kind.bsr)!.Instantiate();
        node.SetLocalPose(home, Quaternion.Identity);
        var boss = node.Add<QelMonsterAI>();
        boss.Init(kind, home, 0, World.WorldNameplateLayer, grade, 0, "", null);
        World.ActiveMobs.Add(boss);
        boss.NotifyAggroOnly(World.PlayerGo);
        return boss;
    }

    /// <summary>Tells how it went until they or he lay there, or the time was over.</summary>
    Duel Fight(double longest, Func<bool> isWon, Func<QelMonsterAI, bool> isFoe)
    {
        int drunk = Drunk;
        double clock = 0;
        float least = 1, strongest = 0, before = Hero.hp, whole = Hero.maxHp;
        World.Stats.OnStatsChanged += Feel;   // after each blow
        for (; clock < longest && !World.Stats.IsDead && !isWon(); clock += Frame)
        {
            foreach (var monster in World.ActiveMobs) if (monster && !isFoe(monster)) monster.Node.SetActive(false);
            before = Hero.hp;
            _host.Frame(Frame);
            least = MathF.Min(least, Hero.hp / Hero.maxHp);
        }
        World.Stats.OnStatsChanged -= Feel;
        return new(!World.Stats.IsDead, clock, Drunk - drunk, least) { Strongest = strongest };

        void Feel()
        {
            if (Hero.maxHp == whole) strongest = MathF.Max(strongest, (before - Hero.hp) / whole);   // else a blessing began or ended
            (before, whole) = (Hero.hp, Hero.maxHp);
        }
    }

    static bool IsAround(QelMonsterAI monster) => monster && !monster.IsDead && monster.Node.IsActive;

    void Hold()
    {
        Hero.exp = 0;
        if (Hero.level < 3) Hero.berserkPoints = 0;   // two levels are over before the first rage
        foreach (var monster in World.ActiveMobs)
            if (IsAround(monster) && !monster.IsEngaged && !monster.IsUniqueBoss && monster.JobNpcRole == JobRole.None
                && monster.SpawnGrade != QelMonsterGrade.Normal)
                monster.Init(monster.Def, monster.Home, PackRadius, null, QelMonsterGrade.Normal, monster.RespawnSec, "", null);
    }

    public void Dispose() => _host.Dispose();
}
