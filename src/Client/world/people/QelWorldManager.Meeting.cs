namespace Client;

// To somebody whom the player wants to talk to, from wherever he is: he ends some steps before them, face to face, and the talk opens.
public sealed partial class QelWorldManager
{
    const float WithinWalk = 340, TalkSteps = 12, ElbowRoom = 10;
    const float Aside = -30;   // degrees: from right behind, the player would hide whom he talks to

    /// <summary>The code of whom a journey leads to.</summary>
    string _awaited = "";

    /// <summary>On foot when they are near, at once when not. False when the player goes nowhere.</summary>
    bool Visit(string code)
    {
        if (PersonHere(code) is var person && person)
        {
            Hud.CloseAllModals();
            var place = PlaceBefore(person);
            if (Vector3.Distance(place, _playerGo.Position) <= WithinWalk) return RunTo(person);
            if (!TeleportToPositionInCurrentCity(place, 0, $"Đã tới gặp {person.NpcDef.name}!")) return false;
            MeetAtOnce(person);
            return true;
        }
        foreach (var city in QelWorldDatabase.Instance.Cities)
            foreach (var npc in QelWorldDatabase.Instance.GetCityNpcs(city.id))
                if (code.Is(npc.code)) return TravelTo(npc, city);
        return Decline("Không tìm thấy NPC mục tiêu.");
    }

    /// <summary>Null for who is not in this city, or has not come yet.</summary>
    public QelNpcInteractable? PersonHere(string code) => code.Length > 0 ? ActiveNpcs.Find(npc => npc && code.Is(npc.NpcDef.code)) : null;

    public bool RunTo(QelNpcInteractable person)
    {
        if (PlayerCtrl.IsInReachOf(person))
        {
            PlayerCtrl.InteractWithNpcOrGate(person);
            return true;
        }
        if (!PlayerCtrl.CanSetOut) return false;
        PlayerCtrl.SelectNpc(person);
        PlayerCtrl.GoAndTalk(person, PlaceBefore(person), 15);
        Toast($"Đang tự chạy tới gặp {person.NpcDef.name}...");
        return true;
    }

    public bool TravelTo(QelNpcSpawnDef npc, QelCityDef city) => QelWorldDatabase.Position(npc.pos) is { } place
        && TeleportToCity(city.id, landing: place, customToast: $"Đã dịch chuyển tới gặp {npc.name} ({city.name})!", meets: npc.code);

    /// <summary>Once, at the end of the journey; null when it led to nobody.</summary>
    QelNpcInteractable? TakeAwaited()
    {
        var person = PersonHere(_awaited);
        _awaited = "";
        return person;
    }

    void MeetAtOnce(QelNpcInteractable person)
    {
        StandBefore(person);
        OpenNpcInteraction(person);
    }

    Vector3 PlaceBefore(QelNpcInteractable person) =>
        BesideOthers(FindSafeFlatGroundNear(person.Node.Position - person.Node.Forward * TalkSteps, 28, allowSafeZone: true, preferNearRefY: true));

    void StandBefore(QelNpcInteractable person)
    {
        _playerGo.Position = PlaceBefore(person);
        PlayerCtrl.SelectNpc(person);
        PlayerCtrl.FaceTowards(person.Node.Position);
        LookWhereThePlayerLooks(Aside);
    }

    /// <summary>That place, or one some steps away when somebody stands there.</summary>
    internal Vector3 BesideOthers(Vector3 place)
    {
        const float Farthest = 36;
        const int Tries = 12;
        var free = place;
        for (int i = 0; i < Tries && IsSomebodyAt(free); i++)
        {
            var aside = Rng.InCircle() * Farthest;
            ResolveSafeDashPath(place, new(aside.X, 0, aside.Y), aside.Length(), out free, out _, isMonster: false);
        }
        return free;
    }

    /// <summary>Another place before that person, where the hero has come to stand in another player. Null when nobody is there.</summary>
    internal Vector3? BesidePlayers(QelNpcInteractable person)
    {
        var (here, middle) = (_playerGo.Position, person.Node.Position);
        if (!RemotePlayers.IsSomebodyAt(here)) return null;
        float side = Rng.Hits(0.5f) ? 60 : -60;   // degrees
        foreach (float turn in (ReadOnlySpan<float>)[side, -side, 2 * side, -2 * side])
        {
            var aside = middle + Vector3.Transform(here - middle, Angles.Yaw(turn)) - here;
            if (ResolveSafeDashPath(here, aside, aside.Length(), out var free, out _, isMonster: false) && !IsSomebodyAt(free)) return free;
        }
        return null;
    }

    bool IsSomebodyAt(Vector3 place) => RemotePlayers.IsSomebodyAt(place)
        || ActiveNpcs.Nearest(place, ElbowRoom, static npc => !npc.IsTeleportGate, isLevel: true);

    /// <summary>Players who arrive at the same place make room, each still turned to whom he came for.</summary>
    internal void StepAside()
    {
        _playerGo.Position = BesideOthers(_playerGo.Position);
        if (PlayerCtrl.SelectedNpc) PlayerCtrl.FaceTowards(PlayerCtrl.SelectedNpc.Node.Position);
    }

    /// <summary>Turns both to each other, and opens the talk.</summary>
    public void OpenNpcInteraction(QelNpcInteractable? npc)
    {
        if (!npc) return;
        npc.FaceTowards(_playerGo.Position);
        PlayerCtrl.FaceTowards(npc.Node.Position);
        Hud.OpenNpcModal(npc.NpcDef);
    }
}
