using System.Globalization;

namespace Client;

// The premium currency. Only the service changes the balance; the client shows what it confirms.
public sealed partial class QelOnlineClient
{
    const string PaymentUnreachable = "Không thể kết nối máy chủ để thanh toán Orim. Hãy thử lại sau.";

    const int BalanceQuestions = 5;
    const double QuestionPause = 3;

    bool _isPaying;
    int _balancesHeard;

    /// <summary>Address of the page where the currency is bought; empty when there is none.</summary>
    public string GetTopUpPortalUrl()
    {
        string origin = ResolveServerOrigin();
        return origin.Length > 0 ? origin + "/nap-orim" : QelPatchUpdater.LoadConfig().homePageUrl;
    }

    /// <summary>Pays. The outcome brings the balance; goods are the caller's business, and only after a yes.</summary>
    public void SpendOrimOnline(int amount, string reason, int itemId, Action<bool, string, int>? onDone)
    {
        if (!IsAuthenticated) onDone?.Invoke(false, "Vui lòng đăng nhập trực tuyến để giao dịch Item Mall.", OrimBalance);
        else if (_isPaying) onDone?.Invoke(false, "Máy chủ đang xử lý lần mua trước. Hãy đợi một chút rồi thử lại.", OrimBalance);
        else Routines.Start(this, Spend(amount, reason, itemId, onDone));
    }

    /// <summary>One at a time: a slow answer must not make anybody pay twice, and a lost one is told by the balance afterwards.</summary>
    IEnumerator<Wait> Spend(int amount, string reason, int itemId, Action<bool, string, int>? onDone)
    {
        string token = AuthToken;
        int before = OrimBalance;
        var order = new QelSpendOrimRequestDto { amount = amount, reason = reason, itemId = itemId.ToString(CultureInfo.InvariantCulture) };
        using var request = Post(ResolveServerOrigin() + "/api/orim/spend", order, token);
        QelSpendOrimResponseDto? answer;
        _isPaying = true;
        try
        {
            yield return Wait.For(request);
            answer = request.Status < 502 ? FieldJson.TryRead<QelSpendOrimResponseDto>(request.Text) : null;   // a gateway cannot say no
            if (answer == null && QelSaveProfileStore.ActiveCharacter is { } character && token == AuthToken)
            {
                int heard = _balancesHeard;
                for (int i = 0; i < BalanceQuestions && _balancesHeard == heard && token == AuthToken; i++)
                {
                    if (i > 0) yield return Wait.Real(QuestionPause);
                    yield return Wait.For(Sync(character, null));
                }
                if (OrimBalance == before - amount) answer = new() { ok = true, orimBalance = OrimBalance };
            }
        }
        finally
        {
            _isPaying = false;   // whatever happens, the next purchase may be made
        }
        answer ??= new() { orimBalance = OrimBalance };
        if (answer.ok && token == AuthToken) ApplyAuthoritativeOrim(answer.orimBalance, -amount, null);
        onDone?.Invoke(answer.ok, answer.ok || answer.message.Length > 0 ? Words(answer.message) : PaymentUnreachable, answer.orimBalance);
    }

    /// <summary>Takes over a balance that the service confirmed, into every character. The next save writes it.</summary>
    public void ApplyAuthoritativeOrim(int newBalance, int addedOrim, string? toastMessage)
    {
        _balancesHeard++;
        OrimBalance = Math.Max(newBalance, 0);
        foreach (var character in QelSaveProfileStore.Store.characters) character.orimBalance = OrimBalance;
        if (_activeWorldChar != null) _activeWorldChar.orimBalance = OrimBalance;
        OnOrimBalanceChanged?.Invoke(OrimBalance, addedOrim, toastMessage ?? "");
    }
}
