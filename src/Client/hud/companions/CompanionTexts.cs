/*
 * Composes the tooltip texts for companion cards from the saved character, the item and the
 * computed stats. About describes the companion itself and reads the owner's data afresh at each
 * call, so its numbers are as current as the call. Switch words the state of the toggle and what
 * pressing it does. Neither changes any state here; both choose by kind, with the mount as the
 * default case.
 */
namespace Client;

/// <summary>What the frame tells about a companion. The texts differ by kind, and so does what its switch does.</summary>
static class CompanionTexts
{
    public static string About(QelSavedCharacter owner, QelGameItemDef item)
    {
        var kind = QelCompanionController.KindOf(item);
        // Hunger is held to 0..1000 before it is shown or used for the stats, so a saved 1200
        // reads as 1000/1000. Cargo is counted for every kind, though only the transport text uses
        // it.
        int hgp = Math.Clamp(owner.petHgp, 0, 1000), cargo = QelJobTradeSystem.GetTotalCargoUnits(owner);
        // An attack pet has a level of its own; the stats of the other kinds are computed from the
        // level of the owner.
        int level = kind == CompanionKind.AttackPet ? QelCompanionController.GetEffectiveAttackPetLevel(owner) : owner.level;
        var stats = QelCompanionController.ComputeAuthenticStats(item, level, hgp, owner.grabPetRentalDays, owner);
        return kind switch
        {
            CompanionKind.AttackPet => $"Thú chiến đấu Cấp {stats.level} • HP {stats.maxHp:N0}\nHGP: {hgp}/1000 • Chiến đấu: "
                + (owner.petCombatEnabled ? "<color=#78ff98>Đang Bật</color>" : "<color=#ff8878>Đang Tắt</color>")
                + $" ({(owner.petAggressive ? "Chủ động" : "Phòng thủ")})\n<color=#88ff99>Nhấp để mở Bảng Thú chiến đấu riêng</color>",
            CompanionKind.GrabPet =>
                $"Thú nhặt đồ • Còn {QelCompanionController.FormatGrabPetRemainingTime(owner)} • Túi {owner.petInventory?.Count ?? 0}/28 ô\n"
                + $"Tự động nhặt: {(owner.petAutoGrabEnabled ? "Bật" : "Tắt")}\n"
                + "<color=#88ff99>Nhấp trái: Bảng Thú nhặt đồ • Nhấp phải: Hành trang 28 ô</color>",
            CompanionKind.Transport => $"Thú thồ hàng Cấp {stats.level} • HP {stats.maxHp:N0} • Chạy {stats.runSpeedMs:0.0} m/s\n"
                + $"Khoang hàng: {cargo:N0}/{stats.cargoMaxUnits:N0} kiện ({stats.cargoSlots} ô • "
                + $"{QelJobTradeSystem.FormatStars(QelJobTradeSystem.GetTradeStarRating(cargo))})\nTrạng thái: "
                + (owner.transportFollowEnabled ? "<color=#78ff98>Đang đi theo</color>" : "<color=#ffd866>Đứng yên</color>")
                + "\n<color=#88ff99>Nhấp để mở Bảng Thú Thồ Hàng & Đi Buôn</color>",
            _ => $"Thú cưỡi Cấp {stats.level} • HP {stats.maxHp:N0} • Chạy {stats.runSpeedMs:0.0} m/s\n"
                + "<color=#88ff99>Nhấp để mở Bảng Thú cưỡi • Phím Home để xuống ngựa</color>",
        };
    }

    /// <summary>
    /// The mount ignores isOn: its switch only dismounts, so it has a single text. A new kind
    /// without its own case here would be described as a mount.
    /// </summary>
    public static (string Title, string About) Switch(CompanionKind kind, bool isOn) => kind switch
    {
        CompanionKind.AttackPet => (isOn ? "Thú chiến đấu: ĐANG BẬT" : "Thú chiến đấu: ĐANG TẮT",
            "Nhấn để Bật / Tắt chế độ tự động chiến đấu của Thú chiến đấu."),
        CompanionKind.GrabPet => (isOn ? "Thú nhặt đồ: ĐANG BẬT" : "Thú nhặt đồ: ĐANG TẮT",
            "Nhấn để Bật / Tắt chế độ tự động nhặt vật phẩm của Thú nhặt đồ."),
        CompanionKind.Transport => (isOn ? "Thú thồ hàng: ĐANG ĐI THEO" : "Thú thồ hàng: ĐANG ĐỨNG YÊN",
            "Nhấn để chuyển Thú Thồ Hàng giữa chế độ Đi theo (Follow) và Đứng yên (Fix)."),
        _ => ("Thú cưỡi: Đang cưỡi", "Nhấn để xuống thú cưỡi nhanh."),
    };
}
