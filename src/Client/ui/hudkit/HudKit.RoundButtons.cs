namespace Client;

// Round buttons for the right thumb. Their places are counted from the parent's lower right corner to the centre.
public static partial class HudKit
{
    internal static readonly ButtonTints RoundTints = ButtonTints.Default with { Highlighted = new(1.18f, 1.16f, 1.08f),
        Pressed = new(0.84f, 0.82f, 0.78f) };

    internal static UiNode Disc(UiNode parent, string name, Vector2 at, float size) => UiNode.Hang(parent, name, new(1, 0), at, new(size), new(0.5f));

    /// <param name="parent">Its lower right corner counts.</param>
    /// <param name="name">Part of the layout: others find it by this.</param>
    /// <param name="ground">The disc.</param>
    /// <param name="icon">What lies on it.</param>
    /// <param name="at">The centre, y upward.</param>
    /// <param name="size">Of the disc.</param>
    /// <param name="iconSize">Of what lies on it.</param>
    /// <param name="onTap">After the click's sound.</param>
    /// <returns>The icon.</returns>
    internal static Image RoundButton(UiNode parent, string name, string ground, string icon, Vector2 at, float size, float iconSize, Action onTap)
    {
        var node = Disc(parent, name, at, size);
        AddQelSprite(node, MobileHudSp(ground) ?? GetSoftCircleSprite(), Color.White, raycast: true);
        var sprite = MobileHudSp(icon);
        var image = AddQelSprite(Centred(node, "Icon", new(iconSize)), sprite, Color.White, false);
        (image.KeepsAspect, image.Color) = (true, sprite != null ? Color.White : Color.Clear);
        AddClick(node, onTap).Tints = RoundTints;
        return image;
    }
}
