namespace Client;

// Every twenty minutes goods from elsewhere sell better for a while.
public sealed partial class QelJobTradeSystem
{
    const double SaleCycle = 1200, AnnouncedAt = 780, BeginsAt = 900;

    double? _specialSaleCycleAnchor;
    int _specialSalePhase = -1;   // as it was last told: 0 none, 1 announced, 2 running

    double InCycle => (Clock.Now - _specialSaleCycleAnchor ?? 0) % SaleCycle;

    public bool IsSpecialSaleActive => InCycle >= BeginsAt;
    public float SpecialSaleRemainingSec => IsSpecialSaleActive ? (float)(SaleCycle - InCycle) : 0;

    void TickSpecialGoodsSchedule()
    {
        double now = InCycle;
        int phase = now >= BeginsAt ? 2 : now >= AnnouncedAt ? 1 : 0, before = _specialSalePhase;
        if (phase == before) return;
        _specialSalePhase = phase;
        if (before < 0) return;
        Announce(phase switch
        {
            1 => "Hàng hóa đặc biệt sẽ được bán với giá đặc biệt (+35% lợi nhuận) sau 2 phút nữa!",
            2 => "Hàng hóa đặc biệt đã bắt đầu được bán với giá đặc biệt! (+35% doanh thu trong 5 phút)",
            _ => "Việc bán đồ vật đặc biệt đã kết thúc.",
        }, "trade");
        _wm.Hud.RequestStateIconsRefresh();
    }
}
