using Client;

namespace Bench;

/// <summary>So long, and where or with whom.</summary>
readonly record struct Delay(double Seconds, string What)
{
    public override string ToString() => $"{(int)(Seconds / 60)}:{(int)Seconds % 60:00} {What}";

    public Delay Or(double seconds, Func<string> what) => seconds > Seconds ? new(seconds, what()) : this;
}

/// <summary>Looks on while somebody hunts, and notes what held him up.</summary>
sealed class HuntLog(QelWorldManager world)
{
    readonly Dictionary<QelMonsterAI, double> _fought = [];   // seconds for which each who lives was his target
    readonly HashSet<QelMonsterAI> _fallen = [];
    double _sinceKill;
    bool _wasDead;

    public int Kills { get; private set; }
    public int Deaths { get; private set; }

    /// <summary>Without a kill.</summary>
    public Delay Idle { get; private set; }

    /// <summary>With one monster, also when he turned to others in between.</summary>
    public Delay Held { get; private set; }

    public void Note(double seconds)
    {
        _sinceKill += seconds;
        if (world.PlayerCtrl.SelectedMonster is var target && target && !target.IsDead)
        {
            _fought[target] = _fought.GetValueOrDefault(target) + seconds;
            Held = Held.Or(_fought[target], () => NameOf(target));
        }
        foreach (var monster in world.ActiveMobs)
        {
            if (!monster) continue;
            if (!monster.IsDead) _fallen.Remove(monster);
            else if (_fallen.Add(monster))
            {
                Kills++;
                _fought.Remove(monster);
                End();
            }
        }
        bool isDead = world.Stats.IsDead;
        if (isDead && !_wasDead) Deaths++;
        _wasDead = isDead;
    }

    /// <summary>Of a wait for the next kill.</summary>
    public void End()
    {
        Idle = Idle.Or(_sinceKill, () => MapCoordinates.FormatQelCoords(world.CurrentCity, world.PlayerGo.Position));
        _sinceKill = 0;
    }

    static string NameOf(QelMonsterAI monster) =>
        $"{monster.Def.name} ({monster.TargetGradeLabelVi}, {monster.CurrentHp:N0}/{monster.EffectiveMaxHp:N0})";
}
