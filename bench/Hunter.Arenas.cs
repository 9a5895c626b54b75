using Client;

namespace Bench;

// Across the ground on which a great boss is fought.
sealed partial class Hunter
{
    internal const int Corners = 14;
    const int NextCorner = 5;   // the fifth from one: across the middle, and each once

    /// <summary>He stands now here, now there at the edge, and nothing hurts him.</summary>
    /// <returns>Where the boss was when it could not come to him.</returns>
    public List<Vector3> LeadAcross(QelMobDef kind, Vector3 middle)
    {
        const float Edge = 105;
        const double Longest = 20;
        var held = new List<Vector3>();
        World.PlayerCtrl.SetCombatAssistActive(false);
        World.TeleportToPositionInCurrentCity(middle, 0, "");
        _host.Seconds(6, Frame);   // so long nobody fights who has just arrived
        var boss = Call(kind, place: middle);
        for (int i = 0; i < Corners; i++)
        {
            var corner = World.FindSafeFlatGroundNear(middle + FlatWay.At(i * NextCorner % Corners * MathF.Tau / Corners) * Edge, 24,
                allowSafeZone: false, preferNearRefY: true);
            if (!boss.IsEngaged) boss.NotifyAggroOnly(World.PlayerGo);
            double clock = 0;
            for (; clock < Longest && !boss.IsReturning && (clock < 1 || boss.AiState != QelMonsterState.Attack); clock += Frame)
            {
                foreach (var monster in World.ActiveMobs) if (monster && monster != boss) monster.Node.SetActive(false);
                World.PlayerGo.Position = corner;
                Hero.hp = Hero.maxHp;
                World.Stats.ActiveBadStatuses.Clear();
                _host.Frame(Frame);
            }
            if (clock < Longest && !boss.IsReturning) continue;
            held.Add(boss.Node.Position);
            while (boss.IsReturning) _host.Frame(Frame);
            boss.Node.Position = middle;
        }
        boss.Node.SetActive(false);
        return held;
    }
}
