using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Analyzers;

/// <summary>
/// A house rule: no tuple sets more than two properties of one object. Which value belongs to which would have to be counted; an initialiser, or a
/// line each, reads by itself.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class TupleSettingAnalyzer : DiagnosticAnalyzer
{
    const int Most = 2;

    static readonly DiagnosticDescriptor Rule = new(
        "HOUSE001", "Tuple that sets many properties of one object",
        "Set the properties of '{0}' in an initialiser, or one a line",
        "House", DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxNodeAction(Check, SyntaxKind.SimpleAssignmentExpression);
    }

    static void Check(SyntaxNodeAnalysisContext context)
    {
        var assignment = (AssignmentExpressionSyntax)context.Node;
        if (assignment.Left is not TupleExpressionSyntax tuple || !HasValuesInLine(assignment.Right)) return;
        var crowded = tuple.Arguments.Select(argument => argument.Expression).OfType<MemberAccessExpressionSyntax>()
            .GroupBy(member => member.Expression.ToString()).FirstOrDefault(members => members.Count() > Most);
        if (crowded != null) context.ReportDiagnostic(Diagnostic.Create(Rule, tuple.GetLocation(), crowded.Key));
    }

    /// <summary>A row that is taken out of a table names no values, so there is nothing to count.</summary>
    static bool HasValuesInLine(ExpressionSyntax right) => right.DescendantNodesAndSelf().Any(node => node is TupleExpressionSyntax);
}
