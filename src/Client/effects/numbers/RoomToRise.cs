namespace Client;

/// <summary>
/// Where numbers and words can be read all the way up: on no name, on no other of them and not on the hero, as near as can be to where they belong.
/// What he deals goes up over its victim. What he takes stands at his side, away from his target: so one sees who was hit.
/// </summary>
sealed class RoomToRise
{
    const float Step = 10, BrightSeconds = 0.7f, Moment = 0.1f, OfHero = 4, ClearlyAside = 30;
    const int Columns = 14, Above = 20, Below = 20;   // steps

    static readonly Vector2[] Upwards = ByCost(static step => 1.4f * MathF.Abs(step.X) + (step.Y > 0 ? step.Y : -2.5f * step.Y)),
        Sideways = ByCost(static step => (step.X > 0 ? step.X : -2 * step.X) + (step.Y > 0 ? 3 : -0.8f) * step.Y);

    readonly List<UiRect> _taken = [];   // for its middle, as steps from where it belongs

    static Vector2[] ByCost(Func<Vector2, float> cost) =>
        [.. from x in Enumerable.Range(-Columns, 2 * Columns + 1) from y in Enumerable.Range(-Below, Below + Above + 1)
            let step = new Vector2(x, y) orderby cost(step) select Step * step];

    /// <summary>By the HUD, before it fades.</summary>
    public static bool IsHidden(RisingLabel label, Camera camera)
    {
        var world = QelWorldManager.Instance;
        var last = label.PlaceAt(camera, BrightSeconds) + label.Aside;
        return world && world.Hud && world.Hud.FreeUpTo(last.X + label.Room.Min.X, last.X + label.Room.Max.X) < last.Y + label.Room.Max.Y - 1;
    }

    /// <returns>How far from its place in the world it is to be drawn, in pixels.</returns>
    public Vector2 Find(RisingLabel label, Camera camera)
    {
        var world = QelWorldManager.Instance;
        if (!world || !world.PlayerCtrl && !world.Hud) return label.Jitter;
        var (room, unit) = (label.Room, label.Unit);
        Vector2 first = label.PlaceAt(camera, label.Elapsed), last = label.PlaceAt(camera, BrightSeconds), wish = label.Jitter;
        float top = world.Hud ? world.Hud.FreeUpTo(first.X + room.Min.X, first.X + room.Max.X) : float.MaxValue;
        wish.Y = MathF.Min(0, top - last.Y - room.Max.Y);
        var way = new UiRect(Vector2.Min(first, last) + wish + room.Min, Vector2.Max(first, last) + wish + room.Max);

        _taken.Clear();
        float highest = top - way.Max.Y + 0.5f, farthest = FarthestFrom(label, camera);
        var order = Upwards;
        var turn = new Vector2(unit);
        if (world.PlayerCtrl is var player && player)
        {
            Avoid(player.RoomOfOwnName, way);
            Avoid(player.RoomOfBody, way);
            foreach (var monster in world.ActiveMobs) if (monster) Avoid(monster.RoomOfName, way);
            if (label.IsBesideHero && FlatWay.Distance(label.Origin, player.Node.Position) < OfHero)
            {
                (order, farthest) = (Sideways, float.MaxValue);
                _taken.Add(new(new(float.MinValue), new(float.MaxValue, player.RoomOfBody.Min.Y - way.Min.Y)));   // not below his feet
                var target = player.SelectedMonster;
                bool isTargetLeft = target && camera.WorldToScreen(target.Node.Position).X < first.X - ClearlyAside * unit;
                if (!isTargetLeft) turn.X = -unit;
            }
        }
        foreach (var node in label.Node.Parent!.Children)
            if (node.IsActive && node.Get<RisingLabel>() is var other && other && other != label) Avoid(other, label, camera, wish);

        Vector2 best = default;
        int fewest = int.MaxValue;
        foreach (var step in order)
        {
            if (step.Y * unit >= highest || (step * turn).LengthSquared() > farthest * farthest) continue;
            int met = Meets(step * turn, fewest);
            if (met >= fewest) continue;
            (best, fewest) = (step * turn, met);
            if (met == 0) break;
        }
        return wish + best;
    }

    /// <summary>Farther from a distant foe than it is tall on the picture, a number would stand at nobody in a crowd.</summary>
    static float FarthestFrom(RisingLabel label, Camera camera)
    {
        const float Tall = 20, TallIfNear = 100, Least = 35;
        float tall = camera.WorldToScreen(label.Origin + new Vector3(0, Tall, 0)).Y - camera.WorldToScreen(label.Origin).Y;
        return tall > TallIfNear * label.Unit ? float.MaxValue : MathF.Max(tall, Least * label.Unit);
    }

    void Avoid(in UiRect name, in UiRect way)
    {
        if (!name.IsEmpty) _taken.Add(new(name.Min - way.Max, name.Max - way.Min));
    }

    void Avoid(RisingLabel other, RisingLabel label, Camera camera, Vector2 wish)
    {
        for (float later = 0; other.Elapsed + later < BrightSeconds; later += Moment)
        {
            var apart = other.PlaceAt(camera, other.Elapsed + later) + other.Aside - label.PlaceAt(camera, label.Elapsed + later) - wish;
            _taken.Add(new(apart + other.Room.Min - label.Room.Max, apart + other.Room.Max - label.Room.Min));
        }
    }

    int Meets(Vector2 step, int most)
    {
        int met = 0;
        foreach (var taken in _taken) if (taken.Contains(step) && ++met >= most) break;
        return met;
    }
}
