/*
 * Compares each line of a syntax tree with the max_line_length that the analyzer config gives for
 * that tree, and warns on those that are longer.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Analyzers;

/// <summary>No line is longer than .editorconfig allows: two files stand side by side on one screen.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LongLineAnalyzer : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor Rule = new(
        "HOUSE002", "Long line", "This line has {0} letters; {1} is the most", "House", DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxTreeAction(Check);
    }

    static void Check(SyntaxTreeAnalysisContext context)
    {
        var options = context.Options.AnalyzerConfigOptionsProvider.GetOptions(context.Tree);
        // The limit has no default here: without the key, or with a value that is no integer such
        // as "off", the tree goes unchecked.
        if (!options.TryGetValue("max_line_length", out string? most) || !int.TryParse(most, out int longest)) return;
        // Span leaves out the line break, and its length counts UTF-16 units, so a tab counts as
        // one. With a limit of 150, a line of 150 passes and one of 151 is reported.
        foreach (var line in context.Tree.GetText(context.CancellationToken).Lines)
            if (line.Span.Length > longest)
                context.ReportDiagnostic(Diagnostic.Create(Rule, Location.Create(context.Tree, line.Span), line.Span.Length, longest));
    }
}
