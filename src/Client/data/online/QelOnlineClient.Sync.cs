namespace Client;

// Copies of the characters for the service: soon after each save, one at a time.
public sealed partial class QelOnlineClient
{
    const double SyncDelay = 2.5;   // seconds from the first save of a burst
    const double WarningPause = 300;
    const string SyncRefused = "Không thể đồng bộ nhân vật lên máy chủ. Hãy thử lại sau.";

    /// <summary>Newest first. Each character stands here once.</summary>
    readonly List<QelSavedCharacter> _pendingSyncs = [];
    double _syncDueTime = -1;
    int _syncsInFlight;
    double _nextWarningAt;

    /// <summary>Nothing waits to be sent and nothing is on its way.</summary>
    public bool IsSynced => _pendingSyncs.Count == 0 && _syncsInFlight == 0 && !_isPaying;

    public void QueueCloudSync(QelSavedCharacter? character)
    {
        if (character == null || !IsAuthenticated) return;
        _pendingSyncs.Remove(character);
        _pendingSyncs.Insert(0, character);
        if (_syncDueTime < 0) _syncDueTime = Clock.UnscaledNow + SyncDelay;
    }

    /// <summary>
    /// Sends a character now and tells the outcome. A refusal without words of its own comes as an empty message, for the caller to fill.
    /// Without a login, or when the service cannot be reached, it counts as done.
    /// </summary>
    public void SyncCharacterImmediate(QelSavedCharacter? character, Action<bool, string>? onDone = null)
    {
        if (character == null || !IsAuthenticated) onDone?.Invoke(true, "");
        else Routines.Start(this, Sync(character, onDone));
    }

    /// <summary>Sends all that waits, without waiting for its time.</summary>
    public void SendPendingSyncs()
    {
        foreach (var character in _pendingSyncs) Routines.Start(this, Sync(character, null));
        _pendingSyncs.Clear();
        _syncDueTime = -1;
    }

    void StartDueSync()
    {
        if (_syncDueTime < 0 || _syncsInFlight > 0 || Clock.UnscaledNow < _syncDueTime || !IsAuthenticated) return;
        _syncDueTime = -1;
        if (_pendingSyncs.Count == 0) return;
        var character = _pendingSyncs[0];
        _pendingSyncs.RemoveAt(0);
        if (_pendingSyncs.Count > 0) _syncDueTime = Clock.UnscaledNow;
        Routines.Start(this, Sync(character, null));
    }

    IEnumerator<Wait> Sync(QelSavedCharacter character, Action<bool, string>? onDone)
    {
        string origin = ResolveServerOrigin(), token = AuthToken;
        int balanceChanges = _balanceChanges;
        if (origin.Length == 0)
        {
            onDone?.Invoke(true, "");
            yield break;
        }
        var store = QelSaveProfileStore.Store;
        string copy = ServiceCopies.FingerprintOf(character);
        ServiceCopies.Add(store, character.characterName, copy, isConfirmed: false);
        QelSaveProfileStore.SaveLocalOnly();   // or a copy that arrives as the program ends would look like another machine's
        using var request = Post(origin + "/api/characters/sync", character, token);
        _syncsInFlight++;
        try { yield return Wait.For(request); }
        finally { _syncsInFlight--; }

        var answer = FieldJson.TryRead<QelSyncCharResponseDto>(request.Text);
        if (token == AuthToken && onDone == null) TellWhenBehind(request.Status, answer is { ok: true });
        if (request.Status == 401 && answer is not { message.Length: > 0 }) answer = new() { message = Expired };
        if (HasNoAnswer(request) || token != AuthToken)
        {
            onDone?.Invoke(true, "");
        }
        else if (answer == null)
        {
            onDone?.Invoke(false, SyncRefused);
        }
        else
        {
            if (answer.ok)
            {
                ServiceCopies.Add(store, character.characterName, copy, isConfirmed: true);
                if (balanceChanges == _balanceChanges) HearBalance(answer.orimBalance);   // else it is older than what is known
            }
            onDone?.Invoke(answer.ok, Words(answer.message));
        }
    }

    void TellWhenBehind(int status, bool isTaken)
    {
        if (status == 401)
        {
            EndSession(Expired);
        }
        else if (!isTaken && Clock.UnscaledNow >= _nextWarningAt)
        {
            _nextWarningAt = Clock.UnscaledNow + WarningPause;
            OnSystemMessageReceived?.Invoke(
                "Máy chủ chưa nhận được tiến trình mới. Cứ chơi tiếp: tiến trình được giữ trên máy này và sẽ được gửi lại.");
        }
    }

    /// <summary>Tells the service that a character is gone. Its answer doesn't matter.</summary>
    public void DeleteCharacterCloud(string characterName)
    {
        if (IsAuthenticated && !string.IsNullOrWhiteSpace(characterName)) Routines.Start(this, Delete(characterName));
    }

    IEnumerator<Wait> Delete(string characterName)
    {
        string origin = ResolveServerOrigin();
        if (origin.Length == 0) yield break;
        using var request = Post(origin + "/api/characters/delete", new QelDeleteCharRequestDto { characterName = characterName }, AuthToken, 8);
        yield return Wait.For(request);
    }
}
