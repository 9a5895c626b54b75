namespace Client;

/// <summary>Soft shadows of somebody who stands on flat ground: a dark one at the feet and a longer one away from the light.</summary>
static class StandingShade
{
    const float LessNear = 2.9f;   // than other effects: it lies on the sand, not on the shoes

    /// <param name="parent">Goes with them.</param>
    /// <param name="feet">Where they lie, in the world.</param>
    /// <param name="light">The way that the light goes.</param>
    public static void Add(Node parent, Vector3 feet, Vector3 light)
    {
        var turn = Angles.Yaw(MathF.Atan2(light.X, light.Z) * Angles.ToDegrees);
        Lay("ContactShade", 0, new(8.5f, 7), 0.65f);
        Lay("CastShade", 3.2f, new(8, 11), 0.45f);

        void Lay(string name, float away, Vector2 size, float strength)
        {
            var material = QelEfpRuntime.MakeEfpMaterial(QelVfxPlayer.GetShadeTexture(), new(0, 0, 0, strength), additive: false);
            material.Set(QelEfpRuntime.GroundFade, new Vector4(0, 0, LessNear, 0));
            var shade = LightQuad.Make(name, parent, new(size, 1), material);
            (shade.Position, shade.Rotation) = (feet + Vector3.Transform(new(0, 0, away), turn), turn * LightQuad.Lying);
        }
    }
}
