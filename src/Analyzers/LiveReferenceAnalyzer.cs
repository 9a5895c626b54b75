/*
 * Reports ?., ??, ??= and null-testing patterns whose tested expression has a type derived from
 * Engine.EngineObject. At the start of a compilation Initialize looks that type up once and passes
 * it to Check through the registered callback. Check picks the tested operand out of the
 * operation, IsNullTest sorts out the patterns that ask something else, and DerivesFrom decides
 * whether the operand's type counts. No state is kept in fields between callbacks, which lets them
 * run concurrently.
 */
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Analyzers;

/// <summary>
/// A destroyed engine object equals null, but only for == and !=. This refuses the null tests that do not see it: ?., ??, ??= and patterns.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LiveReferenceAnalyzer : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor Rule = new(
        "LIVE001", "Null test that misses destroyed objects",
        "'{0}' does not notice a destroyed {1}: compare with == null, or write if (x)",
        "Engine", DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(start =>
        {
            // The engine itself must reach into objects on their way out.
            if (start.Compilation.AssemblyName == "Engine") return;
            // Null when the compilation does not know the engine. Nothing is registered then, so
            // such a project costs only this lookup.
            var engineObject = start.Compilation.GetTypeByMetadataName("Engine.EngineObject");
            if (engineObject == null) return;
            start.RegisterOperationAction(c => Check(c, engineObject),
                OperationKind.ConditionalAccess, OperationKind.Coalesce, OperationKind.CoalesceAssignment, OperationKind.IsPattern);
        });
    }

    static void Check(OperationAnalysisContext context, INamedTypeSymbol engineObject)
    {
        // Pairs the operand that is tested for null with the sign shown in the message. For `a ??
        // b` that is a, for `a ??= b` the target a. `x is null`, `x is not null` and `x is { }`
        // yield x, while a pattern that is no null test falls to the last arm and yields no
        // operand.
        var (tested, how) = context.Operation switch
        {
            IConditionalAccessOperation access => (access.Operation, "?."),
            ICoalesceOperation coalesce => (coalesce.Value, "??"),
            ICoalesceAssignmentOperation assignment => (assignment.Target, "??="),
            IIsPatternOperation pattern when IsNullTest(pattern.Pattern, pattern.Value.Type) => (pattern.Value, "is"),
            _ => (null, ""),
        };
        // A missing operand comes from the last arm above; a missing type belongs to an expression
        // without one, such as a bare null literal.
        if (tested?.Type == null || !DerivesFrom(tested.Type, engineObject)) return;
        context.ReportDiagnostic(Diagnostic.Create(Rule, context.Operation.Syntax.GetLocation(), how, tested.Type.Name));
    }

    /// <summary>Patterns that ask only whether something is there. Asking for another type is a question of its own.</summary>
    static bool IsNullTest(IPatternOperation pattern, ITypeSymbol? input) => pattern switch
    {
        IConstantPatternOperation constant => constant.Value.ConstantValue is { HasValue: true, Value: null },
        INegatedPatternOperation not => IsNullTest(not.Pattern, input),
        IRecursivePatternOperation recursive => SymbolEqualityComparer.Default.Equals(recursive.MatchedType, input),
        IDeclarationPatternOperation declaration => SymbolEqualityComparer.Default.Equals(declaration.MatchedType, input),
        _ => false,
    };

    /// <summary>
    /// Walks up the base types, the type itself included. A type parameter does not show its
    /// constraints there, so these are followed by recursion: with `where T : U where U :
    /// EngineObject`, T leads to U and U to the engine type.
    /// </summary>
    static bool DerivesFrom(ITypeSymbol type, INamedTypeSymbol ancestor)
    {
        for (ITypeSymbol? t = type; t != null; t = t.BaseType)
            if (SymbolEqualityComparer.Default.Equals(t, ancestor)) return true;
        return type is ITypeParameterSymbol parameter && parameter.ConstraintTypes.Any(c => DerivesFrom(c, ancestor));
    }
}
