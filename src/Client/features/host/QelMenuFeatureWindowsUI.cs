namespace Client;

/// <summary>
/// The windows around the game's systems: mall, alchemy, crafting, companions, party, guild, trade, letters, rankings and more. Each has a key;
/// each builds its whole body anew whenever it is opened or something changed.
/// </summary>
public sealed partial class QelMenuFeatureWindowsUI : Component
{
    readonly record struct FeatureWindow(string Key, UiNode Window, Action Refresh);

    readonly List<FeatureWindow> _wins = [];

    QelWorldHudUI _hud = null!;
    QelWorldWindowsUI _owner = null!;

    static QelWorldManager World => QelWorldManager.Instance;
    static QelSavedCharacter CharData => QelWorldManager.Hero;

    public void Initialize(QelWorldHudUI hud, QelWorldWindowsUI owner)
    {
        (_hud, _owner) = (hud, owner);
        SeedPartyRooms();
        SeedMarketOffers();
        SeedGuildAndAcademySamples();
        RegisterWindow("mall", "Cửa hàng vật phẩm (Item Mall — F10)", new(0, 10), new(844, 576), out _mallContent, () => RefreshItemMall());
        RegisterWindow("alchemy", "Giả Kim Thuật", new(-190, 14), new(389, 421), out _alchContent, () => RefreshAlchemy());
        AttachAlchemyLeftSideRail();
        RegisterWindow("making", "Chế tạo (Giả kim & Dược phẩm)", new(18, 14), new(636, 472), out _craftContent, () => RefreshCrafting());
        RegisterWindow("collection", "Bộ sưu tập (Thế Giới Lãng Quên)", new(-10, 14), new(616, 492), out _collContent, () => RefreshCollection());
        RegisterWindow("pet_attack", "Thú chiến đấu", new(-190, 14), new(364, 512), out _petAttackContent, () => RefreshAttackPetWindow());
        RegisterWindow("pet_grab", "Thú nhặt đồ", new(190, 14), new(360, 444), out _petGrabContent, () => RefreshGrabPetWindow());
        RegisterWindow("pet_mount", "Thú cưỡi", new(0, 14), new(356, 366), out _petMountContent, () => RefreshMountWindow());
        RegisterWindow("pet_transport", "Thú Thồ Hàng (Vận chuyển)", new(0, 14), new(360, 404), out _petTransportContent,
            () => RefreshTransportWindow());
        RegisterWindow("party", "Tổ đội", new(-36, 12), new(422, 476), out _partyContent, () => RefreshPartyWindow());
        RegisterWindow("ptm", "Ghép tổ đội", new(0, 10), new(784, 482), out _ptmContent, () => RefreshPartyMatch());
        RegisterWindow("commu", "Cộng đồng (Bạn bè & Danh sách chặn)", new(-15, 16), new(486, 428), out _commuContent, () => RefreshCommunity());
        RegisterWindow("guild", "Bang hội (U)", new(10, 14), new(596, 484), out _guildContent, () => RefreshGuild());
        RegisterWindow("academy", "Học viện (L)", new(-10, 14), new(548, 476), out _acadContent, () => RefreshAcademy());
        RegisterWindow("stall", "Gian hàng cá nhân", new(-216, 12), new(474, 506), out _stallContent, () => RefreshStall());
        RegisterWindow("stallnet", "Tìm gian hàng (F)", new(-10, 10), new(666, 564), out _stallNetContent, () => RefreshStallNetwork());
        RegisterWindow("recover", "Auto Bot", new(0, 6), new(616, 694), out _recoverContent, () => RefreshRecover());
        _recoverTabs = QelWorldWindowsUI.AddRowAbove(_recoverContent, "RecTabs", 30);
        RegisterWindow("fortress", "Quản lý Pháo Đài & Công Thành Chiến", new(0, 14), new(460, 492), out _fortContent, () => RefreshFortress());
        RegisterWindow("trade", "Giao dịch", new(0, 12), new(376, 514), out _tradeContent, () => RefreshTrade());
        RegisterWindow("job", "Nghề Nghiệp & Con Đường Lam Vũ (J)", new(0, 12), new(612, 504), out _jobContent, () => RefreshJobTrade());
        RegisterWindow("ranking", "Bảng Xếp Hạng — Vantorra", new(0, 10), new(674, 524), out _rankContent, () => RefreshRanking());
        RegisterWindow("mailbox", "Hộp thư", new(0, 14), new(476, 382), out _mailboxContent, () => RefreshMailbox());
        RegisterWindow("fanpage", "Fanpage — Con Đường Lam Vũ", new(0, 16), new(404, 246), out _fanpageContent, () => RefreshFanpage());
        RegisterWindow("website", "Trang chủ — Con Đường Lam Vũ", new(0, 16), new(404, 246), out _websiteContent, () => RefreshWebsite());
        BuildMallPreview();
        CloseAll();
    }

    void RegisterWindow(string key, string title, Vector2 offset, Vector2 size, out UiNode content, Action refresh)
    {
        var window = _owner.CreateSharedWindowFrame("Win_Menu_" + key, title, offset, size, out content);
        _wins.Add(new(key, window, refresh));
        _owner.FollowKey(window, key);
        if (key is "party" or "academy") _owner.AttachMainPopupSideTabs(window, key);
    }
}
