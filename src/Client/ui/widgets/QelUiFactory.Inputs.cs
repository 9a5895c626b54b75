namespace Client;

// Fields to type in.
public static partial class QelUiFactory
{
    public static InputField CreateQelInput(UiNode parent, string name, float x, float y, float w, float h, bool password, int charLimit,
        string placeholder)
    {
        var node = UiNode.TopLeft(parent, name, x, y, w, h);
        node.Add<Image>().Color = new(0.05f, 0.05f, 0.06f, 0.72f);
        return AddInput(node, 5, 14, Color.White, 13, new(0.65f, 0.62f, 0.55f, 0.65f), password, charLimit, placeholder);
    }

    /// <summary>A field without a ground of its own, for panels that have one drawn.</summary>
    public static InputField CreateSharpQelInput(UiNode parent, string name, float x, float y, float w, float h, float fontSize, bool password,
        int charLimit, string placeholder)
    {
        var node = UiNode.TopLeft(parent, name, x, y, w, h);
        node.Add<Image>().Color = new(0.03f, 0.03f, 0.04f, 0.01f);
        var input = AddInput(node, 8, fontSize, new(0.98f, 0.97f, 0.94f), MathF.Max(12, fontSize - 2), new(0.65f, 0.62f, 0.55f, 0.58f), password,
            charLimit, placeholder);
        (input.CaretColor, input.SelectionColor) = (new(1, 0.92f, 0.65f), new(0.28f, 0.48f, 0.78f, 0.55f));
        return input;
    }

    internal static InputField AddInput(UiNode node, float pad, float fontSize, Color color, float hintSize, Color hintColor, bool password,
        int charLimit, string placeholder)
    {
        float half = pad / 2;
        var view = UiNode.Fill(node, "View", half, 1, half, 1);
        view.Add<Mask>();   // what is longer than the field runs on behind its edges
        var text = Label.Put(UiNode.Fill(view, "Text", half, 0, half), "", new(fontSize, color, TextAlign.MiddleLeft) { RunsOver = true });
        var hint = Label.Put(UiNode.Fill(view, "Placeholder", half, 0, half), placeholder, new(hintSize, hintColor, TextAlign.MiddleLeft)
        {
            Wraps = false, RunsOver = true,
        });
        hint.IsItalic = true;
        var input = node.Add<InputField>();
        input.Text = text;
        input.Placeholder = hint;
        input.IsPassword = password;
        input.Limit = charLimit;
        return input;
    }
}
