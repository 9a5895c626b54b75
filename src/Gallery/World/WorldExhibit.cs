using Client;

namespace Gallery;

/// <summary>Shows things in the running world, with a hero made for it: town, people, monsters and HUD are the real ones.</summary>
abstract class WorldExhibit : Exhibit
{
    protected static QelWorldManager World => QelWorldManager.Instance;

    bool _isReady;

    public override bool IsReady => _isReady;

    protected sealed override void Show()
    {
        Page.Need<Canvas>().Sort = 10_000;
        SetHour(12);
        Routines.Start(Page, Await());
        SampleHero.Enter(Hero);
    }

    /// <summary>The same day for every run: pictures are taken by day, and under a known sky.</summary>
    /// <param name="hour">In the first town.</param>
    protected static void SetHour(int hour) => Clock.Source = new MovedTime(new DateTime(2026, 5, 1).AddHours(hour - 8) - new MachineTime().UtcNow);

    sealed class MovedTime(TimeSpan by) : TimeSource
    {
        static readonly MachineTime Machine = new();
        public override double Live => Machine.Live;
        public override DateTime UtcNow => Machine.UtcNow + by;
    }

    IEnumerator<Wait> Await()
    {
        while (!SampleHero.HasArrived) yield return Wait.Frame;
        AddLines();
        Step("hide the world", () => Camera.Main!.LayerMask = 0);   // HUD and windows alone are drawn many times faster
        Step("hide the screen", () => World.Hud.HudRoot.SetActive(false));
        ShowSteps();
        Arrived();
        _isReady = true;
    }

    protected virtual QelSavedCharacter Hero() => SampleHero.Create();

    /// <summary>Dressed and armed, at the first hunting ground before the town.</summary>
    protected static QelSavedCharacter HeroAfield(string weapon)
    {
        var hero = SampleHero.Create(level: 20);
        hero.chestItemId = Item("/light_04_ba.bsr");
        hero.legsItemId = Item("/light_04_la.bsr");
        hero.feetItemId = Item("/light_04_fa.bsr");
        hero.weaponId = Item(weapon);
        var place = QelWorldDatabase.Instance.GetCityMobSpawns(1).First(spawn => QelWorldDatabase.Instance.GetMob(spawn.mobId)!.rarity == 0).pos;
        hero.posX = place[0];
        hero.posY = place[1];
        hero.posZ = place[2];
        hero.hasWorldPos = true;
        return hero;
    }

    /// <summary>The first item whose model or code has this in it.</summary>
    protected static int Item(string words) => Array.Find(QelWorldDatabase.Instance.Items,
        item => item.bsr.Contains(words, StringComparison.Ordinal) || item.code.Contains(words, StringComparison.Ordinal))!.id;

    /// <summary>Steps and checks. The hero stands in the world already.</summary>
    protected abstract void AddLines();

    protected virtual void Arrived()
    {
    }
}
