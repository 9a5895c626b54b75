namespace Client;

/// <summary>How far away the player may take the camera, and how steeply it may look down. Caves have so much room below their vaults.</summary>
static class CameraReach
{
    public const float Boom = 200, Pitch = 68;   // units, degrees
}
