/*
 * Fills two panels of the widget sheet: Shapes shows the ways an image is drawn, Effects shows
 * contours, shadows, masks, turns, mirroring and fading. Both get a panel's body from Show and
 * place everything by hand, with y running downwards as a cursor. Text means the sheet's own
 * method, which comes before the one of the static import, so the labels use the font that Show
 * has loaded first.
 */
using static Gallery.Sheet;

namespace Gallery;

// Pictures of all kinds, and what cuts, turns and surrounds them.
sealed partial class WidgetSheet
{
    void Shapes(UiNode body)
    {
        // Hides the exhibit's Show within this method. The settings run at once, before the label
        // is made, so a lambda may use the loop's values.
        void Show(string name, float x, float y, float w, float h, Action<Image> settings)
        {
            var image = UiNode.TopLeft(body, name, x, y, w, h).Add<Image>();
            settings(image);
            // Narrow samples get a label of at least 90, as the words would not fit the width of a
            // picture such as the one 9 units wide.
            Text(UiNode.TopLeft(body, "Label", x, y + h + 2, Math.Max(w, 90), 14), name, 10, Dim);
        }

        Show("flat", 0, 0, 70, 50, i => i.Color = new(0.3f, 0.5f, 0.7f));
        Show("nine-slice", 90, 0, 120, 50, i => (i.Sprite, i.Kind) = (SheetPictures.Button, ImageKind.Sliced));
        // At 9 units the image is narrower than the button sprite's left and right borders
        // together, which tests how slicing copes when no middle is left.
        Show("smaller than its border", 230, 0, 9, 50, i => (i.Sprite, i.Kind) = (SheetPictures.Button, ImageKind.Sliced));
        Show("tiled", 370, 0, 90, 50, i => (i.Sprite, i.Kind) = (SheetPictures.Weave, ImageKind.Tiled));
        Show("keeps its shape", 480, 0, 100, 50, i => (i.Sprite, i.KeepsAspect) = (SheetPictures.Disc, true));
        Show("62 % from the left", 0, 80, 120, 14, i =>
        {
            i.Kind = ImageKind.FilledFromLeft;
            i.Fill = 0.62f;
            i.Color = new(0.8f, 0.2f, 0.2f);
        });
        for (int i = 0; i < 6; i++)
        {
            // The first disc shows 10 %, the others 20, 40, 60, 80 and 100 %, so that both a thin
            // slice and the full circle are seen.
            float share = i == 0 ? 0.1f : i * 0.2f;
            Show($"{share * 100:0} %", 150 + i * 72, 80, 56, 56, p =>
            {
                p.Sprite = SheetPictures.Disc;
                p.Kind = ImageKind.FilledRound;
                p.Fill = share;
                p.Color = new(0.9f, 0.75f, 0.35f);
            });
        }
        Show("brighter", 0, 124, 40, 40, i =>
        {
            i.Sprite = SheetPictures.Button;
            i.Kind = ImageKind.Sliced;
            // Parts above 1 brighten the sprite instead of only tinting it.
            i.Color = new(1.44f, 1.3f, 1.2f);
        });

        // One side in several thicknesses, as frames use it.
        float y = 190;
        // The four sides take 38 units and their gaps 24, so y goes from 190 to 252. The rulers
        // below then end at 256 + 24 = 280, just within the body's 284.
        foreach (int thickness in (int[])[4, 7, 11, 16])
        {
            var side = new UiNode("Side", body);
            // Anchored to both upper corners, so the side is as wide as the body; the offsets give
            // only its distance from the top and its thickness.
            side.SetAnchors(new(0, 1), new(1, 1));
            side.SetOffsets(new(0, -y - thickness), new(0, -y));
            var image = side.Add<Image>();
            (image.Sprite, image.Kind) = (SheetPictures.Side, ImageKind.Tiled);
            y += thickness + 6;
        }
        var rulers = UiNode.TopLeft(body, "Hair lines", 0, y + 4, 580, 24);
        // A step of 10.1 moves each line a tenth of a unit further off the whole units than the
        // one before, which shows how thin lines look at every fraction. The last begins at 57 ×
        // 10.1 = 575.7, inside the 580.
        for (int i = 0; i < 58; i++) UiNode.TopLeft(rulers, "Line", i * 10.1f, 0, 1, 20).Add<Image>().Color = Ink;
    }

    void Effects(UiNode body)
    {
        float y = 0;
        foreach (var (name, width) in ((string, float)[])[("Contour 0.5", 0.5f), ("Contour 1", 1), ("Contour 2", 2)])
        {
            var node = UiNode.TopLeft(body, name, 0, y, 190, 28);
            Text(node, name + " Ễg", 18, Gold);
            node.AddEffect<Outline>(Color.Black, new(width, -width));
            var shadowed = UiNode.TopLeft(body, "Shadow", 200, y, 190, 28);
            Text(shadowed, $"Shadow {width * 2} Ễg", 18, Ink);
            // The shadow lies twice as far off as the contour in the same row, which its label
            // tells.
            shadowed.AddEffect<Shadow>(new(0, 0, 0, 0.9f), new(width * 2, -width * 2));
            y += 30;
        }
        // The content must stick out for the cut to be seen: the text runs from -20 to 280 in a
        // window 120 wide, and the disc reaches 150 across and 120 down in one of 120 by 90.
        var window = UiNode.TopLeft(body, "Cut at a rectangle", 0, y + 8, 120, 90);
        window.Add<Image>().Color = new(0, 0, 0, 0.5f);
        window.Add<Mask>();
        Text(UiNode.TopLeft(window, "Long", -20, 10, 300, 70), "Cut off at both sides\nand the second line too", 18, Ink).RunsOver = true;
        var disc = UiNode.TopLeft(window, "Disc", 70, 40, 80, 80).Add<Image>();
        (disc.Sprite, disc.Color) = (SheetPictures.Disc, new(0.8f, 0.3f, 0.2f, 0.8f));

        var round = UiNode.TopLeft(body, "Cut by a picture", 140, y + 8, 90, 90);
        round.Add<Image>().Sprite = SheetPictures.Disc;
        round.Add<Mask>().BySprite = true;
        // Negative insets make the map 170 wide in a hole of 90, so the disc's shape alone decides
        // what is seen of it.
        var map = UiNode.Fill(round, "Map", -40, -40, -40, -40).Add<Image>();
        map.Sprite = SheetPictures.Side;
        map.Kind = ImageKind.Tiled;
        map.Color = Color.White;

        for (int i = 0; i < 4; i++)
        {
            // All four share one position and a pivot at the middle of their left edge, so they
            // fan out from one point at 0, 25, 50 and 75 degrees. The blanks before the words keep
            // the texts apart near that point.
            var turned = new UiNode("Turned", body) { Size = new(110, 20), Turn = i * 25 };
            turned.SetAnchors(new(0, 1), new(0, 1));
            (turned.Pivot, turned.AnchoredPosition) = (new(0, 0.5f), new(250, -y - 95));
            Text(turned, "      Turned " + i * 25 + "°", 14, Gold);
        }
        // The pivot at the lower end makes it turn about its foot, like the hand of a clock.
        var hand = new UiNode("Hand", body) { Size = new(1.6f, 60), Pivot = new(0.5f, 0), Turn = -35 };
        hand.SetAnchors(new(0, 1), new(0, 1));
        hand.AnchoredPosition = new(330, -y - 95);
        hand.Add<Image>().Color = Ink;
        var card = new UiNode("Card", body) { Size = new(40, 26), Turn = 12 };
        card.SetAnchors(new(0, 1), new(0, 1));
        card.AnchoredPosition = new(350, -y - 140);
        card.Add<Image>().Color = new(0.3f, 0.6f, 0.5f);
        var mirrored = UiNode.TopLeft(body, "Mirrored", 120, y + 130, 120, 24);
        mirrored.Scale = new(-1, 1);
        Text(mirrored, "Mirrored", 16, Ink);
        var faded = UiNode.TopLeft(body, "Faded", 140, y + 130, 180, 30);
        // The group's alpha covers the image and the label beneath it together.
        faded.Add<Group>().Alpha = 0.4f;
        faded.Add<Image>().Color = new(0.3f, 0.5f, 0.7f);
        Text(UiNode.Fill(faded, "Label"), "Faded as a whole", 14, Ink, TextAlign.MiddleCentre);
        // The fractions put this canvas off the whole units on purpose of the sample: 0.4 across
        // and, with y at 90, 260.3 down.
        var nested = UiNode.TopLeft(body, "Plate", 0.4f, y + 170.3f, 200, 40);
        nested.Add<Canvas>();
        Text(UiNode.TopLeft(nested, "Name", 0, 0, 200, 18), "On a canvas of its own Ễ", 13, Gold);
        UiNode.TopLeft(nested, "Life", 0, 20, 120, 5).Add<Image>().Color = new(0.8f, 0.2f, 0.2f);
    }
}
