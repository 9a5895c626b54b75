using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Client.Tests;

/// <summary>Reads the program's own code as a translator would.</summary>
public partial class SourceTextsTests
{
    const int English = 4;

    /// <summary>Takes the place of a name or a number.</summary>
    const char Place = '7';

    /// <summary>What is asked with these is a word to look for, not one to show.</summary>
    static readonly HashSet<string> Questions =
        ["Has", "HasAny", "Is", "Begins", "Contains", "StartsWith", "EndsWith", "IndexOf", "Replace", "ShowAlone"];

    /// <summary>These hold only words to look for in texts.</summary>
    static readonly HashSet<string> Searches =
        ["LanguageTexts.cs", "TextPatterns.cs", "QelLocalization.Tables.cs", "LanguagePack.cs", "MessageKinds.cs", "ChatEntry.cs",
            "QelWorldManager.TimedTickets.cs"];

    /// <summary>Names each Vietnamese text in the code that a player of another language would read as it is, or half of it.</summary>
    [Fact, Trait("Category", "Forgotten")]
    public void EachTextInTheCodeHasItsRow()
    {
        using var host = Host.Headless();
        QelLocalization.SetLanguage(English, persist: false);
        string known = string.Join('\n', QelLocalization.TextsOf(English).Phrases.Keys
            .Select(phrase => Tag().Replace(phrase, "").Replace("\n", "\\n")));
        var english = QelLocalization.TextsOf(English).Phrases.Values.SelectMany(WordsOf).ToHashSet(StringComparer.OrdinalIgnoreCase);
        var vietnamese = QelLocalization.TextsOf(English).Phrases.Keys.SelectMany(WordsOf).Except(english, StringComparer.OrdinalIgnoreCase)
            .ToHashSet(StringComparer.OrdinalIgnoreCase);
        var missing = new List<string>();
        foreach (var (name, code) in ClientCode.Files())
        {
            if (Searches.Contains(Path.GetFileName(name))) continue;
            var tree = CSharpSyntaxTree.ParseText(code);
            foreach (var text in tree.GetRoot().DescendantNodes().OfType<ExpressionSyntax>().Where(IsWhole))
            {
                string whole = TextOf(text);
                if (whole.Length == 0) continue;
                bool isPart = IsPart(text) || whole[0] == ' ';
                bool IsVietnamese(string words) => QelLocalization.HasVietnameseDiacritics(words)
                    || WordsOf(words).Count(vietnamese.Contains) >= 2;   // "Gold mang theo" has no accent
                bool Lacks(string words) => IsVietnamese(words) && !IsTranslated(words, english) && !IsSaidIn(known, words, isPart);
                if (!Lacks(whole) || PlayersName().IsMatch(whole)) continue;
                int row = tree.GetLineSpan(text.Span).StartLinePosition.Line + 1;
                missing.AddRange(whole.Split(["\n", "•", "|", "! "], StringSplitOptions.None).Where(Lacks)
                    .Select(words => $"{name}:{row}: {AsRow(words)}"));
            }
        }
        Assert.True(missing.Count == 0, $"{missing.Count} rows in src/Client/localization/texts/screens:\n" + string.Join('\n', missing));
    }

    /// <summary>As the tables write it: with {0} for what differs from time to time.</summary>
    static string AsRow(string words)
    {
        int places = 0;
        return Regex.Replace(words, $"{Place}", _ => $"{{{places++}}}").Trim();
    }

    /// <summary>Whether nothing of it is left. Half of a text may have no accent: "Gold mang theo" is no English.</summary>
    static bool IsTranslated(string text, HashSet<string> english) =>
        WordsOf(QelLocalization.TranslateUiText(text)).Intersect(WordsOf(text)).All(english.Contains);

    static IEnumerable<string> WordsOf(string text) => Word().Matches(Tag().Replace(text, "")).Select(match => match.Value);

    /// <summary>Whether the tables know it with the names, numbers and choices that it will have.</summary>
    static bool IsSaidIn(string known, string text, bool isPart)
    {
        const string NoWords = @"[^\p{L}\n]*";
        text = Tag().Replace(text, "").Replace("\n", "\\n").Trim();
        string words = string.Join(".*?", text.Split(Place).Select(Regex.Escape));
        return Regex.IsMatch(known, isPart ? words : $"^{NoWords}{words}{NoWords}$", RegexOptions.Multiline | RegexOptions.IgnoreCase);
    }

    static bool IsWhole(ExpressionSyntax node) => IsText(node) && !IsQuestion(node)
        && !(node.Parent is BinaryExpressionSyntax { RawKind: (int)SyntaxKind.AddExpression } sum && IsText(sum));

    /// <summary>One of several that may stand inside a longer one.</summary>
    static bool IsPart(SyntaxNode node) => node.Ancestors()
        .TakeWhile(outer => outer is not (StatementSyntax or ArgumentSyntax or MemberDeclarationSyntax)).OfType<ExpressionSyntax>().Any(IsText);

    static bool IsText(ExpressionSyntax node) => node switch
    {
        LiteralExpressionSyntax literal => literal.IsKind(SyntaxKind.StringLiteralExpression),
        InterpolatedStringExpressionSyntax => true,
        BinaryExpressionSyntax sum => sum.IsKind(SyntaxKind.AddExpression) && (IsText(sum.Left) || IsText(sum.Right)),
        _ => false,
    };

    static bool IsQuestion(ExpressionSyntax node) => node.Parent is ArgumentSyntax { Parent.Parent: InvocationExpressionSyntax call }
        && call.Expression is MemberAccessExpressionSyntax member && Questions.Contains(member.Name.Identifier.ValueText);

    static string TextOf(ExpressionSyntax node) => node switch
    {
        LiteralExpressionSyntax literal when IsText(literal) => literal.Token.ValueText,
        BinaryExpressionSyntax sum when IsText(sum) => TextOf(sum.Left) + TextOf(sum.Right),
        InterpolatedStringExpressionSyntax text => string.Concat(text.Contents.Select(part => part switch
        {
            InterpolatedStringTextSyntax words => words.TextToken.ValueText,
            InterpolationSyntax hole when IsLine(hole.Expression) => TextOf(hole.Expression),
            _ => Place.ToString(),
        })),
        ParenthesizedExpressionSyntax inside when IsLine(node) => TextOf(inside.Expression),
        ConditionalExpressionSyntax choice when IsLine(node) =>
            new[] { choice.WhenTrue, choice.WhenFalse }.Select(TextOf).MaxBy(text => text.Length)!,
        _ => Place.ToString(),
    };

    /// <summary>A line more that a text sometimes has. No place of a row reaches over it.</summary>
    static bool IsLine(ExpressionSyntax node) => node switch
    {
        ParenthesizedExpressionSyntax inside => IsLine(inside.Expression),
        ConditionalExpressionSyntax choice => IsLine(choice.WhenTrue) || IsLine(choice.WhenFalse),
        _ => IsText(node) && TextOf(node).Contains('\n'),
    };

    [GeneratedRegex("<[^<>]*>")]
    private static partial Regex Tag();

    /// <summary>Names of players have no spaces: "BăngTâm_EU".</summary>
    [GeneratedRegex(@"^[\p{L}0-9_]*(\p{Ll}\p{Lu}|_)[\p{L}0-9_]*( \(.*\))?$")]
    private static partial Regex PlayersName();

    /// <summary>Not "1,000ms" nor "item_charge".</summary>
    [GeneratedRegex(@"(?<!\w)\p{L}\p{Ll}*(?!\w)")]
    private static partial Regex Word();
}
