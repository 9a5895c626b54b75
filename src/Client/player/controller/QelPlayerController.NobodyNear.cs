namespace Client;

// Who orders a fight and finds nobody reads that in one line, until somebody comes.
public sealed partial class QelPlayerController
{
    const string NobodyToChoose = "Không có quái vật nào ở gần.", NobodyToStrike = "Chưa có quái vật ở gần — hãy chọn mục tiêu trước!";

    float _missedWithin;   // 0 when nobody is missed

    internal void TellNobodyNear(float within, bool toStrike)
    {
        WithdrawNobodyNear();
        _missedWithin = within;
        Toast(toStrike ? NobodyToStrike : NobodyToChoose);
    }

    void CheckNobodyNear()
    {
        if (_missedWithin > 0 && NearestMonster(_missedWithin, null)) WithdrawNobodyNear();
    }

    void WithdrawNobodyNear()
    {
        _missedWithin = 0;
        var hud = World.Hud;
        if (!hud) return;
        hud.Messages.Withdraw(NobodyToChoose);
        hud.Messages.Withdraw(NobodyToStrike);
    }
}
