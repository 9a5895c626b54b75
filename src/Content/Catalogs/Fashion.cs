/*
 * Builds the costume items, with one small helper for each kind that works out code, icon and
 * model path from a word or a gender and hands them to New, which makes the final Item. Ids, names
 * and descriptions are written by hand, while prices are fixed for each kind.
 */
namespace GameData;

/// <summary>For nights when one wants to be somebody else. All of it comes from the mall.</summary>
public static class Fashion
{
    /// <summary>
    /// Item.Thing makes the base record and the "with" copy adds gender, model and description. The
    /// slot also decides the type word after it: "avatar_spirit" gives "zuzazo", anything else
    /// "avatar". Callers pass icon and model without folder root or ending, so both are completed
    /// only here. A gender left out stays -1, as for the hats and spirits.
    /// </summary>
    static Item New(int id, string code, string name, string slot, int price, string icon, string bsr, string desc, int gender = -1) =>
        Item.Thing(id, "ITEM_" + code, name, slot, slot is "avatar_spirit" ? "zuzazo" : "avatar", price, "item/etc/" + icon) with
        {
            reqGender = gender, bsr = $"res/{bsr}.bsr", desc = desc
        };

    /// <summary>
    /// The gender picks a letter by index, 0 for M and 1 for W; any other value throws. So 8731
    /// with 0 becomes ITEM_AVATAR_M_DEVIL_WING_DRESS with the model
    /// res/item/avatar/avatar_m_devil_wing_dress.bsr.
    /// </summary>
    static Item Dress(int id, int gender, string name) => New(id, $"AVATAR_{"MW"[gender]}_DEVIL_WING_DRESS", name, "avatar_dress", 2_400_000,
        $"avatar_{"mw"[gender]}_devil_wing_dress", $"item/avatar/avatar_{"mw"[gender]}_devil_wing_dress",
            "Lụa đen cháy âm ỉ ở gấu áo. Đừng lo, không nóng.", gender);

    /// <summary>
    /// The kind must be in lower case, since it goes unchanged into the icon and model paths and is
    /// raised only for the code: "fox_mask" gives ITEM_AVATAR_FOX_MASK. The model path has
    /// "avatar_m_" for every hat, though no gender is required.
    /// </summary>
    static Item Hat(int id, string kind, string name, string desc, string slot = "avatar_hat") =>
        New(id, "AVATAR_" + kind.ToUpperInvariant(), name, slot, 320_000, "avatar_" + kind, "item/avatar/avatar_m_" + kind, desc);

    /// <summary>
    /// The colour changes code and icon only; both spirits share one model path. "blue" gives
    /// ITEM_ETC_ZUZAZO_BLUE and item/etc/zuzazo_blue.
    /// </summary>
    static Item Spirit(int id, string colour, string name, string desc) =>
        New(id, "ETC_ZUZAZO_" + colour.ToUpperInvariant(), name, "avatar_spirit", 3_600_000, "zuzazo_" + colour, "item/avatar/avatar_m_zuzazo", desc);

    /// <summary>
    /// The mask uses the Hat helper too, but passes "avatar_attach" to leave the hat slot to the
    /// others.
    /// </summary>
    public static readonly Item[] All =
    [
        Dress(8731, 0, "Áo Cánh Ác Quỷ (Nam)"), Dress(8732, 1, "Áo Cánh Ác Quỷ (Nữ)"),
        Hat(8733, "devil_horns", "Sừng Ác Quỷ", "Đội vào, và ai cũng nhường đường cho bạn."),
        Hat(8734, "pirate_hat", "Mũ Hải Tặc", "Ba góc, một chiếc lông, và không con tàu nào."),
        Hat(8735, "halloween_hat", "Mũ Phù Thủy", "Nhọn đến mức mây phải tránh."),
        Hat(8736, "fox_mask", "Mặt Nạ Cáo", "Chỉ nụ cười bên dưới là thật.", "avatar_attach"),
        Spirit(8737, "yellow", "Linh hồn Ác Quỷ Vàng", "Cánh của nó bằng ánh mặt trời, lòng nó thì không."),
        Spirit(8738, "blue", "Linh hồn Ác Quỷ Lam", "Lạnh như đáy biển, và cũng biết đợi như thế."),
    ];
}
