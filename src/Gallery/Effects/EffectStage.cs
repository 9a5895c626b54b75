using Client;

namespace Gallery;

/// <summary>
/// Every effect of the catalog, eight at a time on people where the game shows it; then a fight of twenty, and sixty effects at once.
/// EFFECT=cure in the environment begins with the first one that has this word in its path.
/// </summary>
sealed class EffectStage : FigureStage
{
    const int Across = 8;
    const float Apart = 24, LongestLead = 4;

    /// <summary>What comes together in a crowd, each on somebody else.</summary>
    static readonly string[] InFights =
    [
        "hiteffect/hit_1_cut_critical", "battle/status_bad_burn", "battle/status_bad_icing_on", "skill/own_heal_green", "skill/own_cast_fire",
        "hiteffect/hit_4_lightning_hit_a", "system/system_levelup", "skill/own_bolt_ice", "battle/status_bad_poison", "hiteffect/hit_2_redblood",
        "battle/status_bad_stun", "hiteffect/hit_4_fire_hit_a", "skill/own_buff_gold", "skill/own_hand_lightning", "hiteffect/hit_3_normal",
        "battle/status_bad_eshock", "system/item_hpotion", "hiteffect/hit_4_dark_hit_a", "skill/own_groundring_earth",
        "system/system_raretype_a_step3",
    ];

    readonly List<ShownEffect> _shown = [], _crowd = [];
    string[] _all = [];
    int _first;
    double _best;

    /// <summary>Pictures are taken when there is the most to see.</summary>
    public override bool IsReady => Clock.Now >= _best;

    protected override void Furnish()
    {
        _all = [.. QelWorldDatabase.Instance.Efps.Select(effect => effect.path).Order(StringComparer.Ordinal)];
        for (int i = 0; i < Across; i++)
        {
            var figure = Figure(Vector3.Zero, 0);
            DressAs(figure, QelRace.China, i % 2 == 0 ? QelGender.Male : QelGender.Female, "light_04", Item("china/weapon/sword_04.bsr"));
            _shown.Add(figure.Node.Add<ShownEffect>());
        }
        Step("next eight", () => Show(_first + Across));
        Step("moments of one", () => ShowMoments(_all[_first]));
        Step("next one", () => ShowMoments(_all[_first = (_first + 1) % _all.Length]));
        Step("next eighty", () => Show(_first + 10 * Across));
        Step("a fight of twenty", () => Fight(20));
        Step("sixty at once", () => Fight(60));
        Step("click and bursts", () =>
        {
            _best = Clock.Now + 0.15;
            for (int i = 0; i < 4; i++) QelVfxPlayer.SpawnMoveIndicator(new(i * 24 - 48, 0, -18));
            for (int i = 1; i < 4; i++) QelVfxPlayer.SpawnHitBurst(new(i * 24 - 36, 0, 0), new(1, 0.4f * i, 0.2f), 4 * i);
        });
        Step("from afar", () => Look(new(0, 9, 0), 260, 80));
        Check("each definition plays", () => _shown.TrueForAll(shown => shown.Age > 0));
        string word = Environment.GetEnvironmentVariable("EFFECT") ?? "";
        Show(Math.Max(Array.FindIndex(_all, path => path.Contains(word)), 0));
    }

    /// <summary>All stand together, and each has several effects that begin one after the other.</summary>
    void Fight(int effects)
    {
        Clear();
        for (int i = 0; i < Across; i++) Figures[i].Node.SetLocalPose(new(i % 4 * 15 - 22, 0, i / 4 * 18 - 9), Angles.Yaw(i / 4 * 180 + i * 9));
        for (int i = 0; i < effects; i++)
        {
            _crowd.Add(Figures[i % Across].Node.Add<ShownEffect>());
            _crowd[i].Play(InFights[i % InFights.Length] + ".efp", LongestLead - i * 0.13f % 1);
        }
        _best = Clock.Now + LongestLead;
        Look(new(0, 9, 0), 105, 42);
    }

    void Clear()
    {
        foreach (var shown in _shown) shown.Play("", 0);
        foreach (var shown in _crowd) EngineObject.Destroy(shown);
        _crowd.Clear();
        for (int i = 0; i < Across; i++) Figures[i].Node.SetLocalPose(new((i - (Across - 1) / 2f) * Apart, 0, 0), Angles.Yaw(20));
    }

    void Show(int first)
    {
        Clear();
        _first = first % _all.Length;
        for (int i = 0; i < Across; i++) _shown[i].Play(_all[(_first + i) % _all.Length], LongestLead);
        Arrange(1);
    }

    /// <summary>The same effect on everybody, each a step further.</summary>
    void ShowMoments(string path)
    {
        Clear();
        for (int i = 0; i < Across; i++) _shown[i].Play(path, LongestLead, (i + 0.4f) / Across);
        Arrange(0.5f);
    }

    /// <param name="share">How many of them are seen.</param>
    void Arrange(float share)
    {
        _best = Clock.Now + LongestLead;
        Console.WriteLine(string.Join("  ", _shown.Select(shown => shown.Path).Distinct()));
        Look(new(0, 10.5f, 0), Across * Apart * 0.78f * share, 30 * share);
    }
}
