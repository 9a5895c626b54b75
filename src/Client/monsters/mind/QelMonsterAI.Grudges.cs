namespace Client;

// Whom of a party a monster attacks (threat, aggro): who has hurt it most. A wound counts more from near than from afar, and a taunt most of all.
public sealed partial class QelMonsterAI
{
    const float HandToHand = 4;   // times its wound
    const float Notices = 1.2f;   // whoever draws it off troubles it so many times more than whom it fights
    const float Insult = 1.5f;
    const float SeesNext = 120;

    readonly Dictionary<Node, float> _grudges = [];

    /// <summary>Whom it is after; he may be gone.</summary>
    public Node? Victim => _chaseTarget;

    static QelRemotePlayerManager? Party => World is var world && world && world.RemotePlayers is var others && others && others.HasFriends ? others : null;

    /// <summary>Whom it goes for now that somebody has hurt or provoked it; without a party always the attacker.</summary>
    /// <param name="attacker">Hurt or provoked it.</param>
    /// <param name="wound">0 = he only provoked it.</param>
    Node? WhoTroublesMost(Node? attacker, int wound)
    {
        var party = Party;
        if (!attacker || !party || !party.IsOfParty(attacker)) return attacker;
        var victim = _chaseTarget;
        bool isOther = victim && victim != attacker && party.CanBeFought(victim), isFighter = party.FightsHandToHand(attacker);
        float grudge = _grudges.GetValueOrDefault(attacker) + wound * (isFighter ? HandToHand : 1), needed = isOther ? Notices * _grudges.GetValueOrDefault(victim!) : 0;
        if (wound > 0 && isFighter && isOther && !party.FightsHandToHand(victim!)) grudge = MathF.Max(grudge, needed);   // he steps between them
        _grudges[attacker] = grudge;
        return grudge < needed ? victim : attacker;
    }

    void TakeInsult(Node taunter)
    {
        if (Party) _grudges[taunter] = Insult * _grudges.Values.DefaultIfEmpty().Max() + EffectiveMaxHp / 10;
    }

    /// <summary>When its victim has fallen: the next whom it has a grudge against, or else the hero who stands there.</summary>
    Node? WhoIsNext()
    {
        var party = Party;
        if (!party) return null;
        var next = _grudges.Where(grudge => grudge.Key && party.CanBeFought(grudge.Key)).OrderByDescending(grudge => grudge.Value).FirstOrDefault().Key;
        return next ? next : Player is var hero && hero && party.CanBeFought(hero) && DistanceTo(hero.Position) < SeesNext ? hero : null;
    }
}
