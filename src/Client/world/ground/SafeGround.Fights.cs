namespace Client;

// Where a journey to a monster ends: before it at the distance of a fight, in nobody's body, and with no wall between them.
sealed partial class SafeGround
{
    const float FarthestFight = 90, OutOfBody = 6, SidesOfMonster = 12;
    public const float BeforeBoss = 44;

    /// <summary>The wanted place when he can fight from there, else one near it on the other sides of the monster.</summary>
    public Vector3 PlaceToFight(QelMonsterAI monster, Vector3 wanted)
    {
        var foe = monster.Node.Position;
        world.Regions.FlushSolidCollidersAround(foe, FarthestFight);
        if (CanFightFrom(wanted, monster)) return wanted;
        var side = wanted - foe;
        float first = MathF.Atan2(side.Z, side.X);
        float nearest = monster.IsUniqueBoss ? BeforeBoss : MathF.Max(26, monster.BiteLength + OutOfBody + RoomBeforeHim);
        foreach (float farther in stackalloc float[] { 0, 12, 28 })
        {
            for (int i = 0; i < SidesOfMonster; i++)
            {
                float turn = (i + 1) / 2 * (i % 2 == 0 ? 1 : -1) * MathF.Tau / SidesOfMonster;
                var at = foe + FlatWay.At(first + turn) * (nearest + farther);
                if (TryEvalCandidate(at.X, at.Z, foe.Y, strict: true, allowSafeZone: false, preferNearRefY: true, out var place)
                    && CanFightFrom(place, monster)) return place;
            }
        }
        return wanted;
    }

    /// <summary>To the next body. A horse's neck reaches far ahead of its rider.</summary>
    static float RoomBeforeHim => OutOfBody + (QelPlayerController.IsMounted ? QelPlayerController.Muzzle : 0);

    bool CanFightFrom(Vector3 place, QelMonsterAI monster)
    {
        var foe = monster.Node.Position;
        float away = FlatWay.Distance(place, foe), way = away - monster.BiteLength;
        return (monster.IsUniqueBoss ? MathF.Abs(away - BeforeBoss) < BeforeBoss / 3 : way <= FarthestFight) && !world.Regions.IsInBush(place)
            && !world.ActiveMobs.Exists(other => QelWorldManager.IsThere(other)
                && FlatWay.Distance(place, other.Node.Position) < other.BiteLength + RoomBeforeHim)
            && ResolveSafeDashPath(place, foe - place, way, out _, out float free, isMonster: false) && free > way - 1;
    }
}
