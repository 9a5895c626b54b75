namespace Client;

// The health of attack pet and transport animal. Nothing hurts them; potions and levels change it.
public sealed partial class QelCompanionController
{
    public int AttackPetCurrentHp { get; private set; }
    public int AttackPetMaxHp { get; private set; }
    public int TransportCurrentHp { get; private set; }
    public int TransportMaxHp { get; private set; }

    public bool AttackPetDead => HasAttackPet && AttackPetMaxHp > 0 && AttackPetCurrentHp < 1;

    public static int GetEffectiveAttackPetLevel(QelSavedCharacter? ch)
    {
        if (ch == null) return 1;
        if (ch.attackPetLevel < 1) ch.attackPetLevel = 1;
        return Math.Min(ch.attackPetLevel, QelWorldDatabase.ActiveLevelCap);
    }

    /// <summary>Brings the health in line with gear and level. A pet that had none is full then.</summary>
    public void SyncAttackPetHpBounds(QelSavedCharacter? ch)
    {
        if (ch is not { activeAttackPetItemId: > 0 }) (AttackPetCurrentHp, AttackPetMaxHp) = (0, 0);
        else if (QelWorldDatabase.Instance.GetItem(ch.activeAttackPetItemId) is { } pet)
        {
            int level = GetEffectiveAttackPetLevel(ch);
            AttackPetMaxHp = Math.Max(1, ComputeAuthenticStats(pet, level, Math.Clamp(ch.petHgp, 0, FullHgp), UsualRental, ch).maxHp);
            if (AttackPetCurrentHp < 1 || AttackPetCurrentHp > AttackPetMaxHp) AttackPetCurrentHp = AttackPetMaxHp;
            ShowHealth(_atkPet, AttackPetCurrentHp, AttackPetMaxHp);
        }
    }

    public void SyncTransportHpBounds(QelSavedCharacter? ch)
    {
        if (ch is not { activeTransportItemId: > 0 }) (TransportCurrentHp, TransportMaxHp) = (0, 0);
        else if (QelWorldDatabase.Instance.GetItem(ch.activeTransportItemId) is { } animal)
        {
            TransportMaxHp = Math.Max(1, ComputeAuthenticStats(animal, ch.level, FullHgp, UsualRental, ch).maxHp);
            if (ch.activeTransportHp < 1 || ch.activeTransportHp > TransportMaxHp) ch.activeTransportHp = TransportMaxHp;
            TransportCurrentHp = ch.activeTransportHp;
            ShowHealth(_transportPet, TransportCurrentHp, TransportMaxHp);
        }
    }

    /// <param name="most">0 when it isn't known yet: the bar is full then.</param>
    static void ShowHealth(PetActor pet, int now, int most)
    {
        if (pet.plate != null) pet.plate.Health = most > 0 ? now / (float)most : 1;
    }

    /// <returns>False when there is nothing to heal. The caller saves.</returns>
    public bool HealTransportPet(int amount)
    {
        if (Owner is not { activeTransportItemId: > 0 } owner) return false;
        SyncTransportHpBounds(owner);
        if (TransportCurrentHp >= TransportMaxHp) return false;
        TransportCurrentHp = owner.activeTransportHp = (int)Math.Min(TransportMaxHp, TransportCurrentHp + (long)Math.Max(1, amount));
        ShowHealth(_transportPet, TransportCurrentHp, TransportMaxHp);
        return true;
    }

    /// <returns>False when there is nothing to heal.</returns>
    public bool HealAttackPet(int amount)
    {
        if (Owner is not { activeAttackPetItemId: > 0 } owner) return false;
        SyncAttackPetHpBounds(owner);
        if (AttackPetCurrentHp >= AttackPetMaxHp) return false;
        AttackPetCurrentHp = (int)Math.Min(AttackPetMaxHp, AttackPetCurrentHp + (long)Math.Max(1, amount));
        ShowHealth(_atkPet, AttackPetCurrentHp, AttackPetMaxHp);
        return true;
    }

    public void ReviveAttackPetFull()
    {
        if (Owner is not { activeAttackPetItemId: > 0 } owner) return;
        SyncAttackPetHpBounds(owner);
        AttackPetCurrentHp = AttackPetMaxHp;
        ShowHealth(_atkPet, 1, 1);
    }
}
