namespace ZV.UI;

/// <summary>One macro with its star and its send button. The player's own are edited in place.</summary>
public sealed class MacroChatSlot : UIReuseScrollViewCell
{
    private const int TEXT_OVERFLOW_START_LIMIT = 32;
    private const float TEXT_OVERFLOW_LIMIT = 305;
    private const string TEXT_OVERFLOW_SUFFIX = "...";
    private const string FAVORITE_ACTIVE_BACKGROUND = "icon_favorite_2";
    private const string FAVORITE_DEACTIVE_BACKGROUND = "icon_favorite_1";
    private const int OwnWords = -1;

    private Sprite _favoriteButton = null!;
    private Label _generalMacroText = null!;
    private TextInput _userMacroText = null!;
    private SceneObject _sendButton = null!;
    private SceneObject _sendButtonDeActive = null!;
    private MacroChatCellData? _cell_data;
    private MacroChatCellData? _edited;

    public override void UpdateData(IReuseCellData cellData)
    {
        if (cellData is not MacroChatCellData cell)
            return;

        _cell_data = cell;
        _favoriteButton.SpriteName = cell.Macro.IsFavorite ? FAVORITE_ACTIVE_BACKGROUND : FAVORITE_DEACTIVE_BACKGROUND;
        _generalMacroText.Text = _ProcessDisplayText(cell.Macro.MacroText);
        _generalMacroText.SetShown(!cell.IsUserMacroSlot);
        _userMacroText.SetShown(cell.IsUserMacroSlot);
        if (_edited is null)
            _userMacroText.Text = _generalMacroText.Text;
        RefreshSendButton();
    }

    public void RefreshSendButton()
    {
        bool maySend = _cell_data is { Macro.MacroText.Length: > 0, Owner.IsLocked: false };
        _sendButton.SetActive(maySend);
        _sendButtonDeActive.SetActive(!maySend);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _favoriteButton.SceneObject.OnTap(_ClickFavoriteButton);
        _sendButton.OnTap(_ClickSendButton);
        _userMacroText.Placeholder = _ProcessDisplayText(StringTable.GetString(T_WINDOW_CHAT_MACRO_DEFAULT_MESSAGE));
        _userMacroText.GetComponent<FocusWatcher>()!.FocusChanged = OnFocusChanged;
    }

    private string _ProcessDisplayText(string text)
    {
        float width = 0;
        for (int i = 0; i < text.Length; i++)
        {
            width += _generalMacroText.GlyphWidth(text[i]) + _generalMacroText.Spacing.X;
            if (width > TEXT_OVERFLOW_LIMIT)
                return text[..Math.Min(i, TEXT_OVERFLOW_START_LIMIT)] + TEXT_OVERFLOW_SUFFIX;
        }

        return text;
    }

    private void OnFocusChanged(bool isEntered)
    {
        if (isEntered)
        {
            _edited = _cell_data;
            _userMacroText.Text = _edited?.Macro.MacroText ?? "";
        }
        else if (_edited is { Macro: var macro } cell)
        {
            _edited = null;
            macro.MacroText = _userMacroText.Text;
            cell.Owner.SetFavorite(macro, macro.IsFavorite && macro.MacroText.Length > 0);
            ChatManager.Instance.SaveUserMacro(macro.Index, macro.MacroText);
        }
    }

    private void _ClickFavoriteButton()
    {
        if (_cell_data is { Macro: { MacroText.Length: > 0 } macro } cell)
            cell.Owner.SetFavorite(macro, !macro.IsFavorite);
    }

    private void _ClickSendButton()
    {
        if (_cell_data is { Macro: { MacroText.Length: > 0 } macro } cell)
            ChatManager.Instance.SendMessageCallbackFromMacro(
                cell.IsUserMacroSlot ? OwnWords : macro.Index,
                WigChatListArea.WithoutFieldTags(macro.MacroText)
            );
    }
}
