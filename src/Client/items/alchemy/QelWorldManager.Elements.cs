/*
 * Answers what alchemy materials the bag holds and turns a tablet plus four elements into a stone.
 * The material table is loaded once per KnownMaterials instance and looked up by item code.
 * TryAlchemyManufacture finds the tablet's formula, puts tablet, elements and product into one
 * BagDeal, and closes it only after everything is there and the result fits. ElementCode and
 * TakeElements tie the position in Elements to an item code and a cost, and crafting by recipe
 * relies on them too.
 */
namespace Client;

// Remains of monsters become elements, and elements become stones.
public sealed partial class QelWorldManager
{
    const int MostElementDegree = 12;

    /// <summary>
    /// The order is a contract: cost arrays are written earth, water, fire, wind and matched to
    /// these names by index.
    /// </summary>
    static readonly string[] Elements = ["EARTH", "WATER", "FIRE", "WIND"];

    sealed class KnownMaterials
    {
        /// <summary>
        /// Codes match whatever their case.
        /// </summary>
        public readonly Dictionary<string, QelTz4AlchemyMaterialEntry> ByCode = new(StringComparer.OrdinalIgnoreCase);

        public KnownMaterials()
        {
            // A missing file or list leaves the table empty. Rows that are null or have no code
            // are skipped, and of two rows with one code the later wins.
            foreach (var row in QelWorldDatabase.LoadJson<QelTz4AlchemyMaterialsJson>("QEL/Data/alchemy_materials_tz4")?.materials ?? [])
                if (row is { code.Length: > 0 }) ByCode[row.code] = row;
        }
    }

    public static IReadOnlyDictionary<string, QelTz4AlchemyMaterialEntry> GetTz4AlchemyMaterials() => HostState<KnownMaterials>.Value.ByCode;

    static QelTz4AlchemyMaterialEntry? MaterialOf(QelGameItemDef item) => HostState<KnownMaterials>.Value.ByCode.GetValueOrDefault(item.code);

    /// <summary>
    /// Five of a material listed with voidRondo 3 need 15. A material that is not listed, or listed
    /// below 1, costs one rondo apiece, so five need 5.
    /// </summary>
    public static int GetRequiredVoidRondoForMaterial(QelGameItemDef? def, int qty) =>
        def == null || qty < 1 ? 0 : qty * Math.Max(MaterialOf(def)?.voidRondo ?? 1, 1);

    /// <summary>
    /// Adds up all stacks of the item. An unknown code or a missing character gives 0, and a
    /// negative count adds nothing.
    /// </summary>
    public static int CountInventoryByCode(QelSavedCharacter? ch, string? code) =>
        QelWorldDatabase.Instance.GetItemByCode(code) is { } item
            ? ch?.inventory.Where(entry => entry.itemId == item.id).Sum(entry => Math.Max(entry.count, 0)) ?? 0 : 0;

    /// <summary>All of it or nothing.</summary>
    public static bool ConsumeInventoryByCode(QelSavedCharacter? ch, string? code, int qty)
    {
        // Comes first, so asking for nothing succeeds even without a character or a code.
        if (qty < 1) return true;
        if (ch == null || string.IsNullOrEmpty(code)) return false;
        var deal = new BagDeal(ch);
        if (!deal.Take(code, qty)) return false;
        deal.Close();
        return true;
    }

    static bool IsCalled([NotNullWhen(true)] QelGameItemDef? item, string beginning) => item != null && item.code.Begins(beginning);

    /// <summary>
    /// The subType is a second way in for items whose code begins differently; it counts only when
    /// the code is not empty.
    /// </summary>
    public static bool IsDisjointableMaterial([NotNullWhen(true)] QelGameItemDef? def) => IsCalled(def, Archemy + "MATERIAL_")
        || def is { code.Length: > 0 } && def.subType.Begins("alchemy_material_");

    public static bool IsManufactureTablet([NotNullWhen(true)] QelGameItemDef? def) =>
        IsCalled(def, Archemy + "MAGICTABLET_") || IsCalled(def, Archemy + "ATTRTABLET_") || IsCalled(def, Archemy + "POTIONTABLET_");

    /// <summary>
    /// ElementCode(2, 8) ends in ELEMENT_FIRE_08. The element must be a valid index of Elements.
    /// </summary>
    internal static string ElementCode(int element, int degree) => $"{Archemy}ELEMENT_{Elements[element]}_{degree:00}";

    public bool TryAlchemyManufacture(int tabletInvIdx, out bool succeeded, out string msg)
    {
        succeeded = false;
        var world = QelWorldDatabase.Instance;
        if (CharData is not { } character || tabletInvIdx < 0 || tabletInvIdx >= character.inventory.Count)
            return Refused("Hãy đặt Bảng Khắc Ngọc / Hồng Ngọc vào ô Chế tạo trước!", out msg);
        if (At(character.inventory, tabletInvIdx) is not var (entry, tablet) || !IsManufactureTablet(tablet))
            return Refused("Vật phẩm đặt vào phải là Bảng Khắc Ngọc / Bảng Hồng Ngọc / Bảng Lam Ngọc!", out msg);
        if (world.GetTabletFormula(tablet.code) is not { } formula)
            return Refused($"Không tìm thấy công thức nguyên tố chuẩn cho {tablet.name}!", out msg);
        if (world.GetItem(formula.resultItemId) is not { } stone) return Refused("Không tìm thấy vật phẩm thành phẩm trong dữ liệu TZ4!", out msg);

        // The formula's own degree wins; the tablet's stands in when that is zero or less.
        int degree = Math.Clamp(formula.degree > 0 ? formula.degree : tablet.degree, 1, MostElementDegree);
        int[] costs = [formula.earthCost, formula.waterCost, formula.fireCost, formula.windCost];
        var deal = new BagDeal(character);
        deal.Take(entry);
        if (!TakeElements(deal, degree, costs))
        {
            // Counts the character's bag for the message, so the player sees what is held beside
            // what is needed.
            int Held(int element) => CountInventoryByCode(character, ElementCode(element, degree));
            return Refused($"Không đủ 4 Nguyên Tố Bậc {degree}! Cần Đất:{costs[0]} ({Held(0)}), Nước:{costs[1]} ({Held(1)}), "
                + $"Lửa:{costs[2]} ({Held(2)}), Gió:{costs[3]} ({Held(3)}).", out msg);
        }
        deal.Give(stone, 1);
        // Asked after the takes and the Give, so the deal is judged as a whole.
        if (!deal.Fits) return Refused("Hành trang đã đầy, không thể chế tạo Đá!", out msg);
        // The last stop before anything changes: an ask has passed every check, yet succeeded
        // stays false. Past this point there is no roll, the stone is certain.
        if (OnlyAsked(out msg)) return true;
        deal.Close();
        succeeded = true;
        ShowStoneSet(new(0.55f, 0.9f, 1));
        msg = $"CHẾ TẠO THÀNH CÔNG! Luyện thành 1x [{stone.name}] từ {tablet.name}!";
        EndAlchemy();
        return true;
    }

    /// <summary>False when one of them is missing.</summary>
    static bool TakeElements(BagDeal deal, int degree, int[] costs)
    {
        // Stops at the first element that is short, when earlier ones may already be in the deal.
        // After false the caller must drop that deal and never close it.
        for (int i = 0; i < Elements.Length; i++) if (!deal.Take(ElementCode(i, degree), costs[i])) return false;
        return true;
    }
}
