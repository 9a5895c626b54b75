namespace Client;

// The pick-up pet keeps out of its master's fights: it waits behind him, and fetches what lies among the fighters when they have done. The carrier
// stands still meanwhile: it would turn and trot with each step that he takes among his foes.
public sealed partial class QelCompanionController
{
    const float FightRoom = 24;   // around the monster and the way to it
    const float WaitingReach = 55, WaitingSeconds = 3;
    const double MostPatience = 12;   // seconds: one fight may follow the other, and nothing lies there for ever

    QelMonsterAI? Opponent => _player && _player.SelectedMonster is var monster && IsPrey(monster) && (monster.IsEngaged || _player.IsFighting)
        ? monster : null;

    /// <summary>Its place is behind whoever faces the monster, whichever way he came, and on the side where it is.</summary>
    void KeepOutOfFight(ref PetMoment m)
    {
        var monster = Opponent;
        if (!monster) return;
        var way = FlatWay.Between(m.Player, monster.Node.Position);
        if (way == default) return;
        var right = new Vector3(way.Z, 0, -way.X);
        (m.Trail, m.Right) = (way, Vector3.Dot(m.Place - m.Player, right) > 0 ? -right : right);
        m.IsInTheWay = Vector3.Dot(m.Place - m.Player, way) > 0;
    }

    bool IsAmongFighters(QelWorldLootDrop drop)
    {
        var monster = Opponent;
        if (!monster || drop.Age > MostPatience) return false;
        Vector3 from = Node.Position with { Y = 0 }, way = (monster.Node.Position - Node.Position) with { Y = 0 };
        var aside = (drop.Node.Position with { Y = 0 }) - from;
        float along = Math.Clamp(Vector3.Dot(aside, way) / MathF.Max(way.LengthSquared(), 1), 0, 1);
        return (aside - way * along).Length() < FightRoom;
    }
}
