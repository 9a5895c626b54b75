namespace GameData;

/// <summary>Below Đôn Hoàng. Its gate stands at the mouth: the way leads north, and down.</summary>
public sealed class DonwhangCave : Land
{
    public override City City { get; } =
        Wild(65, "DONWHANGCAVE", "Thiên Phật Động", 0, "donwhangcave_world", 145, 104, 3, (960, -1500), "field_east") with
        {
            gateInteractPos = [960, Cities.Plaza, -1440], spawnPos = [960, Cities.Plaza, -1330], spawnYaw = 180
        };

    public override string[] Names =>
    [
        "Họa Động", "Đại Phật Điện", "Tàng Kinh Động", "Động Vạn Đèn", "Thiên Phật Điện", "Hỏa Bức Động", "Cửa Động Ngàn Phật", "Cửa Động Ngàn Phật",
        "Cửa Động Ngàn Phật"
    ];

    public override (int Town, int Fee, int Level)[] Gates => [(2, 5000, 38)];
}
