/*
 * Dresses a body in the suit of one trade, from collar to boots. Make creates the Wear and hands
 * it to the method of that trade, which first picks its colours and then adds pieces slot by slot,
 * inner and outer layers kept apart by their push. The slot set by On holds for all that follows,
 * so moving a call can move its piece to another slot. The finer version overrides the colours of
 * east and west, while cuts that ask for east still differ.
 */
namespace Humans;

public enum Job { Thief, Hunter, Trader }

/// <summary>
/// Suits of the three trades, worn as one piece instead of armour. One knows them from afar: the thief by hood and scarf, the hunter by fur, cape
/// and badge, the trader by sash, purses and cap.
/// </summary>
public static class JobSuits
{
    static readonly Vector3 Tan = Dyes.Of(0.25f, 0.16f, 0.11f), Night = Dyes.Of(0.13f, 0.13f, 0.17f), Wine = Dyes.Of(0.40f, 0.09f, 0.11f),
        Forest = Dyes.Of(0.17f, 0.27f, 0.18f), Sand = Dyes.Of(0.76f, 0.64f, 0.44f), Sea = Dyes.Of(0.13f, 0.31f, 0.40f);

    /// <summary>Rings of a sleeve down to the bracer, as close at the shoulder as those of the arm below: it must bend alike.</summary>
    static readonly float[] Short = [0.25f, 1, 1.75f, .. CoatCut.Elbow];

    /// <param name="isFiner">That of captains, and of members who have risen.</param>
    public static Wear Make(Job job, bool east, BodyShape shape, bool isFiner = false)
    {
        var w = new Wear(shape) { KeepsArms = job == Job.Trader };
        // What is neither thief nor hunter is dressed as a trader, so a new trade needs its own
        // case here, and a look at KeepsArms above.
        Action<Wear, bool, bool> dress = job switch { Job.Thief => Thief, Job.Hunter => Hunter, _ => Trader };
        dress(w, east, isFiner);
        return w;
    }

    static void Thief(Wear w, bool east, bool isFiner)
    {
        var cloth = isFiner ? Dyes.Of(0.11f, 0.10f, 0.12f) : east ? Night : Dyes.Of(0.19f, 0.15f, 0.14f);
        var mark = isFiner ? Dyes.Of(0.46f, 0.07f, 0.09f) : east ? Wine : Dyes.Of(0.30f, 0.24f, 0.36f);
        var iron = isFiner ? Dyes.Gilt : Dyes.Of(0.46f, 0.46f, 0.50f);
        w.On(Slot.Chest).Upper("jacket", new CoatCut
        {
            FirstRow = 1, Push = 0.22f, Neck = 0, Sleeve = Short, SleevePush = _ => 0.2f, Hem = 0.06f, Piping = 0.02f
        }, Stuff.Linen, Paints.Coat(f =>
        {
            f.Ground(cloth * 1.25f, cloth * 0.85f).Weave(cloth, 0.12f).Folds(20, 0.2f, 0.8f, cloth, 0.4f, 0.015f).Patch(0, 0.86f, 1, 1, mark);
            if (east) f.Quilt(0.17f, 0.52f, 26, 5, cloth, mark);
            else f.Seam(0.2f, 0.15f, 0.2f, 0.9f, cloth).Seam(0.8f, 0.15f, 0.8f, 0.9f, cloth);
        }, f => f.Ground(cloth, cloth * 1.1f).Weave(cloth, 0.12f).Folds(14, 0, 0.95f, cloth, 0.45f, 0.02f).Patch(0, 0.40f, 1, 0.46f, mark)
            .Patch(0, 0.52f, 1, 0.55f, mark)));
        // With the sides mirrored the two straps cross on breast and back; each runs from about
        // 15.1 at its shoulder to 11.1 at the other hip.
        w.Strap(Tan, iron, 1);
        w.Strap(Tan, iron, -1);
        w.Belt(Stuff.Hide, Paints.Strap(Tan, iron, 1));
        w.Buckle(iron, 0.26f);
        w.Collar("scarf", Stuff.Linen, Paints.Plain(mark, 20), 14.9f, 15.75f, 0.17f, 0.18f, 0.10f);
        // Two ends down the back, where z is positive. The factors spread them as they fall: x
        // goes from -0.25 to -0.65 and from 0.35 to 0.91.
        w.Plume("scarf ends", new[] { -0.25f, 0.35f }.Select(x => new Vector3[] { new(x, 15.2f, 0.95f), new(x * 1.6f, 14.6f, 1.5f),
            new(x * 2.2f, 13.3f, 1.75f), new(x * 2.6f, 11.8f, 1.6f) }), 0.55f, 0.07f, Stuff.Linen, mark, Vector3.UnitZ, 1, null, Joint.Chest);
        if (isFiner)
        {
            w.On(Slot.Shoulder).Mantle("feathers", Stuff.Fur, Paints.Fur(cloth * 1.7f), 0.60f, 0.06f, 20, 0.30f, 0, 0.10f);
            // Back to the chest slot after the feathers. The hunter's cape has no such call and
            // stays with the fur in the shoulder slot.
            w.On(Slot.Chest).Cape(Stuff.Linen, Paints.Hanging(cloth * 1.3f, mark, iron, 2, 512, 512, 0.08f, 14), 6.2f, 0.8f);
        }
        w.On(Slot.Hands).Bracers(Stuff.Hide, Paints.Leather(Tan, iron, 1), cloth, Tan, 3.1f, 0.15f, 0.04f);
        w.On(Slot.Legs).Trousers(Stuff.Linen, Paints.Plain(cloth * 1.1f, 18), east ? 0.20f : 0.12f, east ? 0.24f : 0.05f);
        // Each panel has a start, a width and a hem. They run from 24 to 90 and 270 to 336 in
        // front, and from 112 to 172 and 188 to 248 behind: the same left and right, with 48
        // degrees open in front and 16 at the back. Change them in pairs.
        w.Panels("tails", [(24, 66, 7.4f), (270, 66, 7.4f), (112, 60, 6.4f), (188, 60, 6.4f)], Stuff.Linen,
            Paints.Hanging(cloth * 1.1f, mark, iron, 1, 256, 256, 0.12f, 6), 0.34f, 0, 5, 0.7f);
        w.On(Slot.Feet).Boots(Stuff.Hide, Paints.Boots(Tan * 0.9f, mark * 0.8f, iron, 0), 5.6f, 0, 0.14f, east ? 0.02f : 0);
        w.Greaves("shin guards", 4.9f, 2.0f, 0.18f, Stuff.Hide, Paints.Leather(Tan * 1.2f, iron, 1), 80, 0.03f);
        // The first function gives the edge by angle from the front: 30 over the brow, 24 at 30
        // degrees, then steeply down past -16 at 48 to free the face, and a level -38 from 66 on.
        // The second lets the hood stand out further behind, most around 180 degrees and height
        // 35.
        w.On(Slot.Head).Cap("hood", a => a < 66 ? 30 - 6 * Soft.Step(0, 30, a) - 80 * Soft.Step(30, 66, a) : -38,
            (a, h) => 0.20f + 0.34f * Curve.Bell((a - 180) / 50) * Curve.Bell((h - 35) / 30), Stuff.Linen,
            Paints.Sheet(f => f.Ground(cloth * 1.25f, cloth * 0.9f).Weave(cloth, 0.12f).Folds(16, 0, 0.9f, cloth, 0.35f, 0.02f)), 8, 0.12f, a =>
        {
            float r = a * MathF.PI / 180, s = MathF.Sin(r), c = -MathF.Cos(r);
            // No points in front, where the face is open. Elsewhere three more carry the cloth
            // down to 15.05 and outwards, which overlaps the height of the scarf (14.9 to 15.75).
            return a < 61 ? [] : [
                new(s * 0.93f, 16.05f, c * 0.95f + 0.16f), new(s * 0.96f, 15.5f, c * 0.86f + 0.14f), new(s * 1.25f, 15.05f, c * 1.0f + 0.12f)
            ];
        }, mark);
    }

    static void Hunter(Wear w, bool east, bool isFiner)
    {
        var cloth = isFiner ? Dyes.Of(0.15f, 0.22f, 0.36f) : east ? Forest : Dyes.Of(0.30f, 0.26f, 0.18f);
        var trim = isFiner ? Dyes.Of(0.74f, 0.70f, 0.62f) : east ? Dyes.Of(0.60f, 0.48f, 0.28f) : Dyes.Of(0.42f, 0.12f, 0.10f);
        var fur = isFiner ? Dyes.Of(0.76f, 0.74f, 0.72f) : Dyes.Of(0.48f, 0.34f, 0.22f);
        var gold = isFiner ? Dyes.Gilt : Dyes.Brass * 1.15f;
        w.On(Slot.Chest).Upper("coat", new CoatCut
        {
            FirstRow = 1, Push = 0.25f, Neck = 0, Sleeve = Short, SleevePush = _ => 0.22f, Hem = 0.08f, Piping = 0.03f
        }, Stuff.Hide, Paints.Coat(f =>
        {
            f.Ground(cloth * 1.2f, cloth * 0.85f).Worn(cloth, 200).Patch(0, 0.1f, 0.05f, 1, trim * 0.8f).Patch(0.95f, 0.1f, 1, 1, trim * 0.8f);
            // Six rivets a side, just inside the trimmed edges, which end at 0.05 and 0.95.
            for (int i = 0; i < 6; i++) f.Rivet(0.07f, 0.25f + i * 0.10f, gold, 0.014f).Rivet(0.93f, 0.25f + i * 0.10f, gold, 0.014f);
            f.Clouds(3, 0.62f, 0.05f, Vector3.Lerp(cloth, gold, 0.6f), 0.8f, 0.5f);
        }, f => f.Ground(cloth, cloth).Worn(cloth, 120).Folds(10, 0, 0.9f, cloth, 0.35f, 0.018f).Border(0.86f, 0.99f, trim, gold, 10)));
        w.Belt(Stuff.Hide, Paints.Strap(Tan, gold, 2), 10.8f, 11.5f, 0.37f);
        w.Buckle(gold, 0.34f, 11.05f, 0.46f, true);
        w.Strap(Tan, gold, 1);
        w.Badge(gold, new(0.62f, 13.55f), 0.30f);
        w.On(Slot.Shoulder).Mantle("fur", Stuff.Fur, Paints.Fur(fur), isFiner ? 0.70f : 0.58f, 0.05f, 16, 0.14f, 0, 0.10f);
        w.Cape(Stuff.Linen, Paints.Hanging(isFiner ? cloth : trim, isFiner ? trim : cloth, gold, 2, 512, 512, 0.08f, 14),
            isFiner ? 3.0f : 4.2f, 0.92f);
        w.On(Slot.Hands).Bracers(Stuff.Hide, Paints.Leather(Tan * 1.2f, gold, 2), cloth * 1.4f, Tan, 3.1f, 0.17f, 0.08f);
        w.On(Slot.Legs).Trousers(Stuff.Linen, Paints.Plain(cloth * 0.7f), 0.13f, 0.12f, isUnderSkirt: true);
        // Runs from 12 to 348 degrees and leaves 24 open in front; the ends never meet, hence no
        // Wrap. HemRise rounds the corners only: it lifts the hem by 0.6 at the edges, to 6.9, but
        // by just 0.02 a quarter of the way round.
        w.Skirt("skirts", new SkirtCut
        {
            Top = 11.2f, Hem = 6.3f, Start = 12, Sweep = 336, Wrap = 0, HemRise = 0.6f, Push = 0.16f, Side = 0.75f, Front = 0.6f, Back = 0.75f,
            Fold = 0.13f, Rows = 6, Around = 34
        }, Stuff.Hide, Paints.Hanging(cloth, trim, gold, 1, 1024, 256, 0.14f, 26));
        w.On(Slot.Feet).Boots(Stuff.Hide, Paints.Boots(Tan, fur, gold, 1), 5.7f, 0.09f, 0.17f);
    }

    static void Trader(Wear w, bool east, bool isFiner)
    {
        var main = isFiner ? Dyes.Of(0.30f, 0.14f, 0.34f) : east ? Sea : Dyes.Of(0.44f, 0.12f, 0.13f);
        var under = isFiner ? Dyes.Of(0.80f, 0.62f, 0.30f) : east ? Sand : Dyes.Of(0.86f, 0.80f, 0.68f);
        var gold = Dyes.Gilt;
        var trim = east ? Dyes.Of(0.50f, 0.16f, 0.12f) : Dyes.Of(0.18f, 0.22f, 0.34f);
        // The sleeves go on past the elbow to 4.9 and widen from 0.21 to 0.36, because this suit
        // keeps the arms below it and has to hold them.
        w.On(Slot.Chest).Upper("coat", new CoatCut
        {
            FirstRow = 1, Push = 0.24f, Neck = 13.7f, SleevePush = at => 0.21f + 0.15f * Soft.Step(1.5f, 4.6f, at),
            Sag = at => (east ? 1.0f : 0.5f) * Soft.Step(2.4f, 5, at), Deep = 0.2f, Sleeve = [.. Short, 4.1f, 4.9f],
            Hem = 0.08f, Piping = 0.03f
        }, Stuff.Silk, Paints.Coat(f => f.Ground(main * 1.1f, main * 0.8f).Blossoms(22, 18, Vector3.Lerp(main, gold, 0.5f), 0.32f, 0.012f)
            .Weave(main, 0.08f).Folds(20, 0.2f, 0.8f, main, 0.3f, 0.014f), f => f.Ground(main * 0.9f, main * 1.05f).Weave(main, 0.08f)
            .Folds(12, 0.05f, 0.9f, main, 0.36f, 0.016f).Border(0.84f, 0.985f, trim, gold, 14)));
        w.Lapels("collar", Paints.Sheet(f => f.Ground(trim, trim).Border(0.04f, 0.96f, trim, gold, 3), 256, 64), 0.46f);
        // Lies at 0.11, beneath the coat (0.24) and the lapels. Its tip reaches down to 13.1,
        // below the neckline at 13.7, so its lower end stays hidden.
        w.Bib(under);
        w.Belt(Stuff.Silk, Paints.Plain(under, 8), 10.9f, 12.0f, 0.32f, 0.11f, 0);
        // Both hang on the left. Their tops come to 10.6 + 0.32 = 10.92, which just meets the
        // lower edge of the sash at 10.9.
        foreach (float a in new[] { 52f, 70 }) w.Purse(a, Tan * 1.3f);
        w.On(Slot.Hands).Bracers(Stuff.Silk, Paints.Sheet(f => f.Ground(trim, trim).Border(0.05f, 0.95f, trim, gold, 6), 128, 64), under, null,
            4.0f, 0.11f, 0.02f);
        w.On(Slot.Legs).Trousers(Stuff.Linen, Paints.Plain(main * 0.7f), 0.07f, 0.03f, isUnderSkirt: true);
        // Parted makes two sheets, from -23 to 203 and from 157 to 383 degrees, which overlap by
        // 46 in front and behind. Start and Sweep are worked out from Open, so setting them here
        // would do nothing. Falls lets the cloth follow the lap joints, and Knee gives it the room
        // this needs.
        w.Skirt("skirts", new SkirtCut
        {
            Top = 11.3f, Hem = east ? 2.6f : 4.4f, Parted = true, HemRise = 0.4f, Push = 0.16f, Side = 0.65f, Front = 0.6f, Back = 0.8f, Fold = 0.2f,
            Knee = 0.5f, Falls = true, Around = 40, Rows = 13
        }, Stuff.Silk, Paints.Hanging(main, trim, gold, 2, 1024, 512, 0.10f, 30, true));
        w.On(Slot.Feet).Boots(Stuff.Hide, Paints.Boots(Tan, trim, gold, 1), 5.2f, east ? 0 : 0.07f, 0.15f, east ? 0.08f : 0);
        if (isFiner) w.Turban(under, main);
        else if (east) w.Bun(main * 0.8f);
        else w.Beret(trim);
        w.FallFromUnderHat();
        // The turban goes without this stone; bun and beret get it.
        if (!isFiner) w.Jewel(gold, 34, 0.30f);
    }
}
