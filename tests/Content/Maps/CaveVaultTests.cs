using Atlas;
using Client;

namespace Content.Tests;

public sealed class CaveVaultTests
{
    const float RidersEye = 20, Unevenness = 4, Air = 4;   // over the floor, of the floor, and before the eye

    [Fact]
    public void NoCameraGetsAboveTheVault()
    {
        int asked = 0;
        for (float z = -1800; z < 3500; z += 60) for (float x = -1000; x < 3000; x += 60)
        {
            if (DonwhangCavePlace.Rock.Into(x, z) > 0) continue;
            float floor = DonwhangCavePlace.Rock.Level(x, z) + Unevenness;
            for (int yaw = 0; yaw < 360; yaw += 30) foreach (float pitch in new[] { CameraReach.Pitch, 50, 30 })
            {
                var eye = new Vector3(x, floor + RidersEye, z)
                    + Vector3.Transform(Vector3.UnitZ, Angles.Euler(-pitch, yaw, 0)) * CameraReach.Boom;
                if (DonwhangCavePlace.Rock.Into(eye.X, eye.Z) > 0) continue;   // the wall was in the way
                Assert.True(DonwhangCavePlace.Vault(eye.X, eye.Z) > eye.Y + Air, $"from {x} {z} the eye gets to {eye:0}, into the rock");
                asked++;
            }
        }
        Assert.True(asked > 10_000);
    }
}
