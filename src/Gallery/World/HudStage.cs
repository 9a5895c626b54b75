/*
 * Builds a level 42 hero with stocked quick slots for the running world and offers a list of steps
 * that push the HUD into its busier states. Most steps are one call on the HUD or the world; the
 * longer ones first write made-up chat, statuses, party members or companions into the live game
 * state and then ask the HUD to redraw. Steps act on the same running world, so their effects pile
 * up, and the order in which they are pressed shows on screen.
 */
using Client;

namespace Gallery;

/// <summary>The whole HUD over the running town, with steps that fill it as hours of play do.</summary>
sealed class HudStage : WorldExhibit
{
    static readonly string[] Debuffs = ["poison", "burn", "freeze", "bleed", "division", "decay", "weaken", "blind", "impotent"];

    static QelWorldHudUI Hud => World.Hud;

    protected override QelSavedCharacter Hero()
    {
        var hero = SampleHero.Create(level: 42);
        // Slots 0 to 11 are filled below, so entries the sample brings along would claim the same
        // numbers.
        hero.quickSlots.Clear();
        var world = QelWorldDatabase.Instance;
        // One skill per icon, so the bar shows up to eight different pictures, in slots 0 to 7.
        var skills = world.Skills.Where(skill => skill.icon.Length > 0).DistinctBy(skill => skill.icon).Take(8).ToArray();
        for (int i = 0; i < skills.Length; i++) hero.quickSlots.Add(new() { slot = i, kind = "skill", refId = skills[i].id });
        int[] potions = [.. world.Items.Where(item => item.hpRestore > 0 && item.maxStack > 1).Take(4).Select(item => item.id)];
        // Potions follow the skills from slot 8 on. The counts are 0, 40, 80 and 120, so the first
        // slot shows a potion that has run out.
        for (int i = 0; i < potions.Length; i++)
        {
            hero.quickSlots.Add(new() { slot = 8 + i, kind = "item", refId = potions[i] });
            hero.inventory.Add(new() { itemId = potions[i], count = 40 * i });
        }
        hero.weaponQuickSlots[0] = hero.weaponId;
        // 43.6 % of the way to the next level. The multiplication has to come first, because 436 /
        // 1000 alone is zero in whole numbers.
        hero.exp = hero.maxExp * 436 / 1000;
        return hero;
    }

    protected override void AddLines()
    {
        Step("talk", Talk);
        Step("suffer", Suffer);
        // Looks for a monster at the moment of the press, passing over entries that no longer
        // count as living objects; First throws if none is left.
        Step("choose a monster", () => World.PlayerCtrl.SelectMonster(World.ActiveMobs.First(mob => mob)));
        Step("choose a person", () => World.PlayerCtrl.SelectNpc(World.ActiveNpcs.First(person => person)));
        Step("join a party", Join);
        Step("call companions", CallCompanions);
        Step("die", () => Hud.ShowDeathReviveModal());
        Step("arrive", () => World.TriggerRegionViewBanner(""));
        // The reward is a whole level's worth of experience, read at the press, so it grows with
        // the hero when pressed again.
        Step("rise a level", () => World.Stats.AddRewards(World.Stats.CharData.maxExp, 0, 0));
        Step("sell a caravan", () =>
            Hud.ShowToast("HOÀN THÀNH CHUYẾN BUÔN ★★★★ tại Samarkand! Thu +1,478,400 Vàng (Lãi +950,400) & +1,022,400 EXP Thương Nhân!",
            logToChat: true));
        Step("whistle for the horse", () =>
            World.ToggleSummonPetOrMount(QelWorldDatabase.Instance.Items.First(QelCompanionController.IsMountPetItem)));
        Step("open the map", () => Hud.ToggleWindow("map"));
        Step("come close", () => World.WorldCam.AdjustZoom(-QelWorldCamera.MaxBoom));
        Step("hide these", () => Page.SetActive(false));
        Step("open the menu", () => Hud.ToggleMainMenuPanel());
        // Each button is looked up by name in the HUD's tree when the step runs, not when it is
        // added, so a renamed button fails only on the press.
        foreach (string button in (string[])["BtnCInfo", "BtnHudPkMode", "BtnChatFilter", "ChanPill", "BtnChatResize"])
            Step("press " + button, () => Hud.HudRoot.FindDeep(button)!.Need<Button>().Press());
        foreach (var language in QelLocalization.Languages)
            Step("speak " + language.code, () => QelLocalization.SetLanguage(language.id, persist: false));
    }

    /// <summary>The steps leave the corner to the player's frame.</summary>
    protected override void Arrived()
    {
        // Lowers Y by 260 on the page's UI children and skips other nodes. The shift is relative,
        // so a second call would move them again.
        foreach (var step in Page.Children) if (step is UiNode node) node.AnchoredPosition -= new Vector2(0, 260);
    }

    static void Talk()
    {
        string[] lines = ["#Kéo sói ra cổng phía bắc rồi chờ mọi người hồi đủ máu nhé, đừng ai chạy trước!",
            "!Bán kiếm cấp 8 cường hóa bảy, giá rẻ cho anh em!",
            "Có ai biết chỗ nào đánh được ngọc lam nhiều nhất không, mình tìm từ sáng tới giờ mà chưa thấy viên nào cả.",
            "Ở bãi cáo phía đông đó bạn."];
        // A leading '!' sends the line to channel 6 and anything else to channel 0, and the mark
        // itself is trimmed off. The '#' line therefore lands in channel 0 beside the unmarked
        // ones. Lines must not be empty, since the first character is read.
        foreach (string line in lines) Hud.AppendRemoteChat(line[0] == '!' ? 6 : 0, "Hắc Phong", "", line.TrimStart('!', '#'));
        Hud.AppendChatLog("Bạn nhặt được 1 x Ngọc Lam.");
    }

    static void Suffer()
    {
        var stats = World.Stats;
        // The first six of the nine names, each with 14 of 20 seconds left. Nothing is cleared
        // first, so another press adds six more.
        foreach (string status in Debuffs.Take(6)) stats.ActiveBadStatuses.Add(new() { key = status, remainingSec = 14, maxSec = 20 });
        foreach (var skill in QelWorldDatabase.Instance.Skills.Where(skill => skill.icon.Length > 0).Skip(40).Take(5))
            stats.ActiveBuffs.Add(new() { skillId = skill.id, name = skill.name, icon = skill.icon, remainingSec = 400, totalSec = 600 });
        // Health is written straight into the character data, so the panel has to be refreshed by
        // hand afterwards.
        stats.CharData.hp = stats.CharData.maxHp * 0.22f;
        Hud.RefreshPlayerMiniInfo();
    }

    static void Join()
    {
        var room = new PartyRoom { leader = "Minh Nguyệt", expShare = true };
        string[] names = ["Lan Anh", "Minh Nguyệt", "Hắc Phong", "Tiểu Vũ Lâm Phong", "Lão Trần", "A Phúc"];
        // The index spreads the cases over six members: health falls from 100 % to 10 % in steps
        // of 18, races alternate, and genders change in pairs. Member 3 has a faraway ratio of 0.6
        // and member 4 is not near.
        for (int i = 0; i < names.Length; i++)
            room.members.Add(new() { name = names[i], level = 40 + i, race = i % 2, gender = i / 2 % 2, portraitIndex = i + 1, role = "Kiếm",
                style = FightingStyle.Sword, hpPct = 1 - 0.18f * i, mpPct = 0.7f, isNear = i != 4, farawayRatio = i == 3 ? 0.6f : 0 });
        Hud.MenuFeatures.Join(room);
        // The name has to match a member of the room, so this comes after joining.
        Hud.MenuFeatures.SelectQuickPartyMember("Hắc Phong");
        Hud.RefreshQuickPartyHud();
    }

    static void CallCompanions()
    {
        var (hero, items) = (World.Stats.CharData, QelWorldDatabase.Instance.Items);
        // Takes the first item of the subtype in table order and throws if there is none.
        int Find(string kind) => items.First(item => item.subType == kind).id;
        (hero.activeAttackPetItemId, hero.activeGrabPetItemId) = (Find("attack_pet"), Find("grab_pet"));
        (hero.activeMountItemId, hero.activeTransportItemId) = (items.First(QelCompanionController.IsMountPetItem).id, Find("transport_pet"));
        hero.petHgp = 640;
        Hud.RefreshCosHud();
    }
}
