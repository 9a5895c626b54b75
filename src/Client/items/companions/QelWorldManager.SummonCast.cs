namespace Client;

// The seconds in which a companion is called: damage and walking end them.
public sealed partial class QelWorldManager
{
    QelGameItemDef? _pendingCosDef;
    bool _pendingCosUnsummon;
    Node? _activeCosCastVfx;

    public bool IsCastingCos { get; private set; }
    public float CosCastRemaining { get; private set; }
    public float CosCastDuration { get; private set; }
    public string CosCastName { get; private set; } = "";
    public float CosCastElapsed => IsCastingCos ? MathF.Max(CosCastDuration - CosCastRemaining, 0) : 0;

    /// <summary>It is being sent away.</summary>
    public bool IsCosCastUnsummon => IsCastingCos && _pendingCosUnsummon;

    /// <summary>The same again goes on with the running cast.</summary>
    bool BeginCosCast(QelGameItemDef pet, CompanionKind kind, bool isRecall, float seconds)
    {
        if (IsCastingCos && _pendingCosDef == pet && _pendingCosUnsummon == isRecall) return true;
        CancelReturnCast("");
        CancelCosCast("");
        if (PlayerCtrl) PlayerCtrl.CancelMovement();
        int level = kind == CompanionKind.AttackPet ? QelCompanionController.GetEffectiveAttackPetLevel(CharData) : 1;
        if (!isRecall) QelMobGraphicsEnhancer.Prepare(CompanionLooks.Model(pet, level));
        (IsCastingCos, CosCastRemaining, CosCastDuration, _pendingCosDef, _pendingCosUnsummon) = (true, seconds, seconds, pet, isRecall);
        CosCastName = (isRecall ? "Đang thu hồi " : kind == CompanionKind.Mount ? "Đang gọi thú cưỡi " : "Đang triệu hồi ") + pet.name;
        bool isFighter = kind == CompanionKind.AttackPet;
        Color tint = isFighter ? new(0.5f, 0.96f, 0.72f) : isRecall ? new(1, 0.72f, 0.32f) : new(0.45f, 0.92f, 1);
        if (_playerGo)
            _activeCosCastVfx = QelEfpRuntime.SpawnPhaseEfpHandle("system/item_returnscroll.efp", _playerGo.Position, _playerGo.Rotation, tint,
                seconds + 0.35f, _playerGo, isFighter ? 0.72f : 0.8f, loopUntilExpiry: true);
        QelAudioManager.Instance.PlayUiClick();
        Toast($"{CosCastName} ({seconds:0.#} "
            + $"{(isFighter ? "giây — không bị dính sát thương)..." : "giây — không di chuyển hoặc nhận sát thương)...")}");
        return true;
    }

    void TickCosCast()
    {
        if (IsCastingCos && (CosCastRemaining -= Clock.Delta) <= 0) CompleteCosSummonCast();
    }

    void CompleteCosSummonCast()
    {
        var (pet, isRecall) = (_pendingCosDef, _pendingCosUnsummon);
        CancelCosCast("");
        if (pet != null && (isRecall || AllowsModes(QelCompanionController.KindOf(pet)))) ExecuteToggleSummonPetOrMountImmediate(pet, isRecall);
    }

    /// <summary>Nobody comes whose item was sold, stored or thrown away meanwhile, and no scroll is read that is gone.</summary>
    internal void EndCastsOfGone(QelSavedCharacter character)
    {
        if (IsCastingReturn && FindScroll(character.inventory, _returnInvIdx, _returnItemId) < 0) CancelReturnCast("Đã hủy sử dụng bùa dịch chuyển.");
        if (_pendingCosDef is { } pet && !character.inventory.Exists(entry => entry.itemId == pet.id))
            CancelCosCast("Đã hủy thao tác triệu hồi / thu hồi thú.");
    }

    public void CancelCosCast(string? reason)
    {
        Destroy(_activeCosCastVfx);
        if (!IsCastingCos) return;
        (IsCastingCos, CosCastRemaining, CosCastName, _pendingCosDef, _pendingCosUnsummon) = (false, 0, "", null, false);
        if (!string.IsNullOrEmpty(reason)) Toast(reason);
    }
}
