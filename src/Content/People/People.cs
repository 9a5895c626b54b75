namespace Humans;

/// <summary>Models that are cut, shaded and made together, under the names by which the game asks for them.</summary>
public sealed record Family(string[] Names, Func<Model[]> Make);

/// <summary>Everybody in the game and all that they wear and hold. A new garment, weapon or trade is one line in one of the lists below.</summary>
public static partial class People
{
    static bool[] Both => [true, false];

    /// <summary>Always in the same order.</summary>
    public static IEnumerable<Family> Families => [.. Bodies(), .. Armours(), .. Costumes(), .. Weapons(), .. Inhabitants()];

    /// <summary>Every model, made on all cores a little ahead of the reader; nothing is kept here.</summary>
    public static IEnumerable<Model> All()
    {
        var running = new Queue<Task<Model[]>>();
        foreach (var family in Families)
        {
            running.Enqueue(Task.Run(family.Make));
            if (running.Count > Environment.ProcessorCount * 2) foreach (var model in running.Dequeue().Result) yield return model;
        }
        foreach (var rest in running) foreach (var model in rest.Result) yield return model;
    }

    /// <summary>One model by the end of its name: "china/smith", "heavy_04_ba".</summary>
    public static Model Find(string name)
    {
        if (!name.EndsWith(".bsr")) name += ".bsr";
        var family = Families.FirstOrDefault(f => f.Names.Any(n => n.EndsWith(name))) ?? throw new KeyNotFoundException($"nobody is called {name}");
        return family.Make().First(m => m.Name.EndsWith(name));
    }

    static Family One(string name, Func<Model> make) => new([name], () => [make()]);

    static string Country(bool east) => east ? "china" : "europe";
    static string Sex(bool female) => female ? "woman" : "man";

    /// <summary>The heroes with all their movements.</summary>
    static IEnumerable<Family> Bodies()
    {
        foreach (bool east in Both) foreach (bool female in Both) foreach (var (look, i) in Heroes.Looks(east).Select((look, i) => (look, i)))
        {
            string name = $"res/char/{Country(east)}/{Sex(female)}_{look}.bsr";
            yield return One(name, () =>
            {
                var shape = Heroes.Shape(east, female, i);
                var body = Body.Build(shape);
                Person.Finish(body, []);
                var hero = Export.Worn(name, shape, body, Moves.Clips(female), Moves.Actions(east), 1024);
                return hero with { Pieces = [.. hero.Pieces, .. Plain[(east, female)].Value] };
            });
        }
    }

    static IEnumerable<Family> Weapons()
    {
        foreach (bool east in Both) foreach (string kind in (east ? Arsenal.East : Arsenal.West).Where(k => k != "shield"))
            for (int d = 1; d <= Rank.Degrees; d++)
        {
            int degree = d;
            string hand = kind.EndsWith("_r") || kind.EndsWith("_l") ? kind[^2..] : "";
            string name = $"res/item/{Country(east)}/weapon/{kind[..^hand.Length]}_{degree:00}{hand}.bsr";
            yield return One(name, () => Export.Held(name, Arsenal.Make(east, kind, Rank.Of(degree))));
        }
        foreach (bool east in Both) for (int d = 1; d <= Rank.Degrees; d++)
        {
            int degree = d;
            string name = $"res/item/{Country(east)}/shield/shield_{degree:00}.bsr";
            yield return One(name, () => Export.Held(name, Arsenal.Shield(east, degree)));
        }
        const string arrow = "res/item/china/weapon/cha_arrow_normal.bsr";
        yield return One(arrow, () => Export.Held(arrow, Arsenal.Arrow()));
    }

    /// <summary>Each trade in both countries, and some people without one; each also for the distance.</summary>
    static IEnumerable<Family> Inhabitants()
    {
        foreach (bool east in Both)
        {
            string folder = $"res/npc/{Country(east)}/";
            foreach (var (role, i) in Townsfolk.Roles.Select((r, i) => (r, i)))
                yield return NearAndFar(folder + role.Replace(' ', '_'), () => Townsfolk.Make(role, i * 2 + (east ? 1 : 2), east));
            for (int i = 1; i <= 8; i++)
            {
                int number = i;
                yield return NearAndFar($"{folder}citizen_{number:00}", () => Townsfolk.Anybody(number + (east ? 0 : 40), east));
            }
        }
    }

    static Family NearAndFar(string name, Func<Citizen> make)
    {
        string near = name + ".bsr", far = name + "_far.bsr";
        return new([near, far], () => Export.Inhabitant(near, make()) is var model ? [model, model.Far(far)] : []);
    }
}
