/*
 * Carries buffs between the running game and the saved character. SyncBuffsToCharData puts the
 * running objects into the saved list; RestoreSavedBuffsFromCharData builds new ones from it
 * through Restore, which copies the fields and then completes records that lack values. Restoring
 * needs CharData to be set, replaces what ActiveBuffs holds and leaves the Recalculate to its
 * caller.
 */
using System.Reflection;

namespace Client;

// Buffs outlive the session in the saved character.
public sealed partial class QelPlayerStats
{
    const float WorthSaving = 1, WorthRestoring = 0.5f;   // seconds left
    const float HourTicket = 3605;

    /// <summary>
    /// Copying by reflection means that a public field added to QelSavedActiveBuff is restored
    /// without a change here; a property is not.
    /// </summary>
    static readonly FieldInfo[] SavedFields = typeof(QelSavedActiveBuff).GetFields();

    /// <summary>
    /// The running buffs themselves stand in the saved character, so every save has their latest times. Walls and circles of harmony end with
    /// the session.
    /// </summary>
    public void SyncBuffsToCharData()
    {
        if (CharData is not { } character) return;
        character.activeBuffs.Clear();
        foreach (var buff in ActiveBuffs) if (!buff.isWallShield && buff.remainingSec > WorthSaving) character.activeBuffs.Add(buff);
    }

    void RestoreSavedBuffsFromCharData()
    {
        ActiveBuffs.Clear();
        foreach (var saved in CharData.activeBuffs)
            if (saved is { remainingSec: > WorthRestoring, isHarmonyFieldBuff: false }) ActiveBuffs.Add(Restore(saved));
    }

    static QelActiveBuff Restore(QelSavedActiveBuff saved)
    {
        var buff = new QelActiveBuff();
        foreach (var field in SavedFields) field.SetValue(buff, field.GetValue(saved));
        if (buff.totalSec <= 0) buff.totalSec = buff.remainingSec;
        // Must come before CompleteOldRecord, which can change the skillId of a ticket and so hide
        // it from this test.
        if (buff.skillId == ItemBuffs.TimedTicket) GiveRealDuration(buff);
        CompleteOldRecord(buff);
        // Comes last, since CanTogglePause reads the skillId and totalSec that the steps above may
        // change.
        buff.isPaused &= CanTogglePause(buff);
        return buff;
    }

    /// <summary>Old saves gave every ticket one hour.</summary>
    static void GiveRealDuration(QelActiveBuff ticket)
    {
        if (ticket.totalSec > HourTicket) return;
        float real = QelWorldManager.ResolveTimedTicketDurationSec(ticket.icon, ticket.name);
        if (real <= HourTicket) return;
        // The time already used still counts: 3600 in total with 1600 left and a real 7200 gives
        // 7200 - 2000 = 5200. At least 60 seconds remain.
        float elapsed = Math.Clamp(ticket.totalSec - ticket.remainingSec, 0, ticket.totalSec);
        (ticket.totalSec, ticket.remainingSec) = (real, MathF.Max(60, real - elapsed));
    }

    /// <summary>Fills what older versions did not note.</summary>
    static void CompleteOldRecord(QelActiveBuff buff)
    {
        switch (buff)
        {
            case { skillId: ItemBuffs.DamageAbsorbScroll, magAbsorbPct: 0 }:
                buff.magAbsorbPct = Math.Max(buff.phyAbsorbPct, 0);
                break;
            case { skillId: ItemBuffs.Balloon, strBonus: 0, intBonus: 0 }:
                if (buff.magAbsorbPct == 0) buff.magAbsorbPct = Math.Max(buff.phyAbsorbPct, 0);
                if (buff is { hpBonus: > 0, dmgBonus: > 0 }) buff.strBonus = 2;
                if (buff is { mpBonus: > 0, magAtkBonus: > 0 }) buff.intBonus = 2;
                break;
            // All three at 0 mark a ticket whose gift was not noted; one with any of them is left
            // as it is.
            case { skillId: ItemBuffs.TimedTicket, expBonusPct: 0, spBonusPct: 0, strBonus: 0 }:
                CompleteTicket(buff, $"{buff.icon} {buff.name}");
                break;
        }
    }

    static void CompleteTicket(QelActiveBuff ticket, string text)
    {
        // The order decides when several words match: pine wins over gold, and silver is what
        // remains.
        var gift = text.HasAny("pine", "thông") ? TicketGift.Pine
            : text.HasAny("gold", "vàng", "plus", "thượng hạng") ? TicketGift.Gold : TicketGift.Silver;
        ticket.spBonusPct = gift.PointsPct;
        if (text.HasAny("skill_", "kỹ năng"))
        {
            // A skill ticket gets spBonusPct alone, and goes on under another id.
            ticket.skillId = ItemBuffs.SkillExpTicket;
            return;
        }
        ticket.expBonusPct = gift.PointsPct;
        ticket.strBonus = ticket.intBonus = gift.Stat;
        ticket.magAbsorbPct = Math.Max(ticket.magAbsorbPct, ticket.phyAbsorbPct);
    }
}
