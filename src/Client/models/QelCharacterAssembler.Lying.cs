namespace Client;

// Who lies on a slope lies along it: head, shield and blade would be below the grass on one side and above it on the other.
public sealed partial class QelCharacterAssembler
{
    /// <summary>Half the length and the width of a body with its weapon, and the steepest bed: beyond that lies a cliff.</summary>
    const float BedLength = 9, BedWidth = 5, SteepestBed = 0.6f;

    /// <summary>Floors and bridges this far above the land are level.</summary>
    const float OnLand = 1.5f;

    const float SecondsToLie = 0.35f, AheadOfFeet = 6.5f, BehindFeet = -2;

    Bed _bed;
    float _falls, _lies;

    /// <summary>The ground below who lies: its rise ahead and to the right for each unit, and how far it bulges under the feet's height.</summary>
    readonly record struct Bed(float Ahead, float Right, float Lift)
    {
        /// <summary>Turns a body, which looks along −z, onto this ground.</summary>
        public Quaternion Turn => Angles.LookRotation(new(0, -Ahead, 1), new(-Right, 1, Ahead));

        public static Bed operator *(Bed bed, float share) => new(bed.Ahead * share, bed.Right * share, bed.Lift * share);
    }

    /// <summary>Seconds until somebody who falls leaves the knees; null for who doesn't lie.</summary>
    float? KneelsFor => _isPreviewStudio ? null : _curActionStateName switch
    {
        "die" => 0.85f,
        "down" or "downwait" or "downdamage" or "downdie" => 0,
        _ => null,
    };

    /// <summary>False for who stands, and for who has come to rest.</summary>
    bool FollowBed()
    {
        float before = _lies, step = Clock.Delta / SecondsToLie;
        if (KneelsFor is not { } wait) (_falls, _lies) = (0, Scalar.MoveTowards(_lies, 0, step));
        else if ((_falls += Clock.Delta) >= wait && _lies < 1)
        {
            _bed = BedUnder(_curActionStateName == "die" ? AheadOfFeet : BehindFeet);
            _lies = Scalar.MoveTowards(_lies, 1, step);
        }
        return _lies != before;
    }

    /// <param name="middle">How far ahead of the feet the body comes to lie.</param>
    Bed BedUnder(float middle)
    {
        var feet = Node.Position;
        float land = QelWorldManager.SampleTerrainY(feet, feet.Y, terrainOnly: true);
        if (MathF.Abs(land - feet.Y) > OnLand) return default;
        float Rise(float ahead, float right)
        {
            var place = feet + Vector3.Transform(new(right, 0, -ahead), Node.Rotation);
            return QelWorldManager.SampleTerrainY(place, land, terrainOnly: true) - land;
        }
        float head = Rise(middle + BedLength, 0), end = Rise(middle - BedLength, 0), left = Rise(middle, -BedWidth), right = Rise(middle, BedWidth);
        float ahead = (head - end) / (2 * BedLength), aside = (right - left) / (2 * BedWidth);
        if (MathF.Max(MathF.Abs(ahead), MathF.Abs(aside)) > SteepestBed) return default;
        float height = MathF.Max(Rise(middle, 0), (head + end + left + right) / 4);
        return new(ahead, aside, height - middle * ahead);
    }
}
