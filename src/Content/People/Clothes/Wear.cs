namespace Humans;

/// <summary>Clothes in the making: whose body they must fit, and all pieces so far by slot.</summary>
public sealed class Wear(BodyShape shape)
{
    public readonly BodyShape Shape = shape;
    public readonly List<Part> Parts = [];
    public Slot Slot;
    public bool BareArms, LetsHairFall;
    public bool KeepsArms;   // the game shows the arms below this suit: its sleeves must hold them

    public Wear On(Slot slot)
    {
        Slot = slot;
        return this;
    }

    public void Add(string name, Cage cage, Look look, SKBitmap? texture = null, Vector3? colour = null, Vector3? second = null)
    {
        var part = Part.From(name, cage, look, texture, colour is { } c ? (_, _, tag) => tag == 0 ? c : second ?? c : null);
        part.Slot = Slot;
        if (Slot == Slot.Head) for (int i = 0; i < part.Points.Length; i++) part.Points[i] = FaceRule.Fit(part.Points[i], Shape.HeadSize);
        Parts.Add(part);
    }
}
