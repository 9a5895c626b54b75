/*
 * Puts costumes over armour that is already bound. ApplyAvatarVisuals clears the former costume
 * and its effects, then shows either the awakened spirit or dress, hat and attachment, and last
 * the flag. The dress goes before the hat, because it decides whether the hair is hidden and the
 * hat can only add to that. Body parts and armour slots are switched directly, so the result
 * builds on what the armour left.
 */
namespace Client;

// Costumes over the armour: dress, hat, wings, flag, and the form of an awakened spirit.
public sealed partial class QelCharacterAssembler
{
    bool _isZuzazoAwakenedVisual, _zuzazoIsYellow;
    Node? _alchemyAura;

    /// <summary>Item ids, 0 = nothing. An awakened spirit takes the place of all other costumes.</summary>
    public void ApplyAvatarVisuals(int avatarHatId, int avatarDressId, int avatarAttachId, int avatarSpiritId, int avatarFlagId, bool zuzazoAwakened,
        bool previewStudio)
    {
        // Read before the clearing below, which ends the berserk effects; they are started again
        // at the end unless a spirit is shown or this is a preview.
        var (isBerserk, level, isLink) = (_isBerserkVisualActive && !previewStudio, _activeBerserkHwanLevel, _activeBerserkIsLink);
        ClearAvatarExtras();
        _isPreviewStudio = previewStudio;
        if (!_charRoot) return;
        DisableAvatarSlot(_avatarDressSmr);
        DisableAvatarSlot(_avatarHatSmr);
        DisableAvatarSlot(_avatarAttachSmr);
        DisableAvatarSlot(_avatarSpiritSmr);
        DisableAvatarSlot(_avatarFlagSmr);
        // Without an awakening the spirit's id is ignored. With one but no known item, the
        // ordinary costumes are worn.
        var spirit = zuzazoAwakened ? AvatarItem(avatarSpiritId) : null;
        if (spirit != null) ShowSpirit(spirit);
        else
        {
            bool hidesHair = WearDress(AvatarItem(avatarDressId));
            WearHat(AvatarItem(avatarHatId), hidesHair);
            BindAvatarBsr(_avatarAttachSmr, AvatarItems.ResolveAvatarBsr(AvatarItem(avatarAttachId), IsFemale));
        }
        // The flag is worn beside a spirit too. The id only says whether there is one; the model
        // depends on the sex alone.
        if (AvatarItem(avatarFlagId) != null) BindAvatarBsr(_avatarFlagSmr, AvatarItems.FlagOf(IsFemale));
        _statusMpbDirty = true;
        if (isBerserk && spirit == null) SyncBerserkVisuals(true, level, isLink);
    }

    static QelGameItemDef? AvatarItem(int id) => id > 0 ? QelWorldDatabase.Instance.GetItem(id) : null;

    void ShowSpirit(QelGameItemDef spirit)
    {
        _zuzazoIsYellow = AvatarItems.IsYellow(spirit.code);
        string path = AvatarItems.ResolveAvatarBsr(spirit, IsFemale);
        // Without a model for the spirit the body stays as it is, rather than being hidden with
        // nothing in its place.
        if (!BindAvatarBsr(_avatarSpiritSmr, path, AvatarItems.SpiritWings(spirit.code))) return;
        BindAvatarBsr(_avatarHatSmr, AvatarItems.ModelOf("zuzazo_hat", IsFemale));
        HideCombatBodyForFullAvatar(hideArmsAndHands: true, hideHair: true);
        // A preview shows the model and its effects but does not count as awakened, and the body
        // keeps the scale of 1 set by the clearing.
        _isZuzazoAwakenedVisual = !_isPreviewStudio;
        if (_isZuzazoAwakenedVisual) SetBodyScaleMult(GetDesiredBodyScaleMult());
        SpawnZuzazoAwakenedEfxs();
    }

    /// <summary>True when the dress hides the hair.</summary>
    bool WearDress(QelGameItemDef? dress)
    {
        string path = AvatarItems.ResolveAvatarBsr(dress, IsFemale);
        // The later dress! relies on this return for a null dress.
        if (!BindAvatarBsr(_avatarDressSmr, path)) return false;
        var hidden = AvatarItems.GetAvatarDressHidePartMask(path);
        HideArmor();
        foreach (var (part, _, _) in _bodyRenderers)
        {
            if (!part) continue;
            var area = AvatarItems.AreaOf(part.Name);
            // Set both ways: with the armour gone, parts it had covered must reappear unless the
            // dress hides them. Parts of no known area stay as they were.
            if (area != BodyArea.None) part.Node.SetActive((hidden & area) == 0);
        }
        if (dress!.code.Has("ANGEL_WING")) AttachAnimatedAvatarWings(AvatarItems.ModelOf("angel_wing", IsFemale));
        else if (dress.code.Has("DEVIL_WING")) AttachAnimatedAvatarWings(AvatarItems.ModelOf("devil_wing", IsFemale));
        return hidden.HasFlag(BodyArea.Hair);
    }

    /// <summary>A hat brings the hair that falls from under it. Below a mask the wearer's own is seen, also where a helmet had hidden it.</summary>
    void WearHat(QelGameItemDef? hat, bool hidesHair)
    {
        string path = AvatarItems.ResolveAvatarBsr(hat, IsFemale);
        if (!BindAvatarBsr(_avatarHatSmr, path)) return;
        if (_headSlotSmr) _headSlotSmr.Node.SetActive(false);
        // Hair hanging from the hat replaces the wearer's own; showing both would put two heads of
        // hair on one head.
        hidesHair |= Catalog.GetModelPrefab(path)!.Nodes.Any(node => node.Name.StartsWith(Tresses, StringComparison.Ordinal));
        foreach (var (part, _, _) in _bodyRenderers) if (part && IsHair(part)) part.Node.SetActive(!hidesHair);
    }

    void ClearAvatarExtras()
    {
        RemoveAvatarWings();
        Destroy(_alchemyAura);
        ClearZuzazoEfxs();
        ClearBerserkLoopEfxs();
        _isZuzazoAwakenedVisual = false;
        // The height of hovering goes back to the ground, but a rider's root keeps its place,
        // since its offset belongs to the mount.
        _flightHoverCurY = 0;
        if (!_charRoot) return;
        if (!_isMountedOffsetActive) _charRoot.LocalPosition = Vector3.Zero;
        SetBodyScaleMult(1);
    }

    /// <summary>Sparkles about the chest: what an elixir or a stone is like that is for sale.</summary>
    public void SpawnAlchemyPreviewAura(Color auraColor)
    {
        if (!_charRoot) return;
        // The former aura goes first, so repeated calls do not pile up sparkles.
        Destroy(_alchemyAura);
        _alchemyAura = new Node("__AlchemyPreviewVfx", _charRoot) { Layer = _charRoot.Layer };
        _alchemyAura.Add<QelAvatarGlintOrbit>().Configure(FirstBone("Bip01 Spine1", "Bip01 Pelvis"), auraColor);
    }
}
