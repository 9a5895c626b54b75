namespace Client;

// The figure follows what the saved character wears.
public sealed partial class QelWorldManager
{
    /// <summary>Dresses the figure as the saved character is, and tells the other players.</summary>
    public void RefreshPlayerEquipmentVisuals(bool updatePose)
    {
        if (CharData is not { } ch) return;
        var figure = _playerGo.Get<QelCharacterAssembler>();
        if (figure)
        {
            bool isAwakened = Stats.IsZuzazoAwakened;
            ChangeClothes(() =>
            {
                figure.ApplyEquippedArmor((QelRace)ch.race, (QelGender)ch.gender, ch.headItemId, ch.shoulderItemId, ch.chestItemId, ch.legsItemId,
                    ch.handsItemId, ch.feetItemId, 0);
                figure.ApplyAvatarVisuals(ch.avatarHatId, ch.avatarDressId, ch.avatarAttachId, ch.avatarSpiritId, ch.avatarFlagId, isAwakened,
                    previewStudio: false);
                figure.ApplyJobSuitVisual(ch.jobSuitId, isAwakened);
                figure.ApplyWeaponAndShield((QelGender)ch.gender, ch.weaponId, ch.shieldId, GetEquipMeta(ch, EquipSlot.Weapon)?.optLevel ?? 0,
                    GetEquipMeta(ch, EquipSlot.Shield)?.optLevel ?? 0);
            });
            OptionWindow.TakeShadowAsChosen(_playerGo);
            if (updatePose && !Stats.IsDead && !Combat.IsCasting) TakePose(figure, ch);
        }
        Hud.NotifyEquipmentChanged();
        TellLooks();
    }

    /// <summary>The veil of who is hidden lies on what is worn: it is lifted meanwhile. Flames on an old weapon pass to the new one.</summary>
    internal void ChangeClothes(Action change)
    {
        var veil = _playerGo.Get<QelStealthBehaviour>();
        if (veil) veil.LiftFor(change);
        else change();
        QelEfpRuntime.EnsureLoopingBuffEfp(this);
    }

    /// <summary>Shows the other players what the hero wears and the name of the guild.</summary>
    public void TellLooks()
    {
        if (QelOnlineClient.Exists && _playerGo)
            QelOnlineClient.Instance.SendEquipUpdate(CharData, CurrentCity?.id ?? 0, _playerGo.Position, _playerGo.WorldAngles.Y);
    }

    internal void TakePose(QelCharacterAssembler figure, QelSavedCharacter character)
    {
        bool isMounted = CompanionCtrl.IsMounted;
        string pose = isMounted ? "ride_idle" : Stats.IsSitting ? "sit" : StandingPose;
        figure.PlayActionState(pose, isMounted ? 0 : character.weaponId, loop: true);
    }

    internal string StandingPose => Stats.IsZuzazoAwakened ? "zuzazo_idle" : "idle";
}
