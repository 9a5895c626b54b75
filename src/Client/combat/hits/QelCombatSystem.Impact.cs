namespace Client;

// The weight of a blow: who is struck hard gives way, and both stand still for a blink.
public sealed partial class QelCombatSystem
{
    const float HandToHand = 34, StillSeconds = 0.07f, GivenWay = 2.4f, GivingWaySeconds = 0.1f;

    void Impact(QelWorldManager wm, QelMonsterAI m)
    {
        var player = wm.PlayerCtrl;
        if (m.DistanceTo(player.Node.Position) < HandToHand && player.Assembler) player.Assembler.HoldPose(StillSeconds);
        if (!IsLiving(m)) return;
        m.HoldPose(StillSeconds);
        if (m.IsUniqueBoss || m.Def is { canKnockback: false }) return;
        var way = FlatWay.Of(m.Node.Position - player.Node.Position, player.VisualForward);
        Routines.Start(this, CoKnockbackSlide(wm, m, way, GivenWay, GivingWaySeconds));
    }
}
