/*
 * Lets the player see mall goods on a 3D stage before paying. Three things can be on show: an
 * outfit of tried clothes, a pet, or a single alchemy or consumable item, and the pet comes before
 * the others. Trying something only changes the fields; DrawTryOn hands them to the preview stage
 * at the next refresh and chooses the fitting motion buttons. BuildMallPreview must have run
 * before anything here is drawn or reset.
 */
namespace Client;

// Trying on before buying: the character on a turntable, or the companion that is looked at.
public sealed partial class QelMenuFeatureWindowsUI
{
    QelEquipmentPreviewStage _mallPreviewStage = null!;
    /// <summary>
    /// One item id for each slot, where 0 means that nothing is tried on there.
    /// </summary>
    QelEquipmentPreviewStage.Outfit _mallOutfit;
    /// <summary>
    /// The first is the item last tried, whatever its kind, and feeds the info box. The second is
    /// the pet on show, 0 for none.
    /// </summary>
    int _mallTryOnItemId, _mallTryPetId;
    string _mallPetAnimMode = "stand";
    bool _mallWingFastFlap;

    void BuildMallPreview()
    {
        _mallPreviewStage = new Node("MallPreviewStageHost", Node).Add<QelEquipmentPreviewStage>();
        // Twice the picture's size in the frame: 224 - 16 = 208 wide and 344 - 122 = 222 high.
        // Keep the proportion if the frame or its margins change, or the model is stretched.
        _mallPreviewStage.ConfigureViewportSize(416, 444);
        _mallPreviewStage.BindWindow(WindowOf("mall"));
        _mallPreviewStage.SetVisible(false);
    }

    /// <summary>
    /// Trying the same thing twice takes it off again. This changes only the fields; the window
    /// shows it after a refresh.
    /// </summary>
    void ToggleMallTryOnItem(QelGameItemDef item)
    {
        _mallTryOnItemId = item.id;
        if (item.slot == "pet")
        {
            // A pet leaves the outfit untouched, so the clothes are still on when the pet is
            // dismissed. A new pet starts out standing.
            if (_mallTryPetId == item.id) (_mallTryPetId, _mallTryOnItemId) = (0, 0);
            else (_mallTryPetId, _mallPetAnimMode) = (item.id, "stand");
            return;
        }
        // The pet has to go first, because DrawTryOn would show it in place of the clothes.
        _mallTryPetId = 0;
        // Only the item's own slot changes. Goods that are not worn leave the outfit alone and
        // count merely as the last item tried.
        _mallOutfit = item.slot switch
        {
            "avatar_dress" => _mallOutfit with { Dress = Other(_mallOutfit.Dress) },
            "avatar_hat" => _mallOutfit with { Hat = Other(_mallOutfit.Hat) },
            "avatar_attach" => _mallOutfit with { Attach = Other(_mallOutfit.Attach) },
            "avatar_spirit" => _mallOutfit with { Spirit = Other(_mallOutfit.Spirit) },
            "avatar_flag" => _mallOutfit with { Flag = Other(_mallOutfit.Flag) },
            _ => _mallOutfit,
        };

        int Other(int worn) => worn == item.id ? 0 : item.id;
    }

    /// <summary>
    /// One sees what one tries: the spirit hides all but the flag, and a man's hat cannot be seen on the model that wears a woman's dress.
    /// </summary>
    void TakeOffWhatClashes(QelGameItemDef tried)
    {
        // If the item has just been taken off, there is nothing for the rest to clash with.
        if (!_mallOutfit.Has(tried.id)) return;
        // A spirit clears all but the flag. Any other piece except a flag removes the spirit,
        // which would hide it.
        if (tried.slot == "avatar_spirit") _mallOutfit = new() { Spirit = tried.id, Flag = _mallOutfit.Flag };
        else if (tried.slot != "avatar_flag") _mallOutfit = _mallOutfit with { Spirit = 0 };
        // A piece for either gender forces no model, so the rest of the outfit may stay.
        if (MallGoods.GenderOf(tried) is not { } gender) return;
        var (dress, hat, attach, spirit, flag) = _mallOutfit;
        _mallOutfit = new(Fitting(dress), Fitting(hat), Fitting(attach), Fitting(spirit), Fitting(flag));

        // Pieces without a gender fit either model. After trying a piece of gender 1, a hat of
        // gender 0 becomes 0, while a hat with no gender stays.
        int Fitting(int id) => QelWorldDatabase.Instance.GetItem(id) is { } item && (MallGoods.GenderOf(item) ?? gender) != gender ? 0 : id;
    }

    /// <summary>
    /// Worn goods count as active while the outfit holds them, so several can be active together;
    /// other goods only while they were the last tried.
    /// </summary>
    bool IsMallItemActiveInTryOn(QelGameItemDef item) =>
        item.id == _mallTryPetId || (MallGoods.IsWorn(item) ? _mallOutfit.Has(item.id) : item.id == _mallTryOnItemId);

    /// <summary>
    /// Clears outfit, pet and motion and turns the model back. It does not redraw, so the caller
    /// has to refresh.
    /// </summary>
    void ResetMallTryOn()
    {
        (_mallOutfit, _mallTryOnItemId, _mallTryPetId, _mallPetAnimMode, _mallWingFastFlap) = (default, 0, 0, "stand", false);
        _mallPreviewStage.ResetRotation();
    }

    void DrawTryOn(QelSavedCharacter ch)
    {
        var world = QelWorldDatabase.Instance;
        var frame = Pic(_mallContent, "MallCharFrame", new(592, -2), new(224, 344), MallArt + "mall_charac_frame.png",
            new(0.05f, 0.055f, 0.07f, 0.96f));
        var (tried, pet) = (world.GetItem(_mallTryOnItemId), world.GetItem(_mallTryPetId));
        _mallPreviewStage.SetVisible(true);
        // The pet goes first, then an alchemy or consumable item last tried. With null, the stage
        // is left with the character and the outfit.
        _mallPreviewStage.SyncItemMallPreview(ch, _mallOutfit, pet ?? (tried?.slot is "alchemy" or "consumable" ? tried : null), _mallPetAnimMode,
            force: false, _mallWingFastFlap);
        var picture = UiNode.Fill(frame, "Mall3DChar", 8, 98, 8, 24).Add<RawImage>();
        picture.Texture = _mallPreviewStage.PreviewTexture;
        var turning = picture.Node.Add<QelPreviewDragRotator>();
        (turning.Stage, turning.Sensitivity) = (_mallPreviewStage, 0.85f);

        string title = pet == null ? PlayerText.Name(ch.characterName) + TriedFor(ch.gender)
            : pet.subType == "mount_pet" ? "Mẫu 3D • Thú cưỡi" : "Mẫu 3D • Thú nuôi";
        Words(frame, "StTitle", new(8, -5), new(208, 18), title, new(1, 0.94f, 0.62f), 10, TextAlign.MiddleCentre, bold: true);
        // Motion buttons follow what is on show: a pet, then a spirit, then a winged dress. A
        // tried dress counts before the one the character already wears, so trying a plain dress
        // over worn wings removes the wing buttons.
        if (pet != null) DrawPetModes(frame, pet);
        else if (_mallOutfit.Spirit > 0) DrawWingModes(frame, "Nas", "Lơ lửng", "Bay lướt", isSpirit: true);
        else if (world.GetItem(_mallOutfit.Dress > 0 ? _mallOutfit.Dress : ch.avatarDressId) is { } dress
            && (dress.code.Has("ANGEL_WING") || dress.code.Has("DEVIL_WING")))
            DrawWingModes(frame, "Wing", "Đứng", "Bay (Chạy)", isSpirit: false);
        DrawTurning(frame);
        DrawTryInfo(frame, pet ?? tried);
    }

    /// <summary>Clothes made for the other gender are shown on a model of it.</summary>
    string TriedFor(int gender)
    {
        // The first piece made for the other gender decides the title: a character of gender 0
        // trying a dress of gender 1 reads "Mẫu Nữ 3D". Flags are not asked.
        foreach (int id in (ReadOnlySpan<int>)[_mallOutfit.Dress, _mallOutfit.Spirit, _mallOutfit.Hat, _mallOutfit.Attach])
            if (QelWorldDatabase.Instance.GetItem(id) is { } item && MallGoods.GenderOf(item) is { } made && made != gender)
                return made == 1 ? " • Mẫu Nữ 3D" : " • Mẫu Nam 3D";
        return " • Thử đồ 3D";
    }

    /// <summary>
    /// The action runs before the refresh, so the redrawn buttons light up the new mode.
    /// </summary>
    void MallMode(UiNode frame, string name, string label, float x, float width, Color? tint, Action act) =>
        MakeTz4Btn(frame, name, new(x, -26), new(width, 18), label, () =>
        {
            act();
            RefreshWindow("mall");
        }, tint, 8, MallArt + "mall_button.png");

    void DrawWingModes(UiNode frame, string prefix, string still, string moving, bool isSpirit)
    {
        // Exactly one of the two is lit, by the same flag that DrawTryOn passes to the stage.
        MallMode(frame, prefix + "Stand", still, 36, 72, _mallWingFastFlap ? null : new(0.76f, 1, 0.84f), () => Flap(false));
        MallMode(frame, prefix + "Fly", moving, 114, 74, _mallWingFastFlap ? new(1, 0.9f, 0.62f) : null, () => Flap(true));

        void Flap(bool isFast)
        {
            // The field keeps the mode for the next drawing, and the stage call starts the motion
            // at once.
            _mallWingFastFlap = isFast;
            _mallPreviewStage.PlayAvatarWingPreviewMode(isFast, isSpirit);
        }
    }

    void DrawPetModes(UiNode frame, QelGameItemDef pet)
    {
        // The third button depends on the pet: fighters attack, gatherers pick up, and all others,
        // mounts included, run.
        var (act, label) = pet.subType switch { "attack_pet" => ("attack", "Đánh"), "grab_pet" => ("pick", "Nhặt"), _ => ("run", "Phi") };
        Mode("PetAnimStand", "Đứng", 12, "stand", new(0.76f, 1, 0.84f));
        Mode("PetAnimRun", "Chạy", 82, "run", new(0.76f, 1, 0.84f));
        Mode("PetAnimAct", label, 152, act, new(1, 0.9f, 0.62f));

        void Mode(string name, string words, float x, string mode, Color lit) =>
            MallMode(frame, name, words, x, 60, mode == _mallPetAnimMode ? lit : null, () =>
        {
            _mallPetAnimMode = mode;
            _mallPreviewStage.PlayPetPreviewAction(mode);
        });
    }

    void DrawTurning(UiNode frame)
    {
        Turn("RotL", "◄ Xoay", 10, 35, _mallPreviewStage.SetHoldRotateLeft);
        // Resets more than the angle: the tried clothes and the pet go too, hence the refresh.
        MakeTz4Btn(frame, "RotRst", new(78, -248), new(68, 22), "Mặc định", () =>
        {
            ResetMallTryOn();
            RefreshWindow("mall");
        }, fontSize: 9, spritePath: MallArt + "mall_button.png");
        Turn("RotR", "Xoay ►", 150, -35, _mallPreviewStage.SetHoldRotateRight);

        // A click turns the model by a fixed 35 degrees, while holding the button is reported to
        // the stage through its own callback.
        void Turn(string name, string label, float x, float degrees, Action<bool> hold) =>
            MakeTz4Btn(frame, name, new(x, -248), new(64, 22), label, () => _mallPreviewStage.NudgeYaw(degrees), fontSize: 9,
                spritePath: MallArt + "mall_button.png")
                .Node.Add<QelHoldPointerButton>().Configure(hold);
    }

    /// <summary>
    /// Describes the item on show, or explains how to try things when there is none.
    /// </summary>
    void DrawTryInfo(UiNode frame, QelGameItemDef? item)
    {
        var box = Framed(frame, "TryInfo", new(8, -274), new(208, 62), new(0.05f, 0.055f, 0.072f, 0.95f), new(0.65f, 0.54f, 0.26f, 0.86f));
        if (item == null)
        {
            Words(box, "TTxt", new(8, -4), new(192, 54),
                "Bấm <b>Thử</b> hoặc rê chuột lên vật phẩm để xem chi tiết!\n<color=#99b8cc>Kéo chuột trên mẫu 3D để xoay 360°.</color>",
                Soft, 9, TextAlign.MiddleCentre);
            return;
        }
        Icon(box, "TIc", new(6, -11), new(40, 40), QelWorldWindowsUI.IconOf(item));
        Words(box, "TTxt", new(52, -4), new(150, 54),
            $"<color=#ffd866><b>{item.name}</b></color>\n<color=#88ff99>{MallGoods.GetMallItemBonusSummary(item)}</color>", Color.White, 9)
            .BestFit = (7, 9);
        Hint(box, () => item.name, () => AboutGoods(item));
    }
}
