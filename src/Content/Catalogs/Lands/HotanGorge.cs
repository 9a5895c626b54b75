namespace GameData;

/// <summary>Above Hòa Điền, where the rivers of jade begin. Its gate stands at the mouth: the way leads north, and up.</summary>
public sealed class HotanGorge : Land
{
    public override City City { get; } =
        Wild(70, "HOTANGORGE", "Hẻm Núi Karakoram", 0, "hotangorge_world", 111, 85, 3, (960, -1500), "field_east") with
        {
            gateInteractPos = [960, Cities.Plaza, -1440], spawnPos = [960, Cities.Plaza, -1330], spawnYaw = 180
        };

    public override string[] Names =>
    [
        "Hẻm Gió Hú", "Băng Cung", "Vách Sao Băng", "Tu Viện Tuyết", "Hồ Gương Băng", "Nghĩa Địa Voi Cổ", "Cửa Hẻm Băng", "Cửa Hẻm Băng",
        "Cửa Hẻm Băng"
    ];

    public override (int Town, int Fee, int Level)[] Gates => [(5, 5000, 58)];
}
