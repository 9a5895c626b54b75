namespace Client;

// The weight of a hard blow: both stand still for a blink.
public sealed partial class QelCombatSystem
{
    const float HandToHand = 34, StillSeconds = 0.07f;

    void Impact(QelWorldManager wm, QelMonsterAI m)
    {
        var player = wm.PlayerCtrl;
        if (m.DistanceTo(player.Node.Position) < HandToHand && player.Assembler) player.Assembler.HoldPose(StillSeconds);
        if (IsLiving(m)) m.HoldPose(StillSeconds);
    }
}
