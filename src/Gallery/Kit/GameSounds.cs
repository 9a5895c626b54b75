/*
 * Lays out a grid of buttons, each of which plays one sound through the shared audio manager.
 * ShowKit gathers the sounds, first by reflection, then from fixed lists and the catalog's tunes,
 * and Add places each button by the running _count. The panel must exist before the first Add.
 */
using System.Reflection;
using Client;

namespace Gallery;

/// <summary>A button for every sound of the game that has a name, and tunes that fade into one another.</summary>
sealed class GameSounds : KitExhibit
{
    static readonly string[] Voices = ["die", "moan", "avoid", "shout1", "shout2", "emo_charge", "emo_ok", "emo_no", "emo_hi", "sit", "stand"];

    UiNode _panel = null!;
    int _count;

    protected override void ShowKit()
    {
        var audio = QelAudioManager.Instance;
        _panel = QelScreenScaler.CreateCenteredPanel(Sheet, "Panel", 1080, 720);
        _panel.AnchoredPosition = new(105, 0);   // beside the steps
        // A new method on the manager gets its button by itself if it is public, starts with Play
        // and takes no arguments. The first four letters are cut from the caption.
        foreach (var play in typeof(QelAudioManager).GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
            if (play.Name.StartsWith("Play") && play.GetParameters().Length == 0) Add(play.Name[4..], () => play.Invoke(audio, null));
        for (int weapon = 0; weapon <= 15; weapon++)
        {
            if (weapon == 1) continue;
            // The copy is needed: the lambdas would share the loop variable and find 16 in it when
            // clicked.
            int type = weapon;
            Add($"weapon {type}", () => audio.PlayWeaponSwing(type, false, false));
            Add($"hit {type}", () => audio.PlayWeaponHit(type, false, false));
        }
        foreach (string kind in Voices)
        {
            Add($"she: {kind}", () => audio.PlayCharVoice(0, 0, 1, kind, false, 1));
            Add($"he: {kind}", () => audio.PlayCharVoice(0, 1, 0, kind, false, 1));
        }
        foreach (string ground in (string[])["wood", "grass", "sand", "dirt", "stone"])
            Add($"step: {ground}", () => audio.PlayFootstep(false, ground, 1));
        foreach (var tune in QelDatabase.Instance.Catalog.Tunes) Add(tune, () => audio.PlayBgm(tune, 2));
    }

    void Add(string name, Action play)
    {
        // Eight to a row: button 10 goes to column 2, row 1, at 268 and 34.
        var button = QelUiFactory.CreateSharpQelButton(_panel, name, _count % 8 * 134, _count / 8 * 34, 128, 28, null, name, play, 11);
        button.Node.Add<QelSkipLocalizationTag>();
        _count++;
    }
}
