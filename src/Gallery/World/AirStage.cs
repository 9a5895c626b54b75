/*
 * Builds a scene of particle and trail effects in dull light. Show sets up camera, sun, fog, floor
 * and pillars, then calls one maker for each effect. MakeFountain and MakeBurst hand back what the
 * check and the step use later through their lambdas. MakeBlade hands back nothing: its Swing
 * component moves the node on every Tick, and the trail follows that node. Both emitters of the
 * fountain come from Emitter, which settles their material.
 */
namespace Gallery;

/// <summary>What flies: a fountain, the trail of a blade, and a fight with sixty effects at once. The weather is in the towns.</summary>
sealed partial class AirStage : Exhibit
{
    protected override void Show()
    {
        var camera = new Node("Eye") { Position = new(0, 34, -92) }.Add<Camera>();
        camera.Node.LookAt(new(0, 14, 0));
        camera.MakeMain();
        var sun = new Node("Sun") { Rotation = Angles.Euler(42, 35, 0) }.Add<Light>();
        sun.Color = new(0.75f, 0.82f, 0.9f);
        sun.Intensity = 1.1f;
        sun.Shadow = ShadowKind.Soft;
        var air = Atmosphere.Current;
        air.FogColor = new(0.32f, 0.37f, 0.44f);
        air.FogStart = 60;
        air.FogEnd = 480;   // what shines is seen best in dull air
        // Three tenths of the way from the fog's colour to white, so red goes from 0.32 to about
        // 0.52: brighter than the haze, but of its tint.
        air.SkyLight = Color.Lerp(air.FogColor, Color.White, 0.3f);
        Blocks.Put("Floor", Primitives.Cube, new(0, -0.5f, 0), new(6000, 1, 6000), new(0.5f, 0.49f, 0.44f));
        // Four pairs: i % 2 puts x at -55 or 55, and i / 2, in whole numbers, puts z at -10, 45,
        // 100 and 155.
        for (int i = 0; i < 8; i++)
            Blocks.Put("Pillar", Primitives.Cylinder, new(i % 2 * 110 - 55, 16, i / 2 * 55 - 10), new(7, 16, 7), new(0.55f, 0.2f, 0.15f));
        var spray = MakeFountain(new(-28, 0, 10));
        MakeBlade(new(6, 13, -8));
        var burst = MakeBurst(new(46, 10, 0));
        Check("the fountain spouts", () => spray.Count > 100);
        Step("60 effects", () => burst.SetActive(!burst.IsActiveSelf));
    }

    /// <summary>
    /// isLight picks the shader that adds to what lies behind, for what glows; otherwise the
    /// picture is blended by its alpha.
    /// </summary>
    static ParticleEmitter Emitter(string name, Vector3 at, Texture picture, Color color, bool isLight)
    {
        var emitter = new Node(name) { Position = at }.Add<ParticleEmitter>();
        emitter.Material = new Material(isLight ? "QEL/VfxAdditive" : "QEL/VfxAlpha") { MainTexture = picture, Color = color };
        return emitter;
    }

    /// <summary>Gives its spray.</summary>
    static ParticleEmitter MakeFountain(Vector3 at)
    {
        Blocks.Put("Basin", Primitives.Cylinder, at + new Vector3(0, 2, 0), new(34, 2, 34), new(0.6f, 0.6f, 0.58f));
        Blocks.Put("Water", Primitives.Cylinder, at + new Vector3(0, 3.2f, 0), new(30, 1, 30), new(0.2f, 0.36f, 0.42f));
        Blocks.Put("Stem", Primitives.Cylinder, at + new Vector3(0, 7, 0), new(4, 7, 4), new(0.6f, 0.6f, 0.58f));
        var spray = Emitter("Spray", at + new Vector3(0, 14, 0), AirPictures.Dot, new(0.9f, 0.98f, 1, 0.2f), false);
        spray.Shape = EmitterShape.Hemisphere;
        spray.Extent = new(1);
        spray.Rate = 260;
        // At 260 a second and lives of 1.5 at most, about 390 live at once, so this cap does not
        // thin the stream.
        spray.MostParticles = 420;
        spray.Life = (1.2f, 1.5f);
        spray.Size = (1.6f, 3.4f);
        spray.StartSpeed = (3, 8);
        spray.Drift = new(0, 15, 0);
        spray.DriftScatter = new(0, 0.2f, 0);
        spray.Gravity = 28;
        spray.SizeOverLife = Curve.Linear(0.4f, 1.6f);
        // Alpha keys are value, then time: 0 at birth, 0.8 after a tenth of the life, 0 at the
        // end, so no drop pops in or out.
        spray.Colors = new([new(Color.White, 0)], [new(0, 0), new(0.8f, 0.1f), new(0.6f, 0.8f), new(0, 1)]);
        var rings = Emitter("Rings", at + new Vector3(0, 4.4f, 0), AirPictures.Ring, new(0.82f, 0.95f, 1, 0.4f), true);
        rings.Shape = EmitterShape.Circle;
        rings.Extent = new(10);
        rings.Rate = 9;
        rings.Life = (0.9f, 1.4f);
        rings.Size = (5, 9);
        (rings.Facing, rings.SizeOverLife) = (ParticleFacing.Lying, Curve.Linear(0.25f, 1.25f));
        rings.Colors = new([new(Color.White, 0)], [new(0.7f, 0), new(0.4f, 0.55f), new(0, 1)]);
        return spray;
    }

    sealed class Swing : Component
    {
        /// <summary>
        /// Must be set once the component is added: Tick places the node around this point,
        /// whatever its position was.
        /// </summary>
        public Vector3 Middle;

        /// <summary>
        /// A round takes 1 / 1.3, about 0.77 seconds. In its first 35% the angle runs from -100 to
        /// 200 degrees, and then Min holds it at 200 for the other half second.
        /// </summary>
        protected override void Tick()
        {
            // A cut and a pause, again and again.
            float t = (float)Clock.Now * 1.3f % 1, angle = MathF.Min(t / 0.35f, 1) * 300 - 100;
            var (sin, cos) = MathF.SinCos(angle * Angles.ToRadians);
            Node.Position = Middle + new Vector3(cos * 15, sin * 5, sin * 15);
        }
    }

    static void MakeBlade(Vector3 at)
    {
        var blade = new Node("Blade") { Position = at };
        blade.Add<Swing>().Middle = at;
        var trail = blade.Add<TrailRenderer>();
        trail.Material = new Material("QEL/VfxAdditive") { MainTexture = AirPictures.Streak };
        // Shorter than the half second that Swing rests, so one cut can fade before the next
        // begins.
        trail.Time = 0.3f;
        trail.LeastDistance = 0.14f;
        trail.WidthScale = 4;
        trail.CapVertices = 3;
        trail.CornerVertices = 2;
        trail.Width = new(new(0, 1), new(0.35f, 0.88f), new(0.72f, 0.52f), new(1, 0.04f));
        trail.Colors = new(
            [new(new(1, 1, 1.2f), 0), new(new(0.4f, 0.8f, 1.6f), 0.3f), new(new(0.2f, 0.3f, 1), 1)], [new(1, 0), new(0.8f, 0.5f), new(0, 1)]);
    }
}
