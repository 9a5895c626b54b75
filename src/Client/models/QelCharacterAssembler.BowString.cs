namespace Client;

// The string of bow and crossbow follows what the hands do, and an arrow lies on it until it flies.
public sealed partial class QelCharacterAssembler
{
    const string ArrowModel = "res/item/china/weapon/cha_arrow_normal.bsr";

    // Seconds in the clips of the two: the hand has the string, it is drawn, it is let go. The bolt leaves, and the next one lies there.
    const float Nocked = 0.14f, Drawn = 0.47f, Loosed = 0.6f, BoltLeaves = 0.37f, BoltLies = 0.8f;

    /// <summary>How much nearer to the archer, and to each other, the tips of a drawn bow are.</summary>
    const float BentBack = 0.25f, BentIn = 0.05f;

    static readonly Vector3 BoltRun = new(-1.8f, 0, 0.16f);

    Node? _nock, _arrow;
    Vector3 _nockPlace;

    /// <summary>Other weapons have no string.</summary>
    void StringBow(Node weapon)
    {
        _nock = weapon.FindDeep("nock");
        var arrow = Catalog.GetModelPrefab(ArrowModel);
        if (!_nock || !arrow) return;
        _nockPlace = _nock.LocalPosition;
        _arrow = arrow.Instantiate(_nock);
        _arrow.SetLayerDeep(weapon.Layer);
        _arrow.SetLocalPose(Vector3.Zero, Angles.Yaw(90), _mainWeaponIsLeft ? Vector3.One : new(1, 1, 0.36f));
        EnhanceAttachedEquipmentMaterials(_arrow, ArrowModel);
    }

    /// <summary>True while the free hand holds the string.</summary>
    bool DrawString()
    {
        if (!_nock || !_arrow) return false;
        var clip = _legacyAnim ? _legacyAnim.Current : null;
        if (_mainWeaponIsLeft) return DrawBow(clip is { Name: "bow_shot", Time: >= Nocked and < Loosed } ? clip.Time : 0);
        bool isLoose = clip is { Name: "crossbow_shot", Time: >= BoltLeaves and < BoltLies };
        _nock.LocalPosition = isLoose ? _nockPlace + BoltRun : _nockPlace;
        _arrow.SetActive(!isLoose);
        return false;
    }

    bool DrawBow(float time)
    {
        var (bow, nock, arrow) = (_mainWeaponGo!, _nock!, _arrow!);
        float pull = Scalar.SmoothStep(0, 1, (time - Nocked) / (Drawn - Nocked));
        bow.LocalScale = new(1 + BentBack * pull, 1, 1 - BentIn * pull);
        bow.LocalPosition -= Vector3.Transform(new(_held.Grip.Centre.X * BentBack * pull, 0, 0), _held.Turn);   // the handle stays in the palm
        bool isHeld = time > 0 && _held.OtherHand;
        arrow.SetActive(isHeld);
        nock.LocalPosition = _nockPlace;
        if (!isHeld) return false;
        nock.Position = _held.OtherHand!.PointToWorld(_held.OtherPalm);
        var way = bow.PointToWorld(new(_held.Grip.Centre, -0.7f)) - nock.Position;   // it lies on the fist
        arrow.Rotation = Between(-Vector3.UnitZ, Vector3.Normalize(way));
        return true;
    }
}
