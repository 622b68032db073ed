using System.Text;
using System.Text.RegularExpressions;
using Shared;
using static Shared.ChatState;

namespace ZV.UI;

// The line being typed, whom it goes to, and the send button.
public sealed partial class WigChatListArea
{
    private const int INPUT_CHARACTER_LIMIT = 105;
    private const int Typed = -1;

    private static string _prev_input_text = "";

    private TextInput _inputChatContentLine = null!;
    private Label _inputLabel = null!;
    private Label _labelWhisperDestName = null!;
    private SceneObject _objWhisperArea = null!;
    private SceneObject _objButtonSendEnable = null!;
    private SceneObject _objMegaphoneEnable = null!;
    private SceneObject _objSendLabelEnable = null!;
    private SceneObject _objButtonSendDisable = null!;
    private SceneObject _objMegaphoneDisable = null!;
    private SceneObject _objSendLabelDisable = null!;

    private Action<string, int>? _onChatContentSubmit;
    private bool _chatEnableType;
    private ChatState _chatState;

    [GeneratedRegex(@"\[M:.{2,8}\]|\[M:-\]")]
    private static partial Regex FieldTag { get; }

    public static void ResetText() => _prev_input_text = "";

    /// <summary>Without the tags that could pass for a line's own message field.</summary>
    public static string WithoutFieldTags(string text) => FieldTag.Replace(text, "");

    public void SetCallbackContentSubmit(Action<string, int> submit) => _onChatContentSubmit = submit;

    public void InputStringToChattingLine(string inputStr) => _inputChatContentLine.Text = inputStr;

    public void SetWhisperMode(bool whisperMode) => _objWhisperArea.SetActive(whisperMode);

    public void SetWhisperDestName(string name) => _labelWhisperDestName.Text = $"To. {name}";

    public void SetEnableMegaphone(bool isEnableMegaphone)
    {
        _objMegaphoneEnable.SetActive(isEnableMegaphone);
        _objMegaphoneDisable.ShowInsteadOf(_objSendLabelEnable, isEnableMegaphone);
        _objSendLabelDisable.SetActive(!isEnableMegaphone);
    }

    public void SetEnableInputAndSend(bool isInputEnable, bool chatEnableType, ChatState chatState)
    {
        (_chatEnableType, _chatState) = (chatEnableType, chatState);
        _inputChatContentLine.GetComponent<TouchBox>()?.Enabled = isInputEnable;
        _inputLabel.SetShown(isInputEnable);
        if (!isInputEnable)
            _inputChatContentLine.IsFocused = false;
        var maySend = chatEnableType && chatState == CHAT_STATE_NORMAL;
        _objButtonSendEnable.ShowInsteadOf(_objButtonSendDisable, maySend);
    }

    public override void OnCloseWindowDone() => _inputChatContentLine.IsFocused = false;

    private static string? RefusalOf(ChatState state)
    {
        static string Unmet(_ID_TextTable text, _ID_ShareConstant least) => "\n" + text.Text(Constant(least));

        var end = DateTimeOffset.FromUnixTimeSeconds(Me.ChatBanEndTimestamp).LocalDateTime;
        var period = T_CHATTING_BAN_PERIOD.Text(end.Year, end.Month, end.Day, end.Hour, end.Minute);
        var heading = _ID_TextTable.CHAT_CONDITION_FAILD.Text() + "\n";
        var level = Unmet(_ID_TextTable.CHAT_CONDITION_FAILD_HEROLV, _ID_ShareConstant.CHAT_CONDITION_HEROLV);
        var cash = Unmet(_ID_TextTable.CHAT_CONDITION_FAILD_BUYINGCASH, _ID_ShareConstant.CHAT_CONDITION_BUYINGCASH);
        return state switch
        {
            CHAT_STATE_NOT_ENOUGH_LEVEL_N_CASH => heading + level + cash,
            CHAT_STATE_NOT_ENOUGH_LEVEL => heading + level,
            CHAT_STATE_NOT_ENOUGH_CASH => heading + cash,
            CHAT_STATE_INFINITY_ACCOUNT_BAN => _ID_TextTable.CHAT_CONDITION_FAILD_INFINITY_ACCOUNT_BAN.Text(),
            CHAT_STATE_LIMIT_ACCOUNT_BAN => _ID_TextTable.CHAT_CONDITION_FAILD_LIMIT_ACCOUNT_BAN.Text(period),
            CHAT_STATE_INFINITY_HERO_BAN => _ID_TextTable.CHAT_CONDITION_FAILD_INFINITY_HERO_BAN.Text(),
            CHAT_STATE_LIMIT_HERO_BAN => _ID_TextTable.CHAT_CONDITION_FAILD_LIMIT_HERO_BAN.Text(period),
            _ => null,
        };
    }

    private void SetUpInput()
    {
        _objButtonSendEnable.OnTap(() =>
        {
            if (_inputChatContentLine.Text == "")
                Prompts.Tell(T_REFUSED_WRITE_FIRST);
            else
                OnChatContentSubmit();
        });
        _objButtonSendDisable.OnTap(ShowEnableCondition, offset: false);
        _inputChatContentLine.Placeholder = T_WINDOW_CHAT_DEFAULT_MESSAGE.Text();
        _inputChatContentLine.Text = _prev_input_text;
        _inputChatContentLine.Changed = CheckInputLimit;
        _inputChatContentLine.Submitted = _ => OnEnter();
    }

    private void CheckInputLimit(string text)
    {
        if (Encoding.UTF8.GetByteCount(text) > INPUT_CHARACTER_LIMIT)
            _inputChatContentLine.Text = _prev_input_text;
        else
            _prev_input_text = text;
    }

    private void OnEnter()
    {
        if (_objButtonSendEnable.ActiveSelf)
            OnChatContentSubmit();
        else
            ShowEnableCondition();
    }

    private void OnChatContentSubmit()
    {
        var text = WithoutFieldTags(TextMarkup.Strip(_inputChatContentLine.Text));
        // Else the next line's keys would go to the hero. Enter on an empty line leaves the field.
        _inputChatContentLine.IsFocused = text != "";
        _inputChatContentLine.Text = _prev_input_text = "";
        _onChatContentSubmit?.Invoke(text, Typed);
        // A box that refuses the line takes the keys.
        _inputChatContentLine.IsFocused &= MessageBoxManager.Instance?.GetTop() is null;
    }

    private void ShowEnableCondition()
    {
        if (_chatEnableType && RefusalOf(_chatState) is { } reason)
            Prompts.Notice(reason);
        else
            Prompts.Tell(T_REFUSED_NO_CHANNEL);
    }
}
