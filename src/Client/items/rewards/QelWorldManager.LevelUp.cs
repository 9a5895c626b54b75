/*
 * Shows a level gained by effects, sound, banners and chat lines, then redraws what depends on the
 * level. HandleLeveledUp drives it all; the level itself arrives as an argument. When a new degree
 * of gear begins, TownsThatSell searches the shops of every city for the line that tells where to
 * buy it.
 */
namespace Client;

// The world celebrates that the player has become stronger.
public sealed partial class QelWorldManager
{
    /// <summary>From which level on a degree of gear can be worn.</summary>
    static int DegreeBeginningAt(int level) => level switch { 8 => 2, 16 => 3, 24 => 4, 32 => 5, 42 => 6, 52 => 7, 64 => 8, _ => 0 };

    /// <summary>
    /// Several levels may come at once, and the message counts them together: two levels read +2,
    /// +2 and +6.
    /// </summary>
    void HandleLeveledUp(int newLv, int levels)
    {
        QelVfxPlayer.SpawnLevelUpPillar(_playerGo, 1);
        QelVfxPlayer.SpawnFloatingDamage(_playerGo.Position + new Vector3(0, 22, 0), $"THĂNG CẤP {newLv}!", new(1, 0.92f, 0.36f), isCrit: true);
        if (WorldCam) WorldCam.TriggerShake(0.24f, 0.16f);
        QelAudioManager.Instance.PlayLevelUp();
        if (CharData is { } ch) QelAudioManager.Instance.PlayCharVoice(ch.charRefId, ch.race, ch.gender, "shout1", critical: false, 0.78f);

        string gained = $"(+{levels} Sức mạnh, +{levels} Trí tuệ, +{3 * levels} Điểm tiềm năng)";
        // Kept out of the chat, since the line below logs the same news in its own words.
        Banner($"★ CHÚC MỪNG! Bạn đã thăng lên Cấp {newLv}! {gained} ★", "levelup", logToChat: false);
        SystemLog($"Bạn đã lên Cấp {newLv}! Hồi đầy 100% Sinh lực & Nội lực {gained}.", "#ffe678");
        if (newLv == 2)
            Toast($"Điểm kỹ năng học tuyệt kỹ và chiêu ở bảng Kỹ năng ({QelKeybindStore.LabelOf("skill")}). "
                + "Tuyệt kỹ theo kịp cấp độ thì kinh nghiệm đầy đủ.");
        // The text names level 20 outright, so a change of LeastLevel has to be carried into it.
        if (newLv == QelJobTradeSystem.LeastLevel)
            Banner("Đạt Cấp 20! Mở khóa hệ thống Nghề Nghiệp (Thương Nhân • Bảo Tiêu • Đạo Tặc) tại các Thành lớn!", "job");
        // Level 24 gives degree 4; a level at which none begins gives 0 and tells nothing.
        if (DegreeBeginningAt(newLv) is > 0 and var degree)
        {
            SystemLog($"Mở khóa trang bị Bậc {degree} (Cấp {newLv}) tại các NPC Vũ khí / Giáp trụ / Trang sức.", "#98e6ff");
            SystemLog($"Có bán ở {TownsThatSell(degree)}.", "#98e6ff");
        }
        TellWhatLevelBrings(newLv);
        Hud.RefreshPlayerMiniInfo();
        Hud.RefreshQuestTracker();
        Hud.RefreshTargetWindow();   // its colours tell who is the stronger
        RefreshOpenWindows();
        RefreshAllNpcQuestBadges();
    }

    /// <summary>Each town has only the gear of those who hunt around it.</summary>
    string TownsThatSell(int degree)
    {
        var world = QelWorldDatabase.Instance;
        // A city is named once, however many of its traders sell the degree. With no such city the
        // result is empty.
        return string.Join(", ", world.Cities.Where(city => world.GetCityNpcs(city.id).Exists(SellsIt)).Select(city => city.name));

        // Weapons of the hero's race stand for the whole degree here; armour and jewellery are not
        // looked at. An NPC without a shop does not count.
        bool SellsIt(QelNpcSpawnDef npc) => world.GetShop(npc.shopGroup) is { } shop && Array.Exists(shop.tabs, tab => Array.Exists(tab.goods,
            offer => world.GetItem(offer.itemId) is { slot: "weapon" } weapon && weapon.degree == degree && weapon.race == CharData.race));
    }
}
