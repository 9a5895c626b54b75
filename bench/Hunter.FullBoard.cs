using Client;

namespace Bench;

// Everything that he knows, one after the other.
sealed partial class Hunter
{
    const int Pack = 8, FirstRound = 3600, Round = 3600;   // monsters; frames

    /// <summary>What frames cost while he does: with all that he has called upon himself, on a pack that lasts.</summary>
    public FrameTimes UseAll()
    {
        Hero.autoAttackSkillIds = [.. _fighter.Known.Where(skill => skill.skillType is "attack" or "debuff").Select(skill => skill.id)];
        for (int i = 0; i < Pack; i++) CallDummy();
        var frames = new FrameTimes(_host, World);
        frames.Play(FirstRound, KeepStrong);   // what is needed once
        frames.Clear();
        frames.Play(Round, KeepStrong);
        return frames;

        void KeepStrong(int frame)
        {
            (Hero.mp, Hero.berserkPoints) = (Hero.maxMp, 0);
            if (frame % 60 == 0) Company.Provoke(World, 0);
        }
    }
}
