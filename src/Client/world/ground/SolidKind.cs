namespace Client;

/// <summary>What something solid is to somebody who walks.</summary>
[Flags]
public enum SolidKind
{
    None = 0,
    Known = 1,

    /// <summary>Land of a streamed region.</summary>
    Terrain = 2,
    Bridge = 4,

    /// <summary>Its top is never walked on.</summary>
    Obstacle = 8,

    /// <summary>Belongs to the player, a monster, a person or a companion, or lies there to be picked up: neither ground nor in the way.</summary>
    Actor = 16,

    /// <summary>The view goes through it: what is drawn of it opens before the player.</summary>
    Slight = 32,

    /// <summary>Nobody can be under its surface.</summary>
    Rock = 64,

    /// <summary>What one runs into under the leaves of a tree: never stepped over, however low.</summary>
    Trunk = 128,

    /// <summary>A bridge that rises in steps, without a rail on it.</summary>
    Stair = 256,
}
