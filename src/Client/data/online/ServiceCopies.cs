using System.Security.Cryptography;

namespace Client;

/// <summary>What the online service may hold of a character: the copy that it confirmed last, and those sent since without an answer.</summary>
public sealed class QelServiceCopies
{
    public string characterName = "";

    /// <summary>Fingerprints, the confirmed one first.</summary>
    public List<string> copies = [];
}

/// <summary>
/// Tells progress that never reached the service from what was played elsewhere. The service's characters replace the local ones at a login;
/// but where it gives back only what this machine once sent, the local character is the newer one and stays.
/// </summary>
static class ServiceCopies
{
    const int MostUnanswered = 8;

    /// <summary>The balance is the service's own business and not part of the fingerprint.</summary>
    public static string FingerprintOf(QelSavedCharacter character)
    {
        int balance = character.orimBalance;
        character.orimBalance = 0;
        try
        {
            using var text = FieldJson.Write(character);
            return Convert.ToHexStringLower(SHA256.HashData(text.Bytes.Span).AsSpan(0, 12));
        }
        finally
        {
            character.orimBalance = balance;
        }
    }

    static QelServiceCopies? Of(QelSaveAccountStore store, string name) =>
        store.serviceCopies.Find(known => known.characterName.Equals(name, StringComparison.OrdinalIgnoreCase));

    public static void Sent(QelSaveAccountStore store, QelSavedCharacter character, string copy)
    {
        if (Of(store, character.characterName) is not { } known) return;   // the service has yet to take it at all
        if (known.copies.Count > MostUnanswered) known.copies.RemoveAt(1);
        known.copies.Add(copy);
    }

    public static void Confirmed(QelSaveAccountStore store, string name, string copy)
    {
        if (Of(store, name) is not { } known) store.serviceCopies.Add(known = new() { characterName = name });
        known.copies = [copy];
    }

    /// <summary>The characters to go on with after a login.</summary>
    /// <param name="store">What is known here.</param>
    /// <param name="fromService">What the service has sent.</param>
    /// <param name="isSameAccount">Whoever played here last logs in again: characters that the service never got are then his.</param>
    public static List<QelSavedCharacter> Merge(QelSaveAccountStore store, List<QelSavedCharacter> fromService, bool isSameAccount)
    {
        var merged = fromService.ConvertAll(theirs =>
        {
            var known = Of(store, theirs.characterName);
            bool isOld = known != null && known.copies.Contains(FingerprintOf(theirs));
            return isOld ? Find(store.characters, theirs.characterName) ?? theirs : theirs;
        });
        if (isSameAccount)
            merged.AddRange(store.characters.FindAll(c => Of(store, c.characterName) == null && Find(fromService, c.characterName) == null));
        return merged;
    }

    /// <summary>Whether progress that the service does not have gets lost with these characters.</summary>
    public static bool Drops(QelSaveAccountStore store, List<QelSavedCharacter> merged, List<QelSavedCharacter> fromService) =>
        store.characters.Exists(ours => !merged.Contains(ours) &&
            (Find(fromService, ours.characterName) is not { } theirs || FingerprintOf(theirs) != FingerprintOf(ours)));

    static QelSavedCharacter? Find(List<QelSavedCharacter> characters, string name) =>
        characters.Find(c => c.characterName.Equals(name, StringComparison.OrdinalIgnoreCase));
}
