namespace Client;

/// <summary>Where the player went (breadcrumbs). Whoever follows him takes the same stairs, gates and bridges.</summary>
sealed class Footprints
{
    const int Most = 256;
    const float Apart = 6, Jump = 60;
    const float Beside = 9, OnLevel = 7;   // who is so near to a print stands on the way

    readonly Vector3[] _prints = new Vector3[Most];
    int _count;   // of all; the last ones are kept

    Vector3 this[int print] => _prints[print % Most];

    public void Add(Vector3 place)
    {
        if (_count > 0)
        {
            float step = Vector3.Distance(this[_count - 1], place);
            if (step < Apart) return;
            if (step > Jump) _count = 0;   // he travelled: no way leads there
        }
        _prints[_count++ % Most] = place;
    }

    /// <summary>Where to go next, and how far it still is from there. Who has left the way comes back to it. Null at its end.</summary>
    /// <param name="place">Of the follower.</param>
    public (Vector3 Print, float Left)? After(Vector3 place)
    {
        int last = _count - 1, nearest = last;
        float left = 0, leftThere = 0;
        for (int i = last; i >= Math.Max(0, _count - Most); i--)
        {
            if (i < last) left += FlatWay.Distance(this[i], this[i + 1]);
            if (FlatWay.Distance(this[i], place) < Beside && MathF.Abs(this[i].Y - place.Y) < OnLevel)
                return i == last ? null : (this[i + 1], left - FlatWay.Distance(this[i], this[i + 1]));
            if (Vector3.Distance(this[i], place) < Vector3.Distance(this[nearest], place)) (nearest, leftThere) = (i, left);
        }
        return nearest < last ? (this[nearest], leftThere) : null;
    }
}
