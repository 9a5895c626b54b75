namespace GameData;

/// <summary>Below Bắc Mang Sơn. Its gate stands at the north end: the way leads south, and down.</summary>
public sealed class JanganTomb : Land
{
    public override City City { get; } =
        Wild(60, "JANGANTOMB", "Lăng Mộ Trường An", 0, "jangantomb_world", 165, 98, 3, (960, 3470), "field_east") with
        {
            spawnPos = [960, Cities.Plaza, 3300], spawnYaw = 0
        };

    public override string[] Names =>
    [
        "Tả Doanh", "Điện Binh Mã", "Hữu Doanh", "Sông Thủy Ngân", "Sông Thủy Ngân", "Sông Thủy Ngân", "Huyền Cung", "Huyền Cung", "Huyền Cung"
    ];

    public override (int Town, int Fee, int Level)[] Gates => [(1, 3000, 18)];

    public override float NameAbove => 0.03f;
}
