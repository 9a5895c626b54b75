namespace Client;

// Companions come and go. At most one of each kind is out, as the saved character tells.
sealed partial class Summoning
{
    /// <summary>The one of that kind that is out, as an item id; 0 = none.</summary>
    static ref int OutId(QelSavedCharacter character, CompanionKind kind)
    {
        switch (kind)
        {
            case CompanionKind.AttackPet: return ref character.activeAttackPetItemId;
            case CompanionKind.GrabPet: return ref character.activeGrabPetItemId;
            case CompanionKind.Mount: return ref character.activeMountItemId;
            default: return ref character.activeTransportItemId;
        }
    }

    /// <summary>At once, without a cast.</summary>
    /// <param name="petDef">The item that it lives in.</param>
    /// <param name="forceUnsummon">A transport animal goes in any case.</param>
    public bool ToggleNow(QelGameItemDef? petDef, bool forceUnsummon)
    {
        if (petDef == null || World.CharData is not { } character || World.Stats.IsDead) return false;
        QelCompanionController.EnsureCosSlotsMigrated(character);
        var kind = QelCompanionController.KindOf(petDef);
        bool comes = OutId(character, kind) != petDef.id && !(forceUnsummon && kind == CompanionKind.Transport);
        if (comes && kind is CompanionKind.Mount or CompanionKind.Transport && character.level < petDef.reqLevel)
            return Decline($"Cần đạt tối thiểu Cấp {petDef.reqLevel} {(kind == CompanionKind.Mount ? "để cưỡi" : "để triệu hồi")} {petDef.name}!");
        if (comes && kind == CompanionKind.GrabPet && QelCompanionController.IsRentalOver(character))
            return Decline(QelCompanionController.RentalOver);
        if (!comes && kind == CompanionKind.Transport && !MayRecallTransport(character)) return false;

        if (comes) Tell(Summon(character, petDef, kind));
        else
        {
            OutId(character, kind) = 0;
            Tell(kind == CompanionKind.Mount ? $"Đã xuống thú cưỡi {petDef.name}." : $"Đã thu hồi {NameOf(kind)} {petDef.name}.");
            QelAudioManager.Instance.PlayUiClose();
        }
        World.Stats.Recalculate();
        World.CompanionCtrl.SyncFromSaved(force: false, playSummonFx: comes);
        ShowCompanions(character, petDef, kind, comes);
        QelSaveProfileStore.Save();
        return true;
    }

    /// <summary>Of who has fallen, or keeps a stall.</summary>
    public void LoseMount()
    {
        if (World.CharData is not { activeMountItemId: > 0 } character) return;
        character.activeMountItemId = 0;
        World.CompanionCtrl.SyncFromSaved(force: false, playSummonFx: false);
        World.Hud.RefreshCosHud();
    }

    static string NameOf(CompanionKind kind) => kind switch
    {
        CompanionKind.AttackPet => "Thú chiến đấu",
        CompanionKind.GrabPet => "Thú nhặt đồ",
        CompanionKind.Mount => "thú cưỡi",
        _ => "Thú thồ hàng",
    };

    /// <summary>Returns what the player is told.</summary>
    string Summon(QelSavedCharacter character, QelGameItemDef pet, CompanionKind kind)
    {
        OutId(character, kind) = pet.id;
        World.SpawnConsumableCharacterVfx("system/system_apear.efp", new(0.96f, 1, 0.56f), 1.4f, attachPelvis: false);
        QelAudioManager.Instance.PlayCosSummon(kind == CompanionKind.Transport ? "transport_pet" : pet.subType, pet.code);
        if (kind == CompanionKind.AttackPet)
        {
            if (character.attackPetLevel < 1) (character.attackPetLevel, character.petExpPct) = (1, 0);   // all battle pets share it
            return $"Đã triệu hồi Thú chiến đấu {pet.name} (Cấp {character.attackPetLevel})!";
        }
        if (kind == CompanionKind.GrabPet)
        {
            if (character.grabPetRentalDays < 1) character.grabPetRentalDays = QelCompanionController.UsualRental;
            if (character.grabPetExpireUtcTicks < 1) character.grabPetExpireUtcTicks = Clock.UtcNow.AddDays(character.grabPetRentalDays).Ticks;
            return $"Đã triệu hồi Thú nhặt đồ {pet.name} ({QelWorldManager.MaxPetInventorySlots} ô "
                + $"• Còn {QelCompanionController.FormatGrabPetRemainingTime(character)})!";
        }
        var able = QelCompanionController.ComputeAuthenticStats(pet, character.level, QelCompanionController.FullHgp,
            QelCompanionController.UsualRental, character);
        if (kind == CompanionKind.Mount)
            return $"Đã triệu hồi & cưỡi {pet.name} (Cấp {able.level} • HP {able.maxHp:N0} • Tốc độ chạy {able.runSpeedMs:0.0} m/s)!";
        (character.activeTransportHp, character.transportFollowEnabled) = (able.maxHp, true);
        return $"Đã triệu hồi Thú thồ hàng {pet.name} (Cấp {able.level} • HP {able.maxHp:N0} "
            + $"• Sức chứa {able.cargoSlots} ô / {able.cargoMaxUnits:N0} kiện"
            + $" • Tốc độ {able.runSpeedMs:0.0} m/s)!";
    }

    void ShowCompanions(QelSavedCharacter character, QelGameItemDef pet, CompanionKind kind, bool comes)
    {
        var figure = World.PlayerCtrl.Assembler;
        if (!comes && kind == CompanionKind.Mount && figure) figure.PlayActionState(World.StandingPose, character.weaponId, loop: true);
        if (comes) World.Hud.SelectCosHudItem(pet.id);
        World.Hud.RefreshCosHud();
        World.RefreshOpenWindows();
    }
}
