/*
 * Builds titled panels, texts and buttons out of UiNode pieces. Panel and Button put a sliced
 * picture on a node and then go through Text, so their labels share its settings. Each method
 * hands back what a caller works on next: the inside of the panel, the text block or the button.
 */
namespace Gallery;

/// <summary>What most exhibits are laid out with: titled panels, texts, buttons.</summary>
static class Sheet
{
    public static readonly Color Gold = new(0.98f, 0.88f, 0.62f), Ink = new(0.93f, 0.94f, 0.96f), Dim = new(0.62f, 0.67f, 0.74f);

    /// <summary>Gives the panel's inside.</summary>
    public static UiNode Panel(UiNode parent, string title, float x, float y, float w, float h)
    {
        var panel = UiNode.TopLeft(parent, title, x, y, w, h);
        var image = panel.Add<Image>();
        (image.Sprite, image.Kind) = (SheetPictures.Panel, ImageKind.Sliced);
        Text(UiNode.TopLeft(panel, "Title", 14, 8, w - 28, 20), title, 14, Gold).IsBold = true;
        // The 34 clears the title, which ends at 8 + 20 = 28. A panel of 610 by 330 thus keeps 582
        // by 284 for its content.
        return UiNode.Fill(panel, "Body", 14, 12, 14, 34);
    }

    public static TextBlock Text(UiNode node, string text, float size, Color color, TextAlign align = TextAlign.MiddleLeft)
    {
        var block = node.Add<TextBlock>();
        block.Text = text;
        block.FontSize = size;
        block.Color = color;
        block.Align = align;
        block.TakesHits = false;
        return block;
    }

    public static Button Button(UiNode node, string text, float size, Action clicked)
    {
        var image = node.Add<Image>();
        (image.Sprite, image.Kind) = (SheetPictures.Button, ImageKind.Sliced);
        Text(UiNode.Fill(node, "Label", 4, 0, 4), text, size, Ink, TextAlign.MiddleCentre).Wraps = false;
        var button = node.Add<Button>();
        button.Clicked += clicked;
        return button;
    }
}
