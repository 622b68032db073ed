using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// The one box that reports maintenance or a refused sign-in or lobby request, and the way back to the title.
/// </summary>
public static class MaintenancePopup
{
    private static MessageBoxErrorLogOK? _maintenance_popup;

    /// <param name="error_code">Null where the text says all that the player needs to know.</param>
    /// <param name="close_callback">Run by the button and by the back key.</param>
    public static MessageBox? ShowPopup(
        MessageBoxErrorLogOK.Sector sector,
        object? error_code,
        _ID_TextTable text_id,
        Action? close_callback
    )
    {
        HidePopup();
        _maintenance_popup = Prompts.Show<MessageBoxErrorLogOK>(
            eMessageBox.ErrorLogOK,
            T_COMMON_NOTICE,
            text_id.Text()
        );
        if (error_code is not null)
            _maintenance_popup?.SetErrorLog(sector, error_code);
        _maintenance_popup?.OnDismissed(close_callback);
        return _maintenance_popup;
    }

    /// <summary>While the box is up, this closes every box.</summary>
    public static void HidePopup()
    {
        if (_maintenance_popup != null)
            MessageBoxManager.Instance?.Clear();
        _maintenance_popup = null;
    }

    public static void gotoTitle()
    {
        Loading.Instance?.LoadCancel();
        if (Here is { } world)
            world.ReqLeaveZone(ReserveTitle, ReserveTitle);
        else
            ReserveTitle();

        static void ReserveTitle() => GameStateManager.Instance.changeState(GameState.Type.Title);
    }
}
