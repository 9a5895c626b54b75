namespace Client;

// The others of the party walk about in the world: near the player, farther off, or in another town.
public sealed partial class QelMenuFeatureWindowsUI
{
    const float ElsewhereDistance = 9999, PatrolRadius = 7.5f;

    readonly record struct PartyPlayer(QelSavedCharacter? Character, QelCityDef? City, Vector3 Place)
    {
        public string Name => Character?.characterName ?? "";
    }

    static PartyPlayer PlayerNow =>
        new(CharData, PlayerCity, World is var world && world && world.PlayerCtrl ? world.PlayerCtrl.Node.Position : default);

    /// <summary>Gives a place to everybody who has none.</summary>
    /// <param name="room">Whose members.</param>
    /// <param name="forceResetAll">Brings all of them to the player.</param>
    void EnsurePartyMemberSpatialPositions(PartyRoom? room, bool forceResetAll)
    {
        if (room == null) return;
        var player = PlayerNow;
        bool isElsewhere = room.city != null && room.city != player.City;
        int number = 0;
        foreach (var member in room.members)
        {
            if (member.name == player.Name) SyncOwnRow(member, player);
            else
            {
                if (forceResetAll || !member.hasWorldPos) Settle(member, number, player, forceResetAll || !isElsewhere, forceResetAll, room.city);
                number++;
            }
        }
        UpdatePartyMemberProximity(0);
    }

    static void Settle(QelPartyMemberInfo member, int number, in PartyPlayer player, bool atPlayer, bool gathers, QelCityDef? roomCity)
    {
        member.patrolAngle = (number * 1.37f + 0.45f) % MathF.Tau;
        bool straysOff = !gathers && number >= 3 && number % 2 == 1;
        float distance = !atPlayer ? Rng.Range(25f, 75f) : straysOff ? Rng.Range(178f, 235f) : Rng.Range(20f, 56f);
        var away = new Vector3(MathF.Cos(member.patrolAngle), 0, MathF.Sin(member.patrolAngle)) * distance;
        member.city = atPlayer ? player.City : roomCity;
        member.worldPos = member.patrolHomePos = atPlayer ? player.Place + away : away;
        member.hasWorldPos = true;
    }

    static void SyncOwnRow(QelPartyMemberInfo own, in PartyPlayer player)
    {
        own.city = player.City;
        own.worldPos = own.patrolHomePos = player.Place;
        own.hasWorldPos = true;
        own.distanceToPlayer = 0;
        own.isNear = true;
        own.farawayRatio = 0;
    }

    /// <summary>Moves the others, and tells how far away they are.</summary>
    public void UpdatePartyMemberProximity(float elapsedSeconds)
    {
        if (_joinedParty is not { } room) return;
        var player = PlayerNow;
        for (int i = 0; i < room.members.Count; i++)
        {
            var member = room.members[i];
            if (member.name == player.Name)
            {
                SyncOwnRow(member, player);
                if (player.Character is { } ch) (member.hpPct, member.mpPct) = (ch.hp / MathF.Max(ch.maxHp, 1), ch.mp / MathF.Max(ch.maxMp, 1));
            }
            else if (!member.hasWorldPos)
            {
                EnsurePartyMemberSpatialPositions(room, forceResetAll: false);
                return;
            }
            else
            {
                if (elapsedSeconds > 0) Patrol(member, (0.22f + 0.08f * (i % 3)) * elapsedSeconds);
                Measure(member, player);
            }
        }
    }

    static void Patrol(QelPartyMemberInfo member, float turn)
    {
        member.patrolAngle += turn;
        member.worldPos = member.patrolHomePos
            + new Vector3(MathF.Cos(member.patrolAngle), 0, MathF.Sin(0.85f * member.patrolAngle)) * PatrolRadius;
    }

    static void Measure(QelPartyMemberInfo member, in PartyPlayer player)
    {
        if (member.city != player.City)
        {
            member.isNear = false;
            member.distanceToPlayer = ElsewhereDistance;
            member.farawayRatio = 1;
            return;
        }
        float distance = FlatWay.Distance(member.worldPos, player.Place);
        (member.distanceToPlayer, member.isNear) = (distance, distance <= PartyNearRangeUnits);
        member.farawayRatio = Math.Clamp((distance - PartyFadeStartUnits) / (PartyNearRangeUnits - PartyFadeStartUnits), 0, 1);
    }

    /// <summary>Pulls the others to the player.</summary>
    public void GatherPartyMembersNearPlayer()
    {
        if (_joinedParty == null) return;
        if (_joinedParty.members.Count < 2)
        {
            Tell("Tổ đội chưa có ai khác để tập hợp!");
            return;
        }
        EnsurePartyMemberSpatialPositions(_joinedParty, forceResetAll: true);
        Tell("Đã tập hợp toàn bộ đồng đội Tổ đội về gần vị trí của bạn!");
        _hud.RefreshQuickPartyHud();
        RefreshWindow("party");
    }

    /// <summary>Those near the player win and lose a little, as people who fight do.</summary>
    public void TickSimulatedPartyVitals()
    {
        if (_joinedParty == null) return;
        string own = CharData?.characterName ?? "";
        foreach (var member in _joinedParty.members)
        {
            if (member.name == own || !member.isNear) continue;
            member.hpPct = Math.Clamp(member.hpPct + Rng.Range(-0.045f, 0.055f), 0.3f, 1);
            member.mpPct = Math.Clamp(member.mpPct + Rng.Range(-0.05f, 0.055f), 0.28f, 1);
        }
    }
}
