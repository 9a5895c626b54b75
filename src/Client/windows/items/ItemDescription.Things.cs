/*
 * Tells what is not gear: potions, alchemy goods, pets, job suits and fashion. Build calls
 * TellThing, which appends to the shared text in reading order, and each step decides by slot,
 * subType or parts of the code whether it has anything to say. Special gives the one line that
 * depends on the slot, and Pet and Spirit supply the longer ones. RightClick and Carrier need no
 * description and can be used on their own.
 */
namespace Client;

// Everything that is no weapon, armour or jewel.
sealed partial class ItemDescription
{
    /// <summary>
    /// Of the whole piece only the plus arrives here, and only a spirit's text makes use of it.
    /// </summary>
    void TellThing(int optLevel)
    {
        if (d is { slot: "alchemy", degree: > 0 }) Line(Sand, $"Bậc: Bậc {d.degree}");   // which gear it is for
        // A required level of 1 or less bars nobody and is not worth a line.
        if (d.reqLevel > 1) TellLevel();
        TellGender();
        // Has to follow the level and gender lines, because TellObstacle searches the text so far
        // for red and stays silent if it finds any.
        if (d.slot == "job_suit") TellObstacle();
        Line();
        if (d.slot == "pet_equip") TellPetGear();
        else if (d.slot == "consumable" && d.subType is "hp" or "mp" or "vigor" or "pet_hp" or "pet_food") TellHealing();
        // Not bound to a slot: TellSpeed itself writes nothing when there is no bonus.
        TellSpeed();
        if (d.slot == "consumable") TellUse();
        if (d.slot == "alchemy" && AlchemyPromise.Of(d) is { Length: > 0 } promise) Line(Blue(promise));
        if (Special(optLevel) is { } special) Line(special);
        if (QelWorldWindowsUI.SanitizeSml2ToRichText(d.desc) is { Length: > 0 } about) Line("#d8dce8", about);
        // Trade goods are left out even when they have a price.
        if (d is { slot: "consumable", subType: not "trade", sellPrice: > 0 }) Line($"\n<color={Hint}>Giá bán: {d.sellPrice:N0} Vàng</color>");
    }

    /// <summary>Of goods for caravans that lie in a bag.</summary>
    public const string NoCargo = "<color=#ff9888>Chỉ nằm trong Hành trang: thú thồ không chở, các tiệm hầu như không trả gì.</color>";

    /// <summary>What a right click does where the hero carries or wears the thing; elsewhere it does something else.</summary>
    public static string RightClick(QelGameItemDef item, bool isEquipped) => item.slot switch
    {
        "alchemy" => HintLine("Chuột phải để mở cửa sổ Giả kim"),
        "talisman" => HintLine("Chuột phải để đăng ký vào Bộ sưu tập"),
        "pet" => HintLine("Chuột phải để triệu hồi / thu hồi"),
        "pet_equip" => HintLine("Chuột phải để trang bị cho Thú chiến đấu"),
        var slot when slot == "job_suit" || item.IsFashion() =>
            HintLine(isEquipped ? "Chuột phải để tháo ra Hành trang" : "Chuột phải để trang bị"),
        _ => "",
    };

    /// <summary>
    /// Begins with an empty line because it is meant to follow other text; RightClick returns an
    /// empty string where there is no hint, so its result can be appended unasked.
    /// </summary>
    static string HintLine(string hint) => $"\n\n<color={Hint}>{hint}</color>";

    /// <summary>
    /// Either the subType or the code is enough. It changes both the healing note and the waiting
    /// time.
    /// </summary>
    bool IsForPets => d.subType is "pet_hp" or "pet_food" or "pet_cure" || Has("_COS_");

    /// <summary>
    /// The fields of ordinary items serve for pets here: hpRestore is told as more maximum health,
    /// not as healing.
    /// </summary>
    void TellPetGear()
    {
        if (d.hpRestore > 0) Line($"Sinh lực tối đa Thú: <color=#8cf59a>+{d.hpRestore:N0}</color>");
        if (d.phyAtkMax > 0) Line($"Tấn công Thú: <color=#ffe278>+{d.phyAtkMax:N0}</color>");
        if (d.phyDef > 0) Line($"Phòng thủ Thú: <color=#80d8ff>+{d.phyDef:N0}</color>");
    }

    /// <summary>
    /// Reached only for the healing subTypes that TellThing lists.
    /// </summary>
    void TellHealing()
    {
        bool isInstant = d.subType == "vigor" || Has("SPOTION") || Has("ALL_POTION");
        // Pets are asked about first, so their potions do not say whether they work at once or
        // over 3 seconds.
        string how = IsForPets ? " (Thú nuôi)" : isInstant ? " (Hồi tức thì)" : " (Hồi từ từ 3 giây)";
        Restores("Hồi phục Sinh lực", "#8cf59a", d.hpRestore, d.hpRestorePct);
        Restores("Hồi phục Nội lực", "#80d8ff", d.mpRestore, d.mpRestorePct);

        void Restores(string what, string color, int amount, int percent)
        {
            // A fixed amount goes before a percentage: with 500 and 10% only +500 is told.
            if (amount > 0) Line($"{what}: <color={color}>+{amount:N0}</color>{how}");
            else if (percent > 0) Line($"{what}: <color={color}>+{percent}%</color>{how}");
        }
    }

    void TellSpeed()
    {
        // The item's own bonus wins. Without one only the subType "speed" counts, with 100 for the
        // two named codes and 50 for the rest.
        int bonus = d.speedBonusPct > 0 ? d.speedBonusPct : d.subType != "speed" ? 0 : Has("SPEED_UP_BASIC") || Has("SPEED_UP_02") ? 100 : 50;
        // The duration is read from the code apart from the bonus: without a bonus of its own, a
        // "speed" item with SPEED_UP_02 gets 100% but 30 minutes, one with SPEED_UP_BASIC 100% and
        // 60.
        if (bonus > 0)
            Line($"Tốc độ di chuyển: <color=#a8f0ff>+{bonus}% ({(Has("SPEED_UP_BASIC") || Has("MALL_MOVE_SPEED") ? 60 : 30)} phút)</color>");
    }

    void TellUse()
    {
        // The first match wins, so the order matters. A health potion that restores a percentage
        // stops at 4 seconds and does not reach the test of the reader's race; that one is left
        // for ordinary potions. What is no potion by subType or code gets an empty text.
        var (color, wait) = IsForPets ? ("#8cf59a", "1 giây (Thuốc Thú nuôi)")
            : Has("CURE_SUPER") ? ("#8cf59a", "2 giây")
            : Has("CURE_ALL") ? ("#8cf59a", "1 giây")
            : Has("CURE_RANDOM") ? ("#ffbb66", "20 giây")
            : Has("_SPOTION") || d.hpRestorePct > 0 || d.mpRestorePct > 0 ? ("#ffd866", "4 giây")
            : d.subType is not ("hp" or "mp" or "vigor") && !Has("HP_POTION") && !Has("MP_POTION") && !Has("ALL_POTION") ? ("", "")
            : Races.IsEuropean(reader?.race) ? ("#ffbb66", "15 giây (Châu Âu)") : ("#8cf59a", "1 giây (Châu Á)");
        // An empty text means that no waiting time is known here, and the line is left out.
        if (wait.Length > 0) Line($"Thời gian tái sử dụng: <color={color}>{wait}</color>");
        if (d.maxStack > 1) Line($"Số lượng xếp chồng tối đa: <color={Sand}>{d.maxStack}</color>");
    }

    /// <summary>
    /// Null makes TellThing write no line. The plus is clamped to 0 to 10 before Spirit works with
    /// it.
    /// </summary>
    string? Special(int optLevel) => d.slot switch
    {
        "avatar_dress" => Blue("+5% Sát thương • +150 Sinh lực • +1% May mắn • +1% Bỏ qua thủ quái\n(Trang phục Avatar — tối đa 4 dòng Phép thuật)"),
        "avatar_hat" => Blue("+5% Hấp thụ sát thương (Thủ) • +150 Nội lực\n(Mũ Avatar — tối đa 2 dòng Phép thuật)"),
        "avatar_attach" => Blue("+5% Tỷ lệ tấn công (HitRate)\n(Phụ kiện Avatar — tối đa 1 dòng Phép thuật)"),
        "avatar_flag" => Blue("Sức mạnh (STR) +5 • Trí tuệ (INT) +5"),
        "avatar_spirit" => Spirit(Math.Clamp(optLevel, 0, 10)),
        "pet" => Pet(),
        _ => null,
    };

    static string Blue(string text) => $"<color=#66beff>{text}</color>";

    /// <summary>
    /// Health and mana rise by 15% and one more for each plus, so +0 gives 15% and +10 gives 25%.
    /// Blocking is nothing up to +2, 1% from +3 to +5 and 2% from +6; the higher bound must be
    /// tested first.
    /// </summary>
    static string Spirit(int plus)
    {
        string block = plus > 5 ? " • Đỡ đòn +2%" : plus > 2 ? " • Đỡ đòn +1%" : "";
        return Blue($"Bị động (khi đeo, +{plus}): Sinh lực tối đa +{plus + 15}% • Nội lực tối đa +{plus + 15}%{block}\n" +
            $"Chủ động [Ác Quỷ Giáng Thế — Phím {QelKeybindStore.LabelOf("zuzazo")}]: Sát thương +20% • Tốc độ +10%\n" +
            "(Cường hóa tối đa +10 • Duy trì 10 phút "
            + "• Hồi 30 phút • Hạn 28 ngày)");
    }

    /// <summary>
    /// Carriers and mounts are sorted out first, then the gathering pet; whatever remains is told
    /// as a fighting pet. FormatSubTypeVi asks in the same order, so keep the two alike or kind and
    /// description will disagree.
    /// </summary>
    string Pet()
    {
        if (QelCompanionController.IsTransportPetItem(d)) return $"<color=#ffd866>{Carrier(Stats())}</color>";
        if (QelCompanionController.IsMountPetItem(d))
        {
            var it = Stats();
            return $"<color=#8cf59a>Thú cưỡi Cấp {it.level} • HP {it.maxHp:N0} • Đi bộ {it.walkSpeedMs:0.0} m/s "
                + $"• Chạy {it.runSpeedMs:0.0} m/s</color>";
        }
        if (d.subType == "grab_pet") return "<color=#8cf59a>Thú nhặt đồ 3D (Tốc độ chạy 12,0 m/s • Hạn 28 ngày) — Tự nhặt Vàng & vật phẩm</color>";
        // A code with neither BEAR nor WHITEWOLF is told as the plain wolf.
        string kind = Has("BEAR") ? "Gấu Chiến Giáp Sắt" : Has("WHITEWOLF") ? "Bạch Lang Chiến Giáp" : "Sói Chiến Giáp";
        // Without a reader there is no present level to tell.
        string now = reader == null ? "" : $"\n<color=#ffd866>Hiện giờ: Cấp {reader.attackPetLevel}</color>";
        return $"<color=#8cf59a>{kind} (Lv.80: HP 28,908 • Thủ VL 812 / PT 1,300 • Tốc độ {(Has("BEAR") ? "6.8" : "14.4")} m/s)</color>{now}";
    }

    /// <summary>
    /// Takes finished stats instead of an item, so a caller with stats of its own gets the same
    /// wording.
    /// </summary>
    public static string Carrier(QelCompanionController.QelCosAuthenticStats it) =>
        $"Thú thồ hàng Cấp {it.level} • HP {it.maxHp:N0} • Sức chứa {it.cargoSlots} ô ({it.cargoMaxUnits:N0} kiện) • Chạy {it.runSpeedMs:0.0} m/s";

    /// <summary>
    /// Worked out for the reader's level, or for 20 without a reader. Nothing of the single piece
    /// is passed in, so two pets of one kind read the same to him.
    /// </summary>
    QelCompanionController.QelCosAuthenticStats Stats() => QelCompanionController.ComputeAuthenticStats(d, reader?.level ?? 20, 1000, 28, null);
}
