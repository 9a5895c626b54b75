/*
 * Makes a block of sixty spark bursts that repeat without end. MakeBurst spreads the nodes and
 * gives each a delay and colour; each Burst draws its directions once and works out all its quads
 * anew from the clock in every tick.
 */
namespace Gallery;

sealed partial class AirStage
{
    const int Effects = 60, SparksEach = 100;

    /// <summary>One hit: sparks fly off and fall, each with its own colour and part of the picture.</summary>
    sealed class Burst : Component
    {
        /// <summary>
        /// Set by MakeBurst after Add, and read only in Tick.
        /// </summary>
        public float Delay;
        public Color Color;
        readonly Vector3[] _ways = new Vector3[SparksEach];
        EffectQuads _quads = null!;

        protected override void Created()
        {
            _quads = Node.Add<EffectQuads>();
            _quads.Material = AirPictures.SparkMaterial;
            _quads.IsInWorld = false;
            for (int i = 0; i < SparksEach; i++) _ways[i] = Rng.InSphere() * Rng.Range(6f, 14f) + new Vector3(0, 5, 0);
        }

        protected override void Tick()
        {
            // One round lasts 1 / 0.8 = 1.25 seconds; the delay shifts where a burst stands in it.
            float t = (float)(Clock.Now * 0.8 + Delay) % 1, left = 1 - t;
            _quads.Count = 0;
            for (int i = 0; i < SparksEach; i++)
            {
                ref var quad = ref _quads.Add();
                // Fast at first, then slowing: at half time a spark has gone 0.75 of its way and
                // fallen 2.25.
                quad.Centre = _ways[i] * (1 - left * left) - new Vector3(0, 9 * t * t, 0);
                quad.Size = new((i % 5 + 1) * 0.35f * left);
                // Even sparks take the left half of the picture, the dot, and odd ones the star.
                quad.Uv = new(i % 2 * 0.5f, 0, 0.5f, 1);
                quad.Color = Color.Lerp(new(2, 1.9f, 1.6f), Color, MathF.Min(t * 2.5f, 1)).WithAlpha(left);
            }
        }
    }

    static Node MakeBurst(Vector3 at)
    {
        var all = new Node("Effects") { Position = at };
        Color[] colors = [new(1.8f, 0.6f, 0.15f), new(0.4f, 0.9f, 2), new(0.6f, 1.7f, 0.5f), new(1.6f, 0.4f, 1.4f)];
        for (int i = 0; i < Effects; i++)
        {
            // Six across, two high and five deep, centred across.
            var burst = new Node("Effect", all) { LocalPosition = new(i % 6 * 10 - 25, i / 6 % 2 * 9, i / 12 * 12 - 15) }.Add<Burst>();
            (burst.Delay, burst.Color) = (i * 0.37f % 1, colors[i % colors.Length]);
        }
        return all;
    }
}
