namespace Client;

// What a companion looks like at its level, and how it grows into the next.
public sealed partial class QelCompanionController
{
    /// <param name="petLevel">Of an attack pet; 1 for all others.</param>
    public static string? ResolveCosBsrPath(QelGameItemDef? def, int petLevel) => def == null ? null : CompanionLooks.Model(def, petLevel);
    public static string ResolveCosPortraitIconPath(QelGameItemDef? def, int petLevel) => def == null ? "" : CompanionLooks.Portrait(def, petLevel);

    /// <summary>The saved level is the new one already.</summary>
    public void OnAttackPetLevelChanged(int oldLevel, int newLevel)
    {
        if (Owner is not { activeAttackPetItemId: > 0 } owner || !_atkPet.go) return;
        if (QelWorldDatabase.Instance.GetItem(owner.activeAttackPetItemId) is not { } item) return;
        SyncAttackPetHpBounds(owner);
        bool comesOfAge = oldLevel < CompanionLooks.Adult && newLevel >= CompanionLooks.Adult && !StaysSmall(item.code);
        if (comesOfAge) ChangeBody(owner, item);
        else Grow(owner, item, oldLevel, newLevel);
        Hud.RefreshCosHud();
    }

    void ChangeBody(QelSavedCharacter owner, QelGameItemDef item)
    {
        var (place, turn) = (_atkPet.go.Position, _atkPet.go.Rotation);
        SyncPetActor(_atkPet, item.id, force: true, playSummonFx: false);
        if (_atkPet.go)
        {
            (_atkPet.go.Position, _atkPet.go.Rotation) = (place, turn);
            ShowSummoned(_atkPet);
        }
        Toast($"★ Thú chiến đấu {PlayerText.Name(GetPetDisplayName(owner, item))} đã TIẾN HÓA trưởng thành (Cấp 40)!");
    }

    void Grow(QelSavedCharacter owner, QelGameItemDef item, int oldLevel, int newLevel)
    {
        float scale = ComputeAttackPetGrowthScale(item.code, newLevel, out _atkPet.plateYOffset);
        _atkPet.go.LocalScale = new(scale);
        RefreshPetNameplateText();
        if (GetAttackPetGrowthTier(item.code, newLevel) > GetAttackPetGrowthTier(item.code, oldLevel))
            Toast($"★ {PlayerText.Name(GetPetDisplayName(owner, item))} đã tăng trưởng vóc dáng mới (Cấp {newLevel}, {MathF.Round(scale * 100)}%)!");
    }

    public void SpawnAttackPetLevelUpVfx()
    {
        if (!_atkPet.go) return;
        QelVfxPlayer.SpawnLevelUpPillar(_atkPet.go, 0.72f);
        QelAudioManager.Instance.PlayLevelUp();
    }

    static QelWorldHudUI Hud => QelWorldManager.ActiveHud;
    static void Toast(string text) => QelWorldManager.Tell(text);
}
