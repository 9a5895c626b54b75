/*
 * Makes the citizens of the eastern towns, either for a named role or at random from a number.
 * Both ways shape a body, dress a Wear step by step with the extension methods of EastClothes and
 * EastHats, and end in a Citizen. The Wear remembers the slot last chosen with On, so the order of
 * garments matters. Make fixes clothes and load for each role, while Anybody draws its choices
 * from one seeded generator and leaves the end to Passing.
 */
using static Humans.Townsfolk;

namespace Humans;

/// <summary>The people of the eastern towns: crossed robes and jackets, high skirts, topknots, caps of silk and hats of straw.</summary>
static class Easterners
{
    /// <summary>
    /// Base colours; the outfits multiply them to get lighter or darker shades, as in Ink * 1.4f.
    /// </summary>
    static readonly Vector3 Ink = Dyes.Of(0.13f, 0.13f, 0.17f), Indigo = Dyes.Of(0.16f, 0.22f, 0.36f), Sage = Dyes.Of(0.50f, 0.56f, 0.46f),
        Ochre = Dyes.Of(0.66f, 0.47f, 0.22f), Wine = Dyes.Of(0.46f, 0.10f, 0.13f), Plum = Dyes.Of(0.36f, 0.20f, 0.30f),
        Rose = Dyes.Of(0.78f, 0.44f, 0.42f), Cream = Dyes.Of(0.88f, 0.82f, 0.70f), Jade = Dyes.Of(0.22f, 0.46f, 0.38f),
        Sky = Dyes.Of(0.46f, 0.60f, 0.70f);

    /// <summary>What the townspeople dye their silk and linen with.</summary>
    static readonly Vector3[] Silks = [Indigo, Sage, Ochre, Wine, Plum, Rose, Jade, Sky, Dyes.Of(0.52f, 0.34f, 0.26f)];

    /// <summary>
    /// Hides the imported Body of the same name, which is why the call has to name Townsfolk.
    /// </summary>
    static BodyShape Body(int number, bool female, float age, float weight, HairStyle style, float beard = 0) =>
        Townsfolk.Body(number, female, true, age, weight, style, beard);

    /// <summary>
    /// A role that is not listed gets the robe and scholar's cap of the default case, but keeps the
    /// name it was given.
    /// </summary>
    public static Citizen Make(string role, int number)
    {
        Wear w;
        Thing held;
        // Gives 0.96 to 1 by the last digit of a number from zero up: 1 gives 7 / 9 of the span,
        // about 0.991. It lasts only for the stable master, the ferryman and the default; the
        // other cases set their own size.
        float size = 0.96f + 0.04f * ((number * 37 % 10) / 9f), stoop = 0;
        switch (role)
        {
            case "smith":
                w = new(Body(number, false, 0.3f, 0.35f, HairStyle.Topknot)) { BareArms = true };
                w.Jacket(Indigo, Ink, Ink * 1.4f, 1.1f);
                w.HalfApron(Stuff.Hide, Paints.Leather(TownClothes.Hide * 0.8f, TownClothes.Gold, 0), 5.9f);
                // The headband files its parts under Slot.Shoulder, not as a hat, so the topknot
                // stays to be seen.
                w.Headband(Wine * 1.2f);
                held = Tools.Hammer();
                size = 1;
                break;
            case "apothecary":
                w = new(Body(number, false, 0.98f, -0.6f, HairStyle.Topknot, 2.1f));
                w.CrossedRobe(Sage, Ink * 1.3f, TownClothes.Linen * 0.8f, 1.1f);
                held = Tools.Cane();
                stoop = 11;
                size = 0.94f;
                break;
            case "merchant":
                w = new(Body(number, false, 0.4f, 1, HairStyle.Tied));
                // With open false the robe gets no collar or bib, because the waistcoat in the
                // next step closes over the breast.
                w.CrossedRobe(Ochre, Wine, Ink, 0.9f, 1, open: false);
                w.Waistcoat(Indigo * 0.9f, TownClothes.Gold);
                w.RoundCap(Ink, Wine * 1.5f);
                held = Tools.Ledger();
                size = 0.95f;
                break;
            case "stable master":
                w = new(Body(number, true, 0.1f, 0, HairStyle.Braid));
                w.PaddedCoat(Dyes.Of(0.50f, 0.22f, 0.15f), Indigo, Dyes.Of(0.50f, 0.38f, 0.26f), 5.4f);
                // Without a skirt colour PaddedCoat stops after the coat skirt and leaves the legs
                // and feet bare, so trousers and boots are added here. It also leaves the slot at
                // Legs, which the trousers rely on.
                w.Trousers(Stuff.Linen, Paints.Plain(Ink * 1.5f), 0.13f, 0.2f);
                w.On(Slot.Feet).Boots(Stuff.Hide, Paints.Boots(TownClothes.Hide, Indigo, TownClothes.Gold, 0), 5.3f, 0.08f, 0.16f, 0.06f);
                w.FurCap(Paints.Plain(Indigo, 6), Dyes.Of(0.50f, 0.38f, 0.26f));
                held = Tools.Fork();
                break;
            case "guard":
                // Armour.Set hands back a Wear already dressed, so no garments are put on here.
                w = Armour.Set(true, Kind.Heavy, Body(number, false, 0.25f, 0.12f, HairStyle.Bald), 0);
                held = Arsenal.Make(true, "spear", 0);
                size = 1.02f;
                break;
            case "commander":
                w = Armour.Set(true, Kind.Heavy, Body(number, false, 0.7f, 0.3f, HairStyle.Topknot, 1.4f), 2);
                held = Arsenal.Make(true, "tblade", 2);
                size = 1.05f;
                break;
            case "ferryman":
                w = new(Body(number, false, 0.7f, -0.45f, HairStyle.Bald, 1)) { BareArms = true };
                // The last argument, shod, is false: Jacket returns before the foot wraps and
                // shoes, and he goes barefoot.
                w.Jacket(Dyes.Of(0.42f, 0.46f, 0.44f), Ink * 1.5f, Dyes.Of(0.34f, 0.30f, 0.24f), 1.3f, false);
                w.StrawHat(true);
                held = Tools.Oar();
                stoop = 4;
                break;
            case "guild master":
                w = new(Body(number, false, 0.55f, 0.3f, HairStyle.Bald, 1.5f));
                w.CrossedRobe(Wine, Ink, Ink * 1.2f, 1.3f, 2);
                w.Buckle(TownClothes.Gold, 0.36f, 11.45f, 0.46f, true);
                // CrossedRobe ends on Slot.Feet, so the slot is turned to the head before the cap
                // is made. RoundCap and Headband do this themselves.
                w.On(Slot.Head);
                WideSleeves.ScholarCap(w, new(Wine, Cream, Wine, TownClothes.Gold, Ink), 1);
                held = Tools.Scroll();
                size = 1.03f;
                break;
            case "innkeeper":
                w = new(Body(number, true, 0.35f, 0.35f, HairStyle.Bun) with { Ornament = TownClothes.Gold });
                w.HighSkirt(Cream, Jade, Wine, 0.35f);
                // Cut from the same pattern as the high skirt but pushed out 0.42 instead of 0.27,
                // so that it lies over it.
                w.HighApron(Paints.Hanging(TownClothes.Linen, Wine, TownClothes.Gold, 0, 256, 256, 0.1f, 9));
                held = Tools.Jug();
                size = 0.94f;
                break;
            case "grandmother":
                w = new(Body(number, true, 1, -0.2f, HairStyle.Bun) with { Ornament = Jade * 1.5f });
                // The last colour asks for a long skirt, and PaddedCoat then adds leggings and
                // boots as well.
                w.PaddedCoat(Plum, Ink * 1.3f, Cream * 0.85f, 7.2f, Ink * 1.7f);
                held = Tools.Cane();
                size = 0.88f;
                stoop = 13;
                break;
            case "flower girl":
                w = new(Body(number, true, 0, -0.2f, HairStyle.TwinBuns));
                w.HighSkirt(Cream, Rose, Jade, 0.9f, 1);
                held = Tools.Basket(1, Dyes.Of(0.92f, 0.62f, 0.66f));
                size = 0.95f;
                break;
            default:
                w = new(Body(number, false, 0.05f, -0.35f, HairStyle.Bald));
                w.CrossedRobe(Cream, Indigo, Indigo, 1);
                w.On(Slot.Head);
                WideSleeves.ScholarCap(w, new(Indigo, Cream, Indigo, TownClothes.Linen, Ink), 0);
                held = Tools.Scroll();
                break;
        }
        return new(role, Person.Fixed(w), held, size, stoop);
    }

    /// <summary>Sex, age, build, cut, colours, hat and load all follow from the number.</summary>
    public static Citizen Anybody(int number)
    {
        // The same number gives the same person. Each Chance, Dye and Next moves this one
        // generator on, so adding, removing or reordering a draw changes what is drawn after it.
        var r = new Random(number * 104729 + 7);
        bool Chance(double p) => r.NextDouble() < p;
        Vector3 Dye() => Silks[r.Next(Silks.Length)] * (0.9f + 0.25f * r.NextSingle());
        bool female = Chance(0.5), works = Chance(0.5);
        // The product of two draws makes young people common: age runs from 0.05 to 1.05 with a
        // mean of 0.3. Weight runs from -0.7 to 0.6.
        float age = r.NextSingle() * r.NextSingle() + 0.05f, weight = r.NextSingle() * 1.3f - 0.7f;
        Vector3 main = Dye(), second = Dye(), dark = Chance(0.5) ? Ink * 1.2f : Indigo;
        HairStyle[] styles = female ? [HairStyle.Long, HairStyle.TwinBuns, HairStyle.Bun, HairStyle.Braid]
            : [HairStyle.Topknot, HairStyle.Tied, HairStyle.Topknot, HairStyle.Cropped];
        // Both lists must hold four styles for Next(4). Topknot stands twice, so half the men wear
        // one. Beards begin above age 0.3: at 0.5 the value is 1.1.
        var shape = Body(number, female, age, weight, styles[r.Next(4)], !female && age > 0.3f ? 0.5f + 1.2f * age : 0);
        if (shape.Style is HairStyle.Long or HairStyle.Bun) shape = shape with { Ornament = Chance(0.5) ? TownClothes.Gold : Jade * 1.5f };
        var w = new Wear(shape);
        if (female)
        {
            // A quarter of the women wear the padded coat, with main as the skirt below it. In a
            // high skirt, those who work get narrow sleeves and plain silk.
            if (works && Chance(0.5)) w.PaddedCoat(second, dark, Cream * 0.7f, 7.4f, main);
            else w.HighSkirt(Chance(0.5) ? Cream : second * 1.2f, main, works ? dark : second * 0.8f, works ? 0.3f : 0.9f, works ? 0 : r.Next(3));
        }
        else if (works && age < 0.6f)
        {
            // Has to be set before the jacket, whose sleeve length depends on it: 1.6 for bare
            // arms, otherwise 3.35.
            w.BareArms = Chance(0.5);
            w.Jacket(main, dark, second * 0.6f, w.BareArms ? 1.6f : 3.35f);
            if (Chance(0.5)) w.StrawHat(true);
            else if (shape.Style != HairStyle.Cropped) w.Headband(second);
        }
        else
        {
            // Drawn before the robe, which must know whether a waistcoat will cover it. Men who
            // work also come here from age 0.6 on.
            bool covered = Chance(0.4);
            w.CrossedRobe(main, dark, second * 0.7f, 0.7f + 0.5f * r.NextSingle(), r.Next(3), !covered);
            if (covered) w.Waistcoat(dark, TownClothes.Gold);
            if (Chance(0.5)) w.RoundCap(Ink, second * 1.3f);
        }
        // Passing gets the same generator and Dye, so its draws carry on the sequence of this
        // number.
        return Passing(w, r, age, Dye);
    }
}
