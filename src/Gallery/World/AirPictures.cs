/*
 * Paints four textures of 64 by 64 from formulas and keeps them, with a material for sparks, in
 * one Made that HostState hands out. Each picture is white, and only its alpha carries the shape,
 * so the colour can come from whoever draws it.
 */
namespace Gallery;

/// <summary>Small pictures for things that fly.</summary>
static class AirPictures
{
    sealed class Made
    {
        public readonly Texture Dot = Paint("dot", (x, y) => Soft(x * x + y * y, 2));
        /// <summary>
        /// Strongest at three quarters of the radius and gone 0.2 to either side, at 0.55 and 0.95.
        /// </summary>
        public readonly Texture Ring = Paint("ring", (x, y) => Soft(MathF.Pow((MathF.Sqrt(x * x + y * y) - 0.75f) / 0.2f, 2), 1.5f));
        public readonly Texture Streak = Paint("streak", (_, y) => Soft(y * y, 1.4f) * (0.55f + 0.45f * MathF.Cos(y * 19)));
        public readonly Material Spark;

        public Made()
        {
            // Left half a dot, right half a star.
            var sparks = Paint("sparks", (x, y) =>
            {
                // Gives each half its own centre: x at -0.5 or 0.5 becomes 0, and the edges and
                // the middle become 1 or -1.
                float u = MathF.Abs(x) * 2 - 1;
                return x < 0 ? Soft(u * u + y * y, 2) : Soft(u * u + y * y, 4) + Soft(MathF.Abs(u * y) * 30 + u * u + y * y, 1) * 0.7f;
            });
            Spark = new("QEL/VfxAdditive") { MainTexture = sparks };
        }

        /// <summary>
        /// The floor of 0 keeps a fractional power from giving NaN outside the shape.
        /// </summary>
        static float Soft(float squared, float power) => MathF.Pow(MathF.Max(1 - squared, 0), power);

        static Texture Paint(string name, Func<float, float, float> cover)
        {
            const int Side = 64;
            var picture = new Texture(name, Side, Side) { Wrap = TextureWrap.Clamp };
            // Samples the middle of each pixel, so the range is even about 0: from -0.984 to
            // 0.984.
            for (int y = 0; y < Side; y++)
                for (int x = 0; x < Side; x++)
                    picture[x, y] = Color.White.WithAlpha(Math.Clamp(cover((x + 0.5f) / Side * 2 - 1, (y + 0.5f) / Side * 2 - 1), 0, 1));
            return picture;
        }
    }

    static Made M => HostState<Made>.Value;

    public static Texture Dot => M.Dot;
    public static Texture Ring => M.Ring;
    public static Texture Streak => M.Streak;
    public static Material SparkMaterial => M.Spark;
}
