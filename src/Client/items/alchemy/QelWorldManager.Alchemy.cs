/*
 * Turns an alchemy request, given mostly as places in the bag, into one deed on a fresh Alchemist,
 * then shows and saves what came of it. The public methods look up their entries with InBag and
 * pass a lambda to Work, which runs it, plays its sound and, when it was done, shows glint and
 * news, refreshes the bag and saves. Answer then splits the outcome into the bool and out values
 * that callers get. Crafting goes without Answer and toasts its own message.
 */
namespace Client;

// The workshop's doors into the running world. What may be done and what comes of it the alchemist knows; here it is heard, seen and saved.
public sealed partial class QelWorldManager
{
    /// <summary>Lets the hero do something as an alchemist.</summary>
    internal AlchemyOutcome Work(Func<Alchemist, AlchemyOutcome> deed)
    {
        var outcome = deed(new(CharData));
        outcome.Sound?.Invoke(QelAudioManager.Instance);
        // The sound has already played, so a refusal can be heard too. Leaving here keeps a
        // refused deed from showing a burst or banner and from writing a save.
        if (!outcome.IsDone) return outcome;
        if (outcome.Glint is { } glint) BurstOverPlayer(glint.Height, glint.Color, glint.Size);
        if (outcome.News.Length > 0) Banner(outcome.News, "alchemy");
        ShowBagChanged();
        QelSaveProfileStore.Save();
        return outcome;
    }

    void BurstOverPlayer(float height, Color color, float size) =>
        QelVfxPlayer.SpawnHitBurst(_playerGo.Position + new Vector3(0, height, 0), color, size);

    /// <summary>
    /// The result is IsDone, and success travels apart: a failed attempt that used up its materials
    /// returns true with succeeded false, so callers must read both.
    /// </summary>
    static bool Answer(AlchemyOutcome outcome, out bool succeeded, out string msg)
    {
        (succeeded, msg) = (outcome.Succeeded, outcome.Message);
        return outcome.IsDone;
    }

    /// <summary>
    /// Gives null without a character or when the place is negative or past the end, so a bad index
    /// reaches the alchemist as a missing entry instead of throwing here.
    /// </summary>
    QelInvItemEntry? InBag(int place) => CharData?.inventory.ElementAtOrDefault(place);

    // By places in the bag. True when materials were spent; else nothing has changed, and the message says why.

    public bool TryAlchemyReinforce(int invIdx, bool useLuckyPowder, out bool succeeded, out bool destroyed, out string msg, bool useRatio100 = false)
    {
        var outcome = Work(alchemist => alchemist.Reinforce(InBag(invIdx), useLuckyPowder, useRatio100));
        destroyed = outcome.Destroyed;
        return Answer(outcome, out succeeded, out msg);
    }

    public bool TryAlchemyEnchantStone(int equipInvIdx, int stoneInvIdx, out bool succeeded, out string msg) =>
        Answer(Work(alchemist => alchemist.SetStone(InBag(equipInvIdx), InBag(stoneInvIdx))), out succeeded, out msg);

    public bool TryAlchemyAwakenOrClassUp(int equipInvIdx, int stoneInvIdx, out bool succeeded, out string msg) =>
        Answer(Work(alchemist => alchemist.Awaken(InBag(equipInvIdx), InBag(stoneInvIdx))), out succeeded, out msg);

    public bool TryAlchemyDisjoint(int matInvIdx, bool allSlots, out string msg) =>
        Answer(Work(alchemist => alchemist.Separate(InBag(matInvIdx), allSlots)), out _, out msg);

    public bool TryAlchemyDismantle(int equipInvIdx, out string msg) =>
        Answer(Work(alchemist => alchemist.Dismantle(InBag(equipInvIdx))), out _, out msg);

    public bool TryAlchemyManufacture(int tabletInvIdx, out bool succeeded, out string msg) =>
        Answer(Work(alchemist => alchemist.MakeStone(InBag(tabletInvIdx))), out succeeded, out msg);

    public bool TrySocketMakeHole(int equipInvIdx, out bool succeeded, out string msg) =>
        Answer(Work(alchemist => alchemist.MakeHole(InBag(equipInvIdx))), out succeeded, out msg);

    public bool TrySocketInsertStone(int equipInvIdx, int stoneInvIdx, int targetSlotIdx, out string msg) =>
        Answer(Work(alchemist => alchemist.FillHole(InBag(equipInvIdx), InBag(stoneInvIdx), targetSlotIdx)), out _, out msg);

    public bool TrySocketRemoveStone(int equipInvIdx, int targetSlotIdx, out string msg) =>
        Answer(Work(alchemist => alchemist.EmptyHole(InBag(equipInvIdx), targetSlotIdx)), out _, out msg);

    public bool TryLearnAlchemyRecipe(QelCraftRecipeDef? recipe, out string msg) =>
        Answer(Work(alchemist => alchemist.Learn(recipe)), out _, out msg);

    /// <summary>Tells by itself what came of it.</summary>
    public bool TryCraftRecipe(QelCraftRecipeDef? recipe, int batchCount)
    {
        // The message is toasted whether or not the deed was done, so a refusal is told as well.
        var outcome = Work(alchemist => alchemist.Craft(recipe, batchCount));
        if (outcome.Message.Length > 0) Toast(outcome.Message);
        return outcome.IsDone;
    }
}
