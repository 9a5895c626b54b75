namespace Client;

public sealed partial class QelPlayerController
{
    public void ToggleSit()
    {
        if (IsDead || !IsIdle || BlockIfInStall()) return;
        if (IsMounted)
        {
            Toast("Hãy xuống thú cưỡi rồi mới ngồi!");
            return;
        }
        bool sits = Stats.IsSitting = !Stats.IsSitting;
        if (sits)
        {
            Halt();
            EndFight();
        }
        Play(sits ? "sit" : "idle");
        if (CharData is { } character)
            QelAudioManager.Instance.PlayCharVoice(character.charRefId, character.race, character.gender, sits ? "sit" : "stand",
                critical: false, 0.82f);
    }
}
