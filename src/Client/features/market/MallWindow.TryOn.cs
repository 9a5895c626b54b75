/*
 * Draws the right-hand panel of the mall, where goods are tried on before they are bought. Entered
 * builds one preview stage that outlives the redraws, while _mallTryOn holds what is tried and how
 * it moves. DrawTryOn runs with each drawing of the mall: it hands that state to the stage, shows
 * the stage's texture and picks the buttons that fit. A button that changes _mallTryOn asks for a
 * refresh afterwards, since title, tints and item text are worked out anew in a drawing.
 */
namespace Client;

// Trying on before buying: the character on a turntable, or the companion that is looked at.
sealed partial class MallWindow
{
    QelEquipmentPreviewStage _mallPreviewStage = null!;
    /// <summary>
    /// ResetMallTryOn replaces the whole object, so read it from the field each time instead of
    /// keeping a reference.
    /// </summary>
    MallTryOn _mallTryOn = new();

    protected override void Entered()
    {
        // The stage hangs on a node of its own and not in Content, which DrawMall clears. So it is
        // made once here and shown or hidden by hand.
        _mallPreviewStage = new Node("MallPreviewStageHost", MenuFeatures.Node).Add<QelEquipmentPreviewStage>();
        _mallPreviewStage.ConfigureViewportSize(416, 444);
        _mallPreviewStage.BindWindow(Window);
        _mallPreviewStage.SetVisible(false);
    }

    void ToggleMallTryOnItem(QelGameItemDef item) => _mallTryOn.Toggle(item);
    bool IsMallItemActiveInTryOn(QelGameItemDef item) => _mallTryOn.Shows(item);

    void ResetMallTryOn()
    {
        // A fresh object drops the tried goods, the pet, its movement and the wing speed at once.
        // The turn of the model lives in the stage and needs its own reset.
        _mallTryOn = new();
        _mallPreviewStage.ResetRotation();
    }

    void DrawTryOn(QelSavedCharacter ch)
    {
        var world = QelWorldDatabase.Instance;
        var frame = Pic(Content, "MallCharFrame", new(592, -2), new(224, 344), MallArt + "mall_charac_frame.png",
            new(0.05f, 0.055f, 0.07f, 0.96f));
        var (tried, pet) = (world.GetItem(_mallTryOn.ItemId), world.GetItem(_mallTryOn.PetId));
        _mallPreviewStage.SetVisible(true);
        // The third argument is the looked-at pet, or else a tried item whose slot is alchemy or
        // consumable. For other goods it is null, and they can show only through Clothes.
        _mallPreviewStage.SyncItemMallPreview(ch, _mallTryOn.Clothes, pet ?? (tried?.slot is "alchemy" or "consumable" ? tried : null),
            _mallTryOn.PetMovement, force: false, _mallTryOn.FliesFast);
        var picture = UiNode.Fill(frame, "Mall3DChar", 8, 98, 8, 24).Add<RawImage>();
        picture.Texture = _mallPreviewStage.PreviewTexture;
        var turning = picture.Node.Add<QelPreviewDragRotator>();
        (turning.Stage, turning.Sensitivity) = (_mallPreviewStage, 0.85f);

        // OtherGender answers 1 or 0 when the title has to name a female or a male model; any
        // other answer gives the general try-on title. With a pet the character's name is left
        // out.
        string title = pet == null ? PlayerText.Name(ch.characterName)
            + _mallTryOn.OtherGender(ch.gender) switch { 1 => " • Mẫu Nữ 3D", 0 => " • Mẫu Nam 3D", _ => " • Thử đồ 3D" }
            : pet.subType == "mount_pet" ? "Mẫu 3D • Thú cưỡi" : "Mẫu 3D • Thú nuôi";
        Words(frame, "StTitle", new(8, -5), new(208, 18), title, new(1, 0.94f, 0.62f), 10, TextAlign.MiddleCentre, bold: true);
        // At most one row of mode buttons is drawn: a pet goes before a spirit, a spirit before
        // wings. Without a tried dress the one the character wears counts, so his own wings get
        // buttons too.
        if (pet != null) DrawPetModes(frame, pet);
        else if (_mallTryOn.Clothes.Spirit > 0) DrawWingModes(frame, isSpirit: true);
        else if (world.GetItem(_mallTryOn.Clothes.Dress > 0 ? _mallTryOn.Clothes.Dress : ch.avatarDressId) is { } dress
            && (dress.code.Has("ANGEL_WING") || dress.code.Has("DEVIL_WING")))
            DrawWingModes(frame, isSpirit: false);
        DrawTurning(frame);
        DrawTryInfo(frame, pet ?? tried);
    }

    /// <summary>
    /// The act runs first, because the refresh takes the tints from the state that the act has just
    /// changed.
    /// </summary>
    void MallMode(UiNode frame, string name, string label, float x, float width, Color? tint, Action act) =>
        MakeTz4Btn(frame, name, new(x, -26), new(width, 18), label, () =>
        {
            act();
            RefreshWindow("mall");
        }, tint, 8, MallArt + "mall_button.png");

    void DrawWingModes(UiNode frame, bool isSpirit)
    {
        // Null leaves a button without a tint, so one of the pair is lit: the first while
        // FliesFast is false, the second while it is true.
        Color? still = _mallTryOn.FliesFast ? null : new(0.76f, 1, 0.84f), moving = _mallTryOn.FliesFast ? new(1, 0.9f, 0.62f) : null;
        if (isSpirit)
        {
            MallMode(frame, "NasStand", "Lơ lửng", 36, 72, still, () => Flap(false));
            MallMode(frame, "NasFly", "Bay lướt", 114, 74, moving, () => Flap(true));
        }
        else
        {
            MallMode(frame, "WingStand", "Đứng", 36, 70, still, () => Flap(false));
            MallMode(frame, "WingFlap", "Bay (Chạy)", 112, 76, moving, () => Flap(true));
        }

        void Flap(bool isFast)
        {
            // The field keeps the choice for the next SyncItemMallPreview; the call to the stage
            // plays it now.
            _mallTryOn.FliesFast = isFast;
            _mallPreviewStage.PlayAvatarWingPreviewMode(isFast, isSpirit);
        }
    }

    void DrawPetModes(UiNode frame, QelGameItemDef pet)
    {
        // The third button depends on the kind: attack_pet strikes, grab_pet picks up, and any
        // other subType falls back to run.
        var (act, label) = pet.subType switch { "attack_pet" => ("attack", "Đánh"), "grab_pet" => ("pick", "Nhặt"), _ => ("run", "Phi") };
        Mode("PetAnimStand", "Đứng", 12, "stand", new(0.76f, 1, 0.84f));
        Mode("PetAnimRun", "Chạy", 82, "run", new(0.76f, 1, 0.84f));
        Mode("PetAnimAct", label, 152, act, new(1, 0.9f, 0.62f));

        void Mode(string name, string words, float x, string mode, Color lit) =>
            MallMode(frame, name, words, x, 60, mode == _mallTryOn.PetMovement ? lit : null, () =>
        {
            _mallTryOn.PetMovement = mode;
            _mallPreviewStage.PlayPetPreviewAction(mode);
        });
    }

    void DrawTurning(UiNode frame)
    {
        Turn("RotL", "◄ Xoay", 10, 35, _mallPreviewStage.SetHoldRotateLeft);
        MakeTz4Btn(frame, "RotRst", new(78, -248), new(68, 22), "Mặc định", () =>
        {
            ResetMallTryOn();
            RefreshWindow("mall");
        }, fontSize: 9, spritePath: MallArt + "mall_button.png");
        Turn("RotR", "Xoay ►", 150, -35, _mallPreviewStage.SetHoldRotateRight);

        // One button does two things: a click nudges the yaw by a fixed 35 degrees to its side,
        // and QelHoldPointerButton passes holding on to the stage. Neither touches _mallTryOn, so
        // no refresh follows.
        void Turn(string name, string label, float x, float degrees, Action<bool> hold) =>
            MakeTz4Btn(frame, name, new(x, -248), new(64, 22), label, () => _mallPreviewStage.NudgeYaw(degrees), fontSize: 9,
                spritePath: MallArt + "mall_button.png")
                .Node.Add<QelHoldPointerButton>().Configure(hold);
    }

    /// <summary>
    /// Null means that neither the pet nor the tried item was found in the database; the box then
    /// explains how to use the panel.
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
