using Client;
using Gallery;

namespace Bench;

/// <summary>
/// The heroes who are saved on this machine hunt with the Auto Bot, for two hours in each of three lands or four that suit their level, and no
/// monster holds them up for ten minutes. Nothing of theirs is changed, and a night is over when its hero falls. `HeroHunts 1303` sends them to that
/// kind alone.
/// </summary>
sealed class HeroHunts : ITopic
{
    const int Hours = 2;
    const double Usual = 5;   // minutes with a giant

    /// <summary>Kinds that heal themselves, throw their hunters or live between rocks, and from which level to which they are hunted.</summary>
    static readonly (int Kind, int From, int To)[] Prey =
    [
        (1303, 20, 45), (1370, 20, 45), (1331, 20, 45),
        (1340, 46, 80), (1352, 46, 80), (1308, 46, 80), (1362, 46, 80),
    ];

    public void Run(Table table)
    {
        string saved = Path.Combine(DataFiles.SystemFolder("Orvane"), "qel_profiles.json");   // as the game keeps them
        if (!File.Exists(saved))
        {
            Console.WriteLine("  Nobody is saved on this machine.");
            return;
        }
        double longest = 0;
        int nights = 0, early = 0;
        Console.WriteLine($"  {"",-44}{"kills",6}{"fell at",9}{"gold",11}   longest without a kill, longest with one monster");
        foreach (var (kind, from, to) in Asked.Of(Prey, prey => prey.Kind))
            foreach (var hero in FieldJson.Read<QelSaveAccountStore>(File.ReadAllBytes(saved))!.characters)   // fresh ones each time
            {
                if (hero.level < from || hero.level > to) continue;
                var log = Hunt(hero, kind);
                longest = Math.Max(longest, log.Held.Seconds);
                nights++;
                early += log.Deaths;
            }
        table.Figure("minutes that one monster held a hero", Usual, longest / 60, "min");
        LongHunt.JudgeNights(table, nights, early);
    }

    static HuntLog Hunt(QelSavedCharacter hero, int kind)
    {
        const double Frame = 0.03;
        using var host = Host.Headless();
        GameStart.Prepare();
        var data = QelWorldDatabase.Instance;
        var pack = data.Cities.SelectMany(city => data.GetCityMobSpawns(city.id)).Where(spawn => spawn.mobId == kind).MinBy(spawn => spawn.grade)!;
        (hero.cityId, hero.hasWorldPos) = (pack.cityId, true);
        hero.posX = pack.pos[0];
        hero.posY = pack.pos[1];
        hero.posZ = pack.pos[2];
        (hero.jobSuitId, hero.activeTransportItemId) = (0, 0);   // thieves are no prey
        hero.autoBuyPotions = true;   // as whoever goes to bed wants it
        SampleHero.Enter(() => hero);
        host.Until(() => SampleHero.HasArrived);
        var world = QelWorldManager.Instance;
        world.PlayerCtrl.SetCombatAssistActive(true);

        long gold = hero.gold;
        var log = new HuntLog(world);
        double clock = 0;
        for (; clock < Hours * 3600 && log.Deaths == 0; clock += Frame)
        {
            host.Frame(Frame);
            log.Note(Frame);
        }
        log.End();
        string who = $"{hero.characterName} ({hero.level}), {world.CurrentCity.name}, {data.GetMob(kind)!.name}";
        string fell = log.Deaths > 0 ? $"{TimeSpan.FromSeconds(clock):h\\:mm}" : "–";
        Console.WriteLine($"  {who,-44}{log.Kills,6}{fell,9}{hero.gold - gold,11:N0}   {log.Idle}, {log.Held}");
        return log;
    }
}
