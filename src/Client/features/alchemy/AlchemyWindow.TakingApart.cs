/*
 * Draws the two benches that turn things into materials and starts their work. Each works out the
 * rondos owned and needed, writes them into the instruction box, and shows the laid piece in the
 * first cell of the grid they share. Disjoining has two buttons, for the laid remains or for all
 * of them, and starts without a question; dismantling destroys gear and therefore asks first. The
 * figures are taken from the bag and the bench at each draw, so a change must be followed by
 * RefreshAlchemy to be seen.
 */
namespace Client;

// Two benches that take things apart for rondos: remains of monsters into elements, and gear into elements and stones.
sealed partial class AlchemyWindow
{
    void DrawDisjoining(QelSavedCharacter ch)
    {
        var item = ItemOf(_bench.Material);
        // With nothing laid the need for one is 0; the sum for all begins at 0 and is gathered
        // below.
        int owned = CountItemByCode(ch, AlchemySupplies.VoidRondo), one = item == null ? 0
            : QelWorldManager.GetRequiredVoidRondoForMaterial(item, _bench.Material!.count), all = 0;
        // Goes through the whole bag, the laid stack included if it lies there. An entry counts as
        // at least one unit, so stacks of 5 and 0 are asked for as 5 and 1.
        foreach (var entry in ch.inventory)
            if (ItemOf(entry) is { } other && QelWorldManager.IsDisjointableMaterial(other))
                all += QelWorldManager.GetRequiredVoidRondoForMaterial(other, Math.Max(1, entry.count));
        var box = InstructionBox(98, 58, 268,
            $"Đơn Dược Phân Ly hiện có: <color={(owned > 0 ? "#78ff98" : "#ff8a7e")}><b>{owned}</b></color>\n"
            + $"Cần dùng (ô chọn / tất cả): <color=#ffd866><b>{one}</b></color> / <color=#88e8ff><b>{all}</b></color>",
            item == null ? "Kéo phụ phẩm quái vật từ Túi đồ vào ô đầu tiên bên dưới hoặc nhấp vào ô để chọn."
                : $"Đang chọn: <color=#88e8ff><b>{item.name} (x{_bench.Material!.count})</b></color> → "
                    + $"4 Nguyên Tố Cấp {Math.Clamp(item.degree, 1, 15)}", -52);
        DrawRondos(box, AlchemySupplies.VoidRondo, owned, "Đơn Dược Phân Ly (Void Rondo)",
            $"Hiện có trong hành trang: {owned}\nCần 1 viên cho mỗi đơn vị phụ phẩm.\nMua tại Chủ Tiệm Tạp Hóa → Tab Giả kim.");
        DrawPartsGrid(ch, _bench.Material, AlchemyPicker.Material, "Ô Chọn Phụ phẩm (Trống)",
            "Kéo phụ phẩm Giả Kim từ Túi đồ vào đây hoặc nhấp để chọn.", () => _bench.LayMaterial(null));

        // Both buttons run the same action, so TakesAllApart is what tells which of them is shown
        // as running.
        WideButton("BtnDisjointOne", new(44, -294), 130, "Dỡ bỏ ô chọn", _fuse.IsRunning && !_bench.TakesAllApart, () =>
        {
            // Only this button needs a laid piece; without one it tells so and opens the picker,
            // while the other goes straight to Start.
            if (_bench.Material != null) Start(all: false);
            else
            {
                Tell("Hãy đặt phụ phẩm Giả Kim từ Hành trang!");
                _alchPicker = AlchemyPicker.Material;
                RefreshAlchemy();
            }
        });
        WideButton("BtnDisjointAll", new(188, -294), 130, "Dỡ bỏ tất cả", _fuse.IsRunning && _bench.TakesAllApart, () => Start(all: true));

        // The choice is stored before the fuse begins, since the action itself does not say
        // whether one stack or all are meant.
        void Start(bool all)
        {
            _bench.TakesAllApart = all;
            BeginAlchemyFuse(AlchemyAction.Disjoint);
        }
    }

    void DrawDismantling(QelSavedCharacter ch)
    {
        var gear = ItemOf(_bench.Scrap);
        // The pattern fails on null, so an empty bench is worded and counted for the Destroyer
        // rondo.
        bool isHigh = gear is { degree: >= AlchemySupplies.HighDegree };
        string rondo = isHigh ? AlchemySupplies.HighRondo : AlchemySupplies.DestroyerRondo;
        int owned = CountItemByCode(ch, rondo), need = gear == null ? 0 : Alchemist.RondosToDismantle(gear, _bench.Scrap!);
        // Never below 1, both without gear and for gear whose degree is 0.
        int degree = Math.Max(1, gear?.degree ?? 1);
        // The 1 for an empty bench is only a filler: the chance is written in the branch that has
        // gear. It is a fraction, so 0.35 becomes 35% there.
        float partChance = gear == null ? 1 : Alchemist.PartChance(gear, _bench.Scrap!);
        var (least, most) = gear == null ? default : Alchemist.ElementsIn(gear, _bench.Scrap!.optLevel);
        // An empty bench needs 0, yet owning 0 is still shown red, because the count is compared
        // with at least 1.
        var box = InstructionBox(98, 58, 268,
            $"{(isHigh ? "Rondo Cao Cấp (D12+)" : "Đơn Dược Phá Hủy")}: "
            + $"<color={(owned < Math.Max(1, need) ? "#ff8a7e" : "#78ff98")}><b>{owned}</b></color>  •  "
            + $"Cần dùng: <color=#ffd866><b>{need}</b></color>\n"
            + "<color=#c8c6be>(D1–D11: Đơn Dược Phá Hủy • D12–D15: Rondo Cao Cấp)</color>",
            gear == null ? "Kéo trang bị (D1–D15) từ Túi đồ vào ô đầu tiên bên dưới hoặc nhấp vào ô để chọn."
                : $"Đang chọn: <color=#ff9880><b>{gear.name} (Cấp {degree})</b></color> → "
                    + (isHigh ? $"LKD Enhancer + Nguyên Tố Cấp {degree}"
                        : $"4 Nguyên Tố + Đá/Tấm lót\nMỗi Nguyên Tố: {AlchemyPromise.Range(least, most)} • "
                            + $"Đá/Tấm lót: {MathF.Round(100 * partChance)}%"), -52);
        // Counted apart from owned, which for high gear holds the other rondo; the badge always
        // shows the Destroyer kind.
        int destroyers = CountItemByCode(ch, AlchemySupplies.DestroyerRondo);
        DrawRondos(box, AlchemySupplies.DestroyerRondo, destroyers, "Đơn Dược Phá Hủy (Destroyer Rondo)",
            $"Hiện có trong hành trang: {destroyers}\nDùng để phân giải trang bị Bậc 1–11.\nMua tại Chủ Tiệm Tạp Hóa → Tab Giả kim.");
        // The cell shows _bench.Scrap, but it is chosen through the Gear picker and emptied by
        // clearing _bench.Gear.
        DrawPartsGrid(ch, _bench.Scrap, AlchemyPicker.Gear, "Ô Chọn Trang bị (Trống)", "Kéo trang bị từ Túi đồ vào đây hoặc nhấp để chọn.",
            () => _bench.Gear = null);
        // The question text is built when the lambda runs, with the need, degree and kind of rondo
        // captured at this draw.
        DrawFuseButton("Tháo rời", gear != null, () => Ask(AlchemyAction.Dismantle, "Xác nhận Tháo rời Trang bị",
            $"Tháo rời <color=#ffd866><b>{gear!.name} (Cấp {degree})</b></color>\n"
            + $"bằng <color=#88e8ff>{need} {(isHigh ? "Rondo Cao Cấp" : "Đơn Dược Phá Hủy")}</color>?\n"
            + "<color=#ff7b73><b>Trang bị sẽ bị phá hủy để thu hồi "
            + $"{(isHigh ? "LKD Enhancer & Nguyên Tố" : "Nguyên Tố & Đá")}!</b></color>"));
    }

    /// <summary>
    /// Shared by both benches. The item of the given code supplies only the picture; the count
    /// comes from the caller and turns reddish below 1.
    /// </summary>
    void DrawRondos(UiNode box, string code, int owned, string title, string hint)
    {
        var badge = Pic(box, "RondoBadge", new(12, -12), new(38, 38), AlchemyArt + "alcm_slot_open.png", new(0.06f, 0.065f, 0.075f));
        Icon(badge, "Ic", new(4, -4), new(30, 30), QelWorldWindowsUI.IconOf(QelWorldDatabase.Instance.GetItemByCode(code)));
        Words(badge, "Cnt", new(2, -2), new(34, 13), $"{owned}", owned < 1 ? new(1, 0.55f, 0.52f) : Color.White, 9, TextAlign.UpperLeft, bold: true);
        Hint(badge, () => title, () => hint);
    }

    /// <summary>The first of eight cells takes what is taken apart; the others are for show.</summary>
    void DrawPartsGrid(QelSavedCharacter ch, QelInvItemEntry? entry, AlchemyPicker picker, string emptyTitle, string emptyHint, Action empty)
    {
        var item = ItemOf(entry);
        // Two rows of four: the column is i % 4 and the row changes at 4, so cell 5 stands in the
        // second column of the lower row.
        for (int i = 0; i < 8; i++)
        {
            // Remains show the size of their stack, gear shows its plus and nothing at +0. The
            // title is set only for an empty cell, as a filled one gets its tooltip from
            // DescribeEntry below.
            var slot = i > 0 ? new AlchemySlot { IsClosed = true } : new()
            {
                Item = item, IsLit = item != null, Invites = item == null, Tag = AlchemyItems.DegreeTag('B', item?.degree ?? 1),
                Count = picker == AlchemyPicker.Material ? $"{entry?.count}" : entry is { optLevel: > 0 } ? $"+{entry.optLevel}" : "",
                Pressed = () => Toggle(picker),
                RightPressed = () =>
                {
                    // The bench is emptied and the old result dropped before the redraw, so
                    // neither shows again.
                    empty();
                    ForgetOutcome();
                    RefreshAlchemy();
                },
                Title = item == null ? () => emptyTitle : null, Hint = emptyHint,
            };
            var cell = BuildClassicSocketAt("AlchGrid_" + i, new(SlotColumns[i % 4], i < 4 ? -122 : -180), slot);
            // The seven other cells stop here: they take no drops and have no description.
            if (i > 0) continue;
            TakesDrops(cell);
            if (item != null) DescribeEntry(cell, ch, entry!, item,
                "\n<color=#88ff99>Nhấp trái: Đổi vật phẩm • Kéo thả từ Túi đồ • Nhấp phải: Tháo ra</color>");
        }
    }
}
