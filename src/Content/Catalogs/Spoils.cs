namespace GameData;

/// <summary>Weapons with a name and a story: each great boss lost one of every kind. They fall like all others with their seal.</summary>
/// <param name="Word">Of the boss's code, and of the weapon's.</param>
/// <param name="Level">Of the boss.</param>
/// <param name="Made">Follows the kind of weapon in its name.</param>
/// <param name="Story">Whose it was.</param>
/// <param name="Place">In the id, behind the seals.</param>
public sealed record Spoils(string Word, int Level, string Made, string Story, int Place = 6)
{
    public const int Seal = 2;
    const float Gain = 1.3f;   // between the moon and the sun

    public static readonly Spoils[] All =
    [
        new("TIGERWOMAN", 20, "Nanh Hổ", "Hổ Tinh Nữ Chúa đếm răng cho hổ mỗi sáng. Hôm nay thiếu một chiếc."),
        new("KERBEROS", 20, "Ngục Khuyển", "Chó Ba Đầu gặm nó bằng cả ba cái miệng, và không đầu nào chịu nhường.", Place: 7),
        new("IVY", 30, "Hải Triều", "Của Thuyền Trưởng Ivy. Nó vẫn còn ướt, ở giữa rừng."),
        new("URUCHI", 40, "Sư Môn", "Ô Lỗ Tề giữ nó làm học phí. Cứ xem như bạn đã tốt nghiệp."),
        new("BONELORD", 50, "Cổ Vương", "Chúa Tể Yarkan thu nó làm thuế chín trăm năm trước, và không hề viết biên lai."),
        new("ISYUTARU", 60, "Vĩnh Đông", "Băng Chúa Nhi để quên nó trong tuyết. Nó không tan, kể cả trên bếp."),
        new("TAHOMET", 80, "Vô Danh", "Sa Y Thần khắc tên mình lên đây, rồi quên cách đọc. Nét chữ vẫn còn ấm."),
    ];

    public int Degree => Curve.Degree(Level);

    internal (int Required, int Place, string End, int Seal, float Gain) Make => (Curve.Gear(Level), Place, $"_{Word}_B_RARE", Seal, Gain);
}
