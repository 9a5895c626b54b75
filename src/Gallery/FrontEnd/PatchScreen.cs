/*
 * Runs the patcher's startup check with a configuration that forbids the offline fallback, and
 * asks whether its primary button then shows. Steps start it afresh or change the language.
 */
using Client;

namespace Gallery;

/// <summary>The patcher's screen when no server answers.</summary>
sealed class PatchScreen : Exhibit
{
    Node? _patcher;

    protected override void Show()
    {
        Page.Need<Canvas>().Sort = 10_000;
        Step("again", Start);
        foreach (var language in QelLocalization.Languages) Step(language.code, () => QelLocalization.SetLanguage(language.id, false));
        Check("asks what to do", () => _patcher && _patcher.FindDeep("BtnPrimary")!.IsActive);
        Start();
    }

    void Start()
    {
        // The former patcher goes first, so that "again" leaves one; the configuration is set
        // before the new check runs.
        EngineObject.Destroy(_patcher);
        QelPatchUpdater.ConfigText = () =>
            """{"patchBaseUrl":"http://127.0.0.1:9","allowOfflineFallback":false,"homePageUrl":"https://game.example.com"}""";
        var patcher = new Node("QelPatchUpdater").Add<QelPatchUpdater>();
        _patcher = patcher.Node;
        Routines.Start(patcher, patcher.RunStartupPatchCheck(() => { }));
    }
}
