namespace Client;

/// <summary>
/// The trade jobs: traders carry goods from city to city, thieves rob them, hunters protect them. Requests of the player begin with Try: they
/// answer whether it worked and say in one text what came of it; a refusal changes nothing, a success is saved.
/// </summary>
public sealed partial class QelJobTradeSystem : Component
{
    public const int JobNone = TradeJobs.None, JobTrader = TradeJobs.Trader, JobThief = TradeJobs.Thief, JobHunter = TradeJobs.Hunter;
    public const int HighestJobLevel = 7;

    QelWorldManager _wm = null!;

    /// <summary>The player's character, when there is one.</summary>
    QelSavedCharacter? Member => _wm.CharData;

    /// <summary>At every arrival in a city.</summary>
    public void Bind()
    {
        _specialSaleCycleAnchor ??= Clock.Now;
        BeginEncounters();
    }

    protected override void Created() => _wm = Node.Need<QelWorldManager>();
    protected override void Tick() => TickEncounters();

    void Toast(string text) => _wm.Hud.ShowToast(text, logToChat: true);
    void Announce(string text, string kind) => _wm.Hud.ShowNoticeBanner(text, kind, logToChat: true);
}
