/*
 * Draws short labels dot by dot straight into a bitmap. Write looks up each character's place in
 * Order and takes the pattern at the same place in Dots, so the two must stay in step.
 */
using SkiaSharp;

namespace Music;

/// <summary>A tiny face of three by five dots, so that labels need no font file.</summary>
static class Letters
{
    const string Order = "0123456789abcdefghijklmnopqrstuvwxyz_-.,/:+()#";

    // Five rows of three dots each, as octal digits from top to bottom.
    static readonly string[] Dots =
    [
        "75557", "26227", "71747", "71717", "55711", "74717", "74757", "71122", "75757", "75717",
        "25755", "65656", "34443", "65556", "74647", "74644", "34553", "55755", "72227", "11152", "55655", "44447", "57755",
        "65555", "25552", "65644",
        "25563", "65655", "34216", "72222", "55557", "55552", "55775", "55255", "55222", "71247",
        "00007", "00700", "00002", "00024", "11244", "02020", "02720", "24442", "21112", "57575",
    ];

    public static void Write(SKBitmap on, string text, float x, float baseline, SKColor colour, int size = 2)
    {
        int left = (int)x, top = (int)baseline - 5 * size;
        foreach (char c in text.ToLowerInvariant())
        {
            // Capitals were lowered before. A character not in Order, such as a space, gives -1:
            // nothing is drawn, but its width is still left free.
            int n = Order.IndexOf(c);
            for (int row = 0; row < 5 && n >= 0; row++) for (int column = 0; column < 3; column++)
                if ((Dots[n][row] - '0' >> (2 - column) & 1) != 0) for (int i = 0; i < size * size; i++)
                {
                    // Each dot is a square of size by size pixels; what falls off the bitmap is
                    // skipped.
                    int px = left + column * size + i % size, py = top + row * size + i / size;
                    if (px >= 0 && py >= 0 && px < on.Width && py < on.Height) on.SetPixel(px, py, colour);
                }
            left += 4 * size;
        }
    }
}
