namespace ZV.UI;

/// <summary>Ready-made chat lines: those of the map, and ten of the player's own.</summary>
public sealed class WigMacroChat : Widget
{
    private SceneObject _generalTabButton = null!;
    private SceneObject _closeButton = null!;
    private UIReuseGrid _generalMacroReuseGrid = null!;
    private UIReuseGrid _userMacroReuseGrid = null!;

    private List<MacroChatNode> _general_macro_data_list = [];
    private List<UserMacroChatNode> _user_macro_data_list = [];
    private bool _is_init;
    private int _prev_map_id = -1;

    /// <summary>A macro was sent a moment ago.</summary>
    public bool IsLocked { get; private set; }

    public void InitMacroWidget()
    {
        if (World.Instance is { CurrentMapResourceID: var map } && map != _prev_map_id)
        {
            _prev_map_id = map;
            _general_macro_data_list = ChatManager.Instance.GetGeneralMacroText();
            _generalTabButton.MarkTab();
            _generalMacroReuseGrid.Rewind();
            Fill(_generalMacroReuseGrid, _general_macro_data_list);
        }

        if (_is_init)
            return;
        _is_init = true;
        _closeButton.OnTap(() => this.SetShown(false));
        ChatManager.Instance.GetUserMacroTexts(macros =>
        {
            if (!IsDestroyed)
                Fill(_userMacroReuseGrid, _user_macro_data_list = macros);
        });
    }

    public void LockAllSendButton() => SetLocked(true);

    public void ReleaseAllSendButton() => SetLocked(false);

    /// <summary>Favourites come first in their list.</summary>
    public void SetFavorite(MacroNode macro, bool isFavorite)
    {
        var chat = ChatManager.Instance;
        macro.IsFavorite = isFavorite;
        if (macro is UserMacroChatNode)
        {
            List<UserMacroChatNode> sorted = [];
            chat.SaveFavoritePreference(isFavorite, true, ChatManager.USER_MACRO_LIMIT, macro.Index);
            chat.ApplyUserFavoriteOrder(ref _user_macro_data_list, ref sorted);
            Fill(_userMacroReuseGrid, _user_macro_data_list = sorted);
        }
        else
        {
            List<MacroChatNode> sorted = [];
            chat.SaveFavoritePreference(isFavorite, false, _general_macro_data_list.Count, macro.Index);
            chat.ApplyGeneralFavoriteOrder(ref _general_macro_data_list, ref sorted);
            Fill(_generalMacroReuseGrid, _general_macro_data_list = sorted);
        }
    }

    private void Fill(UIReuseGrid grid, IEnumerable<MacroNode> macros) =>
        grid.SetItems(macros.Select((macro, i) => new MacroChatCellData(macro, this) { Index = i }));

    private void SetLocked(bool locked)
    {
        IsLocked = locked;
        foreach (
            var slot in _generalMacroReuseGrid
                .CellListData.Concat(_userMacroReuseGrid.CellListData)
                .OfType<MacroChatSlot>()
        )
            slot.RefreshSendButton();
    }
}
