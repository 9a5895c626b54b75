namespace Client;

// Names over the pets' heads. The animal that is ridden has none.
public sealed partial class QelCompanionController
{
    const int Vietnamese = 5;
    const double PlateSeconds = 0.35;
    const float Stoutness = 0.4f;   // half of an animal's width, in heights

    double _nextPetPlateTextAt;

    void EnsurePetNameplate(PetActor pet, QelGameItemDef item)
    {
        var world = QelWorldManager.Instance;
        var layer = world ? world.WorldNameplateLayer : null;
        if (pet.plate != null || !pet.go || !layer) return;
        var color = pet.isTransport ? new(1, 0.86f, 0.52f) : pet.isAttack ? QelUiFactory.QelPlayerNameColor : QelUiFactory.QelGrabPetColor;
        pet.plate = new("PetPlate_" + item.code, layer, color, PortraitOf(pet, item), hasHealth: pet.isAttack || pet.isTransport);
        if (pet.isAttack) ShowHealth(pet, AttackPetCurrentHp, AttackPetMaxHp);
        else if (pet.isTransport) ShowHealth(pet, TransportCurrentHp, TransportMaxHp);
        RefreshPetNameplateText();
    }

    Sprite? PortraitOf(PetActor pet, QelGameItemDef item) =>
        UiSp(ResolveCosPortraitIconPath(item, pet.isAttack ? GetEffectiveAttackPetLevel(Owner) : 1))
        ?? UiSp(item.icon.Length > 0 ? item.icon + ".ddj" : "")
        ?? UiSp(pet.isAttack ? "interface/ifcommon/com_ranking_icon_02.png" : "interface/ifcommon/com_orimmark.png");

    static void DestroyPetNameplate(PetActor pet)
    {
        pet.plate?.Leave();
        (pet.plate, pet.plateTells) = (null, default);
    }

    /// <summary>After a change of the language, of a name or of what is carried.</summary>
    public void RefreshPetNameplateText()
    {
        _nextPetPlateTextAt = Clock.UnscaledNow + PlateSeconds;
        RefreshActorNameplate(_atkPet);
        RefreshActorNameplate(_grabPet);
        RefreshActorNameplate(_transportPet);
    }

    void RefreshActorNameplate(PetActor pet)
    {
        if (pet.plate == null || Owner is not { } owner) return;
        var item = QelWorldDatabase.Instance.GetItem(pet.spawnedItemId);
        bool hasAlias = QelJobTradeSystem.GetEquippedJobSuitType(owner) != 0 && !string.IsNullOrWhiteSpace(owner.jobAlias);
        string master = hasAlias ? owner.jobAlias : owner.characterName, name = GetPetDisplayName(owner, item);
        int number = pet.isTransport ? QelJobTradeSystem.GetTotalCargoUnits(owner) : pet.isAttack ? GetEffectiveAttackPetLevel(owner) : 0;
        var told = (name, master, number, QelLocalization.CurrentLanguageId);
        if (pet.plateTells == told) return;
        (pet.plateTells, name, master) = (told, PlayerText.Clean(name), PlayerText.Clean(master));
        if (pet.isTransport) name = $"{name} [{LoadOf(owner, item)}]";
        else if (pet.isAttack)
        {
            string mark = QelLocalization.CurrentLanguageId == Vietnamese ? "C." : QelLocalization.LevelMark;
            name += $" ({mark}{number})";
        }
        else name += " " + QelLocalization.TranslateUiText("[Nhặt đồ]");
        pet.plate.Write(name, string.IsNullOrWhiteSpace(master) ? "" : "*" + master);
    }

    static string LoadOf(QelSavedCharacter owner, QelGameItemDef? item)
    {
        int units = QelJobTradeSystem.GetTotalCargoUnits(owner), stars = QelJobTradeSystem.GetTradeStarRating(units);
        string rating = stars < 1 ? "" : $" {QelJobTradeSystem.FormatStars(stars)}";
        int most = QelJobTradeSystem.GetTransportItemCapacity(item?.code ?? "");
        return $"{QelLocalization.TranslateUiText("Thồ hàng")}{rating} • {units:N0}/{most:N0}";
    }

    /// <summary>Once a frame, after the camera has moved.</summary>
    public void SyncCompanionNameplates(Camera? camera)
    {
        if (!camera) return;
        bool isOld = Clock.UnscaledNow >= _nextPetPlateTextAt;
        if (isOld) _nextPetPlateTextAt = Clock.UnscaledNow + PlateSeconds;
        UpdateActorPlatePosition(_atkPet, camera, isOld);
        UpdateActorPlatePosition(_grabPet, camera, isOld);
        UpdateActorPlatePosition(_transportPet, camera, isOld);
    }

    void UpdateActorPlatePosition(PetActor pet, Camera camera, bool isOld)
    {
        if (!pet.IsOut) return;
        pet.seenThrough.Update(pet.go, pet.plateYOffset, pet.plateYOffset * Stoutness);
        if (pet.plate == null && QelWorldDatabase.Instance.GetItem(pet.spawnedItemId) is { } item) EnsurePetNameplate(pet, item);
        if (pet.plate == null) return;
        var at = QelWorldWindowsUI.OptShowSelfName ? camera.WorldToScreen(pet.go.Position + new Vector3(0, pet.plateYOffset, 0)) : default;
        if (pet.plate.Place(at) && isOld) RefreshActorNameplate(pet);
    }
}
