/*
 * Stands a row of monsters up beside one dressed hero and offers buttons that change their light,
 * quality, pose or condition. Meet is the hub: the land, paging and quality buttons hand it an
 * array of kinds, and it replaces the contents of _monsters, which the pose, blow and status
 * buttons then act on. It also passes each newcomer through Freeze, which switches the AI
 * component off. Strike sets the time that IsReady waits for.
 */
using Client;

namespace Gallery;

/// <summary>Monsters around a hero, first those of the first levels: in the light of every hour, at every quality, and struck.</summary>
sealed class FirstMonsters : FigureStage
{
    const int LastLevel = 10;

    /// <summary>
    /// Dusk and Night copy Noon and override parts of it, so Noon must stay first in this
    /// declaration. A change to Noon reaches whatever they leave out: FogStart 450, for example,
    /// holds at all three hours.
    /// </summary>
    static readonly HourLight Noon = new()
    {
        SunDirection = new(-0.72f, 0.52f, -0.45f), SunColor = new(1, 0.85f, 0.62f), SunStrength = 2.9f, SkyLight = new(0.66f, 0.78f, 0.98f),
        SideLight = new(0.76f), GroundLight = new(0.66f, 0.62f, 0.48f), AmbientStrength = 1, Zenith = new(0.16f, 0.43f, 0.8f),
        Horizon = new(0.64f, 0.82f, 0.93f), FogColor = new(0.72f, 0.82f, 0.91f), FogStart = 450, FogEnd = 9000, Contrast = 0.08f,
    }, Dusk = Noon with
    {
        SunDirection = new(-0.8f, 0.13f, -0.55f), SunColor = new(1, 0.5f, 0.26f), SunStrength = 1.7f, SkyLight = new(0.56f, 0.54f, 0.8f),
        SideLight = new(0.68f, 0.54f, 0.62f), GroundLight = new(0.44f, 0.38f, 0.46f), AmbientStrength = 1.15f, FogColor = new(0.62f, 0.46f, 0.54f),
        Night = 0.5f,
    }, Night = Noon with
    {
        SunDirection = new(0.55f, 0.65f, -0.35f), SunColor = new(0.7f, 0.8f, 1), SunStrength = 0.28f, SkyLight = new(0.46f, 0.53f, 0.72f),
        SideLight = new(0.42f, 0.46f, 0.6f), GroundLight = new(0.35f, 0.36f, 0.45f), AmbientStrength = 0.34f, Zenith = new(0.05f, 0.08f, 0.2f),
        Horizon = new(0.22f, 0.26f, 0.44f), FogColor = new(0.17f, 0.21f, 0.37f), Contrast = 0.06f, Exposure = 0.25f, Night = 1,
    };

    readonly List<QelMonsterAI> _monsters = [];
    QelMobDef[] _kinds = [];
    int _chosen, _seen;
    double _best;

    /// <summary>Pictures of a blow are taken while it is seen.</summary>
    public override bool IsReady => Clock.Now >= _best;

    protected override void Furnish()
    {
        DressAs(Figure(default, 0), QelRace.China, QelGender.Female, "clothes_01", Item("china/weapon/sword_01.bsr"));
        Meet(First("_CH_"));
        Step("east", () => Meet(First("_CH_")));
        Step("west", () => Meet(First("_EU_")));
        Step("six more", () =>
        {
            var others = QelWorldDatabase.Instance.Mobs.Where(mob => mob.level > LastLevel).OrderBy(mob => mob.level).ToArray();
            // With 20 others, the presses show 0 to 5, 6 to 11, 12 to 17 and then just 18 and 19.
            // _seen becomes 24 % 20 = 4, so the next round begins at another offset.
            Meet([.. others.Skip(_seen).Take(6)]);
            _seen = (_seen + 6) % others.Length;
        });
        Step("noon", () => Light(Noon));
        Step("dusk", () => Light(Dusk));
        Step("night", () => Light(Night));
        foreach (int level in new[] { 0, 1, 3, 5 }) Step($"quality {level}", () =>
        {
            // The level is set before Meet runs, so that the same kinds are made anew under it.
            Quality.Current.Level = level;
            Meet(_kinds);
        });
        Step("next one", () => Near(_chosen + 1));
        Step("close", () => Look(_monsters[_chosen].Node.Position + new Vector3(0, 6, 0), 24, 4));
        // Adds a quarter turn at each press: from the 30 degrees given by Meet to 120, then 210.
        Step("its other side", () => _monsters[_chosen].Node.LocalAngles += new Vector3(0, 90, 0));
        foreach (var (clip, moment) in new[] { ("run", 0.2f), ("attack01", 0.4f), ("die", 0.9f) })
            Step(clip, () => _monsters.ForEach(monster => Freeze(monster, clip, moment)));
        Step("hit", () => Strike(false));
        Step("critical", () => Strike(true));
        foreach (string status in new[] { "stun", "sleep", "blind", "fear" })
            Step(status, () => _monsters.ForEach(monster => monster.ApplyStatusEffect(status, 5, Figures[0].Node)));
        // Judges whichever monsters stand there when the question is asked: at least one must be
        // under 0.7 in stature, and none above 1 or met at a height of 9 or more.
        Check("small ones are struck low and bleed little", () => _monsters.Exists(monster => monster.Stature < 0.7f)
            && _monsters.TrueForAll(monster => monster.Stature <= 1 && monster.MetFrom(default).Y < 9));
    }

    static QelMobDef[] First(string land) =>
        Array.FindAll(QelWorldDatabase.Instance.Mobs, mob => mob.level <= LastLevel && mob.code.Contains(land, StringComparison.Ordinal));

    void Meet(QelMobDef[] kinds)
    {
        _kinds = kinds;
        foreach (var old in _monsters) EngineObject.Destroy(old.Node);
        _monsters.Clear();
        foreach (var kind in kinds)
        {
            // Count is read before the monster is added and so serves as its index: six of them
            // stand at x = -34, -17, 0, 17, 34 and 51.
            var place = new Vector3((_monsters.Count - 2) * 17, 0, 4);
            var monster = Stand(kind.bsr, place, 30).Add<QelMonsterAI>();
            monster.Init(kind, place, 20, null, QelMonsterGrade.Normal, 10, "", null);
            _monsters.Add(monster);
            Freeze(monster, "stand");
        }
        Figures[0].Node.Position = new(-8, 0, -12);
        Look(new(4, 6, 0), 92, 26);
    }

    static void Freeze(QelMonsterAI monster, string clip, float moment = 0)
    {
        // With the component off, its own ticking does not pick another clip over this one. The
        // model must know the clip, since a null from FindClip throws on the next line. The moment
        // is a share of the clip's length: 0.4 is two fifths of the way in.
        monster.IsEnabled = false;
        var (player, name) = (monster.Node.Need<ClipPlayer>(), monster.Node.Need<QelModelMetadata>().FindClip(clip)!.Name);
        player.Play(name);
        player.State(name)!.NormalizedTime = moment;
    }

    void Near(int which)
    {
        // Wraps round at the end of the row: with six monsters, 5 + 1 gives 6 % 6 = 0.
        _chosen = which % _monsters.Count;
        Freeze(_monsters[_chosen], "stand");
        Look(_monsters[_chosen].Node.Position + new Vector3(0, 6, 0), 38, 9);
    }

    void Strike(bool isCritical)
    {
        // IsReady stays false for 0.12 of clock time from here, so a picture shows the blow under
        // way and not its first instant.
        _best = Clock.Now + 0.12;
        foreach (var monster in _monsters) monster.TakeDamage(1, isCritical, Figures[0].Node);
    }
}
