namespace Client;

/// <summary>What a friend can take: as much as anybody of his level who fights as he does, in his clothes.</summary>
sealed record PartyBody(float MaxHp, int PhyDef, int MagDef)
{
    public static PartyBody Of(QelPartyMemberInfo friend, QelRemotePlayerState looks)
    {
        int strong = PartyGear.ShootsFromAfar(friend) ? 2 : 4, grown = Math.Max(friend.level, 1) - 1;
        var character = RemoteAvatar.CharacterOf(looks);
        (character.strPoints, character.intPoints) = (20 + strong * grown, 20 + (5 - strong) * grown);
        var worn = StatSums.Of(character, [], isAwakened: false);
        return new(QelPlayerStats.Growth(friend.level) * character.strPoints * 10,
            Scalar.Round(0.4f * character.strPoints + worn.PhyDef), Scalar.Round(0.4f * character.intPoints + worn.MagDef));
    }
}
