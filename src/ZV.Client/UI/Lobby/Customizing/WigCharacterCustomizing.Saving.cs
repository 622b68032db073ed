/*
 * Keeps looks in the preferences under two keys: a temporary one for unfinished work and one for a
 * reserved look. update writes the temporary one at intervals while there are changes, and Init
 * calls OfferStoredLooks last, so that a restored look replaces the starting one.
 */
namespace ZV.UI;

// Unfinished work is kept, and offered again the next time.
public sealed partial class WigCharacterCustomizing
{
    private const float AUTO_SAVE_TIME = 5;

    private SceneObject _btnPreReserve = null!;
    private float _currSaveElapsedTime;

    /// <summary>
    /// Separate for each hero and account, so one class's unfinished look is not offered for
    /// another.
    /// </summary>
    private static string TempKey => $"temp_customizing_{Me.CurrentHeroID}_{Me.AccountIDX}";
    private static string PreReserveKey =>
        $"pre_reserve_customizing_{Me.CurrentHeroID}_{ZaltMain.PlayerInfo?.playerId}";

    public void RemoveTempCustomingData() => Preferences.Delete(TempKey);

    public override void update(float elapsed_time)
    {
        // Time counts only while Dirty; each save, whatever its key, starts the five seconds
        // again.
        if (Dirty && (_currSaveElapsedTime += elapsed_time) >= AUTO_SAVE_TIME)
            _SaveCustomizngDataToPlayerPrefs(TempKey);
    }

    private void _SaveCustomizngDataToPlayerPrefs(string key)
    {
        _currSaveElapsedTime = 0;
        new StoredLook(CurrentFacePresetIndex, CurrentBodyPresetIndex, _customizing.GetDNADescription()).Write(key);
    }

    private void OfferStoredLooks()
    {
        _btnPreReserve.SetActive(Preferences.Has(PreReserveKey));
        // Declining deletes the temporary look, so it is not offered again.
        Offer(TempKey, RemoveTempCustomingData);
    }

    private void Offer(string key, Action? declined = null)
    {
        if (StoredLook.Read(key) is { } stored)
            Ask(T_COMMON_NOTICE, T_MB_CUSTUMIZING_RELOAD_DESC, () => Restore(stored), declined);
    }

    private void Restore(StoredLook stored)
    {
        (CurrentFacePresetIndex, CurrentBodyPresetIndex) = (stored.FacePreset, stored.BodyPreset);
        _customizing.ApplyDNADescription(stored.Look);
        // The page is built again because its controls still show the values from before the
        // restore.
        _wigCustomizingSubMenu.Init(_currMenuID, _customizing);
        Dirty = true;
    }
}
