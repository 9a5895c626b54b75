/*
 * Dresses a stall according to what it sells. Offer fills one place on the counter, Beside the
 * ground at one end and Behind the back, each branching on the same Wares value and falling back
 * to Goods, or to nothing, where a trade has no piece of its own. The small builders below them
 * add arms, helmets, shields and flasks to the given part; weapons pass through Lean, which sets
 * them at a slant. Offer and Beside draw from the caller's Random, while Behind is fixed, so two
 * stalls of one trade have the same back.
 */
namespace World;

/// <summary>What a market stall sells.</summary>
public enum Wares { Food, Weapons, Armour, Potions }

// What lies on the stalls of smiths, armourers and apothecaries.
public static partial class Eastern
{
    /// <summary>
    /// Initialisers here should not read static fields declared in another part of this partial
    /// class, because C# leaves the order between such parts open.
    /// </summary>
    static readonly Vector3 Steel = Arms.Steel, Brass = Arms.Brass, Haft = Colour.Of(0x7A4E30);
    static readonly Vector3[] Fields = [Colour.Of(0xB8382C), Colour.Of(0x2C5FA0), Colour.Of(0x3F7A44)];
    static readonly Vector3[] Potions = [Colour.Of(0xE03A34), Colour.Of(0x3478E0), Colour.Of(0x46B858), Colour.Of(0xB458D8)];

    /// <summary>One ware on the counter, with the buyer at -z.</summary>
    static void Offer(Part m, Wares wares, Vector3 at, Random random)
    {
        // Armour takes a helmet two times in three; the third time it falls through to the last
        // branch, which asks Goods for cloth. Food passes null there and lets Goods choose.
        if (wares == Wares.Weapons)
        {
            m.Bar(Stuff.Wood, Haft, at + new Vector3(-3.7f, 4.4f, 1.3f), at + new Vector3(3.7f, 4.4f, 1.3f), 0.5f, 0.5f);
            foreach (float x in new[] { -1.8f, 1.8f })
                Blade(m, at + new Vector3(x, 0.2f, -1.6f), at + new Vector3(x * 1.2f, 7, 1.8f), random.Next(3));
        }
        else if (wares == Wares.Armour && random.Next(3) > 0) Helmet(m, at, random.Next(2) == 0 ? Steel : Brass);
        else if (wares == Wares.Potions)
            for (int i = 0; i < 3; i++)
                Flask(m, at + new Vector3(i * 2.3f - 2.3f, 0, i == 1 ? -2.2f : 0), Potions[random.Next(Potions.Length)], i == 1);
        else Goods(m, at, random, kind: wares == Wares.Armour ? Good.Cloth : null);
    }

    /// <summary>What stands on the ground beside the stall.</summary>
    static void Beside(Part m, Wares wares, Vector3 at, Random random)
    {
        if (wares == Wares.Weapons)
        {
            m.Lathe(Stuff.Wood, at, Haft * 1.2f, 9, 50, new(2.8f, 0), new(3.4f, 3), new(2.9f, 6.4f), new(2.5f, 6.4f), new(0, 5));
            for (int i = 0; i < 4; i++)
            {
                // Steps of 1.6 radians, about 92 degrees, spread the four spears around the
                // barrel. They lean outwards from radius 1 to 2.6 and cross the mouth at about
                // 1.6, well inside its 2.5.
                var (sin, cos) = MathF.SinCos(i * 1.6f + 0.5f);
                Lean(m, Arms.Spear(14 + i % 2 * 2), at + new Vector3(cos, 1, sin), at + new Vector3(cos * 2.6f, 15, sin * 2.6f));
            }
        }
        else if (wares == Wares.Armour)
        {
            m.Lathe(Stuff.Wood, at, Haft, 7, 40, new(2.6f, 0), new(2.6f, 0.6f), new(0.5f, 0.8f), new(0.5f, 6.4f));
            m.Lathe(Stuff.Gold, at, Steel, 10, 60, new(2.9f, 5.6f), new(2.2f, 7.6f), new(2.9f, 10.4f), new(2.7f, 12), new(1, 12.8f),
                new(0.9f, 13.6f));
            m.Lathe(Stuff.Wood, at, Haft * 0.8f, 10, 60, new(2.5f, 7.2f), new(2.55f, 7.3f), new(2.5f, 8));
            foreach (int x in new[] { -1, 1 })
                m.Add(Stuff.Gold, Shapes.Lump(at + new Vector3(x * 3, 11.4f, 0), new(1.5f, 1.3f, 1.7f), 7, 4, 0, 1, Brass), 70);
            // The neck below ends at 13.6, so a helmet set at 13.2 hides its open end.
            Helmet(m, at + new Vector3(0, 13.2f, 0), Steel);
        }
        else Goods(m, at, random, 1.5f, wares == Wares.Potions ? Good.Jar : null);
    }

    /// <summary>Shields on the wall of a smith or armourer, bottles on an apothecary's shelf.</summary>
    static void Behind(Part m, Wares wares, float half, float z)
    {
        if (wares == Wares.Food) return;
        // The bar is 0.6 high around y 16, so its top is at 16.3, where the flasks stand. For
        // potions it is widened into a shelf.
        m.Bar(Stuff.Wood, Haft * 1.3f, new(-half, 16, z), new(half, 16, z), wares == Wares.Potions ? 3 : 0.7f, 0.6f);
        for (int i = 0; i < 7; i++)
        {
            // Seven places spread evenly about the middle, from -15.8 to 15.8 for a half-width of
            // 19. Smiths and armourers get shields at even places; at 1, 3 and 5 a smith also gets
            // i / 2 = 0, 1, 2: sword, axe, sabre.
            float x = (i - 3) * half / 3.6f;
            if (wares == Wares.Potions) Flask(m, new(x, 16.3f, z), Potions[i % Potions.Length], i % 3 == 0);
            else if (i % 2 == 0) Shield(m, new(x, 15.4f, z - 0.9f), Fields[i / 2 % Fields.Length]);
            else if (wares == Wares.Weapons) Blade(m, new(x, 19.4f, z - 0.8f), new(x, 11.6f, z - 0.8f), i / 2);
        }
    }

    /// <summary>A sword, an axe or a sabre, laid from its tip towards a place beyond the grip.</summary>
    static void Blade(Part m, Vector3 tip, Vector3 end, int kind) =>
        Lean(m, kind switch { 0 => Arms.Sword(), 1 => Arms.Axe(), _ => Arms.Sabre() }, tip, end);

    static void Lean(Part m, Part weapon, Vector3 foot, Vector3 towards)
    {
        // Only the direction towards the second point counts; the weapon keeps its own length
        // however far away that point is.
        var up = Vector3.Normalize(towards - foot);
        // The weapon's own y axis goes along up, and its x axis stays as near to the world's x as
        // the slant allows, so it does not twist. A weapon laid exactly along x would make the
        // cross product zero and the matrix useless.
        m.Join(weapon, Matrix4x4.CreateWorld(foot, Vector3.Cross(up, Vector3.UnitX), up));
    }

    static void Helmet(Part m, Vector3 at, Vector3 metal)
    {
        m.Lathe(Stuff.Gold, at, metal, 10, 60, new(2.3f, 0), new(2.1f, 0.5f), new(2, 1.8f), new(1.3f, 3.2f), new(0.2f, 3.8f), new(0, 4.6f));
        m.Lathe(Stuff.Gold, at, metal * 0.7f, 10, 30, new(2.3f, 0), new(2.5f, 0.1f), new(2.2f, 0.7f));
    }

    static void Shield(Part m, Vector3 at, Vector3 field)
    {
        var shield = new Part();
        shield.Lathe(Stuff.Plain, Vector3.Zero, field, 12, 50, new(2.7f, 0), new(2, 0.5f), new(0.8f, 0.7f));
        shield.Lathe(Stuff.Wood, Vector3.Zero, Haft, 12, 50, new(0, -0.1f), new(3, -0.1f));
        shield.Lathe(Stuff.Gold, Vector3.Zero, Steel, 12, 50, new(3, -0.1f), new(3, 0.2f), new(2.6f, 0.2f));
        shield.Lathe(Stuff.Gold, Vector3.Zero, Brass, 8, 60, new(0.9f, 0.6f), new(0.6f, 1.1f), new(0, 1.3f));
        // The shield is turned on the lathe lying flat; the rotation brings its boss from +y to
        // -z, towards the buyer. It must come before the translation, or the place itself would be
        // turned as well.
        m.Join(shield, Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(at));
    }

    static void Flask(Part m, Vector3 at, Vector3 colour, bool isTall)
    {
        float r = isTall ? 0.75f : 1.05f, high = isTall ? 2.6f : 1.9f;
        m.Lathe(Stuff.Jade, at, colour, 8, 70, new(r * 0.8f, 0), new(r, 0.4f), new(r, high * 0.6f), new(0.36f, high), new(0.36f, high + 0.8f));
        // The cork is wider than the neck (0.42 against 0.36) and starts 0.2 below its end, so it
        // covers the open top.
        m.Lathe(Stuff.Plain, at, Colour.Of(0xB98A58), 6, 40, new(0.42f, high + 0.6f), new(0.42f, high + 1.2f), new(0, high + 1.2f));
    }
}
