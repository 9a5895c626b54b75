/*
 * Puts a companion's model on the turntable in place of the character and plays its clips.
 * _petPreviewGo is the switch between the two: ShowPetOrMountPreview hides _charGo when it sets
 * it, and RemovePet undoes both together. A model is built only when another item is asked for,
 * but the clip is picked and the model framed on each call that has one.
 */
namespace Client;

// Pets and mounts.
public sealed partial class QelEquipmentPreviewStage
{
    static readonly string[] Fallbacks = ["res/cos/p_wolf_02.bsr", "res/cos/p_wolf_01.bsr", "res/mob/europe/wolf.bsr"];

    [AllowNull] Node _petPreviewGo;
    string _petPreviewAction = "stand";

    bool IsShowingPet => _petPreviewGo;

    void RemovePet()
    {
        Destroy(_petPreviewGo);
        _petPreviewGo = null;
        _charGo.SetActive(true);
    }

    void ShowPetOrMountPreview(QelGameItemDef item)
    {
        string name = "MallPet_" + item.id;
        if (!IsShowingPet || _petPreviewGo.Name != name)
        {
            RemovePet();
            var catalog = QelDatabase.Instance.Catalog;
            var template = catalog.GetModelPrefab(QelCompanionController.ResolveCosBsrPath(item, 1));
            foreach (string path in Fallbacks) if (!template) template = catalog.GetModelPrefab(path);
            // With no model found the character stays active, as RemovePet left it.
            if (!template) return;
            _charGo.SetActive(false);
            _petPreviewGo = template.Instantiate(_turntableRoot);
            _petPreviewGo.Name = name;
            _petPreviewGo.LocalAngles = new(0, item.code.Has("OSTRICH") ? 180 : 0, 0);
            FaceWith(CompanionYaw);
            TakeIn();
        }
        // The clip comes before the framing, because Frame measures the model at moments of what
        // its players play.
        PlayPetPreviewAction(_petPreviewAction);
        Frame(_petPreviewGo);
    }

    public void PlayPetPreviewAction(string actionKey)
    {
        _petPreviewAction = actionKey.Length > 0 ? actionKey : "stand";
        if (!IsShowingPet || !_petPreviewGo.Get<QelModelMetadata>()) return;
        var notes = _petPreviewGo.Need<QelModelMetadata>();
        string[] also = _petPreviewAction switch { "attack" => ["pick", "emoticon", "attract"], "run" => ["walk"], _ => [] };
        Clip? clip = null;
        // The first clip found wins: attack tries attack, pick, emoticon, attract, stand and wait,
        // in that order.
        foreach (string key in (string[])[_petPreviewAction, .. also, "stand", "wait"]) if (!clip) clip = notes.FindClip(key);
        if (!clip) return;
        var player = _petPreviewGo.GetOrAdd<ClipPlayer>();
        player.RunsUnseen = true;
        player.StateOf(clip).Loops = true;
        player.Play(clip.Name);
    }
}
