/*
 * Lets the leader change how the joined party shares loot and experience, and adds members to it.
 * The two switches on the bar act on the room at once, while the set-up dialog works on the draft
 * `_partySetup`, which `SavePartySetup` writes to the room. Both ways keep one rule: a party of
 * more than four can't go over to free experience, as that mode holds four. Each change ends with
 * `MenuFeatures.PartyChanged`.
 */
namespace Client;

// How loot and experience are shared, and who else comes along.
sealed partial class PartyWindow
{
    const string PartyFirst = "Hãy lập hoặc gia nhập Tổ đội trước để thay đổi thiết lập!";

    PartyTerms? _partySetup;   // null while the dialog is closed

    /// <summary>
    /// Without a room both boxes are unticked and carry neutral labels, since the patterns fail on
    /// null. A press then only tells the player to found or join a party first.
    /// </summary>
    void DrawShareBar(PartyRoom? room)
    {
        var bar = Band(Content, "PtMsgBar", -348, 36, picture: PartyArt + "pt_msg.png");
        Toggle("BtnTogItemShare", new(18, -5), 174, room is { itemShare: true },
            room == null ? "Chia vật phẩm" : room.itemShare ? "Chia đều vật phẩm" : "Tự nhặt vật phẩm", SwitchItemShare);
        Toggle("BtnTogExpShare", new(196, -5), 182, room is { expShare: true },
            room == null ? "Chia Kinh nghiệm" : room.expShare ? "Chia đều KN (8/8)" : "KN Tự do (4/4)", SwitchExpShare);

        void Toggle(string name, Vector2 pos, float width, bool isOn, string label, Action act)
        {
            var row = Box(bar, name, pos, new(width, 26), new(0, 0, 0, 0.001f));
            // Falls back to the diamond when the picture of the box isn't found.
            Icon(row, "Ic", new(2, -5.5f), new(15, 15),
                UiSp(Common + (isOn ? "com_checkbutton_on.png" : "com_checkbutton_off.png")) ?? UiSp(Common + "com_diamond.png"));
            Words(row, "Lbl", new(22, 0), new(width - 22, 26), label, isOn ? new(1, 0.95f, 0.72f) : Soft);
            Press(row, act);
        }
    }

    /// <summary>
    /// Having no party is tested before leading one, so each case gets its own message. The room is
    /// changed directly, without a draft.
    /// </summary>
    void SwitchItemShare()
    {
        if (MenuFeatures.Parties.Joined is not { } room) Tell(PartyFirst);
        else if (!LeadsParty) Tell("Chỉ Đội trưởng mới có thể thay đổi cách chia vật phẩm!");
        else
        {
            room.itemShare = !room.itemShare;
            Tell("Chế độ vật phẩm Tổ đội: " + (room.itemShare ? "Chia đều vật phẩm" : "Tự nhặt vật phẩm"));
            MenuFeatures.PartyChanged();
        }
    }

    /// <summary>
    /// Only the way to free sharing can be refused. With five members it is; with four it goes
    /// through and the party is then full. The way back raises the limit to eight.
    /// </summary>
    void SwitchExpShare()
    {
        if (MenuFeatures.Parties.Joined is not { } room) Tell(PartyFirst);
        else if (!LeadsParty) Tell("Chỉ Đội trưởng mới có thể thay đổi cách chia Kinh nghiệm!");
        else if (room.expShare && !room.MayHuntApart) Tell("Tổ đội đang có hơn 4 thành viên — không thể chuyển sang chế độ Tự do (4/4)!");
        else
        {
            // Sets the flag and the limit on members together, so they can't disagree.
            room.ShareExp(!room.expShare);
            Tell("Chế độ Kinh nghiệm Tổ đội: " + (room.expShare ? "Chia đều KN (8/8)" : "KN Tự do (4/4)"));
            MenuFeatures.PartyChanged();
        }
    }

    /// <summary>
    /// Founds a party with the usual terms for the hero's level if he is in none, and then adds a
    /// recruit to it.
    /// </summary>
    void InvitePartyMember()
    {
        if (CharData is not { } ch) return;
        var room = MenuFeatures.Parties.Joined ?? MenuFeatures.CreatePlayerPartyRoom(ch, PartyTerms.For(ch.level));
        // Tested before adding, because the member list itself has no limit.
        if (room.IsFull)
        {
            Tell($"Tổ đội đã đủ tối đa {room.maxMembers}/{room.maxMembers} thành viên!");
            return;
        }
        room.members.Add(SamplePartyRooms.Recruit(room, ch.level));
        // The recruit has to be in the list before places are given out. The others aren't to be
        // reset, and `PartyChanged` comes last, when he is complete.
        MenuFeatures.EnsurePartyMemberSpatialPositions(room, forceResetAll: false);
        Tell($"Thành viên mới đã gia nhập Tổ đội ({room.members.Count}/{room.maxMembers})!");
        MenuFeatures.PartyChanged();
    }

    /// <summary>
    /// Whoever is in a party may open the dialog; leading it is checked only on saving.
    /// </summary>
    void OpenPartySetup()
    {
        if (MenuFeatures.Parties.Joined is not { } room)
        {
            Tell("Hãy lập hoặc gia nhập Tổ đội trước để mở Thiết lập Tổ đội!");
            return;
        }
        // A copy, so nothing reaches the room before it is saved.
        _partySetup = PartyTerms.Of(room);
        RefreshPartyWindow();
    }

    /// <summary>
    /// Drops the draft unsaved. The redraw has to come after, since the dialog counts as closed
    /// only once the field is null.
    /// </summary>
    void ClosePartySetup()
    {
        _partySetup = null;
        RefreshPartyWindow();
    }

    /// <summary>
    /// The controls write into `terms` itself and redraw, so the same draft has to be handed in
    /// again for the picks to show.
    /// </summary>
    void BuildPartySetup(PartyTerms terms)
    {
        var dialog = Dialog(Content, "PtSetupVeil", "GDR_SETPARTYMODE_WND", new(300, 200), GroundEdge, ClosePartySetup, 0.54f);
        dialog.AnchoredPosition += new Vector2(0, 8);
        var ground = dialog.Need<Image>();
        // If the tile isn't found, the ground stays as `Dialog` made it. White leaves the colours
        // of the tile unchanged.
        if (UiSp(Common + "bg_tile/com_bg_tile_b.png") is { } tile)
        {
            ground.Sprite = tile;
            ground.Kind = ImageKind.Tiled;
            ground.Color = Color.White;
        }
        AddInnerFrame(dialog);
        var header = Band(dialog, "Header", -6, 26, picture: "interface/quest/qst_detailwindo.png");
        Words(header, "Title", new(0, 0), new(300, 26), "Thiết lập Tổ đội", PaleGold, 12, TextAlign.MiddleCentre, bold: true);
        var close = Pic(header, "Close", new(270, -3), new(20, 20), Common + "com_windowclose.png");
        QelUiFactory.ApplyButtonSpriteState(Press(close, ClosePartySetup), Common + "com_windowclose.ddj");
        Words(dialog, "GDR_SETPARTYMODE_STATIC_MESSAGE1", new(20, -36), new(260, 18), "Thiết lập thuộc tính Tổ đội.", Soft);

        var exp = Pic(dialog, "GDR_SETPARTYMODE_BOX_EXP", new(20, -58), new(128, 52), "interface/messagebox/msgbox_blackbox_03.png", Ground);
        // Both radios of a pair read the same flag, one of them negated, so exactly one is on.
        DrawPartyRadio(exp, "RadExpFree", -5, "Tự chia ĐKN", !terms.SharesExp, () => terms.SharesExp = false);
        DrawPartyRadio(exp, "RadExpShare", -27, "Chia đều ĐKN", terms.SharesExp, () => terms.SharesExp = true);
        var item = Pic(dialog, "GDR_SETPARTYMODE_BOX_ITEM", new(152, -58), new(128, 52), "interface/messagebox/msgbox_blackbox_03.png", Ground);
        DrawPartyRadio(item, "RadItemFree", -5, "Tự nhặt vật phẩm", !terms.SharesItems, () => terms.SharesItems = false);
        DrawPartyRadio(item, "RadItemShare", -27, "Chia đều vật phẩm", terms.SharesItems, () => terms.SharesItems = true);
        DrawTz4Check(dialog, "GDR_SETPARTYMODE_ALLOW_INVITATION", new(24, -120), 256, "Cho phép thành viên mời người khác",
            terms.MembersInvite, () =>
        {
            terms.MembersInvite = !terms.MembersInvite;
            RefreshPartyWindow();
        });
        MakeTz4Btn(dialog, "GDR_SETPARTYMODE_BTN_OK", new(66, -158), new(76, 24), "Xác nhận", () => SavePartySetup(terms));
        MakeTz4Btn(dialog, "GDR_SETPARTYMODE_BTN_CANCEL", new(158, -158), new(76, 24), "Hủy bỏ", ClosePartySetup);

        // `pick` runs before the redraw, which then shows the new choice and dims the other.
        void DrawPartyRadio(UiNode box, string name, float y, string label, bool isOn, Action pick) =>
            DrawTz4Radio(box, name, new(6, y), 116, label, isOn, () =>
        {
            pick();
            RefreshPartyWindow();
        }).Color = isOn ? new(1, 0.98f, 0.85f) : new(0.84f, 0.85f, 0.86f);
    }

    /// <summary>
    /// Writes only the two sharing modes and the right to invite; title, purpose and levels in the
    /// draft are not written back.
    /// </summary>
    void SavePartySetup(PartyTerms terms)
    {
        // Checked again because the hero may have left the party or lost the lead since opening.
        // The draft is useless then, so the dialog closes.
        if (MenuFeatures.Parties.Joined is not { } room || !LeadsParty)
        {
            Tell("Chỉ Đội trưởng mới có quyền lưu thiết lập Tổ đội!");
            ClosePartySetup();
            return;
        }
        // Counts the members as they are now. The dialog stays open here, so the leader can choose
        // the other mode and save again.
        if (!terms.SharesExp && !room.MayHuntApart)
        {
            Tell("Tổ đội đang có hơn 4 thành viên — không thể đổi sang Tự chia ĐKN (4/4)!");
            return;
        }
        (room.itemShare, room.allowMemberInvite) = (terms.SharesItems, terms.MembersInvite);   // the dialog may be older than the party
        room.ShareExp(terms.SharesExp);
        // Cleared before `PartyChanged`, so that a redraw it brings about finds the dialog closed.
        _partySetup = null;
        Tell($"Đã cập nhật Tổ đội: {(room.expShare ? "Chia đều ĐKN 8/8" : "Tự chia ĐKN 4/4")} "
            + $"• {(room.itemShare ? "Chia đều vật phẩm" : "Tự nhặt vật phẩm")}");
        MenuFeatures.PartyChanged();
    }
}
