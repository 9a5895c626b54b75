namespace Humans;

/// <summary>Everything that can be proved about people without looking at them.</summary>
public static class PeopleCheck
{
    const float Allowed = 0.012f;   // share of covered skin that may come out: deep in the fold of a knee nobody sees it

    static readonly (string Name, Pose Pose)[] Doings =
    [
        ("standing", Poses.Stand), ("kneeling", Poses.Kneel), ("running", Poses.Run(0.1f)), ("running on", Poses.Run(0.6f)),
        ("hand on hip", Poses.Rest), ("arms bent", Poses.Folded)
    ];

    /// <summary>What would go wrong in the game with one model of this library.</summary>
    public static IEnumerable<string> Faults(Model model)
    {
        if (model.Bones[0].Name != "Bip01") return [];
        bool isHero = model.Clips.Length > 0 && model.Name.StartsWith("res/char/");
        return [.. SkeletonCheck.Findings(model), .. isHero ? SkeletonCheck.BodyFindings(model) : []];
    }

    /// <summary>Whether the game finds the eyes and mouths of its heroes.</summary>
    public static IEnumerable<string> FaceFaults()
    {
        foreach (bool east in new[] { true, false }) foreach (bool female in new[] { true, false })
            foreach (var (i, look) in Heroes.Looks(east).Index())
        {
            var shape = Heroes.Shape(east, female, i);
            foreach (string fault in FaceRule.Findings(Body.Build(shape)[0], shape.Face)) yield return $"{look}: {fault}";
        }
    }

    /// <summary>Skin that comes through clothes, of all sets in some poses. Takes half a minute.</summary>
    public static IEnumerable<string> SkinFaults() => Sets().AsParallel().AsOrdered().SelectMany(set =>
    {
        var person = set.Make();
        return Doings.Select(doing => (doing.Name, Count: SkinCheck.Count(person, doing.Pose)))
            .Where(d => d.Count.Out > d.Count.Covered * Allowed)
            .Select(d => $"{set.Name}, {d.Name}: {d.Count.Out} of {d.Count.Covered} points of skin come through, {d.Count.Worst}");
    });

    static IEnumerable<(string Name, Func<Person> Make)> Sets()
    {
        foreach (bool female in new[] { true, false })
        {
            string who = female ? "her" : "his";
            var shape = BodyShape.Of(female);
            foreach (bool east in new[] { true, false })
            {
                string set = $"{who} {(east ? "eastern" : "western")}";
                foreach (var kind in Enum.GetValues<Kind>()) foreach (int look in new[] { 0, 1, 2 }) foreach (bool kept in new[] { false, true })
                    yield return ($"{set} {kind} {look}{(kept ? ", arms and waist kept below" : "")}", () =>
                        Person.Dressed(Armour.Set(east, kind, shape, look), !kept));
                foreach (var job in Enum.GetValues<Job>()) foreach (bool isFiner in new[] { false, true })
                    yield return ($"{set} {(isFiner ? "finer " : "")}{job}", () => Person.Dressed(JobSuits.Make(job, east, shape, isFiner)));
            }
            yield return (who + " angel dress", () => Person.Dressed(Dresses.Angel(shape)));
            yield return (who + " plain dress", () => Person.Dressed(Dresses.Plain(shape)));
            yield return (who + " devil dress", () => Person.Dressed(Masquerade.Devil(shape)));
            yield return (who + " spirit form", () => Person.Dressed(Spirit.Form(shape)));
        }
    }
}
