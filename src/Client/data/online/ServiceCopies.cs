using System.Security.Cryptography;

namespace Client;

/// <summary>Fingerprints of the copies of a character that the online service may hold: what came last, and what was sent since.</summary>
public sealed class QelServiceCopies
{
    public string characterName = "";

    /// <summary>Known to have been there, the newest last.</summary>
    public List<string> confirmed = [];

    /// <summary>Sent, but the answer was lost. They may also arrive late, after newer ones.</summary>
    public List<string> unanswered = [];
}

/// <summary>
/// Tells progress that never reached the service from what was played elsewhere. The service's characters replace the local ones at a login;
/// but where it gives back only what this machine once sent, the local character is the newer one and stays.
/// </summary>
static class ServiceCopies
{
    const int Most = 16;

    /// <summary>The balance is the service's own business and not part of the fingerprint.</summary>
    public static string FingerprintOf(QelSavedCharacter character)
    {
        int balance = character.orimBalance;
        character.orimBalance = 0;
        try
        {
            using var text = FieldJson.Write(character);
            return Convert.ToHexStringLower(SHA256.HashData(text.Bytes.Span).AsSpan(0, 8));
        }
        finally
        {
            character.orimBalance = balance;
        }
    }

    static QelServiceCopies? Of(QelSaveAccountStore store, string name) =>
        store.serviceCopies.Find(known => known.characterName.Is(name));

    /// <summary>The service has said that it has the character.</summary>
    public static bool AreKeptOf(QelSaveAccountStore store, QelSavedCharacter character) =>
        Of(store, character.characterName) is { confirmed.Count: > 0 };

    /// <summary>A copy was sent and, as far as is known, taken.</summary>
    public static void Add(QelSaveAccountStore store, string name, string copy, bool isConfirmed)
    {
        var known = Of(store, name);
        if (known == null) store.serviceCopies.Add(known = new() { characterName = name });
        var copies = isConfirmed ? known.confirmed : known.unanswered;
        known.unanswered.Remove(copy);
        if (copies.Count == Most) copies.RemoveAt(0);
        copies.Add(copy);
    }

    /// <summary>The character, just as it is, has been on its way to or from the service.</summary>
    static bool WasSent(QelSaveAccountStore store, QelSavedCharacter character) => Of(store, character.characterName) is { } known
        && FingerprintOf(character) is var copy && (known.confirmed.Contains(copy) || known.unanswered.Contains(copy));

    /// <summary>The characters to go on with after a login.</summary>
    /// <param name="store">What is known here.</param>
    /// <param name="fromService">What the service has sent.</param>
    /// <param name="isSameAccount">
    /// Whoever played here last logs in again: characters that the service never got are then his, and all of them when it has forgotten the account.
    /// </param>
    public static List<QelSavedCharacter> Merge(QelSaveAccountStore store, List<QelSavedCharacter> fromService, bool isSameAccount)
    {
        var merged = fromService.ConvertAll(theirs =>
            WasSent(store, theirs) ? Find(store.characters, theirs.characterName) ?? theirs : theirs);
        bool isForgotten = fromService.Count == 0;
        if (isSameAccount)
            merged.AddRange(store.characters.FindAll(c => (isForgotten || !AreKeptOf(store, c)) && Find(fromService, c.characterName) == null));
        return merged;
    }

    /// <summary>Whether progress that the service does not have gets lost with these characters.</summary>
    public static bool Drops(QelSaveAccountStore store, List<QelSavedCharacter> merged, List<QelSavedCharacter> fromService) =>
        store.characters.Exists(ours => !merged.Contains(ours) &&
            (Find(fromService, ours.characterName) is not { } theirs || FingerprintOf(theirs) != FingerprintOf(ours)));

    /// <summary>Whether the service has never got some of the characters that go: nobody would see them again.</summary>
    public static bool LeavesUnsent(QelSaveAccountStore store, List<QelSavedCharacter> merged) =>
        store.characters.Exists(ours => !merged.Contains(ours) && !WasSent(store, ours));

    static QelSavedCharacter? Find(List<QelSavedCharacter> characters, string name) =>
        characters.Find(c => c.characterName.Is(name));
}
