/*
 * Times the game's UI helpers on a headless host: a window built from scratch, 2,000 texts put
 * into another language, the same texts when nothing has changed, and requests for a picture that
 * doesn't exist. The texts stay in place between the two language measurements, so the second
 * needs the first to have run.
 */
using Client;

namespace Bench;

/// <summary>The game's own interface: building a window, changing the language.</summary>
sealed class Kit : ITopic
{
    const int Texts = 2000, Slots = 150;   // a slot has four nodes

    public void Run(Table table)
    {
        using var host = Host.Headless();
        var hud = QelWorldHudUI.Create();
        host.Frames(3);
        UiNode? window = null;
        table.Milli("window rebuilt whole: 600 nodes with layout and text", 3, () =>
        {
            EngineObject.Destroy(window);
            window = Window(hud.HudRoot);
            host.Frame();
        });
        // The last window has no successor that would replace it.
        EngineObject.Destroy(window);

        var page = QelScreenScaler.CreateFullCanvas("Page", 1);
        for (int i = 0; i < Texts; i++)
            QelUiFactory.CreateSharpQelText(page, "Text", i % 40 * 30, i / 40 * 20, 100, 20, $"Yêu cầu Cấp {i}", 12, TextAlign.MiddleLeft);
        int language = 4;
        table.Milli("change of language: 2,000 texts", 20, () => QelLocalization.ApplyToHierarchy(page, true), before: () =>
        {
            // Flips between 4 and 6 ahead of each pass, or the second pass would find its texts
            // already in the language asked for.
            language = language == 4 ? 6 : 4;
            QelLocalization.SetLanguage(language, false);
        });
        table.Milli("2,000 texts looked at, none changed", 0.2, () => QelLocalization.ApplyToHierarchy(page, true), mayAllocate: false);

        table.Micro("missing picture asked for", 0.1, 10_000, () =>
        {
            for (int i = 0; i < 10_000; i++) HudKit.UiSp("interface/worldmap/no_such_picture.ddj");
        });
    }

    static UiNode Window(UiNode parent)
    {
        var window = QelScreenScaler.CreateCenteredPanel(parent, "Win_Bench", 700, 500);
        // 15 to a row, 44 apart, with y negative because they hang from the top left corner: slot
        // 16 sits at (44, -44).
        for (int i = 0; i < Slots; i++)
        {
            var slot = HudKit.MakeBox(window, "Slot", new(0, 1), new(0, 1), new(i % 15 * 44, -(i / 15) * 44), new(40), Color.Black);
            slot.Add<QelPointerRightClick>().OnRightClick = static () => { };
            HudKit.AddQelSprite(UiNode.Fill(slot, "Icon", 4, 4, 4, 4), null, Color.White, false);
            HudKit.MakeText(slot, "Count", new(2, -2), new(36, 12), 10, TextAlign.UpperRight, Color.White).Text = $"{i % 50}";
            HudKit.MakeSharpText(slot, "Name", new(2, -24), new(36, 12), 9, TextAlign.LowerLeft, Color.White).Text = $"Kiếm {i % 9}";
        }
        return window;
    }
}
