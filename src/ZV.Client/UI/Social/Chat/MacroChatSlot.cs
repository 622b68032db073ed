namespace ZV.UI;

/// <summary>One macro with its star and its send button. The player's own are edited in place.</summary>
public sealed class MacroChatSlot : RecordCell<MacroChatCellData>
{
    private const int TEXT_OVERFLOW_START_LIMIT = 32;
    private const float TEXT_OVERFLOW_LIMIT = 305;
    private const string TEXT_OVERFLOW_SUFFIX = "...";
    private const string FAVORITE_ACTIVE_BACKGROUND = "icon_favorite_2";
    private const string FAVORITE_DEACTIVE_BACKGROUND = "icon_favorite_1";
    private const int OwnWords = -1;

    private Sprite FavoriteButton = null!;
    private Label GeneralMacroText = null!;
    private TextInput UserMacroText = null!;
    private SceneObject SendButton = null!;
    private SceneObject SendButtonDeActive = null!;
    private MacroChatCellData? _edited;
    private bool _is_button_lock;

    public void LockSendButton() => SetLocked(true);

    public void ReleaseSendButton() => SetLocked(false);

    protected override void OnCreate()
    {
        base.OnCreate();
        FavoriteButton.SceneObject.OnTap(_ClickFavoriteButton);
        SendButton.OnTap(_ClickSendButton);
        UserMacroText.Placeholder = _ProcessDisplayText(T_WINDOW_CHAT_MACRO_DEFAULT_MESSAGE.Text());
        UserMacroText.GetComponent<FocusWatcher>()!.FocusChanged = OnFocusChanged;
    }

    protected override void Draw(MacroChatCellData cell)
    {
        FavoriteButton.SpriteName = cell.FavoriteState ? FAVORITE_ACTIVE_BACKGROUND : FAVORITE_DEACTIVE_BACKGROUND;
        GeneralMacroText.Text = _ProcessDisplayText(cell.Text);
        GeneralMacroText.ShowInsteadOf(UserMacroText, !cell.IsUserMacroSlot);
        if (_edited is null)
            UserMacroText.Text = GeneralMacroText.Text;
        SetLocked(_is_button_lock);
    }

    private string _ProcessDisplayText(string text)
    {
        float width = 0;
        for (var i = 0; i < text.Length; i++)
        {
            width += GeneralMacroText.GlyphWidth(text[i]) + GeneralMacroText.Spacing.X;
            if (width > TEXT_OVERFLOW_LIMIT)
                return text[..Math.Min(i, TEXT_OVERFLOW_START_LIMIT)] + TEXT_OVERFLOW_SUFFIX;
        }

        return text;
    }

    private void OnFocusChanged(bool isEntered)
    {
        if (isEntered)
        {
            _edited = _currentCellData;
            UserMacroText.Text = _edited?.Text ?? "";
        }
        else if (_edited is { } cell)
        {
            _edited = null;
            cell.Change(cell.FavoriteState, UserMacroText.Text);
            ChatManager.Instance.SaveUserMacro(cell.UniqueIndex, cell.Text);
            UpdateData(_currentCellData ?? cell);
        }
    }

    private void SetLocked(bool locked)
    {
        _is_button_lock = locked;
        var maySend = !locked && _currentCellData is { Text.Length: > 0 };
        SendButton.ShowInsteadOf(SendButtonDeActive, maySend);
    }

    private void _ClickFavoriteButton()
    {
        if (_currentCellData is { Text.Length: > 0 } cell)
            cell.Change(!cell.FavoriteState, cell.Text);
        else
            Prompts.Tell(T_REFUSED_WRITE_FIRST);
    }

    private void _ClickSendButton()
    {
        if (_currentCellData is { Text.Length: > 0 } cell)
            cell.SendCallback(
                cell.IsUserMacroSlot ? OwnWords : cell.UniqueIndex,
                WigChatListArea.WithoutFieldTags(cell.Text)
            );
    }
}
