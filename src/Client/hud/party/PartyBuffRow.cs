/*
 * Draws the supporting effects of one party member as a row of five cells. The constructor makes
 * the cells once, and PopulateQuickPartyMemberBuffIcons fills them again from the list that
 * PartyBuffs.Find writes. Cells without an effect are hidden, and when there are more than five
 * the last one turns into dots whose tooltip names the rest.
 */
namespace Client;

/// <summary>Five small icons under a member's bars. What is too much for them stands behind the dots of the last one.</summary>
sealed class PartyBuffRow
{
    const int QuickPartyMaxBuffIcons = 5;

    sealed class Cell
    {
        public readonly Image Ground, Icon;
        public readonly UiNode Dots;
        public string Title = "", About = "";

        public Cell(QelWorldHudUI hud, UiNode row, int number)
        {
            var node = UiNode.TopLeft(row, $"B_{number}", 14 * number, 0, 12.5f, 12.5f);
            Ground = node.Add<Image>();
            AddGoldBorder(node, new(0.68f, 0.58f, 0.3f, 0.86f));
            // The tooltip gets functions, not texts, so it reads what the cell holds when asked
            // and need not be set up again after each filling.
            node.Add<QelHudSimpleTooltip>().Configure(hud, () => Title, () => About);
            Icon = AddQelSprite(UiNode.TopLeft(node, "Ic", 1, 1, 10.5f, 10.5f), null, Color.White, false);
            Dots = UiNode.Fill(node, "MoreDots");
            for (int i = 0; i < 3; i++) UiNode.TopLeft(Dots, $"D{i}", 2.6f + 2.9f * i, 5.4f, 2, 2).Add<Image>().Color = new(1, 0.88f, 0.44f);
        }
    }

    /// <summary>
    /// One list for all rows, emptied by each Find. It holds good only within one filling, so
    /// nothing may keep it; the cells take over their texts and sprites.
    /// </summary>
    static readonly List<PartyBuffs.Buff> Found = [];

    public readonly UiNode Node;
    readonly Cell[] _cells = new Cell[QuickPartyMaxBuffIcons];

    public PartyBuffRow(QelWorldHudUI hud, UiNode card)
    {
        Node = UiNode.TopLeft(card, "BuffStrip", 39, 32.2f, 77, 13.5f);
        for (int i = 0; i < QuickPartyMaxBuffIcons; i++) _cells[i] = new(hud, Node, i);
    }

    public void PopulateQuickPartyMemberBuffIcons(QelPartyMemberInfo member, IReadOnlyList<QelActiveBuff> own)
    {
        PartyBuffs.Find(member, own, Found);
        for (int i = 0; i < QuickPartyMaxBuffIcons; i++)
        {
            var cell = _cells[i];
            // Five effects fill five cells. With six, the last cell gives way to the dots, which
            // then stand for two.
            bool isMore = i == QuickPartyMaxBuffIcons - 1 && Found.Count > QuickPartyMaxBuffIcons;
            cell.Ground.Node.SetActive(i < Found.Count);
            cell.Icon.Node.SetActive(!isMore);
            cell.Dots.SetActive(isMore);
            if (isMore)
            {
                cell.Ground.Color = new(0.11f, 0.1f, 0.08f, 0.96f);
                // The dots' own place counts too: of 8 effects four are drawn and 8 - 4 = 4 are
                // told here.
                cell.Title = $"Còn +{Found.Count - i} kỹ năng & hiệu ứng khác";
                cell.About = string.Join('\n', Found.Skip(i).Select(buff => "• " + buff.Title));
            }
            else if (i < Found.Count)
            {
                var (icon, title, about, isItem) = Found[i];
                (cell.Icon.Sprite, cell.Title, cell.About) = (icon, title, about);
                // Members who are far away get paler icons; the ground tells items from skills in
                // either case.
                cell.Icon.Color = member.isNear ? Color.White : new(0.68f, 0.72f, 0.8f, 0.88f);
                cell.Ground.Color = isItem ? new(0.08f, 0.18f, 0.24f, 0.94f) : new(0.16f, 0.13f, 0.08f, 0.94f);
            }
        }
    }
}
