/*
 * Hooks to show or hide the maintenance popup and return to the title.
 */
namespace ZV.Logic;

public static class MaintenancePopup
{
    public static void gotoTitle() => NotBuilt.Call();

    public static void HidePopup() => NotBuilt.Call();

    /// <summary>
    /// error_code accepts any type, boxing value types. The returned box may be null.
    /// </summary>
    public static UI.MessageBox? ShowPopup(
        UI.MessageBoxErrorLogOK.Sector sector,
        object error_code,
        _ID_TextTable text_id,
        Action? close_callback
    ) => NotBuilt.Value<UI.MessageBox?>();
}
