namespace Client;

// The ring of light on the ground under a unique boss.
public sealed partial class QelMonsterAI
{
    static readonly string[] IceWords = ["ISYUTARU", "TIGERWOMAN", "SPIRITS"], PlantWords = ["IVY", "SNAKE"],
        FireWords = ["BONELORD", "TAHOMET", "DEVILSAYTAN", "KERBEROS", "ANUBIS", "SETH"];

    BossAura? _aura;

    void RefreshGradeGroundAura()
    {
        if (_aura) Destroy(_aura.Node);
        _aura = IsUniqueBoss ? BossAura.AttachBossGroundAura(Node, AuraColor, Math.Clamp(1.65f * Def.collisionRadius, 34, 120)) : null;
    }

    Color AuraColor => Def.code.HasAny(IceWords) ? new(0.36f, 0.88f, 1, 0.9f)
        : Def.code.HasAny(FireWords) ? new(0.95f, 0.3f, 0.22f, 0.9f)
        : Def.code.HasAny(PlantWords) ? new(0.45f, 0.95f, 0.5f, 0.9f)
        : new(1, 0.8f, 0.24f, 0.9f);
}
