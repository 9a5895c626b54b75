using System.Security.Cryptography;
using System.Text.Json;

namespace Client;

/// <summary>Whose a hero is, and fingerprints of the copies of him that the online service may hold. Stays on this machine.</summary>
public sealed class QelServiceCopies
{
    const int MostConfirmed = 16, MostUnanswered = 64;

    public string characterName = "";

    /// <summary>The login that the hero belongs to. Empty = whoever played here last.</summary>
    public string account = "";

    /// <summary>Known to have been there, the newest last.</summary>
    public List<string> confirmed = [];

    /// <summary>Sent, and nobody knows whether they arrived. They may also arrive late, after newer ones.</summary>
    public List<string> unanswered = [];

    /// <summary>
    /// On its way. An outage may begin with a copy that arrives and an answer that does not: of a long one the first are kept and the last.
    /// </summary>
    public void Send(string copy)
    {
        if (unanswered.Count >= MostUnanswered) unanswered.RemoveAt(MostUnanswered / 2);
        unanswered.Add(copy);
    }

    public void Refuse(string copy) => unanswered.Remove(copy);

    public void Confirm(string copy)
    {
        unanswered.RemoveAll(sent => sent == copy);
        unanswered.RemoveRange(0, Math.Max(unanswered.Count - MostConfirmed, 0));
        confirmed.Remove(copy);
        if (confirmed.Count >= MostConfirmed) confirmed.RemoveAt(0);
        confirmed.Add(copy);
    }

    public bool Knows(string copy) => confirmed.Contains(copy) || unanswered.Contains(copy);

    /// <summary>The service has the hero just as he is.</summary>
    public bool IsUpToDate(QelSavedCharacter hero) => confirmed is [.., var newest] && newest == ServiceCopies.FingerprintOf(hero);
}

/// <summary>
/// Tells progress that never reached the service from what was played elsewhere. The service's characters replace the local ones at a login;
/// but where it gives back only what this machine once sent, the local character is the newer one and stays.
/// </summary>
static class ServiceCopies
{
    /// <summary>
    /// What the fingerprint leaves out. The balance is the service's own business, and numbers with decimals (where a hero stands, how much health
    /// he has left) may come back shorter than they were sent.
    /// </summary>
    static readonly HashSet<string> Passing =
    [
        nameof(QelSavedCharacter.orimBalance),
        .. new[] { typeof(QelSavedCharacter), typeof(QelSavedActiveBuff), typeof(QelReverseBookmark) }
            .SelectMany(type => type.GetFields()).Where(field => field.FieldType == typeof(float)).Select(field => field.Name),
    ];

    public static string FingerprintOf(QelSavedCharacter character)
    {
        using var text = FieldJson.Write(character);
        var reader = new Utf8JsonReader(text.Bytes.Span);
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        while (reader.Read())
        {
            if (reader.TokenType == JsonTokenType.PropertyName && Passing.Contains(reader.GetString()!)) reader.Read();
            else hash.AppendData(reader.ValueSpan);
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, 8));
    }

    static QelServiceCopies? Find(QelSaveAccountStore store, string name) => store.serviceCopies.Find(known => known.characterName.Is(name));

    /// <summary>What is known of a hero; who is new belongs to the given login.</summary>
    public static QelServiceCopies Of(QelSaveAccountStore store, string name, string account)
    {
        if (Find(store, name) is { } known) return known;
        store.serviceCopies.Add(known = new() { characterName = name, account = account });
        return known;
    }

    /// <summary>Files of earlier versions do not name the account.</summary>
    public static string OwnerOf(QelSaveAccountStore store, QelSavedCharacter hero) => Find(store, hero.characterName) switch
    {
        { account.Length: > 0 } known => known.account,
        { confirmed.Count: > 0 } => store.serviceAccount,
        _ => store.lastLoginId,
    };

    /// <summary>The service has said that it has the character.</summary>
    public static bool AreKeptOf(QelSaveAccountStore store, QelSavedCharacter character) =>
        Find(store, character.characterName) is { confirmed.Count: > 0 };

    /// <summary>The service has the character just as it is.</summary>
    public static bool IsUpToDate(QelSaveAccountStore store, QelSavedCharacter character) =>
        Find(store, character.characterName)?.IsUpToDate(character) == true;

    /// <summary>The characters to go on with after a login.</summary>
    /// <param name="store">What is known here of the account's characters.</param>
    /// <param name="fromService">What the service has sent.</param>
    public static List<QelSavedCharacter> Merge(QelSaveAccountStore store, List<QelSavedCharacter> fromService)
    {
        var merged = fromService.ConvertAll(theirs => Find(store, theirs.characterName)?.Knows(FingerprintOf(theirs)) == true
            ? Find(store.characters, theirs.characterName) ?? theirs : theirs);
        bool isForgotten = fromService.Count == 0;   // the whole account
        merged.AddRange(store.characters.FindAll(c => (isForgotten || !AreKeptOf(store, c)) && Find(fromService, c.characterName) == null));
        return merged;
    }

    /// <summary>The characters that go although the service has none like them.</summary>
    public static List<QelSavedCharacter> Dropped(QelSaveAccountStore store, List<QelSavedCharacter> merged, List<QelSavedCharacter> fromService) =>
        store.characters.FindAll(ours => !merged.Contains(ours) &&
            (Find(fromService, ours.characterName) is not { } theirs || FingerprintOf(theirs) != FingerprintOf(ours)));

    static QelSavedCharacter? Find(List<QelSavedCharacter> characters, string name) =>
        characters.Find(c => c.characterName.Is(name));
}
