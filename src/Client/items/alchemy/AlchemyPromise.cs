using System.Text;

namespace Client;

/// <summary>What a stone, an elixir or a powder does, in the numbers by which the workshop works.</summary>
static class AlchemyPromise
{
    /// <summary>Lines to read; empty for what has no numbers.</summary>
    public static string Of(QelGameItemDef thing) => AlchemyItems.IsTablet(thing) ? OfTablet(thing.code)
        : thing.code.Is(AlchemySupplies.VoidRondo) ? "Cần 1 viên cho mỗi đơn vị phụ phẩm."
        : thing.code.Is(AlchemySupplies.DestroyerRondo) ? "Mỗi món trang bị cần 2 viên cho mỗi bậc và 1 viên cho mỗi cấp cường hóa."
        : StoneKinds.IsSocketStone(thing) ? SocketStone.Of(thing.code).Promise
        : thing.code.Is(AlchemySupplies.PunchStone) ? Holes()
        : StoneKinds.IsClassUp(thing) ? Chance(Alchemist.AwakeningPct)
        : StoneKinds.IsAdvancedElixir(thing) ? ""
        : AlchemyItems.IsPowder(thing) ? PowderSteps(thing.code.Has("_UP_ALL_") ? 3 : thing.code.Has("_UP_B_") ? 2 : 1)
        : AlchemyItems.IsElixir(thing) ? ElixirSteps(thing.code.Has("ZUZAZO") ? 0 : thing.code.Ends("_A") ? 1 : 2)
        : StoneKinds.IsAttributeStone(thing)
            ? $"Chỉ số trắng mới: {StoneOdds.LeastNewQuality}–{StoneOdds.MostNewQuality}%\n{Chance(StoneOdds.UsualPercent)}"
        : StoneKinds.IsMagicStone(thing) ? Option(StoneKinds.StatKeyOf(thing), thing.degree) : "";

    /// <summary>What a recipe says, after what the thing that it makes does.</summary>
    public static string Of(QelCraftRecipeDef recipe) =>
        QelWorldDatabase.Instance.GetItem(recipe.resultItemId) is { slot: "alchemy" } thing && Of(thing) is { Length: > 0 } promise
            ? $"{promise.Replace("\n", " • ")} • {recipe.desc}" : recipe.desc;

    /// <summary>Nobody buys a formula to learn what it makes.</summary>
    static string OfTablet(string code)
    {
        var world = QelWorldDatabase.Instance;
        if (world.GetTabletFormula(code) is not { } formula || world.GetItem(formula.resultItemId) is not { } product) return "";
        string promise = Of(product);
        return (promise.Length > 0 ? promise : product.name)
            + $"\n[Bậc {formula.degree}] Đất:{formula.earthCost} Nước:{formula.waterCost} Lửa:{formula.fireCost} Gió:{formula.windCost}";
    }

    static string Chance(int percent) => $"Tỉ lệ thành công: {percent}%";

    static string Holes() => "Tỉ lệ thành công:\n" + string.Join(" • ", Enumerable.Range(0, Alchemist.MostHoles)
        .Select(holes => $"Lỗ khảm số {holes + 1}: {Alchemist.HolePct(holes)}%"));

    static string PowderSteps(int grade) => Steps(12, "+", step => ReinforceStep.Rates(step, grade).Powder);
    static string ElixirSteps(int grade) => Steps(grade == 0 ? 10 : 12, "", step => ReinforceStep.Rates(step, 0, grade).Elixir);

    /// <summary>The chance of each step of reinforcement, neighbours with the same one together.</summary>
    static string Steps(int last, string sign, Func<int, int> percentFrom)
    {
        var text = new StringBuilder("Tỉ lệ thành công:");
        for (int from = 1, to; from <= last; from = to + 1)
        {
            int percent = percentFrom(from - 1);
            for (to = from; to < last && percentFrom(to) == percent;) to++;
            text.Append(from == 1 ? "\n" : " • ").Append($"Lên +{(from == to ? $"{from}" : $"{from}–{to}")}: {sign}{percent}%");
        }
        return text.ToString();
    }

    /// <summary>What lies in a piece until a mishap uses it up needs words; every other option is a number of the piece.</summary>
    static string Option(string statKey, int degree) => OfCharge(statKey) is { Length: > 0 } charge ? charge
        : StoneOdds.OptionFor(statKey, degree) is { } option ? Numbers(statKey, option) : "";

    /// <summary>Empty for an option that is not used up.</summary>
    public static string OfCharge(string statKey) => statKey switch
    {
        "immortal" => "Đá Bất Diệt: một lần cường hóa thất bại từ +4 trở lên, trang bị không vỡ mà trở về +0.",
        "astral" => "Tinh Thạch: cùng với Đá Bất Diệt, cường hóa thất bại thì trang bị còn +4 thay vì +0.",
        "solid" => "Một lần thất bại không làm giảm độ bền.",
        "ape" => "Một lần khảm đá thất bại không làm giảm độ bền.",
        _ => "",
    };

    static string Numbers(string statKey, QelMagicOptionDef option)
    {
        var (name, value) = QelWorldDatabase.FormatMagicOption(statKey, option.nameVi, Range(option.minVal, option.maxVal),
            QelLocalization.CurrentLanguageId);
        string then = statKey == "luck" ? "Mọi tỉ lệ thành công khi cường hóa tăng thêm chừng ấy phần trăm của chính nó."
            : Chance(StoneOdds.UsualPercent);
        return $"{name} ({value})\n{then}";
    }

    public static string Range(int least, int most) => least < most ? $"{least}–{most}" : $"{least}";
}
