/*
 * Turns the player's orders into flags and answers with a toast. Holding and the forced target are
 * kept on the pet's actor, while following of the transport pet and the fighting switches are kept
 * on the character and saved at once. ChoosePrey goes by the fighting flags and by the attack
 * pet's hold and target; only the charm acts on a pet's body directly.
 */
namespace Client;

// What the player tells the companions.
public sealed partial class QelCompanionController
{
    const double CharmSeconds = 1.25;

    /// <summary>
    /// Tried in this order; the first that the pet has is played, else "pick".
    /// </summary>
    static readonly string[] CharmClips = ["emoticon", "imotion", "attractive", "charm"];

    public void ToggleTransportFollow()
    {
        if (Owner is not { } owner) return;
        // Takes the old value, so it must stay before the flip: a pet that followed now holds, and
        // the saved flag turns false.
        _transportPet.holdPosition = owner.transportFollowEnabled;
        owner.transportFollowEnabled = !owner.transportFollowEnabled;
        QelSaveProfileStore.Save();
        Answer(owner.transportFollowEnabled ? "Thú Thồ Hàng: Đã chuyển sang chế độ Đi theo (Follow)."
            : "Thú Thồ Hàng: Đã chuyển sang chế độ Đứng yên tại chỗ (Fix).");
    }

    static void Answer(string text)
    {
        Toast(text);
        Hud.RefreshCosHud();
    }

    /// <param name="specificItemId">The pet that is meant; any other number = both.</param>
    public void TogglePetFollowHold(int specificItemId)
    {
        if (!HasSummonedPet) return;
        var one = specificItemId < 1 ? null : IsShown(_atkPet, specificItemId) ? _atkPet : IsShown(_grabPet, specificItemId) ? _grabPet : null;
        // For both, the attack pet's flag decides, and they end up alike: if it holds while the
        // other follows, both follow.
        bool holds = !(one ?? _atkPet).holdPosition;
        if (one != null) Hold(one, holds);
        else
        {
            Hold(_atkPet, holds);
            Hold(_grabPet, holds);
        }
        string who = one == null ? "Thú nuôi" : one.isAttack ? "Thú chiến đấu" : "Thú nhặt đồ";
        Answer(who + (holds ? " chuyển sang chế độ Đứng yên (Fix)." : " chuyển sang chế độ Đi theo (Follow)."));
    }

    static bool IsShown(PetActor pet, int itemId) => pet.go && pet.spawnedItemId == itemId;

    /// <summary>
    /// Holding gives up the order and the loot it was going for, but not loot already grabbed or a
    /// bite under way. Following again brings neither back.
    /// </summary>
    static void Hold(PetActor pet, bool holds)
    {
        pet.holdPosition = holds;
        if (!holds) return;
        pet.forcedTarget = null;
        pet.loot.Drop();
    }

    public void SetAttackPetCombatEnabled(bool enabled)
    {
        if (Owner is not { } owner) return;
        owner.petCombatEnabled = enabled;
        // Switching on also ends the hold, as ChoosePrey finds nothing for a pet that holds, and
        // lets it choose monsters that fight nobody yet. Switching off leaves petAggressive as it
        // was.
        if (enabled) (_atkPet.holdPosition, owner.petAggressive) = (false, true);
        else _atkPet.forcedTarget = _atkPet.pendingHitMob = null;
        QelSaveProfileStore.Save();
        Answer(enabled ? "Thú chiến đấu: ĐÃ BẬT chế độ chiến đấu (Tự động tấn công quái)!"
            : "Thú chiến đấu: ĐÃ TẮT chiến đấu (chỉ đi theo bảo vệ bên cạnh).");
    }

    /// <summary>
    /// Names only the first thing that is missing. The order ends a hold, but ChoosePrey still
    /// drops it if the monster is over 220 from the player.
    /// </summary>
    public void CommandPetAttackCurrentTarget()
    {
        var target = _player.SelectedMonster;
        if (!HasAttackPet) Toast("Hãy triệu hồi Thú chiến đấu (Sói, Gấu) trước khi ra lệnh Tấn công!");
        else if (Owner is { petCombatEnabled: false }) Toast("Thú chiến đấu đang TẮT chiến đấu — hãy bật nút [Chiến đấu] trước!");
        else if (!target || target.IsDead) Toast("Hãy chọn một quái vật mục tiêu trước khi ra lệnh Tấn công!");
        else
        {
            (_atkPet.holdPosition, _atkPet.forcedTarget) = (false, target);
            Toast($"Đã ra lệnh Thú chiến đấu tấn công [{target.Def.name}]!");
        }
    }

    /// <param name="specificItemId">The pet that is meant; any other number = whichever is out.</param>
    public void CommandPetCharm(int specificItemId)
    {
        // With both out, the attack pet is meant unless the number is that of the pick-up pet.
        var pet = specificItemId >= 1 && IsShown(_grabPet, specificItemId) || !_atkPet.go ? _grabPet : _atkPet;
        if (!pet.go) return;
        // The lock keeps it from walking or changing its clip; speed and gait are cleared too, so
        // that it stands still meanwhile.
        pet.actionLockUntil = Clock.Now + CharmSeconds;
        pet.currentSpeed = 0;
        pet.velocity = default;
        pet.locoState = Gait.Standing;
        pet.PlayCosClip(Array.Find(CharmClips, pet.HasClip) ?? "pick", loop: false);
        QelVfxPlayer.SpawnHitBurst(pet.go.Position + new Vector3(0, 8, 0), new(1, 0.86f, 0.45f), 4.6f);
        Toast("Thú nuôi đang làm nũng vui vẻ!");
    }

    /// <summary>The name that the player gave it, else its kind's.</summary>
    public static string GetPetDisplayName(QelSavedCharacter? ch, QelGameItemDef? def)
    {
        if (def == null) return "Thú nuôi";
        if (ch == null || IsMountPetItem(def) || IsTransportPetItem(def)) return def.name;
        // A name of its own goes first, then the shared one, then the kind's. Blanks alone count
        // as no name.
        string own = def.subType switch { "attack_pet" => ch.attackPetCustomName, "grab_pet" => ch.grabPetCustomName, _ => "" };
        return !string.IsNullOrWhiteSpace(own) ? own : !string.IsNullOrWhiteSpace(ch.petCustomName) ? ch.petCustomName : def.name;
    }
}
