namespace Client;

/// <summary>
/// The windows around the game's systems: mall, alchemy, crafting, companions, party, guild, trade, letters, rankings and more. Each has a key and a
/// class of its own; here they are opened, kept up with the world, and reached by others.
/// </summary>
public sealed partial class QelMenuFeatureWindowsUI : Component
{
    readonly record struct KeyedWindow(string Key, UiNode Window, Action Refresh, FeatureWindow Body);

    readonly List<KeyedWindow> _wins = [];

    QelWorldHudUI _hud = null!;
    QelWorldWindowsUI _owner = null!;

    static QelWorldManager World => QelWorldManager.Instance;
    static QelSavedCharacter CharData => QelWorldManager.Hero;

    /// <summary>The people around whoever plays.</summary>
    internal Guild Guild { get; } = new();
    internal Academy Academy { get; } = new();

    internal readonly MallWindow Mall = new();
    internal readonly AlchemyWindow Alchemy = new();
    internal readonly CraftingWindow Crafting = new();
    internal readonly AttackPetWindow AttackPet = new();
    internal readonly GrabPetWindow GrabPet = new();
    internal readonly MountWindow Mount = new();
    internal readonly TransportWindow Transport = new();
    internal readonly PartyWindow Party = new();
    internal readonly PartyBoardWindow PartyBoard = new();
    internal readonly StallWindow Stall = new();
    internal readonly MarketWindow Market = new();
    internal readonly BotWindow Bot = new();
    internal readonly JobWindow Jobs = new();
    internal readonly RankingWindow Ranking = new();
    internal readonly MailboxWindow Mailbox = new();

    public void Initialize(QelWorldHudUI hud, QelWorldWindowsUI owner)
    {
        (_hud, _owner) = (hud, owner);
        Parties = new();
        RegisterWindow(Mall, "mall", "Cửa hàng vật phẩm (Item Mall — F10)", new(0, 10), new(844, 576), Mall.RefreshItemMall);
        RegisterWindow(Alchemy, "alchemy", "Giả Kim Thuật", new(-190, 14), new(389, 421), Alchemy.RefreshAlchemy);
        RegisterWindow(Crafting, "making", "Chế tạo (Giả kim & Dược phẩm)", new(18, 14), new(636, 472), Crafting.RefreshCrafting);
        var collection = new CollectionWindow();
        RegisterWindow(collection, "collection", "Bộ sưu tập (Thế Giới Lãng Quên)", new(-10, 14), new(616, 492), collection.RefreshCollection);
        RegisterWindow(AttackPet, "pet_attack", "Thú chiến đấu", new(-190, 14), new(364, 512), AttackPet.RefreshAttackPetWindow);
        RegisterWindow(GrabPet, "pet_grab", "Thú nhặt đồ", new(190, 14), new(360, 444), GrabPet.RefreshGrabPetWindow);
        RegisterWindow(Mount, "pet_mount", "Thú cưỡi", new(0, 14), new(356, 366), Mount.RefreshMountWindow);
        RegisterWindow(Transport, "pet_transport", "Thú Thồ Hàng (Vận chuyển)", new(0, 14), new(360, 404), Transport.RefreshTransportWindow);
        RegisterWindow(Party, "party", "Tổ đội", new(-36, 12), new(422, 476), Party.RefreshPartyWindow);
        RegisterWindow(PartyBoard, "ptm", "Ghép tổ đội", new(0, 10), new(784, 482), PartyBoard.RefreshPartyMatch);
        var community = new CommunityWindow();
        RegisterWindow(community, "commu", "Cộng đồng (Bạn bè & Danh sách chặn)", new(-15, 16), new(486, 428), community.RefreshCommunity);
        var guild = new GuildWindow();
        RegisterWindow(guild, "guild", "Bang hội (U)", new(10, 14), new(596, 484), guild.RefreshGuild);
        var academy = new AcademyWindow();
        RegisterWindow(academy, "academy", "Học viện (L)", new(-10, 14), new(548, 476), academy.RefreshAcademy);
        RegisterWindow(Stall, "stall", "Gian hàng cá nhân", new(-216, 12), new(474, 506), Stall.RefreshStall);
        RegisterWindow(Market, "stallnet", "Tìm gian hàng (F)", new(-10, 10), new(666, 564), Market.RefreshStallNetwork);
        RegisterWindow(Bot, "recover", "Auto Bot", new(0, 6), new(616, 694), Bot.RefreshRecover);
        var fortress = new FortressWindow();
        RegisterWindow(fortress, "fortress", "Quản lý Pháo Đài & Công Thành Chiến", new(0, 14), new(460, 492), fortress.RefreshFortress);
        var exchange = new ExchangeWindow();
        RegisterWindow(exchange, "trade", "Giao dịch", new(0, 12), new(376, 514), exchange.RefreshTrade);
        RegisterWindow(Jobs, "job", "Nghề Nghiệp & Con Đường Lam Vũ (J)", new(0, 12), new(612, 504), Jobs.RefreshJobTrade);
        RegisterWindow(Ranking, "ranking", "Bảng Xếp Hạng — Vantorra", new(0, 10), new(674, 524), Ranking.RefreshRanking);
        RegisterWindow(Mailbox, "mailbox", "Hộp thư", new(0, 14), new(476, 382), Mailbox.RefreshMailbox);
        var fanpage = new LinkCardWindow();
        RegisterWindow(fanpage, "fanpage", "Fanpage — Con Đường Lam Vũ", new(0, 16), new(404, 246), fanpage.RefreshFanpage);
        var website = new LinkCardWindow();
        RegisterWindow(website, "website", "Trang chủ — Con Đường Lam Vũ", new(0, 16), new(404, 246), website.RefreshWebsite);
        CloseAll();
    }

    void RegisterWindow(FeatureWindow body, string key, string title, Vector2 offset, Vector2 size, Action refresh)
    {
        var window = _owner.CreateSharedWindowFrame("Win_Menu_" + key, title, offset, size, out var content);
        _wins.Add(new(key, window, refresh, body));
        _owner.FollowKey(window, key);
        if (key is "party" or "academy") _owner.AttachMainPopupSideTabs(window, key);
        body.Enter(_hud, _owner, window, content);
    }
}
