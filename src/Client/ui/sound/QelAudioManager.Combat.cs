/*
 * Picks the recording for weapon swings, hits, shield blocks and footsteps. A weapon type leads to
 * a set of file names, the kind of blow picks one list of that set, and TryPlayRandomInTiers plays
 * one file of the list that exists. Blocks and berserk hits have a fixed file for each case and go
 * straight to Play. Blows sound on _combatSource and steps on _footstepSource, so the random pitch
 * of one leaves the other's alone.
 */
namespace Client;

// Weapons and steps.
public sealed partial class QelAudioManager
{
    /// <summary>
    /// In seconds of the unscaled clock. A step that comes sooner after the last accepted one is
    /// dropped, not delayed, which allows about 11 a second.
    /// </summary>
    const double ShortestStep = 0.09;

    /// <summary>
    /// Far enough below zero that the first step passes even when the clock still reads 0: 0 -
    /// (-10) = 10 seconds.
    /// </summary>
    double _lastStepTime = -10;

    /// <summary>
    /// Each list is a pool from which one existing file is drawn for each blow.
    /// </summary>
    sealed record WeaponSounds(string[] Swing, string[] BerserkSwing, string[] Hit, string[] CriticalHit)
    {
        /// <summary>Where it sounds different.</summary>
        public string[]? HeavySwing { get; init; }

        /// <summary>
        /// The order matters: static fields are set from top to bottom, and OneHandSword borrows
        /// the hit lists of Sword. Placed above Sword, it would read a null and the type would fail
        /// to initialize.
        /// </summary>
        static readonly WeaponSounds
            Sword = new(["batswordswing1.wav", "batswordswing2.wav"], ["hwswordswing.wav"],
                ["batswordhit1n.wav", "batswordhit2n.wav", "batswordhit1a.wav"], ["batcrihit.wav", "batswordhit2a.wav"])
            {
                HeavySwing = ["batswordswing2.wav", "swordswing5.wav", "swordswing8.wav"],
            },
            Spear = new(["batspearswing1.wav", "batspearswing2.wav"], ["hwbladeswing.wav"],
                ["batspearhit1n.wav", "batspearhit2n.wav", "batspearhit1a.wav"], ["batcrihit.wav", "batspearhit2a.wav"])
            {
                HeavySwing = ["batspearswing2.wav", "csk_spear_swing_a.wav"],
            },
            Bow = new(["batbowswing1.wav", "batbowswing2.wav"], ["hwbowswing.wav"],
                ["batbowhit1n.wav", "batbowhit2n.wav"], ["batcrihit.wav", "batbowhit2a.wav"])
            {
                HeavySwing = ["batbowswing2.wav", "batbowswing3.wav"],
            },
            OneHandSword = new(["bateuswordswing1.wav", "bateuswordswing2.wav"], ["hwbattswordswing1.wav", "hwbattswordswing2.wav"],
                Sword.Hit, Sword.CriticalHit),
            TwoHandSword = new(["battswordswing1.wav", "battswordswing2.wav"], ["hwbattswordswing1.wav", "hwbattswordswing2.wav"],
                ["battswordhit1.wav", "battswordhit2.wav"], ["battswordchit1.wav", "batcrihit.wav"]),
            Axes = new(["batduelaxeswing1.wav", "batduelaxeswing2.wav"], ["hwbatduelaxeswing1.wav"],
                ["batduelaxehit1.wav", "batduelaxehit2.wav"], ["batduelaxechit1.wav", "batcrihit.wav"]),
            Staff = new(["batwandswing1.wav", "batwandswing2.wav"], ["hwbatwandswing1.wav"],
                ["batwandhit1.wav", "batwandhit2.wav"], ["batwandchit1.wav", "batcrihit.wav"]),
            Crossbow = new(["batcbowswing1.wav", "batcbowswing2.wav"], ["hwbatcbowswing1.wav"],
                ["batcbowhit1.wav", "batcbowhit2.wav"], ["batcbowchit1.wav", "batcrihit.wav"]),
            Dagger = new(["batdaggerswing1.wav", "batdaggerswing2.wav"], ["hwbatdaggerswing1.wav"],
                ["batdaggerhit1.wav", "batdaggerhit2.wav"], ["batdaggerchit1.wav", "batcrihit.wav"]),
            Harp = new(["batharpswing1.wav", "batharpswing2.wav"], ["hwbatharpswing1.wav"],
                ["batharphit1.wav", "batharphit2.wav"], ["batharpchit1.wav", "batharpchit2.wav"]),
            BareHand = new(["batpunchswing.wav"], ["batpunchswing.wav"], ["batpunchhit1n.wav", "batpunchhit1a.wav"], ["batcrihit.wav"]);

        /// <summary>
        /// Related weapons share a set, and a type without a row sounds like a bare hand, so the
        /// result is never null.
        /// </summary>
        public static WeaponSounds Of(int weaponType) => weaponType switch
        {
            Arms.Sword or Arms.Blade => Sword,
            Arms.Spear or Arms.Glaive => Spear,
            Arms.Bow => Bow,
            Arms.OneHandSword => OneHandSword,
            Arms.TwoHandSword => TwoHandSword,
            Arms.Axes => Axes,
            Arms.WarlockRod or Arms.Staff or Arms.ClericRod => Staff,
            Arms.Crossbow => Crossbow,
            Arms.Dagger => Dagger,
            Arms.Harp => Harp,
            _ => BareHand,
        };
    }

    public void PlayWeaponSwing(int weaponType, bool isHeavy, bool isBerserk)
    {
        var sounds = WeaponSounds.Of(weaponType);
        // Berserk outranks heavy: a heavy blow in that state still takes BerserkSwing. A heavy
        // blow with a weapon that has no HeavySwing, such as Axes, takes the ordinary Swing.
        string[] swing = isBerserk ? sounds.BerserkSwing : isHeavy && sounds.HeavySwing != null ? sounds.HeavySwing : sounds.Swing;
        // The list goes in as a single tier, so if none of its files exists the swing is silent.
        TryPlayRandomInTiers(_combatSource, 0.85f, 0.95f, 1.05f, swing);
    }

    public void PlayWeaponHit(int weaponType, bool isCrit, bool isBerserk)
    {
        var sounds = WeaponSounds.Of(weaponType);
        // In berserk the weapon no longer matters: only isCrit chooses between two files.
        if (isBerserk) Play(_combatSource, Sfx(isCrit ? "bathwancrihit.wav" : "bathwanhit.wav"), 0.9f, 0.95f, 1.05f);
        else TryPlayRandomInTiers(_combatSource, 0.85f, 0.94f, 1.06f, isCrit ? sounds.CriticalHit : sounds.Hit);
    }

    public void PlayShieldBlock(bool ranged, bool critical)
    {
        // Read it as two pairs: ranged picks the pair, critical the file within it. A missing file
        // has no substitute here.
        string sound = ranged ? critical ? "batblockbow2_b.wav" : "batblockbow1.wav" : critical ? "batblock2.wav" : "batblock1.wav";
        Play(_combatSource, Sfx(sound), 0.88f, 0.96f, 1.04f);
    }

    /// <summary>
    /// A walking sound in a Run list is no mere substitute: where both files exist, each is heard
    /// about half the time. The STONE row has to stay, as PlayFootstep reads it by its key for
    /// every unknown ground and would throw without it.
    /// </summary>
    static readonly Dictionary<string, (string[] Walk, string[] Run)> Steps = new(StringComparer.OrdinalIgnoreCase)
    {
        ["WOOD"] = (["mvwalkhwood_a.wav", "mvwalkhwood_b.wav", "mvwalkhwood.wav"], ["mvrunhwood.wav", "mvwalkhwood_a.wav"]),
        ["GRASS"] = (["mvwalkgrass.wav"], ["mvrungrass.wav", "mvwalkgrass.wav"]),
        ["SAND"] = (["mvwalksand.wav", "mvwalkgravel.wav"], ["mvrungravel.wav", "mvwalksand.wav"]),
        ["DIRT"] = (["mvwalkground.wav"], ["mvrunground.wav", "mvwalkground.wav"]),
        ["STONE"] = (["mvwalkhground.wav", "mvwalkground.wav"], ["mvrunhground.wav", "mvrunground.wav"]),
    };

    /// <param name="isWalk">Or running.</param>
    /// <param name="fieldType">What is under the feet: wood, grass, sand, dirt; anything else sounds like stone.</param>
    /// <param name="volumeScale">1 = the player's own.</param>
    public void PlayFootstep(bool isWalk, string? fieldType, float volumeScale)
    {
        if (Clock.UnscaledNow - _lastStepTime < ShortestStep) return;
        // Noted before anything plays, so a step that turns out silent also holds back the next
        // one.
        _lastStepTime = Clock.UnscaledNow;
        // A null key would make the dictionary throw; the empty string simply finds no row and
        // ends at STONE.
        if (!Steps.TryGetValue(fieldType ?? "", out var sounds)) sounds = Steps["STONE"];
        TryPlayRandomInTiers(_footstepSource, volumeScale, 0.93f, 1.07f, isWalk ? sounds.Walk : sounds.Run);
    }
}
