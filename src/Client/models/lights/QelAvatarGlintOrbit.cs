/*
 * Keeps a ring of glints on a bone: each late tick sets the node there, unturned by the bone, and
 * refills from the clock alone the two quad sheets that Configure has to make first.
 */
namespace Client;

/// <summary>Six sparkles that circle a bone: what an elixir or a stone of the mall is like.</summary>
public sealed class QelAvatarGlintOrbit : Component
{
    const int Count = 6;
    const float Radius = 4.4f;

    Node? _bone;
    Color _color;
    EffectQuads _diamonds = null!, _haze = null!;

    public void Configure(Node? bone, Color col)
    {
        (_bone, _color) = (bone, col);
        _diamonds = GlintSheet.Make(Node, 1.65f, GlintSheet.Diamond, GlintSheet.Light);
        _haze = GlintSheet.Make(Node, 1.65f, GlintSheet.Haze, GlintSheet.Diamond);
    }

    protected override void LateTick()
    {
        Node.SetLocalPose(_bone ? Node.Parent!.PointToLocal(_bone.Position) : new(0, 10.5f, 0), Quaternion.Identity);
        float t = (float)(Clock.UnscaledNow % 3600);
        _diamonds.Count = _haze.Count = 0;
        for (int i = 0; i < Count; i++)
        {
            // The base heights repeat every three, -2.1, 0 and 2.1, so glints 0 and 3 share a
            // level on opposite sides, one a diamond and the other haze.
            float angle = MathF.Tau * i / Count, height = (i % 3 - 1) * 2.1f + 0.7f * MathF.Sin(2.1f * t + angle);
            var (sin, cos) = MathF.SinCos(1.45f * t + angle);
            bool isHaze = i % 2 != 0;
            GlintSheet.Add(isHaze ? _haze : _diamonds, new(Radius * cos, height, Radius * sin),
                (isHaze ? 2.5f : 1.8f) * (0.72f + 0.35f * MathF.Sin(3.8f * t + angle)), _color);
        }
    }
}
