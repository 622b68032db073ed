namespace ZV.UI;

/// <summary>Ready-made chat lines: those of the map, and ten of the player's own.</summary>
public sealed class WigMacroChat : Widget
{
    private SceneObject GeneralTabButton = null!;
    private SceneObject CloseButton = null!;
    private UIReuseGrid GeneralMacroReuseGrid = null!;
    private UIReuseGrid UserMacroReuseGrid = null!;

    private List<MacroChatNode> _general_macro_data_list = [];
    private List<UserMacroChatNode> _user_macro_data_list = [];
    private bool _is_init;
    private int _prev_map_id = -1;

    private List<MacroChatSlot> Slots =>
        [.. GeneralMacroReuseGrid.CellListData.Concat(UserMacroReuseGrid.CellListData).OfType<MacroChatSlot>()];

    public void InitMacroWidget()
    {
        if (Here is { CurrentMapResourceID: var map } && map != _prev_map_id)
        {
            _prev_map_id = map;
            GeneralTabButton.TurnOn();
            GeneralMacroReuseGrid.Rewind();
            _InitGeneralMacroView(ChatManager.Instance.GetGeneralMacroText());
        }

        if (_is_init)
            return;

        _is_init = true;
        CloseButton.OnTap(() => this.SetShown(false));
        ChatManager.Instance.GetUserMacroTexts(macros =>
        {
            if (!IsDestroyed)
                _InitUserMacroView(macros);
        });
    }

    public void LockAllSendButton() => Slots.ForEach(slot => slot.LockSendButton());

    public void ReleaseAllSendButton() => Slots.ForEach(slot => slot.ReleaseSendButton());

    private static void _SendCallback(int index, string contents) =>
        ChatManager.Instance.SendMessageCallbackFromMacro(index, contents);

    private static void Fill(UIReuseGrid grid, IEnumerable<MacroNode> macros, Action<MacroNode> refresh) =>
        grid.SetItems(macros.Select(macro => new MacroChatCellData(macro, refresh, _SendCallback)));

    private void _InitGeneralMacroView(List<MacroChatNode> macros)
    {
        _general_macro_data_list = macros;
        Fill(GeneralMacroReuseGrid, macros, _Refresh_General_Macro_Callback);
    }

    private void _InitUserMacroView(List<UserMacroChatNode> macros)
    {
        _user_macro_data_list = macros;
        Fill(UserMacroReuseGrid, macros, _Refresh_User_Macro_Callback);
    }

    private void _Refresh_General_Macro_Callback(MacroNode macro)
    {
        List<MacroChatNode> sorted = [];
        ChatManager.Instance.SaveFavoritePreference(
            macro.IsFavorite,
            false,
            _general_macro_data_list.Count,
            macro.Index
        );
        ChatManager.Instance.ApplyGeneralFavoriteOrder(ref _general_macro_data_list, ref sorted);
        _InitGeneralMacroView(sorted);
    }

    private void _Refresh_User_Macro_Callback(MacroNode macro)
    {
        List<UserMacroChatNode> sorted = [];
        ChatManager.Instance.SaveFavoritePreference(macro.IsFavorite, true, ChatManager.USER_MACRO_LIMIT, macro.Index);
        ChatManager.Instance.ApplyUserFavoriteOrder(ref _user_macro_data_list, ref sorted);
        _InitUserMacroView(sorted);
    }
}
