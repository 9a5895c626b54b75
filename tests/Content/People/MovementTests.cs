using Humans;

namespace Content.Tests;

public sealed class MovementTests
{
    const float Grazes = -0.24f;

    /// <summary>In everything that somebody does with a weapon it stays beside the body.</summary>
    [Theory]
    [InlineData(true, "sword", "sword")]
    [InlineData(true, "sword", "blade")]
    [InlineData(true, "spear", "spear")]
    [InlineData(true, "spear", "tblade")]
    [InlineData(true, "bow", "bow")]
    [InlineData(false, "onehand_sword", "sword")]
    [InlineData(false, "twohand_sword", "tsword")]
    [InlineData(false, "dual_axe", "axe_r", "axe_l")]
    [InlineData(false, "dagger", "dagger_r", "dagger_l")]
    [InlineData(false, "onehand_staff", "darkstaff")]
    [InlineData(false, "twohand_staff", "tstaff")]
    [InlineData(false, "harf", "harp")]
    public void NoWeaponPassesThroughItsHolder(bool east, string group, params string[] kinds)
    {
        var weapons = kinds.Select(kind => Arsenal.Make(east, kind, 2)).ToArray();
        var actions = Moves.Actions(east).ToLookup(a => a.Group);
        int[] own = [.. actions[group].Select(a => a.Id)];
        // The rest of the default group are blows of swords, and a merchant whose weapon is put away.
        var shared = actions["default"].Where(a => !own.Contains(a.Id) && (a.Id is 0 or 1 or 7 or 6 or 26 or 27 or 42 or 3 or 9 or 22 or 4 or 79
            or 38 or (>= 13 and <= 15) or 24 or (>= 62 and <= 66) || a.Id == 43 && (east || group.Contains("staff"))));
        string[] played = [.. actions[group].Concat(shared).Select(a => a.Clip).Distinct()];
        var through = from female in new[] { false, true } from clip in Moves.For(female).Where(m => played.Contains(m.Name)) from weapon in weapons
            let nearest = MotionCheck.Nearest(clip, weapon, female) where nearest.Room < Grazes
            select $"{(female ? "her" : "his")} {clip.Name} {weapon.Name} {nearest}";
        Assert.Empty(through);
    }

    /// <summary>Armour and robes stay below the cape, whatever the legs do.</summary>
    [Theory]
    [InlineData(true, Kind.Heavy, 7)]
    [InlineData(false, Kind.Heavy, 7)]
    [InlineData(false, Kind.Light, 7)]
    [InlineData(false, Kind.Cloth, 8)]
    public void NothingComesThroughACape(bool east, Kind kind, int degree)
    {
        string[] played = ["walk", "run", "pickup", "sitground", "sitbreath", "cart_stand01", "cart_walk"];
        var through = from female in new[] { false, true } let person = OnlyCapeAsCloth(Armour.Set(east, kind, BodyShape.Of(female), Rank.Of(degree)))
            from clip in Moves.For(female).Where(m => played.Contains(m.Name)) from moment in Enumerable.Range(0, 8)
            let count = SkinCheck.Count(person, clip.At(clip.Length * moment / 8)) where count.Covered == 0 || count.Out > 0
            select $"{(female ? "her" : "his")} {clip.Name} {count}";
        Assert.Empty(through);
    }

    /// <summary>A robe that stands off the knee sinks onto the thighs of who sits: no box, and no knee that comes through.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARobeLiesOnTheLap(bool east)
    {
        const float Thick = 2.1f;
        foreach (bool female in new[] { false, true })
        {
            var person = new Person { Shape = BodyShape.Of(female) };
            person.Parts.AddRange(Armour.Set(east, Kind.Cloth, person.Shape, 0).Parts.Where(part => part.Slot is Slot.Legs or Slot.Feet));
            foreach (var part in person.Parts)
            {
                part.Bind();
                if (part.Name is "trousers" or "boots") part.Slot = Slot.None;
            }
            var pose = Moves.For(female).Single(clip => clip.Name == "sitbreath").At(0);
            var (covered, through, worst) = SkinCheck.Count(person, pose);
            Assert.True(covered > 0 && through == 0, $"{through} of {covered}, {worst}");

            var body = Rig.Matrices(pose);
            var knee = Vector3.Transform(Rig.Place[(int)Joint.CalfL], body[(int)Joint.CalfL]);
            float lap = person.Parts.SelectMany(part => part.Points.Select((at, i) => Vector3.Transform(at, Rig.Skin(body, part.Weights[i]))))
                .Where(at => at.Z < knee.Z + 0.5f).Max(at => at.Y);
            Assert.InRange(lap - knee.Y, 0, Thick);
        }
    }

    /// <summary>All else counts as skin that has to be covered.</summary>
    static Person OnlyCapeAsCloth(Wear wear)
    {
        var person = new Person { Shape = wear.Shape };
        foreach (var part in wear.Parts.Where(p => p.Name == "cape" || p.Slot is Slot.Chest or Slot.Legs))
        {
            part.Bind();
            if (part.Name != "cape") part.Slot = Slot.None;
            person.Parts.Add(part);
        }
        return person;
    }
}
