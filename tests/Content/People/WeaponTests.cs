using Client;
using Humans;
using Validator;

namespace Content.Tests;

public sealed class WeaponTests
{
    static readonly Studio.Model[] All =
        [.. Humans.People.Families.Where(f => f.Names[0].Contains("/weapon/") || f.Names[0].Contains("/shield/")).SelectMany(f => f.Make())];

    /// <summary>Otherwise it floats beside the fist. A crossbow's light lies along its bolt instead.</summary>
    [Fact]
    public void HandlesLieWhereHandsClose()
    {
        foreach (var weapon in All)
        {
            if (weapon.Name.Contains("crossbow") || !GripTable.TryGetWeaponGripSpec(weapon.Name, out var grip)) continue;
            var start = weapon.Bones[1].Position;
            Assert.True(Vector2.Distance(new(start.X, start.Y), grip.Centre) < 0.001f, weapon.Name);
        }
    }

    [Fact]
    public void NoneHasTooManyTriangles() => Assert.Empty(Budgets.Over(All.Select(
        model => new Made("People", Validator.Kind.Model, model.Name, 0) { Triangles = model.Pieces.Sum(p => p.Mesh.Indices.Count / 3) })));
}
