/*
 * Catalogues the sounds to be made: a row ties a file name to a loudness target and to a recipe, a
 * delegate that yields Clay when called. Reading Table.All joins the fixed rows in Made with the
 * rows that Voices works out for four bodies, and up to then no recipe has run. Sound comes into
 * being when a caller asks a row to Render, which runs the recipe and hands the result to Finish
 * together with the target and the loop flag. The Kind values take part in that sum as numbers, so
 * changing one moves the whole group.
 */
namespace Music.Sounds;

/// <summary>What a sound is for; the number is the loudness of its loudest eighth of a second, in LUFS.</summary>
enum Kind { Interface = -25, Item = -23, Step = -28, Swing = -24, Hit = -18, Skill = -19, Voice = -20, Nature = -17 }

/// <summary>One file: its name, its kind, how far it stands above its kind in dB, and its recipe.</summary>
sealed record Sound(string Name, Kind Kind, double More, Func<Clay> Make, bool Loop = false)
{
    /// <summary>
    /// The enum value is read as a number and More is added in dB: mvrunhwood is a Step at -28 with
    /// 4 more, so its target is -24, while buf_disappear is a Skill at -19 with -4, which gives
    /// -23. A negative More therefore makes a sound quieter than its kind. Kind values must stay
    /// different from one another, since two names with the same number would be one and the same
    /// value. None of them is 0, so a Kind left at its default would ask for a target near 0.
    /// </summary>
    public double Loudness => (int)Kind + More;
    /// <summary>
    /// Nothing is kept between calls: a second Render runs the recipe again from the start and pays
    /// its full cost, so callers who need the samples twice should hold on to the array. The target
    /// goes in only at this last step, after the recipe has mixed its layers, which is why balance
    /// between layers belongs in the recipe and the standing of the whole sound belongs in More.
    /// Loop is handed on untouched, and is false unless the row says otherwise.
    /// </summary>
    public float[] Render() => Make().Finish(Loudness, Loop);
}

/// <summary>
/// To add a sound, put a row into Made, or a line into Voices if the four bodies should each get
/// one. A recipe without parameters can be named directly, as Interface.Click is; one that needs
/// arguments is wrapped in a lambda, as with Steps.Stone(true), so that it waits for Render instead
/// of running while the table is built. A row stands for one file, so its name must not repeat that
/// of another row.
/// </summary>
static class Table
{
    /// <summary>
    /// This is a property with a body, not a stored list: at each read the voice rows are built
    /// anew, while the rows from Made are the same objects as before. Voice rows from two reads
    /// don't compare as equal, because their recipes are fresh closures and a record compares its
    /// delegates too. Read it once and keep the result if rows are to be matched later. The fixed
    /// rows come first, then the voices body by body, 24 rows for each of the four, 96 together.
    /// </summary>
    public static IEnumerable<Sound> All =>
    [
        .. Made, .. Voices("vcm_at", Throat.EasternMan), .. Voices("vcf_at", Throat.EasternWoman),
        .. Voices("vum_at", Throat.WesternMan), .. Voices("vuf_at", Throat.WesternWoman),
    ];

    /// <summary>
    /// Filled once, when the class is first initialised, and cheap, since only delegates are
    /// stored. The three weather rows at the end are the ones that pass true for Loop. Where a
    /// ground has both paces, running stands 3 dB above walking: grass goes from -29 to -26. The
    /// rows that use Swings.Wild call the plain stroke inside their own lambda, so the stroke is
    /// made afresh for that render and what Wild does to it doesn't reach the row of the plain
    /// stroke.
    /// </summary>
    static readonly Sound[] Made =
    [
        // Interface.
        new("uibutton_a", Kind.Interface, -2, Interface.Click),
        new("uibutton_b", Kind.Interface, -4, Interface.Hover),
        new("uiwinopen", Kind.Interface, 1, Interface.Open),
        new("uiwinclose", Kind.Interface, 0, Interface.Close),
        new("error", Kind.Interface, 2, Interface.Error),
        new("biff", Kind.Interface, 3, Interface.Refuse),
        new("questopen", Kind.Interface, 4, Interface.Quest),
        new("gatein", Kind.Interface, 5, Interface.Gate),
        new("countstart", Kind.Interface, 3, Interface.Count),
        new("alarm_sound", Kind.Interface, 4, Interface.Alarm),
        new("obj_boxopen", Kind.Interface, 2, Interface.Chest),

        // Items.
        new("itpickup", Kind.Item, 0, Items.Take),
        new("pet_pickup", Kind.Item, -1, Items.PetTake),
        new("itgold", Kind.Item, 1, Items.Gold),
        new("itpotiondrink", Kind.Item, 2, Items.Drink),
        new("itlevelup", Kind.Item, 5, Items.LevelUp),
        new("itrevive", Kind.Item, 4, Items.Revive),
        new("itsword", Kind.Item, 1, Items.Sword),
        new("ittsword", Kind.Item, 1, Items.GreatSword),
        new("itchakram", Kind.Item, 0, Items.Knife),
        new("itaxe", Kind.Item, 1, Items.Axe),
        new("itspear", Kind.Item, 0, Items.Spear),
        new("itstaff", Kind.Item, 0, Items.Staff),
        new("itbow", Kind.Item, 0, Items.Bow),
        new("itrobe", Kind.Item, -1, Items.Robe),
        new("itbreastplate", Kind.Item, 0, Items.Plate),
        new("itmetal", Kind.Item, 0, Items.Mail),
        new("itcap", Kind.Item, -1, Items.Cap),
        new("ithelm", Kind.Item, 0, Items.Helm),
        new("itpauldron", Kind.Item, 0, Items.Shoulder),
        new("itglove", Kind.Item, -1, Items.Glove),
        new("itgauntlet", Kind.Item, 0, Items.Gauntlet),
        new("itcuisse", Kind.Item, 0, Items.Thigh),
        new("itshoes", Kind.Item, -1, Items.Shoes),
        new("itgreave", Kind.Item, 0, Items.Greave),
        new("itshield", Kind.Item, 1, Items.Shield),
        new("itring", Kind.Item, -1, Items.Ring),
        new("itfly_bag", Kind.Item, 0, Items.DropBag),
        new("itfly_box", Kind.Item, 0, Items.DropBox),
        new("itfly_elixir", Kind.Item, 0, Items.DropPotion),
        new("itfly_rarebox", Kind.Item, 3, Items.DropTreasure),

        // Forge.
        new("elixir_use", Kind.Item, 1, Forge.Work),
        new("elixir_suc", Kind.Item, 4, Forge.Success),
        new("elixir_fail", Kind.Item, 3, Forge.Failure),
        new("elixir_des", Kind.Item, 5, Forge.Destroy),
        new("socket_add", Kind.Item, 2, Forge.Punch),
        new("socket_magic", Kind.Item, 3, Forge.Insert),
        new("socket_destroy", Kind.Item, 3, Forge.Remove),

        // Steps.
        new("mvwalkhground", Kind.Step, 0, () => Steps.Stone(false)),
        new("mvrunhground", Kind.Step, 3, () => Steps.Stone(true)),
        new("mvwalkground", Kind.Step, 0, () => Steps.Earth(false)),
        new("mvrunground", Kind.Step, 3, () => Steps.Earth(true)),
        new("mvwalkgrass", Kind.Step, -1, () => Steps.Grass(false)),
        new("mvrungrass", Kind.Step, 2, () => Steps.Grass(true)),
        new("mvwalkgravel", Kind.Step, 1, () => Steps.Gravel(false)),
        new("mvrungravel", Kind.Step, 4, () => Steps.Gravel(true)),
        new("mvwalksand", Kind.Step, -2, () => Steps.Sand()),
        new("mvwalkhwood", Kind.Step, 1, () => Steps.Board(0)),
        new("mvwalkhwood_a", Kind.Step, 1, () => Steps.Board(1)),
        new("mvwalkhwood_b", Kind.Step, 1, () => Steps.Board(2)),
        new("mvrunhwood", Kind.Step, 4, () => Steps.Board(0, true)),

        // Swings.
        new("batpunchswing", Kind.Swing, -1, Swings.Fist),
        new("batswordswing1", Kind.Swing, 1, Swings.Sword1),
        new("batswordswing2", Kind.Swing, 1, Swings.Sword2),
        new("swordswing5", Kind.Swing, 2, Swings.SwordHeavy1),
        new("swordswing8", Kind.Swing, 2, Swings.SwordHeavy2),
        new("bateuswordswing1", Kind.Swing, 1, Swings.ShortSword1),
        new("bateuswordswing2", Kind.Swing, 1, Swings.ShortSword2),
        new("battswordswing1", Kind.Swing, 2, Swings.GreatSword1),
        new("battswordswing2", Kind.Swing, 2, Swings.GreatSword2),
        new("batspearswing1", Kind.Swing, 1, Swings.Spear1),
        new("batspearswing2", Kind.Swing, 1, Swings.Spear2),
        new("csk_spear_swing_a", Kind.Swing, 2, Swings.SpearWhirl),
        new("csk_spear_swing_b", Kind.Swing, 2, Swings.SpearSweep),
        new("batduelaxeswing1", Kind.Swing, 1, Swings.Axes1),
        new("batduelaxeswing2", Kind.Swing, 1, Swings.Axes2),
        new("batdaggerswing1", Kind.Swing, -1, Swings.Dagger1),
        new("batdaggerswing2", Kind.Swing, -1, Swings.Dagger2),
        new("batwandswing1", Kind.Swing, 0, Swings.Staff1),
        new("batwandswing2", Kind.Swing, 0, Swings.Staff2),
        new("batbowswing1", Kind.Swing, 2, Swings.Bow1),
        new("batbowswing2", Kind.Swing, 2, Swings.Bow2),
        new("batbowswing3", Kind.Swing, 3, Swings.Bow3),
        new("batcbowswing1", Kind.Swing, 2, Swings.Crossbow1),
        new("batcbowswing2", Kind.Swing, 2, Swings.Crossbow2),
        new("batharpswing1", Kind.Swing, 2, Swings.Harp1),
        new("batharpswing2", Kind.Swing, 2, Swings.Harp2),
        new("hwswordswing", Kind.Swing, 4, () => Swings.Wild(Swings.Sword2(), 430)),
        new("hwbladeswing", Kind.Swing, 4, () => Swings.Wild(Swings.Spear1(), 431, 95)),
        new("hwbowswing", Kind.Swing, 4, () => Swings.Wild(Swings.Bow3(), 432, 130)),
        new("hwbattswordswing1", Kind.Swing, 4, () => Swings.Wild(Swings.GreatSword1(), 433, 85)),
        new("hwbattswordswing2", Kind.Swing, 4, () => Swings.Wild(Swings.GreatSword2(), 434, 75)),
        new("hwbatduelaxeswing1", Kind.Swing, 4, () => Swings.Wild(Swings.Axes1(), 435, 100)),
        new("hwbatwandswing1", Kind.Swing, 4, () => Swings.Wild(Swings.Staff1(), 436, 140)),
        new("hwbatcbowswing1", Kind.Swing, 4, () => Swings.Wild(Swings.Crossbow1(), 437, 120)),
        new("hwbatdaggerswing1", Kind.Swing, 4, () => Swings.Wild(Swings.Dagger2(), 438, 150)),
        new("hwbatharpswing1", Kind.Swing, 4, () => Swings.Wild(Swings.Harp1(), 439, 125)),

        // Hits.
        new("batpunchhit1n", Kind.Hit, 0, Hits.Fist),
        new("batpunchhit1a", Kind.Hit, 0, Hits.FistArmour),
        new("batcrihit", Kind.Hit, 3, Hits.Critical),
        new("batswordhit1n", Kind.Hit, 1, Hits.Sword1),
        new("batswordhit2n", Kind.Hit, 1, Hits.Sword2),
        new("batswordhit1a", Kind.Hit, 1, Hits.SwordArmour1),
        new("batswordhit2a", Kind.Hit, 2, Hits.SwordArmour2),
        new("batspearhit1n", Kind.Hit, 0, Hits.Spear1),
        new("batspearhit2n", Kind.Hit, 0, Hits.Spear2),
        new("batspearhit1a", Kind.Hit, 1, Hits.SpearArmour1),
        new("batspearhit2a", Kind.Hit, 2, Hits.SpearArmour2),
        new("batbowhit1n", Kind.Hit, -1, Hits.Arrow1),
        new("batbowhit2n", Kind.Hit, -1, Hits.Arrow2),
        new("batbowhit1a", Kind.Hit, 0, Hits.ArrowArmour1),
        new("batbowhit2a", Kind.Hit, 2, Hits.ArrowArmour2),
        new("battswordhit1", Kind.Hit, 2, Hits.GreatSword1),
        new("battswordhit2", Kind.Hit, 2, Hits.GreatSword2),
        new("battswordchit1", Kind.Hit, 3, Hits.GreatSwordCritical),
        new("batduelaxehit1", Kind.Hit, 1, Hits.Axes1),
        new("batduelaxehit2", Kind.Hit, 1, Hits.Axes2),
        new("batduelaxechit1", Kind.Hit, 3, Hits.AxesCritical),
        new("batwandhit1", Kind.Hit, 0, Hits.Staff1),
        new("batwandhit2", Kind.Hit, 0, Hits.Staff2),
        new("batwandchit1", Kind.Hit, 3, Hits.StaffCritical),
        new("batcbowhit1", Kind.Hit, 0, Hits.Bolt1),
        new("batcbowhit2", Kind.Hit, 0, Hits.Bolt2),
        new("batcbowchit1", Kind.Hit, 3, Hits.BoltCritical),
        new("batdaggerhit1", Kind.Hit, -1, Hits.Dagger1),
        new("batdaggerhit2", Kind.Hit, -1, Hits.Dagger2),
        new("batdaggerchit1", Kind.Hit, 3, Hits.DaggerCritical),
        new("batharphit1", Kind.Hit, -1, Hits.Harp1),
        new("batharphit2", Kind.Hit, -1, Hits.Harp2),
        new("batharpchit1", Kind.Hit, 2, Hits.HarpCritical1),
        new("batharpchit2", Kind.Hit, 2, Hits.HarpCritical2),
        new("batblock1", Kind.Hit, 0, Hits.Block1),
        new("batblock2", Kind.Hit, 0, Hits.Block2),
        new("batblockbow1", Kind.Hit, -1, Hits.BlockArrow1),
        new("batblockbow2_b", Kind.Hit, 0, Hits.BlockArrow2),
        new("bathwanhit", Kind.Hit, 2, Hits.Wild),
        new("bathwancrihit", Kind.Hit, 4, Hits.WildCritical),
        new("cm_beye_thud", Kind.Hit, -1, Hits.FallHeavy),
        new("cm_gyo_thud", Kind.Hit, -2, Hits.FallLight),

        // Skills.
        new("csk_fire_ready", Kind.Skill, 0, Skills.FireReady),
        new("csk_fire_gigong_hand", Kind.Skill, 0, Skills.FireHand),
        new("usk_wizard_fire_ready_a", Kind.Skill, 0, Skills.FireReadyWizard),
        new("usk_wizard_fire_ball_a", Kind.Skill, 1, Skills.FireBall1),
        new("usk_wizard_fire_ball_b", Kind.Skill, 2, Skills.FireBall2),
        new("usk_wizard_fire_detect_a", Kind.Skill, -2, Skills.FireSeek),
        new("usk_wizard_fire_hit_a", Kind.Skill, 3, Skills.FireHit1),
        new("usk_wizard_fire_hit_b", Kind.Skill, 3, Skills.FireHit2),
        new("usk_wizard_fire_spray_a", Kind.Skill, 1, Skills.FireSpray),
        new("usk_wizard_cold_ready_a", Kind.Skill, -1, Skills.ColdReady),
        new("csk_cold_binggong_fly", Kind.Skill, -1, Skills.ColdFly),
        new("csk_cold_hosin_hit", Kind.Skill, 1, Skills.ColdGuard),
        new("usk_wizard_cold_hit_a", Kind.Skill, 2, Skills.ColdHit1),
        new("usk_wizard_cold_hit_b", Kind.Skill, 3, Skills.ColdHit2),
        new("usk_wizard_cold_area_a", Kind.Skill, 1, Skills.ColdArea),
        new("usk_wizard_cold_manadry_a", Kind.Skill, 0, Skills.ColdDrain),
        new("usk_wizard_cold_point_a", Kind.Skill, 0, Skills.ColdPoint),
        new("csk_light_bolt_hit", Kind.Skill, 3, Skills.LightBolt),
        new("usk_wizard_light_hit_a", Kind.Skill, 2, Skills.LightHit),
        new("usk_wizard_light_ball_a", Kind.Skill, 0, Skills.LightBall),
        new("usk_wizard_light_area_a", Kind.Skill, 4, Skills.LightArea),
        new("usk_wizard_light_untouch_a", Kind.Skill, 0, Skills.LightShield),
        new("csk_heal_ready_a", Kind.Skill, -1, Skills.HealReady),
        new("csk_heal_johwa_act", Kind.Skill, -2, Skills.HealAct),
        new("csk_defense_ready_a", Kind.Skill, 0, Skills.GuardReady),
        new("csk_sword_shield", Kind.Skill, 0, Skills.SwordGuard),
        new("csk_spear_shield", Kind.Skill, 0, Skills.SpearGuard),
        new("csk_bow_hawk_attack", Kind.Skill, 0, Skills.Hawk),
        new("csk_bow_forceswing1", Kind.Skill, 0, Skills.ForceShot1),
        new("csk_bow_forceswing2", Kind.Skill, 1, Skills.ForceShot2),
        new("hyanget", Kind.Skill, 0, Skills.RageReady),
        new("hwanchange", Kind.Skill, 4, Skills.RageEnter),
        new("hwanreturn", Kind.Skill, 0, Skills.RageLeave),
        new("buf_disappear", Kind.Skill, -4, Skills.SpellFades),

        // Companions and birds.
        new("cos_wolf_01_shout", Kind.Skill, 1, Animals.WolfHowl),
        new("cos_wolf_02_shout", Kind.Skill, 2, Animals.WolfBite),
        new("cos_wolf_02_stand1", Kind.Skill, -3, Animals.WolfIdle),
        new("cos_bear2_shout1", Kind.Skill, 3, Animals.BearRoar),
        new("cos_bear2_stand1", Kind.Skill, -2, Animals.BearIdle),
        new("cos_horse_stand", Kind.Skill, -2, Animals.Horse),
        new("cos_ostrich_moan1", Kind.Skill, -2, Animals.Ostrich),
        new("day_bird02", Kind.Nature, 2, Animals.DayBird2),
        new("day_bird03", Kind.Nature, 2, Animals.DayBird3),
        new("day_bird04", Kind.Nature, 2, Animals.DayBird4),
        new("night_bird03", Kind.Nature, 1, Animals.NightBird3),
        new("night_bird04", Kind.Nature, 1, Animals.NightBird4),

        // Weather, in loops.
        new("day_wind", Kind.Nature, -1, Weather.DayWind, true),
        new("night_wind", Kind.Nature, -2, Weather.NightWind, true),
        new("sea_wave1", Kind.Nature, 2, Weather.Sea, true),
    ];

    /// <summary>Each people has one man's and one woman's voice for all its bodies; the letters at the end are picked at random.</summary>
    static IEnumerable<Sound> Voices(string body, Throat who)
    {
        // Fixes what the rows of one body share, the name prefix and the kind, so the list below
        // states only what differs. With the body "vcm_at", the name "_emo_hi" and -2 this gives
        // "vcm_at_emo_hi" with a target of -22. The underscore is part of the name passed in, not
        // added here, which lets the empty name stand for the bare "vcm_at".
        Sound V(string name, double more, Func<Clay> make) => new(body + name, Kind.Voice, more, make);
        // The index does two jobs: it picks the letter and goes to the recipe as its variation
        // number. "_shout1" with a count of 4 gives "_shout1_a" to "_shout1_d", made with 0 to 3.
        // Since i is the parameter of the inner lambda, each recipe keeps its own number even
        // though it runs much later. The cast to char matters, as 'a' + i is an int and would
        // otherwise be written as 97. Letters last up to a count of 26, and a count of 0 gives no
        // rows.
        IEnumerable<Sound> Several(string name, double more, int count, Func<Throat, int, Clay> make) =>
            Enumerable.Range(0, count).Select(i => V($"{name}_{(char)('a' + i)}", more, () => make(who, i)));
        // The spreads are run through here, so the caller gets a finished list and not a lazy
        // query. The bare name uses Effort with 4, just past the 0 to 3 given to "_shout1", so it
        // shares its number with none of the lettered ones. Raising a count adds the next letter,
        // and lowering it drops the last; the letters that stay keep their numbers. Gestures take
        // only the throat, hence their lambdas and single rows. Targets here run from -24 for
        // "_emo_down" to -17 for "_emo_charge".
        return
        [
            V("", 0, () => People.Effort(who, 4)),
            .. Several("_shout1", 0, 4, People.Effort), .. Several("_shout2", 2, 3, People.Shout),
            .. Several("_moan1", 0, 3, People.Groan), .. Several("_moan2", 2, 2, People.Cry),
            .. Several("_avoid", -3, 2, People.Dodge), .. Several("_die", 2, 2, People.Die),
            V("_emo_ok", -3, () => People.Yes(who)), V("_emo_ye", -2, () => People.Agree(who)), V("_emo_no", -3, () => People.No(who)),
            V("_emo_hi", -2, () => People.Hello(who)),
            V("_emo_up", -3, () => People.Rise(who)), V("_emo_down", -4, () => People.Sit(who)), V("_emo_charge", 3, () => People.Charge(who)),
        ];
    }
}
