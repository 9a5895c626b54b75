namespace GameData;

/// <summary>Between Samarkand and Constantinople. Its gate stands at the south end: the way leads north, to the temple.</summary>
public sealed class Valley : Land
{
    public override City City { get; } =
        Wild(55, "VALLEY", "Thung Lũng Thạch Trụ", 1, "valley_world", 75, 99, 3, (960, -1500), "field_west") with
        {
            gateInteractPos = [960, Cities.Plaza, -1440], spawnPos = [960, Cities.Plaza, -1330], spawnYaw = 180
        };

    public override string[] Names =>
    [
        "Tổ Điểu Nữ", "Đền Khổng Lồ", "Mỏ Đá Bỏ Hoang", "Trại Nhân Mã", "Rừng Thạch Trụ", "Mê Cung Ngưu Đầu", "Cầu Dẫn Nước Cổ", "Cầu Dẫn Nước Cổ",
        "Cầu Dẫn Nước Cổ"
    ];

    public override (int Town, int Fee, int Level)[] Gates => [(20, 5000, 48), (25, 5000, 48)];
}
