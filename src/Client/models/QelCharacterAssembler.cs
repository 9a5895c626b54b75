namespace Client;

/// <summary>
/// Makes a visible, moving person out of a description: a body, armour on its bones, weapons in its hands. Every shown player character has
/// one, in the world as on the screens. What has no model is not shown; nothing here reports an error. Models look along their own −z.
/// </summary>
public sealed partial class QelCharacterAssembler : Component
{
    QelRace _race;
    QelGender _gender;

    bool IsFemale => _gender == QelGender.Female;

    static QelAssetCatalog Catalog => QelDatabase.Instance.Catalog;

    // Everything that moves by itself, after the clips have written their pose.
    protected override void LateTick()
    {
        if (!_charRoot) return;
        AwaitPictures();
        UpdateBodyScaleTransition();
        UpdateFlightHoverLift();
        UpdateDeletePendingTransition();
        if (!_legacyAnim || _legacyAnim.HasNewPose) ApplyHandGripsAndPinSockets();
        if (!_isSeenFromAfar) UpdateFacialExpressions();
        UpdateStatusVisualOverlay();
        if (_isBerserkVisualActive) ShineInRage();
    }

    protected override void Destroyed() => CleanupRuntimeAssets();
}
