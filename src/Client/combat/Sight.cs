namespace Client;

/// <summary>Whether a shot has a way. Only what is as high and wide as a wall stops it: nobody walks around a fence, a trunk or a low rock.</summary>
static class Sight
{
    const float ToeToToe = 24, OverHeads = 18, Aside = 7;
    const SolidKind SeenPast = SolidKind.Actor | SolidKind.Terrain | SolidKind.Bridge | SolidKind.Slight;

    static readonly Hit[] HitBuf = new Hit[16];

    public static bool IsOpen(Vector3 from, QelMonsterAI target)
    {
        var to = target.Node.Position;
        if (FlatWay.Distance(from, to) - target.Bulk <= ToeToToe) return true;
        var ahead = FlatWay.Between(from, to);
        var aside = new Vector3(-ahead.Z, 0, ahead.X) * (Aside + target.Bulk);
        return IsOpen(from, to) || IsOpen(from, to + aside) || IsOpen(from, to - aside);
    }

    static bool IsOpen(Vector3 from, Vector3 to)
    {
        var way = to - from;
        float length = way.Length();
        int count;
        using (Physics.BackFaces()) count = Physics.Ray(from + new Vector3(0, OverHeads, 0), way / length, length, HitBuf);
        foreach (ref readonly var hit in HitBuf.AsSpan(0, count)) if (!hit.Collider.Is(SeenPast) && !hit.Collider.IsTrunk()) return false;
        return true;
    }
}
