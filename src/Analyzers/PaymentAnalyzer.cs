/*
 * Warns where the result of Client.Purse.Pay is thrown away. Initialize resolves the purse type
 * once per compilation and registers Check for invocations only if it exists. Check then
 * recognises the method and looks at what surrounds the call to see whether its answer is used.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Analyzers;

/// <summary>Whether a purse has paid only its answer tells. Who does not listen gives goods for nothing.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class PaymentAnalyzer : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor Rule = new(
        "PAY001", "Payment that may have failed",
        "Pay may be refused: ask it last, and give nothing when it answers false",
        "Game", DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(start =>
        {
            var purse = start.Compilation.GetTypeByMetadataName("Client.Purse");
            if (purse != null) start.RegisterOperationAction(c => Check(c, purse), OperationKind.Invocation);
        });
    }

    static void Check(OperationAnalysisContext context, INamedTypeSymbol purse)
    {
        var method = ((IInvocationOperation)context.Operation).TargetMethod;
        // Name and containing type must both match, so a Pay declared by another class is left
        // alone, and overloads in the purse are all covered.
        if (method.Name != "Pay" || !SymbolEqualityComparer.Default.Equals(method.ContainingType, purse)) return;
        // In `purse?.Pay(5);` the parent of the call is the conditional access, and the statement
        // stands above that. Climbing past it lets both forms be judged alike.
        var user = context.Operation.Parent;
        while (user is IConditionalAccessOperation) user = user.Parent;
        // Only a call that is a whole statement is reported. In a condition, an assignment or a
        // return it has another parent and passes.
        if (user is IExpressionStatementOperation) context.ReportDiagnostic(Diagnostic.Create(Rule, context.Operation.Syntax.GetLocation()));
    }
}
