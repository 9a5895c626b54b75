/*
 * Spreads a short table of bonus kinds over every degree, giving one MagicOption for each pair of
 * kind and degree. Kinds holds the numbers at degree 1, the step and the equipment that may carry
 * the bonus; All works out the range for each degree and takes the wording from Format by the
 * kind's key. A new kind needs a row in Kinds, and a case in Format if "+{0} Tăng" does not suit
 * it.
 */
namespace GameData;

public static class MagicOptions
{
    const string Armour = "armor", Weapon = "weapon", Shield = "shield", Jewel = "accessory";
    /// <summary>
    /// Must stay above Kinds, whose first rows take this array while the static fields are being
    /// set.
    /// </summary>
    static readonly string[] Worn = [Armour, Weapon, Shield, Jewel];

    /// <summary>Low and high at degree 1, and what each further degree adds to the high end.</summary>
    static readonly (string Key, string Name, float Low, float High, float Step, string[] On)[] Kinds =
    [
        ("str", "Sức mạnh (STR)", 1, 2, 0.9f, Worn), ("int", "Trí tuệ (INT)", 1, 2, 0.9f, Worn),
        ("hp", "Sinh lực tối đa", 10, 30, 45, [Armour, Shield]), ("mp", "Nội lực tối đa", 10, 30, 45, [Armour, Shield]),
        ("dur", "Độ bền tối đa", 5, 20, 8, [Armour, Weapon, Shield]), ("hr", "Tỷ lệ tấn công", 2, 5, 2, [Weapon, Jewel]),
        ("er", "Tỷ lệ né tránh", 2, 5, 2, [Armour, Jewel]),
        ("block", "Tỷ lệ đỡ đòn", 1, 3, 1, [Weapon, Shield]), ("crit", "Chí mạng", 1, 2, 0.6f, [Weapon]),
        ("crit_res", "Kháng chí mạng", 1, 3, 1, [Shield]),
        ("luck", "May mắn", 2, 6, 2, [Armour, Weapon, Shield]), ("solid", "Kiên cố (Steady)", 1, 1, 0.25f, [Armour, Weapon, Shield]),
        ("immortal", "Bất tử (Immortal)", 1, 1, 0.25f, [Armour, Weapon, Shield]),
        ("astral", "Tinh tú (Astral)", 1, 1, 0.25f, [Armour, Weapon, Shield]), ("repair", "Danh dự (Sửa chữa)", 1, 2, 0.4f, [Armour, Weapon]),
        ("regen", "Hồi phục HP/MP", 2, 5, 2, [Armour]),
        ("ape", "Phòng trừ đồng hóa", 1, 1, 0.25f, [Weapon]),
        ("res_burn", "Kháng Thiêu đốt", 3, 8, 2, [Jewel]), ("res_freeze", "Kháng Đóng băng/Băng giá", 3, 8, 2, [Jewel]),
        ("res_shock", "Kháng Tê liệt", 3, 8, 2, [Jewel]), ("res_poison", "Kháng Trúng độc", 3, 8, 2, [Jewel]),
        ("res_zombie", "Kháng Xác sống", 3, 8, 2, [Jewel]), ("res_stun", "Kháng Choáng", 3, 8, 2, [Armour]),
        ("res_sleep", "Kháng Ngủ mê", 3, 8, 2, [Armour]), ("res_curse", "Kháng Nguyền rủa", 3, 8, 2, [Armour]),
        ("res_disease", "Kháng Dịch bệnh", 3, 8, 2, [Armour]), ("res_fear", "Kháng Hoảng loạn", 3, 8, 2, [Armour]),
    ];

    /// <summary>The wording follows the kind of number: less of an ailment, a count, a share, a plain gain.</summary>
    static string Format(string key) => key switch
    {
        _ when key.StartsWith("res_") => "Giảm {0}%",
        "immortal" or "astral" or "solid" or "repair" or "ape" => "+{0} lần",
        "dur" or "hr" or "er" or "block" or "luck" or "regen" => "+{0}% Tăng",
        _ => "+{0} Tăng",
    };

    /// <summary>
    /// Degree is the outer loop, so the whole set of kinds at degree 1 comes first, then that of
    /// degree 2.
    /// </summary>
    public static readonly MagicOption[] All =
    [
        .. from d in Enumerable.Range(1, Curve.Degrees) from k in Kinds.Index() let o = k.Item select new MagicOption
        {
            // The id comes from the row's place in Kinds: "str" at degree 1 is 101, "int" at
            // degree 3 is 203. Inserting or moving a row shifts the ids after it, so new kinds
            // belong at the end; ids stay distinct while degrees are below 100. The low end grows
            // by a third of the step, the high end by all of it, and fractions are cut off: "hp"
            // at degree 4 runs from 10 + 45 = 55 to 30 + 135 = 165, while "solid" first reaches a
            // high of 2 at degree 5.
            id = 100 * (k.Index + 1) + d, code = $"MATTR_{o.Key.ToUpperInvariant()}_{d:00}", statKey = o.Key, nameVi = o.Name,
            fmtVi = Format(o.Key), degree = d,
            minVal = (int)(o.Low + o.Step * (d - 1) / 3), maxVal = (int)(o.High + o.Step * (d - 1)), allowedSlots = o.On,
        },
    ];
}
