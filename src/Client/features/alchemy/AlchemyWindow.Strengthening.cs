/*
 * Draws the Strengthen tab and starts the work. The bench has two modes, told apart by
 * _bench.UsesStone: an elixir raises the plus of the gear, a stone gives it a property.
 * DrawStrengthening builds the instruction box and four sockets from the bench, and the slots'
 * presses change the bench through Choose or open a picker, which leads to a fresh draw.
 * AskToStrengthen reads the bench again when it is called and ends in a refusal, a warning
 * question or the fuse. The rule for when gear may break stands in both the drawing and the
 * asking, so the two must be kept alike.
 */
namespace Client;

// The bench that makes gear stronger: with its elixir, or with a stone that gives it a property.
sealed partial class AlchemyWindow
{
    /// <summary>
    /// Besides being shown, this text is compared by value in AskToStrengthen to decide that the
    /// stone picker should open, so WhyNot has to return exactly this constant.
    /// </summary>
    const string NoStone = "Hãy chọn Đá Luyện Kim / Đá Thuộc Tính / LKD Cao Cấp để tăng cường!";

    /// <summary>
    /// Used by both modes for a failure that takes neither a level nor durability.
    /// </summary>
    const string OnlyMaterials = "Thất bại: chỉ mất nguyên liệu";

    void DrawStrengthening(QelSavedCharacter ch)
    {
        // In elixir mode the stone is null even if one still lies on the bench, so the code below
        // can use a null stone as the sign of that mode once a missing stone is ruled out.
        var (gear, stone) = (ItemOf(_bench.Gear), _bench.UsesStone ? ItemOf(_bench.Stone) : null);
        var guard = GearGuard.Of(ch, gear, _bench.Gear);
        // An empty whyNot means either that nothing stands in the way or that there is no gear to
        // judge, so it is read together with a test of gear.
        string instruction, detail = "", whyNot = gear == null ? "" : WhyNot(ch);
        if (gear == null)
            instruction = $"Bạn có thể nâng cấp trang bị với\nLuyện Kim Dược (D1–D{QelWorldDatabase.ActiveMaxDegree}), Đá Luyện Kim,\n"
                + "Đá Thuộc Tính hoặc LKD Cao Cấp (+1/+2).";
        else if (_bench.UsesStone)
            (instruction, detail) = ($"<color=#ffd866><b>{gear.name} (Cấp {guard.Degree})</b></color>"
                + (stone == null ? "" : $"\nXúc tác: <color=#78e8ff><b>{stone.name}</b></color>"), $"{guard}");
        else
        {
            // The next level is capped, so a piece that is already at its MostLevel shows the same
            // number on both sides of the arrow: with a cap of 12, a +12 piece reads +12→+12.
            int now = _bench.Gear!.optLevel, next = Math.Min(ReinforceStep.MostLevel(gear), now + 1);
            // The mark shows from +4 upward, for gear that is no spirit, has no protection and is
            // not sure to succeed. AskToStrengthen asks its question under the same conditions,
            // written there as optLevel > 3.
            bool mayBreak = !AlchemyItems.IsSpirit(gear) && !guard.Protects && now >= 4 && !_bench.IsSureToSucceed(ch);
            instruction =
                $"<color=#ffd866><b>{gear.name} (+{now}→+{next})</b></color>{(mayBreak ? " <color=#ff7b73><b>[!] Dễ VỠ</b></color>" : "")}\n"
                + QelWorldManager.GetAlchemyGlowTierLabel(next);
            string preview = QelWorldManager.BuildAlchemyStatPreviewLine(gear, _bench.Gear);
            detail = preview.Length > 0 ? $"{preview}\n{guard}" : $"{guard}";
        }
        // Odds or stone work are worked out only when nothing stands in the way. A null stone
        // means elixir mode here, since stone mode without a stone has already given NoStone.
        // Without gear whyNot is empty, and as every string contains the empty one, the second
        // branch adds nothing.
        if (whyNot.Length == 0 && gear != null)
            detail += "\n" + (stone == null ? Odds(ch, _bench.Gear!, gear) : StoneWork(_bench.Gear!, gear, stone));
        else if (!_alchLastResult.Contains(whyNot)) detail += $"\n<color=#ffd278>{whyNot}</color>";   // it may just have been told below
        DrawMainSlot(InstructionBox(142, 64, 262, instruction, detail, -66), ch, _bench.Gear, AlchemyPicker.Gear);
        // Of the four sockets this is the only one that takes drops, whichever mode fills it.
        TakesDrops(BuildClassicSocket(0, _bench.UsesStone ? StoneSlot(ch, stone) : ElixirSlot(ch, gear, guard.Degree)));
        BuildClassicSocket(1, PowderSlot(ch, gear, guard.Degree));
        BuildClassicSocket(2, HelperSlot(ch, gear, guard));
        BuildClassicSocket(3, AlchemySlot.Closed("Ô không sử dụng (Tăng cường)",
            "Để khảm Đá Bất Diệt 99%, Tinh Thạch (Astral), Đá Kiên Cố hoặc Đá May Mắn lên trang bị, hãy nhấp vào Ô 1 và chọn viên "
                + "Đá tương ứng trong Hành trang."));
        DrawFuseButton("Tăng cường", gear != null, AskToStrengthen, isPossible: whyNot.Length == 0);
    }

    /// <summary>
    /// A missing stone is reported ahead of the bench's own reasons, which are then not asked for.
    /// </summary>
    string WhyNot(QelSavedCharacter ch) => _bench.UsesStone && _bench.Stone == null ? NoStone : _bench.WhyNot(ch);

    /// <summary>
    /// Builds the line on chance and failure for elixir mode. From 100 percent on there is no
    /// failure to tell of. Below that, a negative level after failure means the piece is destroyed;
    /// a +0 piece has no level to lose and shows only wear or lost materials; any other shows the
    /// level that stays. A +5 piece with 3 left and a wear of 5 reads "còn +3, Độ bền giảm nhiều
    /// nhất 5%".
    /// </summary>
    string Odds(QelSavedCharacter ch, QelInvItemEntry entry, QelGameItemDef gear)
    {
        var step = new ReinforceStep(ch, entry, gear, _bench.UsesPowder, _bench.UsesCatalyst);
        // For a high step the wear is taken as 0 without asking WearOfMishap, so its failure text
        // never speaks of durability.
        int percent = step.Percent, left = step.LevelAfterFailure, wear = step.IsHigh ? 0 : ReinforceStep.WearOfMishap(entry);
        return percent >= 100 ? Chance(percent) : Chance(percent) + " • " + (left < 0 ? "<color=#ff7b73>Thất bại: vỡ mất</color>"
            : entry.optLevel == 0 ? wear > 0 ? MayWear(wear) : OnlyMaterials
            : $"<color=#ffb878>{(wear > 0 ? $"Thất bại: còn +{left}, Độ bền giảm nhiều nhất {wear}%" : $"Thất bại: còn +{left}")}</color>");
    }

    /// <summary>What the stone would bring and cost.</summary>
    static string StoneWork(QelInvItemEntry entry, QelGameItemDef gear, QelGameItemDef stone)
    {
        // The same entry, gear and stone give both the gain and the odds, and nothing on the bench
        // is read or changed.
        var odds = StoneOdds.Of(entry, gear, stone);
        string chance = Chance(odds.Percent);
        // A guarded piece loses one protection, and that is told before any wear; only with
        // neither does a failure cost materials alone.
        if (odds.Percent < 100)
            chance += " • " + (odds.IsGuarded ? "Thất bại: mất 1 lần bảo vệ"
                : odds.Wear > 0 ? MayWear(odds.Wear) : OnlyMaterials);
        // At the best value the gain is shown as a warning, because another stone of this kind
        // could only lower it.
        string gain = odds.IsBest ? $"<color=#ffb878>{odds.Gain}\nĐã là mức tốt nhất: viên đá này chỉ có thể làm giảm đi.</color>"
            : $"<color=#7cff98>{odds.Gain}</color>";
        return $"{gain}\n{chance}";
    }

    static string MayWear(int percent) => $"<color=#ffb878>Thất bại: Độ bền giảm nhiều nhất {percent}%</color>";

    static string Chance(int percent) => $"Tỉ lệ thành công: <color=#ffd866><b>{percent}%</b></color>";

    /// <summary>
    /// Without a stone the slot invites one and its hint is the same text as the refusal. In both
    /// forms a right press only clears UsesStone, which brings the elixir slot back; this press
    /// does not take the stone itself off the bench.
    /// </summary>
    AlchemySlot StoneSlot(QelSavedCharacter ch, QelGameItemDef? stone) => stone == null ? new()
    {
        Invites = true, Title = () => "Đá Phép / Đá Thuộc Tính / LKD Cao Cấp", Hint = NoStone, Pressed = () => Toggle(AlchemyPicker.Catalyst),
        RightPressed = () => Choose(() => _bench.UsesStone = false),
    } : new()
    {
        Item = stone, Count = $"{_bench.Stone!.count}", Tag = AlchemyItems.DegreeTag('B', stone.degree), IsLit = true,
        Pressed = () => Toggle(AlchemyPicker.Catalyst),
        RightPressed = () => Choose(() => _bench.UsesStone = false),
        Title = () => QelWorldWindowsUI.BuildItemTooltipTitle(stone, 0, _bench.Stone?.count ?? 0, false),
        Hint = QelWorldWindowsUI.BuildItemTooltipBody(ch, stone, false) + "\n"
            + "<color=#88ff99>Nhấp trái: Đổi Đá / Luyện Kim Dược • Nhấp phải: Trả về Luyện Kim Dược</color>",
    };

    /// <summary>
    /// The change comes first because the refresh draws from the bench. Unlike SwitchBench it
    /// leaves the last result and an open picker or question as they are, which suits small changes
    /// within one bench.
    /// </summary>
    void Choose(Action change)
    {
        change();
        RefreshAlchemy();
    }

    /// <summary>
    /// The elixir follows from the gear and the bag rather than from a choice by the player. One
    /// that is known but not owned is still pictured, unlit with a count of 0, and the hint then
    /// adds where it drops.
    /// </summary>
    AlchemySlot ElixirSlot(QelSavedCharacter ch, QelGameItemDef? gear, int degree)
    {
        var elixir = AlchemyItems.GetElixirForEquip(gear, ch);
        int count = elixir == null ? 0 : CountOf(ch, elixir.id);
        // Spirits get no grade, so the sentence about A and B is left out of their hint.
        string grade = AlchemyItems.IsSpirit(gear) ? "" : AlchemyItems.ElixirGrade(elixir, degree);
        return new()
        {
            Item = elixir, Count = $"{count}", Tag = grade, IsLit = count > 0,
            Pressed = () => Toggle(AlchemyPicker.Catalyst),
            Title = () => elixir == null ? "Luyện Kim Dược" : QelWorldWindowsUI.BuildItemTooltipTitle(elixir, 0, count, false),
            Hint = (elixir == null ? "" : QelWorldWindowsUI.BuildItemTooltipBody(ch, elixir, false) + "\n")
                + $"Hiện có trong hành trang: <color=#ffd866>{count}</color>\n"
                + (count == 0 ? "Quái vật rơi Luyện Kim Dược.\n" : "")
                + (grade is "A" or "B" ? "A / B: Phẩm chất Luyện Kim Dược. Loại B dễ thành công hơn.\n" : "")
                + "<color=#88ff99>Nhấp hoặc kéo Luyện Kim Dược / Đá Luyện Kim / Đá Thuộc Tính / LKD Cao Cấp vào đây</color>",
        };
    }

    /// <summary>
    /// A spirit is tested before stone mode, so its own explanation is the one shown when both
    /// hold. Past these two cases the slot is a switch for _bench.UsesPowder.
    /// </summary>
    AlchemySlot PowderSlot(QelSavedCharacter ch, QelGameItemDef? gear, int degree)
    {
        if (AlchemyItems.IsSpirit(gear))
            return AlchemySlot.Closed("Ô phụ trợ (Đã khóa)", "Hồn Ma Quỷ sử dụng Đá quý của Zirovu ở Ô 1, không dùng Bột May Mắn.");
        if (_bench.UsesStone) return AlchemySlot.Closed("Ô phụ trợ (Đã khóa)",
            "Khảm Đá Luyện Kim / Đá Thuộc Tính / LKD Cao Cấp không sử dụng Bột May Mắn.");
        // One search covers both kinds of powder; a grade of 3 is the one labelled +30%, any other
        // is named after the degree of the gear.
        QelWorldManager.FindLuckyPowderForDegree(ch, degree, out _, out int grade, out var powder);
        int count = powder == null ? 0 : CountOf(ch, powder.id);
        // The flag alone does not fill the slot: with UsesPowder set but a count of 0 it is drawn
        // empty and unlit.
        bool isIn = _bench.UsesPowder && count > 0;
        string name = grade == 3 ? "Bột Hảo Hạng (+30%)" : $"Bột May Mắn Cấp {degree}";
        return new()
        {
            Item = isIn ? powder : null, Count = $"{count}", Tag = grade == 3 ? "+30%" : AlchemyItems.DegreeTag('C', degree), IsLit = isIn,
            Pressed = () =>
            {
                // The flag is only turned over when there is powder to lay; otherwise the press
                // explains what is missing and the bench stays as it was.
                if (count > 0) Choose(() => _bench.UsesPowder = !_bench.UsesPowder);
                else Tell($"Không có Bột May Mắn Cấp {degree} hoặc Bột Hảo Hạng trong hành trang!");
            },
            RightPressed = () => Choose(() => _bench.UsesPowder = false),
            Title = () => powder == null ? "Bột May Mắn (Tùy chọn)" : QelWorldWindowsUI.BuildItemTooltipTitle(powder, 0, count, false),
            Hint = (powder == null ? "" : QelWorldWindowsUI.BuildItemTooltipBody(ch, powder, false) + "\n")
                + (isIn ? $"<color=#78ff98>Đang đặt {name} (còn {count}). Nhấp trái/phải để tháo ra.</color>"
                    : $"<color=#ffd866>Ô trống — Nhấp để đặt Bột May Mắn (còn {count}).</color>"
                        + (count > 0 ? "" : "\nMua tại Chủ Tiệm Tạp Hóa → Tab Giả kim.")),
        };
    }

    /// <summary>A catalyst that cannot fail, or the charm that high degrees need.</summary>
    AlchemySlot HelperSlot(QelSavedCharacter ch, QelGameItemDef? gear, GearGuard guard)
    {
        // Spirits and stone mode use neither helper, so for them the bag is not even searched for
        // a catalyst.
        bool isLocked = AlchemyItems.IsSpirit(gear) || _bench.UsesStone;
        // The catalyst is looked for before the degree is considered, so it opens the slot for low
        // gear too, and for high gear it takes the place of the charm: a degree 13 piece shows the
        // catalyst even if a charm is owned.
        if (!isLocked && QelWorldManager.FindRatio100Catalyst(ch, out _, out var catalyst) && catalyst != null)
        {
            int count = CountOf(ch, catalyst.id);
            return new()
            {
                Item = _bench.UsesCatalyst ? catalyst : null, Count = $"{count}", Tag = "100%", IsLit = _bench.UsesCatalyst,
                Label = _bench.UsesCatalyst ? "Xúc tác 100%" : "Xúc tác",
                Pressed = () => Choose(() => _bench.UsesCatalyst = !_bench.UsesCatalyst),
                RightPressed = () => Choose(() => _bench.UsesCatalyst = false),
                Title = () => catalyst.name,
                Hint = catalyst.desc + "\n" + (_bench.UsesCatalyst ? $"<color=#78ff98>Đang kích hoạt 100% (còn {count}). Nhấp để tháo ra.</color>"
                    : $"<color=#ffd866>Nhấp để đặt Chất Xúc Tác 100% (còn {count}).</color>"),
            };
        }
        // What is left without a catalyst is the charm, and that begins at HighDegree; lower gear
        // gets the closed slot with the guide.
        if (isLocked || guard.Degree < AlchemySupplies.HighDegree)
            return AlchemySlot.Closed("Ô hỗ trợ (Đã khóa)",
                "Hướng dẫn ô hỗ trợ:\n• Ô 1: Luyện Kim Dược, Đá Luyện Kim, Đá Thuộc Tính hoặc LKD Cao Cấp\n"
                + "• Ô 2: Bột May Mắn cùng cấp hoặc Bột May Mắn Hảo Hạng (+30%)\n• Ô 3: Mở tự động khi có Chất Xúc Tác 100% hoặc Đá Bảo Hộ.");
        // Neither form has a press, for the charm is not laid by hand: it shows as soon as the
        // guard finds one, and otherwise the slot names the charm that is missing.
        return guard.Charm is { } charm
            ? new()
            {
                Item = charm, Count = $"{guard.Charms}", Tag = AlchemyItems.DegreeTag('C', guard.Degree), IsLit = true, Label = "Bảo hộ D12+",
                Title = () => charm.name,
                Hint = $"Tự động kích hoạt bảo toàn trang bị Cấp {guard.Degree} nếu cường hóa thất bại (còn {guard.Charms}).",
            }
            : new()
            {
                Label = "Thiếu Bảo hộ", Title = () => $"Đá Bảo Hộ Cấp {guard.Degree}",
                Hint = $"Trang bị Cấp {guard.Degree} cần Đá Bảo Hộ tương ứng khi cường hóa +4 trở lên "
                    + $"(mua ở Item Mall {QelKeybindStore.LabelOf("mall")} → Giả Kim Thuật).",
            };
    }

    /// <summary>
    /// Decides between refusal, warning and fuse, in that order. A +3 piece in elixir mode starts
    /// at once; at +4, unprotected and not sure to succeed, the question comes first. Stone mode
    /// and spirits never get this question.
    /// </summary>
    void AskToStrengthen()
    {
        // The character, entry and gear are read afresh here instead of being taken from the last
        // draw; if one is missing, nothing happens.
        if (CharData is not { } ch || _bench.Gear is not { } entry || ItemOf(entry) is not { } gear) return;
        var guard = GearGuard.Of(ch, gear, entry);
        // The hindrance is checked before the risk, so nobody is asked to accept the loss of a
        // piece that could not be strengthened anyway.
        if (WhyNot(ch) is { Length: > 0 } why)
        {
            Tell(why);
            // Only a missing stone can be mended by picking one, so other reasons are told without
            // opening the picker.
            if (why == NoStone) Choose(() => _alchPicker = AlchemyPicker.Catalyst);
        }
        else if (!_bench.UsesStone && !_bench.IsSureToSucceed(ch) && entry.optLevel > 3 && !guard.Protects && !AlchemyItems.IsSpirit(gear))
            Ask(AlchemyAction.Strengthen, "Cảnh báo Cường hóa (+4 trở lên)",
                $"<color=#ffd866><b>{gear.name} (+{entry.optLevel} → +{entry.optLevel + 1})</b></color>\n"
                + "chưa có <color=#78ff98><b>"
                + $"{(guard.Degree < AlchemySupplies.HighDegree ? "Đá Bất Diệt 99%" : $"Đá Bảo Hộ Cấp {guard.Degree}")}</b></color>!\n"
                + "<color=#ff7b73><b>Nếu thất bại, trang bị sẽ BỊ PHÁ HỦY hoàn toàn!</b></color>");
        else BeginAlchemyFuse(AlchemyAction.Strengthen);
    }
}
