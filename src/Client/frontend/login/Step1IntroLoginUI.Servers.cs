namespace Client;

// The list of servers, in place of the login.
public sealed partial class Step1IntroLoginUI
{
    static readonly Color StableColor = new(0.45f, 0.95f, 0.55f);

    readonly List<(string Name, Image Row)> _serverRows = [];
    UiNode _serverWindow = null!;
    Button _srvSelectBtn = null!, _srvCancelBtn = null!;
    string _pendingServer = "";

    void BuildServerWindow()
    {
        _serverWindow = QelScreenScaler.CreateCenteredPanel(_titleLoginGroup, "ServerWindow", 331.2f, 469.2f);
        _serverWindow.AnchoredPosition = new(0, 30);
        FrontEnd.Show(_serverWindow, FrontEnd.Picture("interface/outer/server_window.ddj"), new(0.1f, 0.08f, 0.07f, 0.94f));

        var area = UiNode.TopLeft(_serverWindow, "ServerListArea", 19.32f, 46.92f, 292.56f, 400.2f);
        area.Add<Mask>();
        var content = new UiNode("Content", area) { Pivot = new(0.5f, 1) };
        content.SetAnchors(new(0, 1), Vector2.One);
        content.SetOffsets(Vector2.Zero, Vector2.Zero);
        var rows = content.Add<Column>();
        rows.Spacing = 5.52f;
        rows.Padding = new(6);
        rows.ControlsWidth = true;
        rows.ControlsHeight = true;
        rows.ExpandsWidth = true;
        content.Add<Fitter>().FitsHeight = true;
        area.Add<ScrollView>().Content = content;
        foreach (string server in QelDatabase.Instance.Servers) AddServerRow(content, server);

        var look = FrontEnd.Picture(FrontEnd.EuropeButton, FrontEnd.Button);
        _srvSelectBtn = QelUiFactory.CreateCrispQelButton3x(_serverWindow, "BtnSrvSelect", 29, 483, 127, 55, look, " ", OnConfirmServerSelect, 19,
            true);
        _srvCancelBtn = QelUiFactory.CreateCrispQelButton3x(_serverWindow, "BtnSrvCancel", 179, 483, 127, 55, look, " ", OnCancelServerSelect, 19,
            true);
        _serverWindow.SetActive(false);
    }

    void AddServerRow(UiNode content, string server)
    {
        var row = new UiNode("Srv_" + server, content);
        row.Add<LayoutHints>().SetSize(new(0, 34.5f));
        var ground = row.Add<Image>();
        ground.Sprite = FrontEnd.Picture("interface/outer/server_select.ddj");
        var button = row.Add<Button>();
        button.Clicked += () =>
        {
            QelAudioManager.Instance.PlayUiClick();
            SelectPendingServer(server);
        };
        row.Add<QelUiHoverSound>();
        Column("ColName", 0, 0.68f, 13.8f, 0, server, 18, TextAlign.MiddleLeft, Color.White);
        Column("ColStatus", 0.68f, 1, 0, -13.8f, "Ổn định", 17, TextAlign.MiddleRight, StableColor);
        _serverRows.Add((server, ground));

        void Column(string name, float from, float to, float left, float right, string words, float size, TextAlign align, Color color)
        {
            var column = new UiNode(name, row);
            column.SetAnchors(new(from, 0), new(to, 1));
            column.SetOffsets(new(left, 0), new(right, 0));
            QelUiFactory.CreateSharpChildText(column, words, size, align, color, bold: true);
        }
    }

    void OnOpenServerSelect()
    {
        QelAudioManager.Instance.PlayUiOpen();
        ShowWindow(servers: true);
        SelectPendingServer(_serverValueText.Text);
    }

    void SelectPendingServer(string serverName)
    {
        _pendingServer = serverName;
        foreach (var (name, row) in _serverRows)
            row.Color = name.Is(serverName) ? new(1, 0.88f, 0.55f, 0.9f) : new(1, 1, 1, 0.1f);
    }

    void OnConfirmServerSelect()
    {
        QelAudioManager.Instance.PlayUiClose();
        if (_pendingServer.Length > 0)
        {
            Account.selectedServer = _serverValueText.Text = _pendingServer;
            QelSaveProfileStore.Save();
        }
        ShowWindow(servers: false);
    }

    void OnCancelServerSelect()
    {
        QelAudioManager.Instance.PlayUiClose();
        ShowWindow(servers: false);
    }
}
