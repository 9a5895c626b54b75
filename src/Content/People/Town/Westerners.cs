/*
 * Builds the inhabitants of the western half, either by trade or from a number alone. Make has a
 * fixed outfit for each trade, and there the number changes face and, where the trade sets none,
 * size. Anybody draws everything from one Random seeded with the number, so the same number gives
 * the same person. Both create a Wear around a BodyShape and dress it from the inside out with the
 * methods of TownClothes and TownHats. Make then wraps it in a Citizen itself, while Anybody
 * leaves that to Townsfolk.Passing.
 */
using static Humans.Townsfolk;

namespace Humans;

/// <summary>The people of the western towns: laced tunics and bodices, aprons, boots, feathers on the hat.</summary>
static class Westerners
{
    /// <summary>What the townspeople dye their wool with.</summary>
    static readonly Vector3[] Wools =
    [
        Dyes.Of(0.38f, 0.16f, 0.13f), Dyes.Of(0.18f, 0.29f, 0.36f), Dyes.Of(0.30f, 0.33f, 0.20f), Dyes.Of(0.45f, 0.33f, 0.20f),
        Dyes.Of(0.30f, 0.20f, 0.30f), Dyes.Of(0.50f, 0.40f, 0.24f), Dyes.Of(0.24f, 0.26f, 0.30f), Dyes.Of(0.16f, 0.32f, 0.29f)
    ];

    /// <summary>
    /// Hides the method of the same name from Townsfolk and fixes east to false, so no face here
    /// can be made with the eastern setting by mistake.
    /// </summary>
    static BodyShape Body(int number, bool female, float age, float weight, HairStyle style, float beard = 0) =>
        Townsfolk.Body(number, female, false, age, weight, style, beard);

    public static Citizen Make(string role, int number)
    {
        Wear w;
        Thing held;
        // The default size runs from 0.97 to 1.02. Number 1 gives 37 % 10 = 7 and so about 1.009;
        // ten successive numbers from 0 up give ten different sizes. Trades that assign size below
        // discard this.
        float size = 0.97f + 0.05f * ((number * 37 % 10) / 9f), stoop = 0;
        switch (role)
        {
            case "smith":
                w = new(Body(number, false, 0.45f, 0.55f, HairStyle.Bald, 0.45f)) { BareArms = true };
                w.Tunic(TownClothes.Linen * 0.75f, TownClothes.Hide, 7.6f, 1.25f);
                // Must follow the tunic, since Apron takes away the tunic's laces. Its hem at 5.2
                // hangs below the tunic's at 7.6.
                w.Apron(Stuff.Hide, Paints.Leather(TownClothes.Hide * 0.9f, TownClothes.Gold, 0), 5.2f);
                w.On(Slot.Hands).Bracers(Stuff.Hide, Paints.Leather(TownClothes.Hide, TownClothes.Gold, 0, 128), TownClothes.Hide * 0.8f,
                    TownClothes.Hide * 0.8f);
                held = Tools.Hammer();
                size = 1.03f;
                break;
            case "apothecary":
                w = new(Body(number, false, 0.98f, -0.55f, HairStyle.Bald, 1.7f));
                // No lapels, because the shawl on the next line lies over the neck. The merchant
                // and the guild master leave them out in the same way for their fur.
                w.Robe(Dyes.Of(0.34f, 0.38f, 0.34f), TownClothes.Linen, Dyes.Of(0.18f, 0.20f, 0.20f), true, collar: false);
                w.On(Slot.Shoulder).Mantle("shawl", Stuff.Linen, Paints.Plain(Dyes.Of(0.26f, 0.20f, 0.16f), 24), 0.7f, 0.05f, 0, 0, 0, 0.05f);
                w.Beret(Dyes.Of(0.26f, 0.20f, 0.16f));
                held = Tools.Cane();
                stoop = 11;
                size = 0.95f;
                break;
            case "merchant":
                w = new(Body(number, false, 0.4f, 0.95f, HairStyle.Bald, 0.25f));
                w.Robe(Dyes.Of(0.46f, 0.14f, 0.16f), Dyes.Of(0.24f, 0.26f, 0.40f), Dyes.Of(0.72f, 0.52f, 0.22f), false, 2, false);
                w.On(Slot.Shoulder).Mantle("fur collar", Stuff.Fur, Paints.Fur(Dyes.Of(0.46f, 0.34f, 0.24f)), 0.62f, 0.04f, 0, 0, 0, 0.06f);
                w.Turban(Dyes.Of(0.88f, 0.82f, 0.70f), Dyes.Of(0.20f, 0.50f, 0.42f));
                held = Tools.Ledger();
                size = 0.98f;
                break;
            case "stable master":
                w = new(Body(number, true, 0.3f, 0.1f, HairStyle.Braid)) { BareArms = true };
                w.Tunic(TownClothes.Linen, Dyes.Of(0.30f, 0.33f, 0.22f), 8.4f, 2.3f);
                // Goes over the tunic: the vest has no sleeves of its own and its wider push keeps
                // it outside the linen.
                w.Vest(TownClothes.Hide * 1.2f);
                w.StrawHat(false);
                held = Tools.Fork();
                break;
            case "guard":
                // Armour.Set returns a complete Wear, so guard and commander add no clothes and
                // need just something to hold.
                w = Armour.Set(false, Kind.Heavy, Body(number, false, 0.25f, 0.12f, HairStyle.Bald), 0);
                held = Tools.Halberd();
                size = 1.02f;
                break;
            case "commander":
                w = Armour.Set(false, Kind.Heavy, Body(number, false, 0.65f, 0.3f, HairStyle.Short, 0.6f), 2);
                held = Tools.Halberd();
                size = 1.05f;
                break;
            case "ferryman":
                w = new(Body(number, false, 0.62f, -0.35f, HairStyle.Bald, 0.35f)) { BareArms = true };
                // The final false means barefoot, with trousers that end higher up the leg.
                w.Tunic(Dyes.Of(0.28f, 0.33f, 0.38f), Dyes.Of(0.55f, 0.46f, 0.30f), 8.3f, 1.6f, false);
                w.StrawHat(false);
                held = Tools.Oar();
                stoop = 4;
                break;
            case "guild master":
                w = new(Body(number, false, 0.6f, 0.35f, HairStyle.Short, 0.7f));
                w.Robe(Dyes.Of(0.16f, 0.20f, 0.34f), Dyes.Of(0.40f, 0.10f, 0.12f), TownClothes.Gold * 0.9f, false, 1, false);
                w.On(Slot.Shoulder).Mantle("ermine", Stuff.Fur, Paints.Fur(Dyes.Of(0.86f, 0.83f, 0.78f)), 0.62f, 0.04f, 0, 0, 0, 0.10f);
                w.Chain(TownClothes.Gold);
                w.Beret(Dyes.Of(0.40f, 0.10f, 0.12f));
                held = Tools.Scroll();
                size = 1.04f;
                break;
            case "innkeeper":
                w = new(Body(number, true, 0.42f, 0.7f, HairStyle.Tied)) { BareArms = true };
                // A sleeve of 2.4 is below Gown's limit of 3 and stays short, which is why
                // BareArms is set on the Wear. The gowns with 3.35 further down get full sleeves
                // and leave it unset.
                w.Gown(Dyes.Of(0.44f, 0.20f, 0.15f), TownClothes.Linen, Dyes.Of(0.24f, 0.28f, 0.22f), 2.4f);
                w.Apron(Stuff.Linen, Paints.Hanging(TownClothes.Linen, Dyes.Of(0.5f, 0.2f, 0.16f), TownClothes.Gold, 0, 256, 256, 0.1f, 9), 3.4f);
                w.Headscarf(TownClothes.Linen);
                held = Tools.Jug();
                size = 0.96f;
                break;
            case "grandmother":
                w = new(Body(number, true, 1, -0.25f, HairStyle.Bun));
                w.Gown(Dyes.Of(0.30f, 0.26f, 0.32f), Dyes.Of(0.56f, 0.50f, 0.44f), Dyes.Of(0.36f, 0.28f, 0.24f), 3.35f);
                w.On(Slot.Shoulder).Mantle("shawl", Stuff.Linen, Paints.Hanging(Dyes.Of(0.48f, 0.24f, 0.20f), Dyes.Of(0.24f, 0.18f, 0.22f),
                    TownClothes.Gold, 1, 1024, 256, 0.24f, 26), 0.95f, 0.07f, 14, 0.2f, 0, 0.05f);
                held = Tools.Cane();
                size = 0.89f;
                stoop = 13;
                break;
            case "flower girl":
                // The ornament is set on a copy of the finished shape, since Body has no parameter
                // for it.
                w = new(Body(number, true, 0, -0.1f, HairStyle.Braid) with { Ornament = Dyes.Of(0.86f, 0.50f, 0.52f) });
                w.Gown(Dyes.Of(0.24f, 0.40f, 0.38f), Dyes.Of(0.90f, 0.82f, 0.72f), Dyes.Of(0.60f, 0.24f, 0.24f), 3.35f, 1);
                held = Tools.Basket(1, Dyes.Of(0.85f, 0.45f, 0.42f));
                size = 0.97f;
                break;
            // Serves the scribe, who has no case of his own, and also any unknown role: that gives
            // no error but a scribe's figure with the unknown name in Role.
            default:
                w = new(Body(number, false, 0.05f, -0.3f, HairStyle.Swept));
                w.Tunic(Dyes.Of(0.20f, 0.32f, 0.34f), Dyes.Of(0.60f, 0.45f, 0.24f), 7.2f, 3.35f);
                w.On(Slot.Shoulder).Mantle("cape", Stuff.Linen, Paints.Hanging(Dyes.Of(0.44f, 0.16f, 0.12f), Dyes.Of(0.2f, 0.12f, 0.1f),
                    TownClothes.Gold, 0, 1024, 256, 0.16f, 26), 0.85f, 0.05f, 0, 0, 0, 0.05f);
                held = Tools.Scroll();
                break;
        }
        return new(role, Person.Fixed(w), held, size, stoop);
    }

    /// <summary>Sex, age, build, cut, colours, hat and load all follow from the number.</summary>
    public static Citizen Anybody(int number)
    {
        // Everything below draws from this one sequence. Adding, removing or moving a single draw
        // changes all later choices for the same number, and so the look of existing people.
        var r = new Random(number * 104729 + 7);
        // Uses up one draw per call. Behind && or ?: it is called just when that side is reached,
        // so men and women go through the sequence differently.
        bool Chance(double p) => r.NextDouble() < p;
        // Two draws: one of the wools, then a brightness from 0.85 to 1.25.
        Vector3 Dye() => Wools[r.Next(Wools.Length)] * (0.85f + 0.4f * r.NextSingle());
        Vector3 Pale() => TownClothes.Linen * (0.78f + 0.24f * r.NextSingle());
        bool female = Chance(0.5);
        // The product of two draws favours the young: age averages about 0.3 within 0.05 to 1.05.
        // Weight runs evenly from -0.6 to 0.9.
        float age = r.NextSingle() * r.NextSingle() + 0.05f, weight = r.NextSingle() * 1.5f - 0.6f;
        Vector3 main = Dye(), second = Dye(), pale = Pale();
        HairStyle[] styles = female ? [HairStyle.Long, HairStyle.Tied, HairStyle.Bun, HairStyle.Braid]
            : [HairStyle.Short, HairStyle.Swept, HairStyle.Tied, HairStyle.Bald];
        // The 4 is the length of both lists above; a style added to one of them would not be
        // reached without changing it.
        var style = styles[r.Next(4)];
        // Four men in ten get a beard, whose possible length grows with age: at 0.5 it lies
        // between 0.25 and 1.05. Women get 0 without any draw.
        var w = new Wear(Body(number, female, age, weight, style, !female && Chance(0.4) ? 0.25f + r.NextSingle() * (0.3f + age) : 0));
        if (female)
        {
            // One draw decides both BareArms and the sleeve length, so that skin is asked for
            // exactly when the sleeve is short.
            bool bare = Chance(0.5);
            w.BareArms = bare;
            w.Gown(main, pale, second, bare ? 2.3f : 3.35f, r.Next(3));
            if (Chance(0.35)) w.Apron(Stuff.Linen, Paints.Hanging(pale, second, TownClothes.Gold, 0, 256, 256, 0.1f, 9), 3.4f);
        }
        else if (age > 0.5f) w.Robe(main, second, pale * 0.7f, Chance(0.6), r.Next(3), false);
        else
        {
            bool bare = Chance(0.6);
            w.BareArms = bare;
            // Two in five wear undyed linen instead of the main colour. The hem falls between 7
            // and 8.4.
            w.Tunic(Chance(0.4) ? pale : main, second, 7 + 1.4f * r.NextSingle(), bare ? 2.3f : 3.35f);
            if (Chance(0.5)) w.Vest(Chance(0.5) ? TownClothes.Hide * 1.2f : Dye());
        }
        // About a third wear a shawl, and it is added after the clothes of either sex.
        if (Chance(0.35))
            w.On(Slot.Shoulder).Mantle("shawl", Stuff.Linen, Paints.Hanging(Dye(), second, TownClothes.Gold, r.Next(2), 1024, 256, 0.2f, 26),
                0.55f + 0.4f * r.NextSingle(), 0.06f, Chance(0.3) ? 12 : 0, 0.2f, 0, 0.05f);
        // A woman gets a headscarf or nothing, as the second branch is closed to her.
        if (female && Chance(0.3)) w.Headscarf(Chance(0.5) ? Pale() : Dye());
        else if (!female && Chance(0.55))
        {
            // Of the men with a hat, one in four wears straw, two in four a beret and one in four
            // a turban.
            int hat = r.Next(4);
            if (hat == 0) w.StrawHat(false);
            else if (hat < 3) w.Beret(Dye());
            else w.Turban(Pale(), Dye());
        }
        // Passing goes on with the same Random and Dye, so the load and the size also depend on
        // every draw made above.
        return Passing(w, r, age, Dye);
    }
}
