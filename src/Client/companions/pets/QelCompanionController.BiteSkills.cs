namespace Client;

// What the attack pet's skills add to its bites. Its master switches each of them on and off.
public sealed partial class QelCompanionController
{
    // Bits of the saved switches, in the order in which the pet's window shows them. The third hardens its hide, but nothing hurts a pet.
    const int SavageBite = 1, WarHowl = 2, CriticalRend = 8;

    // Seconds
    const double SavageBitePause = 12, HowlLasts = 20, HowlPause = 45;

    double _nextSavageBiteAt, _nextHowlAt, _howlEndsAt;

    /// <summary>For the bite that lands now: how much stronger it is, and whether it is critical.</summary>
    (float Factor, bool IsCrit) UseBiteSkills(string code)
    {
        int skills = Owner?.petAutoSkillMask ?? 0;
        double now = Clock.Now;
        if ((skills & WarHowl) != 0 && now >= _nextHowlAt)
        {
            (_nextHowlAt, _howlEndsAt) = (now + HowlPause, now + HowlLasts);
            QelAudioManager.Instance.PlaySfx(code.Has("BEAR") ? "cos_bear2_shout1.wav" : "cos_wolf_01_shout.wav", 0.6f);
        }
        float factor = now < _howlEndsAt ? 1.15f : 1;
        if ((skills & SavageBite) != 0 && now >= _nextSavageBiteAt)
        {
            _nextSavageBiteAt = now + SavageBitePause;
            factor *= 2.35f;
        }
        bool isCrit = (skills & CriticalRend) != 0 && Rng.Hits(0.12f);
        return (isCrit ? factor * Blows.CritFactor : factor, isCrit);
    }
}
