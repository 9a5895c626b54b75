/*
 * Fills one panel of 800 by 720 in three bands: texts from the top, buttons from 236, and fields
 * with the monster marks from 520. Each band has its own static method, which takes only the panel
 * and counts its own positions. Nothing but these fixed heights keeps the bands apart, so a longer
 * list in one can run into the next. ShowKit runs after the base class has made Sheet and its
 * ground.
 */
using Client;

namespace Gallery;

/// <summary>The texts, buttons and fields of the screens before the world, in all their states.</summary>
sealed class FactorySheet : KitExhibit
{
    /// <summary>
    /// The index is the column in Buttons. Entry 0 is empty because that button is not passed to
    /// Freeze and stays live; the other words must match the cases in Freeze, or the button gets
    /// its normal look.
    /// </summary>
    static readonly string[] States = ["", "pointer", "press", "disabled"];

    protected override void ShowKit()
    {
        var panel = QelScreenScaler.CreateCenteredPanel(Sheet, "Panel", 800, 720);
        panel.AnchoredPosition = new(105, 0);   // beside the steps
        Texts(panel);
        Buttons(panel);
        Fields(panel);
    }

    static void Texts(UiNode panel)
    {
        Title(panel, 0, 0, "plain · sharp · sharp and bold · crisp · crisp and bold, 5 to 18");
        float y = 18;
        foreach (float size in (float[])[5, 9, 11, 13, 15, 18])
        {
            string words = $"Đăng nhập {size:0}";
            // The height follows the size of the letters: 5 gives 12 and 18 gives 32.8. With a gap
            // of 2 after each row, the name below starts at 167.6.
            float h = size * 1.6f + 4;
            QelUiFactory.CreateQelText(panel, "Plain", 0, y, 155, h, words, size, TextAlign.MiddleLeft);
            QelUiFactory.CreateSharpQelText(panel, "Sharp", 160, y, 155, h, words, size, TextAlign.MiddleLeft);
            QelUiFactory.CreateSharpQelText(panel, "Bold", 320, y, 155, h, words, size, TextAlign.MiddleLeft, bold: true);
            QelUiFactory.CreateCrispQelText3x(panel, "Crisp", 480, y, 155, h, words, size, TextAlign.MiddleLeft);
            QelUiFactory.CreateCrispQelText3x(panel, "Bold", 640, y, 155, h, words, size, TextAlign.MiddleLeft, bold: true);
            y += h + 2;
        }
        var name = QelUiFactory.CreateQelText(panel, "Name", 0, y, 400, 20, "", 13, TextAlign.MiddleLeft);
        // The sample has a line break and a tag left open, to show what PlayerText.Show makes of
        // markup inside a name.
        PlayerText.Show(name, "<color=red>Hải\nTặc</color> <b>Đăng nhập");
    }

    static void Buttons(UiNode panel)
    {
        Title(panel, 0, 236, "buttons: at rest, under the pointer, pressed, disabled");
        (string Picture, float W, float H)[] looks =
        [
            ("interface/outer/button.ddj", 92, 40), ("interface/outer/button_europe.ddj", 92, 40), ("interface/ifcommon/com_button.ddj", 92, 26),
            ("interface/outer/warning_button.ddj", 88, 32), ("interface/outer/list_button.ddj", 140, 24), ("", 92, 30),
        ];
        // The six heights, each with a gap of 8, bring y from 256 to 496; the last row ends at
        // 488, above the caption at 520.
        float y = 256;
        foreach (var (picture, w, h) in looks)
        {
            for (int i = 0; i < States.Length; i++)
            {
                var sprite = QelDatabase.Instance.Catalog.GetUiSprite(picture);
                // The widest picture, 140, puts its fourth button at 456 to 596, still left of the
                // arrows at 640.
                var button = QelUiFactory.CreateCrispQelButton3x(panel, "Button", i * (w + 12), y, w, h, sprite, "Đăng nhập", null, 13, i > 1);
                if (i > 0) Freeze(button, States[i]);
            }
            y += h + 8;
        }
        y = 256;
        foreach (string arrow in (string[])["arrow_left", "arrow_right", "rotate_left", "rotate_right", "zoomin", "zoomout"])
        {
            for (int i = 0; i < States.Length; i++)
            {
                var sprite = QelDatabase.Instance.Catalog.GetUiSprite($"interface/outer/{arrow}.ddj");
                var button = QelUiFactory.CreateQelButton(panel, arrow, 640 + i * 34, y, 24, 24, sprite, "", null, 13);
                if (i > 0) Freeze(button, States[i]);
            }
            y += 32;
        }
    }

    static void Fields(UiNode panel)
    {
        Title(panel, 0, 520, "fields: empty, typed, too long, secret; with and without a ground of their own");
        // The order counts: i == 3 makes the last value the secret one.
        string[] values = ["", "Hải Đăng", "Một cái tên dài hơn nhiều so với ô để gõ nó vào", "mật khẩu"];
        for (int i = 0; i < values.Length; i++)
        {
            QelUiFactory.CreateQelInput(panel, "Field", i * 200, 540, 190, 24, i == 3, 60, "Tài khoản").SetSilently(values[i]);
            // Made before the input on the same rectangle, so that it lies behind it.
            UiNode.TopLeft(panel, "Ground", i * 200, 574, 190, 26).Add<Image>().Color = new(0, 0, 0, 0.5f);
            QelUiFactory.CreateSharpQelInput(panel, "Sharp", i * 200, 574, 190, 26, 14, i == 3, 60, "Tài khoản").SetSilently(values[i]);
        }
        Title(panel, 0, 620, "ranks and dangers of monsters");
        string[] ranks = ["normal", "champion", "giant", "elite", "titan", "unique"];
        for (int i = 0; i < ranks.Length; i++)
            QelScreenScaler.CreatePanel(panel, ranks[i], i * 30, 640, 24, 24, QelUiFactory.GetMobGradeIcon("mob_icon_" + ranks[i]));
        int[] levels = [10, 15, 20, 23, 30];
        for (int i = 0; i < levels.Length; i++)
        {
            // Both the gem and the colour of the level are asked for against 20, so the samples
            // run from 10 below it to 10 above.
            var gem = QelUiFactory.GetTargetWindowSprite(QelUiFactory.GetMonsterGemKey(levels[i], 20));
            QelScreenScaler.CreatePanel(panel, "Gem", 220 + i * 80, 640, 24, 24, gem);
            QelUiFactory.CreateSharpQelText(panel, "Level", 246 + i * 80, 640, 50, 24, $"Cấp {levels[i]}", 12, TextAlign.MiddleLeft,
                QelUiFactory.GetMonsterLevelColor(levels[i], 20));
        }
    }
}
