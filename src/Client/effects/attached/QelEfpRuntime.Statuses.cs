namespace Client;

// Bad statuses as they are seen on monsters and on the player.
public static partial class QelEfpRuntime
{
    const string StatusPrefix = "StatusVfx_";
    const int MostStatuses = 3;

    /// <summary>The effect of a status by its key, in any case.</summary>
    public static string? ResolveStatusEfpPath(string? statusType) => QelMonsterStatusVfxBehaviour.MapStatusToEfpPublic(statusType);

    public static void AttachMonsterStatusVfx(QelMonsterAI? monster, string? statusType, float durSec)
    {
        if (monster && !monster.IsDead) AttachEntityStatusVfx(monster.Node, monster, statusType, durSec);
    }

    public static void AttachPlayerStatusVfx(Node? playerTf, string? statusType, float durSec)
    {
        if (playerTf) AttachEntityStatusVfx(playerTf, null, statusType, durSec);
    }

    /// <summary>A body shows three at most: the oldest goes, also when one that it has begins anew.</summary>
    static void AttachEntityStatusVfx(Node host, QelMonsterAI? monsterOrNull, string? statusType, float durSec)
    {
        string key = QelMonsterStatusVfxBehaviour.KeyOf(statusType);
        if (key.Length == 0 || !QelMonsterStatusVfxBehaviour.IsShown(key)) return;
        Node? oldest = null;
        int shown = 0;
        foreach (var child in host.Children)
        {
            if (!child || !child.Name.StartsWith(StatusPrefix, StringComparison.Ordinal)) continue;
            shown++;
            if (!oldest) oldest = child;
        }
        RemovePlayerStatusVfx(host, key);
        if (shown >= MostStatuses) DestroyCarrier(oldest);
        new Node(StatusPrefix + key, host).Add<QelMonsterStatusVfxBehaviour>().Init(host, monsterOrNull, key, durSec);
    }

    public static void RemovePlayerStatusVfx(Node? playerTf, string? statusType)
    {
        if (playerTf) DestroyCarrier(playerTf.Find(StatusPrefix + QelMonsterStatusVfxBehaviour.KeyOf(statusType)));
    }

    public static void SpawnStatusCureVfx(Node? host, string? statusType)
    {
        if (host) SpawnPhaseEfp(StatusLook.CureOf(QelMonsterStatusVfxBehaviour.KeyOf(statusType)), host.Position + new Vector3(0, 8.5f, 0),
            Quaternion.Identity, new(0.75f, 0.96f, 1), 1, host, 0.9f);
    }
}
