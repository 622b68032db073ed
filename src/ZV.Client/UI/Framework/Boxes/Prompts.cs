namespace ZV.UI;

/// <summary>What game logic tells or asks the player: the wait indicator, feed lines, boxes and alarms.</summary>
public static partial class Prompts
{
    /// <inheritdoc cref="Announce(string)"/>
    public static void Announce(_ID_TextTable text, params object[] arguments) => Announce(text.Text(arguments));

    /// <summary>A line in the system-message feed that is copied to the chat.</summary>
    public static void Announce(string line) => Here?.SystemMsgDeliverer?.PushSystemMessage(line, "", true);

    /// <summary>A box that counts down, deaf to the back key.</summary>
    public static MessageBoxGameModeTimer? CountDown(
        string title,
        string text,
        float seconds,
        int buttonCount,
        Action ended,
        bool showButtons = true,
        bool autoClose = true
    )
    {
        var box = MessageBoxManager.Instance?.Show<MessageBoxGameModeTimer>(
            eMessageBox.GameModeTimer,
            Constants.MESSAGE_BOX_SOUND_TIMER_TYPE,
            buttonCount,
            useBackKey: false
        );
        box?.SetInfo(title, text, seconds, showButtons, autoClose, ended);
        return box;
    }

    /// <summary>The box that stands until a match that was found begins. It has no buttons.</summary>
    public static void ShowMatchFound(string title, _ID_TextTable text) =>
        MessageBoxManager.Instance?.Show(
            title,
            text.Text(),
            eMessageBox.MatchingComplete,
            Constants.MESSAGE_BOX_SOUND_TIMER_TYPE,
            buttonCount: 0,
            useBackKey: false
        );

    /// <summary>A line in the system-message feed.</summary>
    public static void Tell(_ID_TextTable text, params object[] arguments) =>
        Here?.SystemMsgDeliverer?.PushMessage((int)text, arguments);

    /// <summary>A ready line in the system-message feed. Nothing is said without one.</summary>
    public static void Tell(string? line)
    {
        if (line is not null)
            Here?.SystemMsgDeliverer?.PushSystemMessage(line, "", outputChat: false);
    }

    public static MessageBox? Notice(_ID_TextTable text) => Notice(T_COMMON_NOTICE, text);

    public static MessageBox? Notice(string text) => Notice(T_COMMON_NOTICE, text);

    public static MessageBox? Notice(_ID_TextTable title, _ID_TextTable text) => Notice(title, text.Text());

    public static MessageBox? Notice(_ID_TextTable title, string text) => Notice(title.Text(), text);

    public static MessageBox? Notice(string title, string text) => Show<MessageBox>(eMessageBox.OK, title, text);

    public static MessageBox? Ask(
        _ID_TextTable title,
        _ID_TextTable question,
        Action? onYes,
        Action? onNo = null,
        _ID_TextTable yes = T_COMMON_YES,
        _ID_TextTable no = T_COMMON_NO
    ) => Ask(title, question.Text(), onYes, onNo, yes, no);

    public static MessageBox? Ask(
        _ID_TextTable title,
        string question,
        Action? onYes,
        Action? onNo = null,
        _ID_TextTable yes = T_COMMON_YES,
        _ID_TextTable no = T_COMMON_NO
    )
    {
        var box = Show<MessageBox>(eMessageBox.YesNo, title, question);
        box?.SetButtons(onYes, onNo, yes, no);
        return box;
    }

    /// <summary>Names a price, and pays it by <see cref="Logic.Shop.Pay"/>.</summary>
    /// <param name="question">May name the currency as {0}.</param>
    public static MessageBoxUseCost? AskPrice(
        _ID_TextTable title,
        string question,
        Price price,
        Action pay,
        _ID_TextTable confirm = T_COMMON_CONFIRM,
        _ID_TextTable cancel = T_COMMON_CANCEL,
        _ID_TextTable? shortage = null
    )
    {
        var box = Show<MessageBoxUseCost>(eMessageBox.UseCost, title, question);
        box?.init(price.Currency, price.Money, question);
        box?.SetButtons(() => Logic.Shop.Pay(price, pay, shortage), confirm: confirm, cancel: cancel);
        return box;
    }

    /// <summary>A question that is answered by typing a word, as what follows is final.</summary>
    public static MessageBoxConfirmString? ConfirmByTyping(
        _ID_TextTable title,
        string question,
        string word,
        Action typed,
        Action mistyped,
        _ID_TextTable confirm = T_COMMON_YES,
        _ID_TextTable cancel = T_COMMON_NO
    )
    {
        if (Show<MessageBoxConfirmString>(eMessageBox.ConfirmString, title, question) is not { } box)
            return null;

        box.SetConfirmString(word);
        box.SetButtons(() => (box.EqualsConfirmString() ? typed : mistyped)(), confirm: confirm, cancel: cancel);
        return box;
    }

    /// <summary>A one-button box with an effect; the caller fills in the items.</summary>
    public static MessageBoxItemList? ListItems(_ID_TextTable title, _ID_TextTable text, string effect)
    {
        var box = Show<MessageBoxItemList>(eMessageBox.ItemList, title, text.Text(), buttonCount: 1);
        box?.ShowFX(effect);
        return box;
    }

    public static T? Show<T>(
        eMessageBox kind,
        _ID_TextTable title,
        string text,
        int buttonCount = MessageBoxManager.AllButtons
    )
        where T : MessageBox => Show<T>(kind, title.Text(), text, buttonCount);

    public static T? Show<T>(
        eMessageBox kind,
        string? title = "",
        string? text = "",
        int buttonCount = MessageBoxManager.AllButtons
    )
        where T : MessageBox => MessageBoxManager.Instance?.Show<T>(title, text, kind, buttonCount: buttonCount);

    public static void AnnounceAcquired(string name, string iconName, _ID_TextTable help) =>
        Ui?.AlarmPopupManager?.AddContentsAcquireAlarm(name, iconName, help.Text());
}
