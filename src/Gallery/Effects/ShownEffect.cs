/*
 * Repeats one catalog effect on the figure whose node carries this component; that node needs a
 * QelCharacterAssembler. The public Play removes the old effect and works out when to spawn, so
 * that the chosen moment falls exactly at the end of the lead. Tick waits for that time, spawns
 * through the private Play, and starts over after a pause once the effect is gone. Words found in
 * the path decide where the effect sits, whether it loops and whether Fly moves it.
 */
using Client;

namespace Gallery;

/// <summary>Plays one effect of the catalog on somebody, again and again, where the game would show it.</summary>
sealed class ShownEffect : Component
{
    const float Hip = 8.5f, Head = 19.5f, OverName = 26.5f;

    /// <summary>Where the game shows what it does not show on the ground.</summary>
    static readonly (string Word, float Height)[] Heights =
    [
        ("hiteffect/", Hip), ("ganggi_damage", Hip), ("shield_motion", Hip), ("trade_safemode", OverName), ("trade_offensive", OverName),
        ("trade_", Hip), ("_hwan", Hip), ("manadrain_a", 5),
        ("manadrain_b", 10), ("detect", 9.8f), ("cold_snow_b", 10), ("light_charged", 10), ("light_shock", 10), ("juhwa_hit", 10),
            ("hpheal_effect_b", 9.8f),
        ("barrier_keep", 9.8f), ("pierce_shoot", 10.5f), ("roundarea_shoot", 9.5f), ("knockdown_wait", 9), ("dark_blaze_b", 5), ("dark_toxin_b", 5),
        ("dark_decadent_b", 5), ("warlock_raze", 5), ("_motion", 0), ("hit_4_dust", 0),
        ("icing", 0), ("_root", 0), ("stone", 0), ("stun", Head), ("panic", Head), ("confusion", Head), ("blind", Head),
        ("myopia", Head), ("hide", Head), ("temptation", Head), ("sleep", Head), ("_mark_", Head), ("status_bad", Hip), ("status_dark", Hip),
    ];

    /// <summary>
    /// A path may match several lists. A match in any of the four makes the effect loop; AtHand
    /// goes before OnWeapon when the place is chosen.
    /// </summary>
    static readonly string[] AtHand = ["own_hand", "gigongta_motion", "motion_shoot", "motion_ready", "range_motion"],
        OnWeapon = ["raretype", "enchant_a", "special_force"], InFlight = ["own_bolt", "bolt_a", "bolt_b", "shoot_", "force_bow", "blood_bolt",
            "gigongsul_ice", "juhwa_shot", "hpheal_line",
            "staff_base", "harp_base", "lighting_c", "_focus_", "return_sword", "wand_shot", "swordforce_shot", "mirage_bow"],
        Lasting = ["status_bad", "status_dark", "cast_foot", "own_cast", "own_buff", "_keep", "returnscroll.", "item_drop",
            "rareshield", "enchantshield", "bingpan_ice", "trade_", "force_oura"];

    const float PauseSeconds = 0.4f;

    public string Path = "";
    /// <summary>
    /// Seconds since the last spawn, pauses included; Fly derives the place from it.
    /// </summary>
    public float Age { get; private set; }

    Node? _effect;
    /// <summary>
    /// Time on the clock from which the next spawn is due.
    /// </summary>
    double _again;

    /// <summary>In so many seconds it will be at its best, or at that share of its time.</summary>
    public void Play(string path, float lead, float? share = null)
    {
        Destroy(_effect);
        (Path, _effect) = (path, null);
        // An empty path means silence. It has to leave before MomentOf, which looks the path up in
        // the catalog.
        if (path.Length == 0) return;
        // With a lead of 4, a hit is at its best after 0.6 * 0.26 = 0.156 seconds and so starts in
        // 3.844; a lasting effect needs 1.08 and starts in 2.92. Effects of different length thus
        // peak together.
        _again = Clock.Now + lead - MomentOf(share);
    }

    float MomentOf(float? share)
    {
        // Other effects last as long as their slowest emitter: delay 0.5, emitLife 2 and life 1
        // give 0.5 + 1.2 + 1 = 2.7 seconds. A negative emitLife counts as 0. The cap of 3.9 below
        // keeps the start from falling before now when the lead is 4.
        float seconds = Lasts
            ? 2.4f : IsHit ? 0.6f : QelWorldDatabase.Instance.GetEfp(Path)!.emitters.Max(em => em.delay + MathF.Max(em.emitLife * 0.6f, 0) + em.life);
        return (share ?? (IsHit ? 0.26f : 0.45f)) * MathF.Min(seconds, 3.9f);
    }

    bool IsHit => Path.StartsWith("hiteffect/", StringComparison.Ordinal);
    bool Lasts => Has(Path, Lasting) || Has(Path, AtHand) || Has(Path, OnWeapon) || Has(Path, InFlight);

    protected override void Destroyed() => Destroy(_effect);

    static bool Has(string path, string[] words) => words.Any(path.Contains);

    protected override void Tick()
    {
        Age += Clock.Delta;
        // While the effect lives the time is pushed ahead every frame, so the pause counts from
        // the last frame in which it was seen.
        if (_effect)
        {
            if (Has(Path, InFlight)) Fly();
            _again = Clock.Now + PauseSeconds;
        }
        else if (Clock.Now >= _again && Path.Length > 0)
        {
            Age = 0;
            _effect = Play();
            // When nothing was spawned, the next try waits five seconds instead of coming with the
            // next frame.
            if (!_effect) _again = Clock.Now + 5;
        }
    }

    /// <summary>To the right and from the left again.</summary>
    void Fly()
    {
        // A crossing of 22 units at 26 a second takes about 0.85 seconds; at age 0.5 the effect is
        // at 13 - 11 = 2 to the right.
        _effect!.Position = Node.Position + new Vector3(Age * 26 % 22 - 11, 11, -4);
        _effect.Rotation = Angles.LookRotation(Vector3.UnitX);
    }

    Node? Play()
    {
        var figure = Node.Need<QelCharacterAssembler>();
        var tint = new Color(0.5f, 0.9f, 1);
        // The && binds first: a weapon effect needs a blade to be found, a hand effect does not. A
        // weapon effect without a blade is placed by height below.
        if (Has(Path, OnWeapon) && figure.TryGetWeaponBladeSegment(false, out var weapon, out var hilt, out var tip) || Has(Path, AtHand))
        {
            bool isHand = Has(Path, AtHand);
            var on = isHand ? figure.GetHandTransform(false) : figure.GetWeaponOrHandTransform(false);
            var go = QelEfpRuntime.SpawnPhaseEfpHandle(Path, on.Position, on.Rotation, tint, 3, on, attachToBone: true, loopUntilExpiry: true);
            if (go && !isHand && figure.TryGetWeaponBladeSegment(false, out _, out var from, out var to))
                go.Need<QelEfpGraphInstance>().SetBladeSpan(from, to);
            return go;
        }
        // The first match wins, so narrow words must stand before wide ones: "status_bad_stun"
        // meets "stun" first and gets 19.5, not the 8.5 of "status_bad". Without a match the
        // default tuple gives 0, the ground.
        float height = Array.Find(Heights, known => Path.Contains(known.Word)).Height;
        return QelEfpRuntime.SpawnPhaseEfpHandle(Path, Node.Position + new Vector3(0, height, 0), Quaternion.Identity, tint,
            IsHit ? 0.72f : Lasts ? 3 : 0, IsHit ? null : Node, loopUntilExpiry: Lasts);
    }
}
