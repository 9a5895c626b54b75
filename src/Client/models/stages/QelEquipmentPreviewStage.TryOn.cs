/*
 * Dresses a copy of the saved character in mall items, or shows a companion in its place.
 * SyncItemMallPreview leaves early when nothing has changed, hands pets to ShowPetOrMountPreview,
 * and otherwise lets Dressed merge the tried items with the worn ones before _asm builds the
 * result. Pose and aura come next, then TakeIn for what was spawned, and Frame last, as it
 * measures the model in the pose it was given.
 */
namespace Client;

// Things of the mall on the character, before they are bought.
public sealed partial class QelEquipmentPreviewStage
{
    /// <summary>What is tried on; 0 shows what the character wears there.</summary>
    public readonly record struct Outfit(int Dress, int Hat, int Attach, int Spirit, int Flag)
    {
        /// <summary>
        /// An id of 0 gives true whenever a place is empty, so this is to be asked with a real id.
        /// </summary>
        public bool Has(int itemId) => itemId == Dress || itemId == Hat || itemId == Attach || itemId == Spirit || itemId == Flag;
    }

    public void SyncItemMallPreview(QelSavedCharacter? ch, Outfit tried, QelGameItemDef? companion, string petAnimAction, bool force,
        bool avatarWingFastFlap)
    {
        if (ch == null) return;
        EnsureStage();
        _petPreviewAction = petAnimAction.Length > 0 ? petAnimAction : "stand";
        int sig = HashCode.Combine(ComputeGearSignature(ch), tried, companion?.id, avatarWingFastFlap, _petPreviewAction);
        if (!force && sig == _lastSig) return;
        _lastSig = sig;
        if (companion?.slot == "pet")
        {
            ShowPetOrMountPreview(companion);
            return;
        }
        // Must come before RemovePet, after which IsShowingPet is false; without a pet the turn
        // the user chose is kept.
        if (IsShowingPet) FaceWith(0);
        RemovePet();

        bool triesSpirit = tried.Spirit > 0;
        var shown = Dressed(ch, tried);
        _asm.ApplyCharacterFromSaved(shown, 0, 0, hideWeapons: true, zuzazoAwakened: triesSpirit, previewStudio: true);
        PlayAvatarWingPreviewMode(avatarWingFastFlap, triesSpirit);
        if (companion?.slot is "alchemy" or "consumable") _asm.SpawnAlchemyPreviewAura(AuraOf(companion.subType));
        TakeIn();
        Frame(_charGo);
    }

    /// <summary>
    /// The first match wins: a kind with both astral and stone in it gets the blue of astral.
    /// </summary>
    static Color AuraOf(string kind) => 0 switch
    {
        _ when kind.Has("immortal") => new(1, 0.82f, 0.24f),
        _ when kind.Has("astral") => new(0.32f, 0.86f, 1),
        _ when kind.Has("stone") => new(0.35f, 1, 0.56f),
        _ when kind.Has("lucky") => new(1, 0.92f, 0.45f),
        _ => new(0.98f, 0.66f, 0.26f),
    };

    /// <summary>A dress for women is shown on a woman: the model changes, and armour that would not fit it comes off.</summary>
    static QelSavedCharacter Dressed(QelSavedCharacter ch, Outfit tried)
    {
        int gender = GenderFor(tried) ?? ch.gender;
        bool isOther = gender != ch.gender;
        int Worn(int triedId, int own) => triedId > 0 ? triedId : own;
        int Armour(int own) => isOther ? 0 : own;
        var (hat, dress, spirit) = (Worn(tried.Hat, ch.avatarHatId), Worn(tried.Dress, ch.avatarDressId), Worn(tried.Spirit, ch.avatarSpiritId));
        int body = ch.charRefId;
        // Without a body to choose from, the character's own stays.
        if (isOther && QelDatabase.Instance.GetCreateChars(ch.race, gender) is [var first, ..]) body = first.id;
        // A new object leaves the saved character untouched. Weapon, shield and job suit are not
        // carried over, and a hat, dress or spirit takes the helmet off.
        return new()
        {
            charRefId = body, gender = gender, race = ch.race, heightIndex = ch.heightIndex, volumeIndex = ch.volumeIndex,
            armorIndex = ch.armorIndex > 0 ? ch.armorIndex : 3, headItemId = hat > 0 || dress > 0 || spirit > 0 ? 0 : Armour(ch.headItemId),
            shoulderItemId = Armour(ch.shoulderItemId), chestItemId = Armour(ch.chestItemId), legsItemId = Armour(ch.legsItemId),
            handsItemId = Armour(ch.handsItemId), feetItemId = Armour(ch.feetItemId), avatarHatId = hat, avatarDressId = dress,
            avatarSpiritId = spirit, avatarAttachId = Worn(tried.Attach, ch.avatarAttachId), avatarFlagId = Worn(tried.Flag, ch.avatarFlagId),
        };
    }

    /// <summary>
    /// Asks the items in this order, and the first that names a gender decides for the whole
    /// outfit; flags are not asked. Null leaves the character's own.
    /// </summary>
    static int? GenderFor(Outfit tried)
    {
        foreach (int id in (ReadOnlySpan<int>)[tried.Dress, tried.Spirit, tried.Hat, tried.Attach])
        {
            if (QelWorldDatabase.Instance.GetItem(id) is not { } item) continue;
            if (item.reqGender == 0 || item.code.Has("_M_")) return 0;
            if (item.reqGender == 1 || item.code.Has("_W_")) return 1;
        }
        return null;
    }

    /// <summary>Standing or flying.</summary>
    public void PlayAvatarWingPreviewMode(bool fastFlap, bool isZuzazo)
    {
        if (!_stageRoot) return;
        if (isZuzazo)
        {
            _asm.PlayActionState(fastFlap ? "zuzazo_run" : "zuzazo_idle", 0, loop: true);
            _asm.SyncZuzazoRunVfx(fastFlap);
            // The run's effects may be new, so they need the layer and camera too.
            TakeIn();
            return;
        }
        _asm.SyncAvatarWingLocomotion(fastFlap);
        // Without animated wings the figure stands idle even when fast flapping is asked for.
        _asm.PlayActionState(fastFlap && _asm.HasAnimatedAvatarWings ? "avatar_fly" : "idle", 0, loop: true);
    }
}
