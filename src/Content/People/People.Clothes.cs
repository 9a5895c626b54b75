/*
 * Lists the armour and costume families and supplies the hair, plain clothes and bare skin their
 * models share. Armours and Costumes yield names at once, but nothing is built until a family's
 * Make runs, on another thread when All calls it. Each maker cuts a Wear, shades it and only then
 * exports it. The shared parts sit in Lazy values, built on first use and reused from then on, so
 * later steps must leave them unchanged.
 */
namespace Humans;

// What heroes wear over their bodies.
public static partial class People
{
    /// <summary>
    /// Head must stay first, because Set hangs the loose hair on the model at index 0. The endings
    /// go into file names: the heavy chest piece of degree 4 is heavy_04_ba.bsr.
    /// </summary>
    public static readonly (Slot Slot, string Ending)[] Slots =
        [(Slot.Head, "ha"), (Slot.Shoulder, "sa"), (Slot.Chest, "ba"), (Slot.Hands, "aa"), (Slot.Legs, "la"), (Slot.Feet, "fa")];

    public static readonly (Kind Kind, string Name)[] Styles = [(Kind.Heavy, "heavy"), (Kind.Light, "light"), (Kind.Cloth, "clothes")];

    static string Wardrobe(bool east, bool female) => $"res/item/{Country(east)}/{Sex(female)}_item/";

    /// <summary>Six pieces a set, and the whole hero in it for the distance.</summary>
    static IEnumerable<Family> Armours()
    {
        foreach (bool east in Both) foreach (bool female in Both) foreach (var (kind, style) in Styles)
            for (int degree = 1; degree <= Rank.Degrees; degree++) yield return Set(east, female, kind, $"{style}_{degree:00}", Rank.Of(degree));
    }

    static Family Set(bool east, bool female, Kind kind, string style, Rank look)
    {
        string[] pieces = Array.ConvertAll(Slots, s => $"{Wardrobe(east, female)}{style}_{s.Ending}.bsr");
        string far = $"res/char/{Country(east)}/far/{Sex(female)}_{style}.bsr";
        // Names and models keep the same order: the six pieces as in Slots, then the far one. Find
        // picks a family by these names and then searches the models it makes, so both must agree.
        return new([.. pieces, far], () =>
        {
            var wear = Armour.Set(east, kind, Heroes.Shape(east, female), look);
            Shade(wear);
            // Loose hair stays out of the near pieces, since WithHair adds that of every look; the
            // far model takes wear.Parts whole. A slot without parts gives an empty group here,
            // not an exception.
            var worn = wear.Parts.Where(p => p.Name != Hair.Fallen).ToLookup(p => p.Slot);
            // Heavy armour goes through MetalApart from degree 5 up; degree 4 and the other kinds
            // go through OnePiece.
            bool isColoured = kind == Kind.Heavy && look.Degree > 4;
            Model[] near = [.. Slots.Zip(pieces, (s, name) => Export.Worn(name, wear.Shape, worn[s.Slot]))
                .Select(piece => isColoured ? piece.MetalApart() : piece.OnePiece())];
            if (wear.LetsHairFall) near[0] = near[0].WithHair(east, female);
            return [.. near, Export.Worn(far, wear.Shape, [.. Bare[(east, female)].Value, .. wear.Parts]).Far(far, 512)];
        });
    }

    /// <summary>
    /// Suit numbers start at 2 in the east and at 1 in the west: the two trader suits are
    /// avatar_trader_02 and _03, or avatar_trader_eu_01 and _eu_02.
    /// </summary>
    static IEnumerable<Family> Costumes()
    {
        foreach (bool female in Both)
        {
            // The words "avatar_trader" and "avatar_hunter" make the game hide the body below.
            foreach (bool east in Both) foreach (bool isFiner in Both)
                foreach (var (job, file) in new[] { (Job.Trader, "avatar_trader"), (Job.Thief, "thief"), (Job.Hunter, "avatar_hunter") })
                    yield return Suit($"{Wardrobe(east, female)}{file}_{(east ? "0" : "eu_0")}{(east ? 2 : 1) + (isFiner ? 1 : 0)}.bsr",
                        _ => JobSuits.Make(job, east, Heroes.Shape(east, female), isFiner), east);
            string avatar = $"res/item/avatar/avatar_{(female ? "w" : "m")}_";
            yield return Suit(avatar + "angel_wing_dress.bsr", Dresses.Angel);
            yield return One(avatar + "angel_wing.bsr", () => Wings.Feathered(avatar + "angel_wing.bsr", new(0.88f, 0.87f, 0.85f)));
            yield return Suit(avatar + "devil_wing_dress.bsr", Masquerade.Devil);
            yield return One(avatar + "devil_wing.bsr",
                () => Wings.Leathern(avatar + "devil_wing.bsr", new(0.34f, 0.05f, 0.07f), new(0.13f, 0.08f, 0.10f)));
            yield return Suit(avatar + "devil_horns.bsr", Masquerade.Horns);
            yield return Suit(avatar + "pirate_hat.bsr", Masquerade.Tricorne);
            yield return Suit(avatar + "halloween_hat.bsr", Masquerade.WitchHat);
            yield return Suit(avatar + "fox_mask.bsr", Masquerade.FoxMask);
            yield return Suit(avatar + "feast_dress.bsr", Dresses.Plain);
            yield return Suit(avatar + "feast_hat.bsr", Dresses.Hat);
            yield return Suit(avatar + "zuzazo.bsr", Spirit.Form);
            yield return Suit(avatar + "zuzazo_hat.bsr", Spirit.Helm);
            yield return Suit($"res/item/avatar/e060529_golddragonflag_{(female ? "f" : "m")}.bsr", Banner.Make);

            // With a people given, only its own hair is added; without one, the hair of both. Job
            // suits ignore the shape passed to make and bring their own, so the later steps read
            // wear.Shape.
            Family Suit(string name, Func<BodyShape, Wear> make, bool? east = null) => One(name, () =>
            {
                var wear = make(BodyShape.Of(female));
                Shade(wear);
                // The whole path is searched for "hat": pirate_hat gets 256, fox_mask and
                // devil_horns get 1024.
                var suit = Export.Worn(name, wear.Shape, wear.Parts.Where(p => p.Name != Hair.Fallen)).OnePiece(name.Contains("hat") ? 256 : 1024);
                if (!wear.LetsHairFall) return suit;
                return east is { } people ? suit.WithHair(people, female) : suit.WithHairOfAll(female);
            });
        }
    }

    /// <summary>Clothes get their shade above a bare body, which is the same for all of them.</summary>
    static void Shade(Wear wear) => Person.Finish(wear.Parts, Below[wear.Shape.Female].Value);

    /// <summary>
    /// One body for each sex, of the general shape and without the parts named "hair". Lazy runs
    /// its factory once even if several makers ask at the same time.
    /// </summary>
    static readonly Dictionary<bool, Lazy<Part[]>> Below =
        Both.ToDictionary(f => f, f => new Lazy<Part[]>(() => [.. Body.Build(BodyShape.Of(f)).Where(p => p.Name != "hair")]));

    /// <summary>What all looks of a people wear before they have anything better: below the neck they are the same.</summary>
    static readonly Dictionary<(bool East, bool Female), Lazy<Piece[]>> Plain = (
        from east in Both
        from female in Both
        select (east, female)).ToDictionary(who => who, who => new Lazy<Piece[]>(() =>
    {
        var wear = PlainClothes.Cut(who.east, BodyShape.Of(who.female));
        Shade(wear);
        return PlainClothes.Make(wear);
    }));

    /// <summary>A hat with the hair of every hero below it. The game shows that of the wearer, by the look's name.</summary>
    static Model WithHair(this Model hat, bool east, bool female) =>
        hat with { Pieces = [.. hat.Pieces, .. Tresses[(east, female)].Value] };

    /// <summary>A hat that both peoples wear: some of their looks have the same name.</summary>
    static Model WithHairOfAll(this Model hat, bool female) => hat with
    {
        Pieces =
        [
            .. hat.Pieces,
            .. Both.SelectMany(east => Tresses[(east, female)].Value,
                (east, hair) => hair with { Name = hair.Name.Replace("_", $"_{Country(east)}_") }),
        ],
    };

    static readonly Dictionary<(bool East, bool Female), Lazy<Piece[]>> Tresses = (
        from east in Both
        from female in Both
        select (east, female)).ToDictionary(who => who, who => new Lazy<Piece[]>(() =>
    {
        var pieces = new List<Piece>();
        // The index picks the shape, so it must be the look's place in Heroes.Looks, the same
        // pairing that Bodies uses.
        foreach (var (look, i) in Heroes.Looks(who.east).Select((look, i) => (look, i)))
        {
            if (Hair.Tresses(Heroes.Shape(who.east, who.female, i)) is not { } hair) continue;
            Person.Finish([hair], Below[who.female].Value);
            // Index turns a joint into the game's bone number: three sockets come before the legs,
            // so ThighL, 24, becomes 27. WithHairOfAll needs the underscore in the name, as it
            // puts the country after it.
            pieces.Add(Export.Piece(hair, GameSkeleton.Index) with { Name = $"{Hair.Fallen}_{look}" });
        }
        return [.. pieces];
    }));

    /// <summary>What full armour leaves to be seen of a hero.</summary>
    static readonly Dictionary<(bool East, bool Female), Lazy<Part[]>> Bare = (
        from east in Both
        from female in Both
        select (east, female)).ToDictionary(who => who, who => new Lazy<Part[]>(() =>
    {
        var body = Body.Build(Heroes.Shape(who.east, who.female));
        // The whole body is finished before face and hands are picked, with nothing below it, just
        // as Bodies does for the full hero.
        Person.Finish(body, []);
        return [.. body.Where(p => p.Name is "face" or "hand")];
    }));
}
