namespace Client;

/// <summary>Keeps its node at the hips of a figure, which clips carry up and down.</summary>
public sealed class QelPelvisFollowAnchor : Component
{
    QelCharacterAssembler? _asm;
    Vector3 _extraLocalOffset;

    protected override int LateOrder => 10;

    public void Init(QelCharacterAssembler asm, Vector3 extraLocalOffset)
    {
        (_asm, _extraLocalOffset) = (asm, extraLocalOffset);
        SyncNow();
    }

    public void SyncNow()
    {
        if (_asm && Node.Parent) Node.Position = _asm.Node.PointToWorld(_asm.GetPelvisLocalPosition() + _extraLocalOffset);
    }

    protected override void LateTick() => SyncNow();
}
