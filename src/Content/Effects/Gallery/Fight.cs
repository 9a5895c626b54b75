using SkiaSharp;
using Studio;

namespace EffectArt;

/// <summary>Six or more effects at once, as a player sees them.</summary>
static class Fight
{
    sealed record Actor(Vector3 At, float Yaw, float Size, Figure.Dress Dress, bool Armed = false)
    {
        public Quaternion Turn => Turns.Turn(Yaw + 180, Vector3.UnitY);
        public Vector3 Up(float height) => At + new Vector3(0, height, 0);
        public Pose Holding(Pose hold) => new(At + Vector3.Transform(hold.Position * Size, Turn), Turn * hold.Rotation);
    }

    public sealed record Shown(string Path, Spawn Spawn, float Time);

    static readonly Figure.Dress Red = new(0xD8AE90, 0xA8382E, 0x5A2A24, 0x3A2A24), Blue = new(0xD8B498, 0x3C5C94, 0xC8A860, 0x3A3430),
        Green = new(0xC89C7C, 0x4E7A4A, 0x8A6A40, 0x40342A), Fiend = new(0x7A5A66, 0x544450, 0x3A2E38, 0x2A2228, 1.25f, true),
        Ogre = new(0x8A7A5C, 0x6A5A40, 0x4A3A2A, 0x2E261E, 1.35f, true);

    static readonly Actor Swordsman = new(new(-17, 0, -9), 50, 1, Red, Armed: true), Healed = new(new(-33, 0, 10), 105, 1, Blue),
        Mage = new(new(-25, 0, -24), 72, 1, Green), Near = new(new(-4, 0, 2), -150, 1.12f, Ogre), Right = new(new(16, 0, -12), -140, 1.05f, Fiend),
        Far = new(new(33, 0, 6), -130, 1.2f, Ogre), Behind = new(new(10, 0, 25), -150, 1.1f, Fiend);

    public static readonly Shown[] First =
    [
        Hit("hit_1_cut_critical", Near.Up(9.5f), 0.18f), Hit("hit_4_lightning_hit_a", Behind.Up(9.4f), 0.14f),
        State("bad_burn", Right.Up(8.9f), 1.42f),
        State("bad_icing_on", Far.At, 1.22f, 1.2f),
        new("skill/own_heal_green.efp", new(_ => Pose.At(Healed.At)), 0.67f),
        new("skill/own_bolt_fire.efp", Flight(Mage.Up(11) + new Vector3(3, 0, 2), Right.Up(10), 0.7f), 0.42f),
    ];

    public static readonly Shown[] Second =
    [
        new("system/system_levelup.efp", new(_ => Pose.At(Healed.At)), 1),
        new("skill/own_cast_lightning.efp", new(_ => Pose.At(Mage.At), 0, true, 1, true), 1),
        new("skill/own_hand_lightning.efp", new(_ => Mage.Holding(Pose.At(Figure.RightHand)), 0, true, 1, true, true), 1),
        new("system/system_raretype_a_step3.efp",
            new(_ => Swordsman.Holding(Figure.Weapon), 0, true, 1, true, true) { Blade = (new(0, 0, -1.2f), new(0, 0, -9)) }, 1),
        Hit("hit_4_fire_hit_d", Near.Up(9), 0.16f), Hit("hit_4_dark_hit_a", Behind.Up(9), 0.26f, 1.2f), State("bad_stun", Right.Up(20.5f), 1.2f),
        State("bad_poison", Far.Up(10), 1.3f, 1.2f),
    ];

    static Shown Hit(string name, Vector3 at, float time, float size = 1) => new($"hiteffect/{name}.efp", new(_ => Pose.At(at), Scale: size), time);

    static Shown State(string name, Vector3 at, float time, float size = 1) =>
        new($"battle/status_{name}.efp", new(_ => Pose.At(at), 0, true, size, true), time);

    static Spawn Flight(Vector3 from, Vector3 to, float seconds)
    {
        var along = Turns.Look(to - from, Vector3.UnitY);
        return new(t => new(Vector3.Lerp(from, to, t / seconds), along), 0, true, 1, true);
    }

    public static SKBitmap Draw(Catalog catalog, Shown[] effects, Air air)
    {
        using var stage = new Stage();
        Meadow.Clearing(stage.Camera);
        foreach (var a in new[] { Swordsman, Healed, Mage, Near, Right, Far, Behind })
        {
            var pose = Matrix4x4.CreateScale(a.Size) * Matrix4x4.CreateFromQuaternion(a.Turn) * Matrix4x4.CreateTranslation(a.At);
            stage.Camera.Add(Figure.Make(a.Dress), pose, new Look(0.2f, 0, 0.3f, 0.25f));
            if (a.Armed) stage.Camera.Add(Figure.Sword(), Figure.SwordPose * pose, new Look(0.6f, 0.3f));
        }
        return stage.Shoot(1280, 720, new(-5, 31, -66), new(0, 9, 1), 42, air,
            effects.Select(s => (new EffectPlayer(catalog, s.Path, s.Spawn), s.Time)));
    }
}
