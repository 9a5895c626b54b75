/*
 * Brings the player into or out of stall keeping with one call that carries the stall's whole
 * state, so it can be repeated whenever something about the stall changes.
 * SyncPersonalStallVisuals stores the flags, colour and title, lets KeepShop or CloseShop change
 * the body and the booth, and then refreshes the plate and its sign from the stored fields. The
 * booth stays standing between calls and is put up anew only when it is gone or another item is
 * asked for.
 */
namespace Client;

// The player as a stall keeper: behind a booth, under its sign, and busy with nothing else.
public sealed partial class QelPlayerController
{
    const string WoodenBooth = "res/avatar/booth_default.bsr";

    /// <summary>The grounds that a stall's sign may have.</summary>
    public static readonly Color[] AuthenticStallSignColors =
    [
        new(0.14f, 0.11f, 0.07f, 0.9f), new(0.42f, 0.08f, 0.10f, 0.9f), new(0.08f, 0.18f, 0.42f, 0.9f), new(0.08f, 0.30f, 0.16f, 0.9f),
        new(0.28f, 0.10f, 0.38f, 0.9f), new(0.42f, 0.24f, 0.06f, 0.9f), new(0.44f, 0.12f, 0.28f, 0.9f), new(0.06f, 0.26f, 0.30f, 0.9f),
    ];

    Node? _stallBoothGo;
    int _spawnedStallBoothId = -1, _stallBannerColorIdx;
    string _stallSignTitleCache = "";

    /// <summary>Open for customers; otherwise its keeper still arranges it.</summary>
    public bool IsPersonalStallSelling { get; private set; }

    public void SyncPersonalStallVisuals(bool active, bool selling, string? title, int boothItemId, int colorIdx)
    {
        // Must be read before the next line overwrites it. It tells an opening from a mere update,
        // so the opening sound plays once, and a player who had no stall is not sent back to idle.
        bool wasOpen = IsInPersonalStall;
        (IsInPersonalStall, IsPersonalStallSelling) = (active, active && selling);
        // The sign indexes the palette without a check, so the index is held within it here: of
        // eight colours, 9 becomes 7 and -1 becomes 0.
        _stallBannerColorIdx = Math.Clamp(colorIdx, 0, AuthenticStallSignColors.Length - 1);
        _stallSignTitleCache = !string.IsNullOrWhiteSpace(title) ? title : Stall.NameOf(CharData?.characterName);
        if (active) KeepShop(boothItemId, isNew: !wasOpen);
        else CloseShop(wasOpen);
        // The sign hangs on the plate, and ShowStallSign does nothing while _plate is null, so
        // this comes first.
        EnsurePlayerNameplate();
        ShowStallSign();
    }

    void ShowStallSign()
    {
        if (IsInPersonalStall) _plate?.Sign.Show(_stallSignTitleCache, IsPersonalStallSelling, _stallBannerColorIdx);
        else _plate?.Sign.Hide();
    }

    void KeepShop(int boothItemId, bool isNew)
    {
        LeaveEverythingElse();
        Assembler.SetWeaponsTemporarilyHidden(true);
        Assembler.SyncAvatarWingLocomotion(fastFlap: false);
        Assembler.SyncZuzazoRunVfx(isFlyingRun: false);
        Assembler.PlayActionState("vendor", 0, loop: true, 0.12f);
        if (!_stallBoothGo || boothItemId != _spawnedStallBoothId) PutUpBooth(boothItemId);
        if (isNew) QelAudioManager.Instance.PlayStallOpen();
    }

    void LeaveEverythingElse()
    {
        CancelMovement();
        Combat.BreakOff();
        EndFight();
        Stats.IsSitting = false;
        EndCombatAssist();
        World.CancelReturnCast("");   // nor does a companion come that is being called
        World.Summoning.LoseMount();
    }

    void PutUpBooth(int itemId)
    {
        EngineObject.Destroy(_stallBoothGo);
        // The id asked for is kept even where the wooden booth stands in, so an item without a
        // model does not cause a rebuild on each update.
        _spawnedStallBoothId = itemId;
        var catalog = QelDatabase.Instance.Catalog;
        var template = QelWorldDatabase.Instance.GetItem(itemId) is { bsr.Length: > 0 } booth ? catalog.GetModelPrefab(booth.bsr) : null;
        if (!template) template = catalog.GetModelPrefab(WoodenBooth);
        if (!template) return;
        _stallBoothGo = template.Instantiate(Node);
        _stallBoothGo.Name = "PersonalStallBooth_" + itemId;
        _stallBoothGo.SetLocalPose(default, Quaternion.Identity, Vector3.One);
        var model = _stallBoothGo.Get<QelModelMetadata>();
        if (!model || model.clips.Count == 0) return;
        var clips = _stallBoothGo.GetOrAdd<ClipPlayer>();
        (clips.State("booth") ?? clips.AddClip("booth", model.clips[0])).Loops = true;
        clips.Play("booth");
    }

    void CloseShop(bool wasOpen)
    {
        EngineObject.Destroy(_stallBoothGo);
        (_stallBoothGo, _spawnedStallBoothId) = (null, -1);
        if (!wasOpen) return;
        Assembler.SetWeaponsTemporarilyHidden(false);
        if (!IsDead) Play(Stats.IsZuzazoAwakened ? "zuzazo_idle" : "idle", crossFade: 0.14f);
    }
}
