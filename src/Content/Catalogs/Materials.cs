namespace GameData;

/// <summary>
/// What gear is made of gives it its name: a material for each degree, and a finer one for its later pieces.
/// They have the colours that the degrees have in the pictures.
/// </summary>
public static class Materials
{
    public static readonly string[]
        Metals = ["Sắt", "Đồng", "Thép", "Bạc", "Thép Lam", "Thép Tím", "Thép Đỏ", "Thép Vàng"],
        Woods = ["Gỗ Thông", "Gỗ Sồi", "Gỗ Trắc", "Gỗ Bạc", "Gỗ Lam", "Gỗ Tím", "Gỗ Đỏ", "Gỗ Vàng"],
        Leathers = ["Da Cừu", "Da Hươu", "Da Sói", "Da Cá Sấu", "Da Cá Mập", "Da Giao Long", "Da Hỏa Long", "Da Kim Long"],
        Cloths = ["Vải Lanh", "Len", "Lụa", "Lụa Ngọc", "Lụa Lam", "Lụa Tím", "Lụa Đỏ", "Lụa Vàng"],
        Precious = ["Xương", "Đồng", "Bạc", "Ngọc Bích", "Lam Ngọc", "Tử Ngọc", "Hồng Ngọc", "Kim Cương"];

    /// <summary>`ending` is that of the piece's code. Sealed pieces are called like the plain one: their seal is shown beside the name.</summary>
    internal static string Name(string thing, string[] of, int degree, string ending) =>
        $"{thing} {of[degree - 1]}{ending switch { "_B" => " Tinh Phẩm", "_C" => " Cực Phẩm", _ => "" }}";
}
