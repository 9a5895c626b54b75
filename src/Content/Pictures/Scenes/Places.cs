namespace Artwork;

/// <summary>A place to travel to: what stands there, in which light, seen from where.</summary>
sealed record Scene(Weather Weather, Eye Eye, Action<Diorama> Build, Vector3 Shade, Vector3 Light, float Contrast = 1.14f, Vector2 Birds = default);

/// <summary>The painted places.</summary>
static partial class Places
{
    static readonly Vector3 Warm = new(1.5f, 0.6f, 0.2f);

    public static Scene Named(string place) => place switch
    {
        "town" => Town,
        "harbour" => Harbour,
        "desert" => Desert,
        "oasis" => Oasis,
        "bazaar" => Bazaar,
        "mountain" => Mountain,
        "highland" => Highland,
        "cave" => Cave,
        "valley" => Valley,
        "hideout" => Hideout,
        _ => throw new ArgumentException($"No place is called {place}.")
    };
}
