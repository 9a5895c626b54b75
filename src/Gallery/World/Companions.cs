/*
 * Shows a hero with a wolf and a rabbit in the field, and switches mount, pack animal, clothes,
 * camera and pet behaviour by steps. Hero sets the pets in the saved character before the world
 * starts. Later steps mostly write to the same saved data through Master, or order the player's
 * controller about. Me and Master are looked up on each use, so the steps can be registered before
 * there is a player.
 */
using Client;

namespace Gallery;

/// <summary>Pets, a mount and a pack animal with their master, near monsters and drops.</summary>
sealed class Companions : WorldExhibit
{
    static Node Me => World.PlayerGo;
    static QelSavedCharacter Master => World.Stats.CharData;

    protected override QelSavedCharacter Hero()
    {
        var hero = HeroAfield("china/weapon/sword_04");
        hero.activeAttackPetItemId = Item("COS_P_WOLF");
        hero.activeGrabPetItemId = Item("COS_P_RABBIT");
        hero.attackPetLevel = 35;
        return hero;
    }

    protected override void AddLines()
    {
        // A switch: an id above zero means that a mount is out, and zero sends it away. "load"
        // does the same for the pack animal.
        Step("ride", () => Master.activeMountItemId = Master.activeMountItemId > 0 ? 0 : Item("COS_C_HORSE"));
        foreach (string who in new[] { "china/man", "china/woman", "europe/man", "europe/woman" })
            foreach (var (what, suit) in new[] { ("robe", "clothes_08"), ("plate", "heavy_08"), ("leather", "light_08") })
                Step($"{what} of {who}", () => Dress($"{who}_item/{suit}"));
        Step("load", () => Master.activeTransportItemId = Master.activeTransportItemId > 0 ? 0 : Item("COS_T_"));
        Step("run away", () => World.PlayerCtrl.SetMoveDestination(Me.Position + new Vector3(150, 0, 100)));
        // Goes by where the hero stands now, so it leads back to the start only if "run away" was
        // walked to its end.
        Step("come back", () => World.PlayerCtrl.SetMoveDestination(Me.Position - new Vector3(150, 0, 100)));
        Step("attack", () => World.PlayerCtrl.TargetNearestAndAttack(300, null));
        // Needs at least one prey among the monsters. The scale is multiplied, so a second run on
        // the same one makes it 25 times its size.
        Step("the nearest is a giant", () => World.ActiveMobs.Where(QelCompanionController.IsPrey)
            .MinBy(monster => Vector3.Distance(monster.Node.Position, Me.Position))!.Node.LocalScale *= 5);
        Step("hunt by itself", () => World.PlayerCtrl.SetCombatAssistActive(true));
        Step("peace", () => Master.petAggressive = Master.petCombatEnabled = false);
        Step("drop gold", () =>
        {
            // In a row 30 away in z, with x at -18, -6, 6 and 18 from the hero, worth 50 to 53.
            for (int i = 0; i < 4; i++)
                World.ActiveLootDrops.Add(QelWorldLootDrop.SpawnGoldDrop(null, Me.Position + new Vector3(i * 12 - 18, 0, 30), 50 + i)!);
        });
        Step("hawk", () => QelEfpRuntime.EnsureHawkCompanion(World, null, 60));
        Step("without HUD", () => World.Hud.HudRoot.SetActive(false));
        Step("turn the camera", () => World.WorldCam.YawDeg += 60);
        Step("nearer", () => World.WorldCam.AdjustZoom(-30));
        Check("a wolf and a rabbit are out", () => World.CompanionCtrl.HasAttackPet && World.CompanionCtrl.HasGrabPet);
    }

    /// <summary>With a long cape: what lies on a horse's back must not come through.</summary>
    static void Dress(string suit)
    {
        // The order of the slots must stay, as worn[0] to worn[5] are handed on by position.
        int[] worn = [.. new[] { "ha", "sa", "ba", "la", "aa", "fa" }.Select(slot => Item($"{suit}_{slot}.bsr"))];
        World.PlayerCtrl.Assembler.ApplyCharacterWithGear(0, suit.StartsWith("china") ? QelRace.China : QelRace.Europe,
            suit.Contains("/man") ? QelGender.Male : QelGender.Female, worn[0], worn[1], worn[2], worn[3], worn[4], worn[5], 0, 0, 0, 0, 0, 0, 0);
    }
}
