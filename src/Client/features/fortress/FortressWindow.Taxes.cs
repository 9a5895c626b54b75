namespace Client;

// What the regions of the fortresses pay.
sealed partial class FortressWindow
{
    const int HighestTax = 20;

    static readonly string[] TaxRegions = ["Trường An", "Hòa Điền", "Đôn Hoàng"];
    static readonly string[] TaxPayers = ["Tiệm Vũ Khí", "Tiệm Giáp Trụ", "Tiệm Tạp Hóa", "Tiệm Dược Phẩm", "Dịch Chuyển", "Tiệm Đặc Sản",
        "Cổng Thành"];

    readonly int[] _fortCustomTaxRate = [10, 10, 5];
    readonly bool[] _fortTaxTargets = [true, true, true, true, true, true, true];

    void DrawTaxes(UiNode panel)
    {
        int region = Math.Clamp(_fortSelectedIdx, 0, TaxRegions.Length - 1), rate = _fortCustomTaxRate[region];
        string name = TaxRegions[region];
        var who = Section("TaxSec1", -12, 174, "Đối tượng thu thuế");
        Words(who, "L", new(12, -30), new(66, 20), "Khu vực:", Soft);
        for (int i = 0; i < TaxRegions.Length; i++)
        {
            int chosen = i;
            MakeTabBtn(who, "TaxReg_" + i, new(80 + 102 * i, -29), new(98, 22), TaxRegions[i], i == region,
                () => ShowFortress(() => _fortSelectedIdx = chosen), fontSize: 9);
        }
        var checks = Framed(who, "ChkFrm", new(12, -56), new(372, 108));
        for (int i = 0; i < TaxPayers.Length; i++)
        {
            int target = i;
            DrawTz4Check(checks, "TaxChk_" + i, new(i < 4 ? 16 : 200, -10 - 24 * (i % 4)), 166, TaxPayers[i], _fortTaxTargets[i],
                () => ShowFortress(() => _fortTaxTargets[target] = !_fortTaxTargets[target]));
        }

        var rates = Section("TaxSec2", -194, 112, $"Điều chỉnh Thuế suất ({name})");
        Words(rates, "L", new(12, -32), new(68, 20), "Thuế suất:", Soft);
        Words(Pic(rates, "Val", new(82, -32), new(44, 20), PetArt + "pt_figure.png", takesHits: false), "T", default, new(44, 20), $"{rate}%",
            PaleGold, 10, TextAlign.MiddleCentre, bold: true);
        MakeTz4Btn(rates, "TaxM", new(138, -31), new(56, 22), "-5%", () => Change(-5), fontSize: 9);
        MakeTz4Btn(rates, "TaxP", new(198, -31), new(56, 22), "+5%", () => Change(5), fontSize: 9);
        MakeTz4Btn(rates, "TaxApply", new(298, -30), new(84, 23), "Chỉnh sửa", () => Tell($"Đã cập nhật Thuế suất khu vực {name}: {rate}%!"),
            fontSize: 9);
        var bar = Framed(rates, "TaxBarBg", new(16, -64), new(364, 16), new(0.04f, 0.045f, 0.055f), new(0.56f, 0.46f, 0.24f, 0.85f));
        if (rate > 0) Pic(bar, "Fill", new(2, -2), new(360f * rate / HighestTax, 12), "interface/recovery/re_selectbar.png",
            new(0.86f, 0.72f, 0.26f, 0.95f), takesHits: false);
        for (int percent = 0; percent <= HighestTax; percent += 5)
            Words(rates, "S" + percent, new(percent * 18 - 2, -84), new(40, 16), $"{percent}%", Dim, 9, TextAlign.MiddleCentre);

        var vault = Section("TaxSec3", -314, 88, "Thu ngân sách Thuế Pháo đài");
        Words(vault, "L", new(12, -39), new(82, 20), "Ngân khố:", Soft);
        Words(Framed(vault, "Val", new(96, -38), new(186, 22)), "T", new(6, 0), new(174, 22), $"{FortressTaxes.In(region):N0} Vàng",
            new(1, 0.9f, 0.46f),
            10, TextAlign.MiddleRight, bold: true);
        MakeTz4Btn(vault, "BtnCollectTax", new(294, -37), new(88, 24), "Thu thuế", () => CollectTax(region), fontSize: 10);

        UiNode Section(string key, float y, float height, string title)
        {
            var section = Framed(panel, key, new(14, y), new(396, height));
            Words(section, "Title", new(12, -6), new(372, 18), $"<b>{title}</b>", PaleGold);
            return section;
        }

        void Change(int by) => ShowFortress(() => _fortCustomTaxRate[region] = Math.Clamp(rate + by, 0, HighestTax));
    }

    void CollectTax(int region)
    {
        if (CharData is not { } ch) return;
        if (FortressTaxes.WhyNotCollect(ch, region) is { Length: > 0 } why)
        {
            Tell(why);
            return;
        }
        long gold = FortressTaxes.Collect(ch, region);
        QelAudioManager.Instance.PlayUiOpen();
        Tell($"Đã thu ngân sách thuế {TaxRegions[region]}: +{gold:N0} Vàng!");
        _owner.RefreshOpenWindows();
        RefreshFortress();
    }
}
