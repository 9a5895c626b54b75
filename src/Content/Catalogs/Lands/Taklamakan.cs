/*
 * Describes the desert by filling in what Land asks for; Wild derives its bounds, map and gate
 * from the numbers given here.
 */
namespace GameData;

/// <summary>Between Đôn Hoàng and Hòa Điền, with an inn at a lake.</summary>
public sealed class Taklamakan : Land
{
    public override City City { get; } =
        Wild(30, "TAKLAMAKAN", "Sa Mạc Taklamakan", 0, "taklamakan_world", 128, 95, 3, (500, 1300), "field_east") with { spawnYaw = 0 };

    /// <summary>
    /// Nine names for three rows of three; a repeated name makes neighbouring regions read as one
    /// place.
    /// </summary>
    public override string[] Names =>
    [
        "Cửa Sổ Gió", "Biển Cát Vàng", "Vương Tọa Xương", "Nguyệt Nha Tuyền", "Nguyệt Nha Tuyền", "Cổ Thành Chìm", "Phố Xương Rồng", "Phố Xương Rồng",
        "Rừng Đá Gió"
    ];

    public override string[] Trades => ["SPECIAL", "POTION", "GROCERY"];

    public override (int Town, int Fee, int Level)[] Gates => [(2, 3000, 28), (5, 3000, 28)];
}
