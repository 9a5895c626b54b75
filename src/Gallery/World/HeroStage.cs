/*
 * Puts a level 10 hero through changes of state, gear, light and camera, one step for each.
 * Arrived hides the HUD and brings the camera near. Most steps call the player's stats or
 * controller directly; gear goes through Wear, which Hold also uses for its weapons, and FaceSlope
 * searches the land for a place to stand. Some steps build on others: "stand up" follows "die",
 * and "a monster falls" follows the hunt.
 */
using Client;

namespace Gallery;

/// <summary>What happens to a hero: growing, raging, falling ill, sitting, dying, and hunting alone.</summary>
sealed class HeroStage : WorldExhibit
{
    /// <summary>
    /// Asked for anew on each use, so the steps can be registered before the hero exists.
    /// </summary>
    static QelPlayerStats Stats => World.Stats;

    protected override QelSavedCharacter Hero() => SampleHero.Create(level: 10);

    protected override void Arrived()
    {
        World.Hud.HudRoot.SetActive(false);
        World.WorldCam.TargetBoom = 34;
        World.WorldCam.YawDeg += 150;
    }

    protected override void AddLines()
    {
        Step("the screen", () => World.Hud.HudRoot.SetActive(!World.Hud.HudRoot.IsActiveSelf));
        Step("to the monsters", () => World.TeleportToNearestMobCluster(selectNearest: false, showToast: false));
        Step("gain a level", () => Stats.DebugTriggerLevelUp());
        Step("rage", () =>
        {
            // Fills the points first, since the rage is only tried on the next line and would lack
            // them.
            Stats.AddBerserkPoints(QelPlayerStats.FullBerserk);
            Stats.TryActivateBerserk();
        });
        // The source lies one unit along x from the hero, so an effect that pushes or scares has a
        // direction to go by.
        foreach (string status in (string[])["burn", "freeze", "poison", "stun", "sleep", "knockdown", "fear", "stone"])
            Step(status, () => Stats.ApplyBadStatus(status, 5, sourcePos: World.PlayerGo.Position + Vector3.UnitX));
        foreach (string weapon in (string[])["sword", "blade", "spear", "tblade", "bow"]) Step("hold a silver " + weapon, () => Hold(weapon));
        // The degree must have items for every slot in the database; this list and the next leave
        // out 2 and 7.
        foreach (int degree in new[] { 1, 3, 4, 5, 6, 8 }) Step($"western plate {degree}", () => Wear(QelRace.Europe, degree, "sword"));
        foreach (int degree in new[] { 1, 3, 4, 5, 6, 8 }) Step($"eastern plate {degree}", () => Wear(QelRace.China, degree, "sword"));
        foreach (var (name, hour) in new[] { ("day", 12), ("dusk", 18), ("night", 23) }) Step(name, () => SetHour(hour));
        Step("turn the camera", () => World.WorldCam.YawDeg += 60);
        foreach (int step in new[] { 0, 1, 2, 3 }) Step($"quality {step}", () => GraphicsQuality.Apply(step));
        Step("hide", () => QelEfpRuntime.ApplyStealthVisual(World, 60));
        Step("cure", () => Stats.CureBadStatuses(6));
        Step("sit", () => World.PlayerCtrl.ToggleSit());
        Step("come close", () => World.WorldCam.AdjustZoom(-QelWorldCamera.MaxBoom));
        Step("an honoured guild master", () =>
        {
            var hero = Stats.CharData;
            hero.guildName = "Thiên Long Hội";
            hero.guildLevel = 3;
            hero.honorPoints = 250;
        });
        Step("murder", () => World.PlayerCtrl.SetPkCombatMode(QelPkCombatMode.Murder, showToast: false));
        Step("say a word", () => World.PlayerCtrl.ShowChatBubble("Ai đi săn không?", 5));
        Step("say a lot",
            () => World.PlayerCtrl.ShowChatBubble("Mình đang bán kiếm cấp tám cường hóa bảy, ai cần thì ghé gian hàng ở cổng phía bắc nhé!", 7));
        Step("keep a stall", () =>
        {
            World.Hud.ToggleWindow("stall");
            // The window and the stall in the world are switched apart: closing the stall below
            // takes down only what stands in the world.
            World.PlayerCtrl.SyncPersonalStallVisuals(true, true, "Kiếm tốt giá rẻ cho anh em", 0, 2);
        });
        Step("close the stall", () => World.PlayerCtrl.SyncPersonalStallVisuals(false, false, "", 0, 0));
        Step("learn", () => World.Combat.TryUpgradeMastery(Stats.CharData.masteries[0].masteryId));
        Step("hunt alone", () => World.PlayerCtrl.ToggleCombatAssist());
        // Skill experience above zero is taken as the sign of a kill, so no particular monster has
        // to be watched.
        Check("a monster falls", () => Stats.CharData.spExp > 0);
        Step("face a slope", FaceSlope);
        Step("turn round", () => World.PlayerGo.Rotation *= Angles.Yaw(180));
        Step("die", () =>
        {
            // The health is set by hand, so the death has to be reported by hand as well.
            Stats.CharData.hp = 0;
            World.HandlePlayerDeath();
        });
        Step("stand up", () => World.RespawnAtCurrentSpot());
    }

    /// <summary>The nearest hillside that is still walked on, with the hero looking up.</summary>
    static void FaceSlope()
    {
        const float step = 8, rise = 1;
        static float Land(Vector3 place) => QelWorldManager.SampleTerrainY(place, place.Y, terrainOnly: true);
        var start = World.PlayerGo.Position;
        // Rings around the hero, 8, 24, 40 and so on up to 2000, each tried in 21 directions of
        // 0.3 radians. The nearest ring with a fitting place wins; if there is none, the hero
        // stays where he is.
        for (float far = step; far < 2000; far += 2 * step) for (float way = 0; way < MathF.Tau; way += 0.3f)
        {
            var place = start + FlatWay.At(way) * far;
            place.Y = Land(place);
            var up = FlatWay.At(way);
            // The land must rise by 1 to 2 over the 8 units ahead and by as much over the 8
            // behind, about 7 to 14 degrees, so the hero stands on an even slope and not on an
            // edge. The way up always leads away from the start.
            if (Land(place + up * step) - place.Y is < rise or > 2 * rise || place.Y - Land(place - up * step) is < rise or > 2 * rise) continue;
            (World.PlayerGo.Position, World.PlayerGo.Rotation) = (place, Angles.FaceModel(up));
            return;
        }
    }

    /// <summary>The brightest metal, dressed in the same: the sun must leave it its shape.</summary>
    static void Hold(string weapon)
    {
        // Before the camera comes near, since Wear changes body and weapon together.
        Wear(QelRace.China, 4, weapon);
        World.WorldCam.TargetBoom = 20;
    }

    static void Wear(QelRace race, int degree, string weapon)
    {
        string country = race == QelRace.China ? "china" : "europe";
        string[] slots = ["ha", "sa", "ba", "la", "aa", "fa"];
        // With two digits, so degree 4 gives "china/man_item/heavy_04_ha.bsr". The order of the
        // slots is that of the arguments below.
        int[] worn = [.. slots.Select(slot => Item($"{country}/man_item/heavy_{degree:00}_{slot}.bsr"))];
        // The weapon's id is stored in the saved hero within the call, so the data and the looks
        // name the same weapon.
        World.PlayerCtrl.Assembler.ApplyCharacterWithGear(0, race, QelGender.Male, worn[0], worn[1], worn[2], worn[3], worn[4], worn[5], 0,
            Stats.CharData.weaponId = Item($"{country}/weapon/{weapon}_{degree:00}"), 0, 0, 0, 0, 0);
    }
}
