/*
 * Makes up where the other members of a party are and how they fare. `Settle` gives each a home,
 * `Go` moves them round it and measures the distance to the viewer, and `Drift` changes the health
 * of those `Go` last found near. All state lives in the members themselves; the hero's own entry
 * is copied from the viewer instead.
 */
namespace Client;

/// <summary>What the others of a party do meanwhile: they walk about near the hero, farther off or in another town.</summary>
static class PartyLife
{
    /// <summary>
    /// `ElsewhereDistance` stands in for a distance when the towns differ and the places can't be
    /// compared.
    /// </summary>
    const float ElsewhereDistance = 9999, PatrolRadius = 7.5f;

    /// <summary>For whom they are near or far.</summary>
    public readonly record struct Viewer(QelSavedCharacter? Hero, QelCityDef? City, Vector3 Place)
    {
        public string Name => Hero?.characterName ?? "";
    }

    /// <summary>Gives a place to everybody who has none.</summary>
    /// <param name="room">Whose members.</param>
    /// <param name="viewer">Who sees them.</param>
    /// <param name="gathers">Brings all of them to him.</param>
    public static void Settle(PartyRoom room, in Viewer viewer, bool gathers)
    {
        // A room without a city counts as being where the viewer is.
        bool isElsewhere = room.city != null && room.city != viewer.City;
        // Counts the others only, and also those already placed, so a newcomer gets an angle of
        // his own.
        int number = 0;
        foreach (var member in room.members)
        {
            if (member.name == viewer.Name) continue;
            if (gathers || !member.hasWorldPos) Settle(member, number, viewer, gathers || !isElsewhere, gathers, room.city);
            number++;
        }
    }

    static void Settle(QelPartyMemberInfo member, int number, in Viewer viewer, bool atHero, bool gathers, QelCityDef? roomCity)
    {
        // Spreads them round the circle: 0.45, 1.82 and 3.19 for the first three, and 7.30 - 6.28
        // = 1.02 for number 5.
        member.patrolAngle = (number * 1.37f + 0.45f) % MathF.Tau;
        // Numbers 3, 5 and so on stray far from the hero, unless all are being gathered.
        bool straysOff = !gathers && number >= 3 && number % 2 == 1;
        float distance = !atHero ? Rng.Range(25f, 75f) : straysOff ? Rng.Range(178f, 235f) : Rng.Range(20f, 56f);
        var away = new Vector3(MathF.Cos(member.patrolAngle), 0, MathF.Sin(member.patrolAngle)) * distance;
        member.city = atHero ? viewer.City : roomCity;
        // In another town the place is counted from that town's zero point, not from the hero.
        member.worldPos = member.patrolHomePos = atHero ? viewer.Place + away : away;
        member.hasWorldPos = true;
    }

    /// <summary>Moves the others, and tells how far away they are.</summary>
    public static void Go(PartyRoom room, in Viewer viewer, float elapsedSeconds)
    {
        // Places newcomers before anybody moves; those who have a place keep it.
        if (room.members.Exists(member => !member.hasWorldPos)) Settle(room, viewer, gathers: false);
        for (int i = 0; i < room.members.Count; i++)
        {
            var member = room.members[i];
            if (member.name == viewer.Name) Follow(member, viewer);
            else
            {
                // Turns by 0.22, 0.30 or 0.38 radians a second, depending on the place in the
                // list, so they don't walk in step. With no time passed they are only measured.
                if (elapsedSeconds > 0) Patrol(member, (0.22f + 0.08f * (i % 3)) * elapsedSeconds);
                Measure(member, viewer);
            }
        }
    }

    static void Follow(QelPartyMemberInfo own, in Viewer viewer)
    {
        own.city = viewer.City;
        own.worldPos = own.patrolHomePos = viewer.Place;
        own.hasWorldPos = true;
        own.distanceToPlayer = 0;
        own.isNear = true;
        own.farawayRatio = 0;
        // The floor of 1 avoids dividing by zero when a maximum is 0.
        if (viewer.Hero is { } hero) (own.hpPct, own.mpPct) = (hero.hp / MathF.Max(hero.maxHp, 1), hero.mp / MathF.Max(hero.maxMp, 1));
    }

    static void Patrol(QelPartyMemberInfo member, float turn)
    {
        member.patrolAngle += turn;
        // The slower sine keeps the path from closing into a plain circle, yet neither axis strays
        // more than the radius from home.
        member.worldPos = member.patrolHomePos
            + new Vector3(MathF.Cos(member.patrolAngle), 0, MathF.Sin(0.85f * member.patrolAngle)) * PatrolRadius;
    }

    static void Measure(QelPartyMemberInfo member, in Viewer viewer)
    {
        const float Near = QelMenuFeatureWindowsUI.PartyNearRangeUnits, FadeStart = QelMenuFeatureWindowsUI.PartyFadeStartUnits;
        float distance = member.city == viewer.City ? FlatWay.Distance(member.worldPos, viewer.Place) : ElsewhereDistance;
        (member.distanceToPlayer, member.isNear) = (distance, distance <= Near);
        // 0 up to `FadeStart`, 0.5 halfway and 1 from `Near` on.
        member.farawayRatio = Math.Clamp((distance - FadeStart) / (Near - FadeStart), 0, 1);
    }

    /// <summary>Those near the hero win and lose a little health and mana.</summary>
    public static void Drift(PartyRoom room, string hero)
    {
        foreach (var member in room.members)
        {
            if (member.name == hero || !member.isNear) continue;
            // The range leans upwards, so health tends to recover, and it stays between 0.3 and 1.
            member.hpPct = Math.Clamp(member.hpPct + Rng.Range(-0.045f, 0.055f), 0.3f, 1);
            member.mpPct = Math.Clamp(member.mpPct + Rng.Range(-0.05f, 0.055f), 0.28f, 1);
        }
    }
}
