using System.Reflection;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Content.Tests;

public sealed class WorkPrintTests
{
    const string Program = """
        using System; using System.Linq;
        static class Town
        {
            static int Old() => 1;
            public static int Make() => Sum(new House(3), x => x + 1) + Roofs.Tiles.Sum();
            static int Sum(Part part, Func<int, int> change) => change(part.Build());
        }
        abstract class Part { public abstract int Build(); public virtual int Burn() => 0; }
        class House(int doors) : Part { public override int Build() => doors * 2; public override int Burn() => 7; }
        static class Roofs
        {
            public static readonly string Colour = "red";
            public static readonly int[] Tiles = [1, 2, 3, 4, 5];
            public static int Steep() => 8;
        }
        """;

    [Theory]
    [InlineData("doors * 2", "doors * 3", true)]   // called by the name of the base class
    [InlineData("x => x + 1", "x => x + 2", true)]
    [InlineData("[1, 2, 3, 4, 5]", "[1, 2, 3, 4, 6]", true)]
    [InlineData("new House(3)", "new House(4)", true)]
    [InlineData("Burn() => 7", "Burn() => 9", false)]   // nobody calls it
    [InlineData("\"red\"", "\"blue\"", false)]
    [InlineData("Steep() => 8", "Steep() => 9", false)]
    [InlineData("Old() => 1", "Old() => Enumerable.Range(0, 9).Count(x => x > 3)", false)]   // the compiler numbers the lambda below it anew
    public void OnlyCodeThatRunsMatters(string old, string now, bool matters) =>
        Assert.Equal(matters, WorkPrint.Of(Compiled(Program)) != WorkPrint.Of(Compiled(Program.Replace(old, now))));

    static Func<int> Compiled(string program)
    {
        var libraries = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator).Where(f => f.Contains("System."))
            .Select(f => MetadataReference.CreateFromFile(f));
        var compilation = CSharpCompilation.Create("town", [CSharpSyntaxTree.ParseText(program)], libraries,
            new(OutputKind.DynamicallyLinkedLibrary, optimizationLevel: OptimizationLevel.Release));
        using var bytes = new MemoryStream();
        Assert.Empty(compilation.Emit(bytes).Diagnostics);
        return Assembly.Load(bytes.ToArray()).GetType("Town")!.GetMethod("Make")!.CreateDelegate<Func<int>>();
    }

    [Fact]
    public void ValuesThatWorkHoldsMatter()
    {
        Assert.Equal(WorkPrint.Of(Work("tiger", 3)), WorkPrint.Of(Work("tiger", 3)));
        Assert.NotEqual(WorkPrint.Of(Work("tiger", 3)), WorkPrint.Of(Work("tiger", 4)));
        Assert.NotEqual(WorkPrint.Of(Work("tiger", 3)), WorkPrint.Of(Work("lion", 3)));

        static Func<int> Work(string animal, int age)
        {
            var ages = new Dictionary<string, int[]> { [animal] = [age] };
            return () => ages.Count;
        }
    }
}
