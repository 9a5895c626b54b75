/*
 * Decides which town a player returns to and lets him choose it. GetResurrectCity tries his
 * choice, then the town he is in, then one tied to the land around him, and last the starting town
 * of his race. Respawning after death relies on it.
 */
namespace Client;

// Where a player wakes up and scrolls lead to.
public sealed partial class QelWorldManager
{
    public static bool IsHomeTownCity(QelCityDef? city) => city?.id
        is Towns.Jangan or Towns.Donwhang or Towns.Hotan or Towns.Constantinople or Towns.Samarkand or Towns.Alexandria or Towns.ThiefDen;

    public QelCityDef? GetResurrectCity()
    {
        var world = QelWorldDatabase.Instance;
        // The stored id is checked again, so one that no longer names a home town falls through to
        // the next rule.
        if (CharData is { resurrectCityId: > 0 } character && world.GetCity(character.resurrectCityId) is { } chosen && IsHomeTownCity(chosen))
            return chosen;
        if (IsHomeTownCity(CurrentCity)) return CurrentCity;
        // Somebody without a choice who falls in Towns.Desert wakes in Hotan; lands not listed
        // give null and lead to the starting town.
        var near = CurrentCity?.id switch
        {
            Towns.Desert or Towns.RocMountain or Towns.RocSummit or Towns.HotanGorge => world.GetCity(Towns.Hotan),
            Towns.PharaohTomb => world.GetCity(Towns.Alexandria),
            _ => null,
        };
        return near ?? world.GetStarterCity(CharData?.race ?? 0);
    }

    public void DesignateResurrectCity(QelCityDef? city)
    {
        // Anything but a home town is ignored without a word, which keeps the stored choice usable
        // above.
        if (city == null || !IsHomeTownCity(city) || CharData is not { } character) return;
        character.resurrectCityId = city.id;
        QelSaveProfileStore.Save();
        QelAudioManager.Instance.PlayQuestOpen();
        Hud.ShowNoticeBanner($"Đã chỉ định [{city.name}] làm điểm hồi thành / hồi sinh!", "system", logToChat: true);
        Toast("Điểm hồi thành hiện tại: " + city.name);
    }
}
