using Client;

namespace Bench;

/// <summary>What the start, a change of language and a text on the screen cost.</summary>
sealed class Texts : ITopic
{
    public void Run(Table table)
    {
        double start = OwnTime.Now;
        _ = QelLocalization.TextsOf(6).Patterns;
        table.Figure("all texts of a language read, once", 30, OwnTime.Now - start, "ms");
        table.Milli("index of a language", 20, () => QelLocalization.TextsOf(6).BuildIndex());
        QelLocalization.SetLanguage(6, false);
        table.Micro("text shown before", 0.1, 100_000, () =>
        {
            for (int i = 0; i < 100_000; i++) QelLocalization.TranslateUiText("Độ phân giải");
        });
        table.Micro("new text, known whole", 0.2, 100_000, () =>
        {
            for (int i = 0; i < 100_000; i++) QelLocalization.Translate("Độ phân giải", 6);
        });
        table.Micro("new text, from pieces", 5, 1_000, () =>
        {
            for (int i = 0; i < 1_000; i++) QelLocalization.Translate("Yêu cầu Cấp 12, còn 5 phút ngoài thành Trường An", 6);
        }, mayAllocate: true);
    }
}
