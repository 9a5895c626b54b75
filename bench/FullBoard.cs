using GameData;
using Curve = GameData.Curve;

namespace Bench;

/// <summary>A hero of the highest level who uses every skill of his mastery, in the picture.</summary>
sealed class FullBoard : ITopic
{
    static readonly Fighter.Build[] Plans = Asked.Of(Fighter.Builds, plan => plan.Mastery);

    public void Run(Table table)
    {
        foreach (var plan in Plans)
        {
            using var hunter = new Hunter(new(plan, Curve.MaxLevel), host: TownWalk.OpenWindow());
            var frames = hunter.UseAll();
            table.Figure($"{plan.Mastery}: a frame with everything", 4, frames.Mean, "ms", frames.Bytes);
            table.Figure($"{plan.Mastery}: the slowest of a hundred", 8, frames.SlowestOfHundred, "ms");
        }
    }
}
