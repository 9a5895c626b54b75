namespace Client;

/// <summary>
/// Gives monsters the places of their names, once a frame: first the chosen one, then the one under the pointer, a boss who fights, and the others
/// from near to far. In a crowd the last ones get none.
/// </summary>
sealed class MonsterNames
{
    const float ClearlyNearer = 0.85f;   // or two that stand side by side would change places all the time

    readonly List<QelMonsterAI> _inOrder = [];
    readonly NameRooms _rooms = new();
    int _frame = -1;

    public void Add(QelMonsterAI monster) => _inOrder.Add(monster);
    public void Remove(QelMonsterAI monster) => _inOrder.Remove(monster);

    public void Place()
    {
        if (_frame == Clock.Frame) return;
        _frame = Clock.Frame;
        foreach (var monster in _inOrder) monster.FindPlaceOfPlate();
        for (int i = _inOrder.Count - 1; i > 0; i--)
            if (_inOrder[i].TurnOfName < ClearlyNearer * _inOrder[i - 1].TurnOfName) (_inOrder[i], _inOrder[i - 1]) = (_inOrder[i - 1], _inOrder[i]);
        foreach (var monster in _inOrder) monster.PlacePlate(_rooms);
    }
}
