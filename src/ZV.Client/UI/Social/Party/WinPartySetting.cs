namespace ZV.UI;

/// <summary>
/// Where the leader sets the party's description, its least level, its kind and whether it takes requests.
/// </summary>
public sealed class WinPartySetting() : WindowBase(ID), IWindow
{
    private const int MAX = 100;
    private const int MIN = 1;

    private TextInput _inputComment = null!;
    private SceneObject _objInput = null!;
    private SceneObject _inputMark = null!;
    private Label _labelLevel = null!;
    private Toggle _applicantOK = null!;
    private Toggle _applicantNO = null!;
    private SceneObject _buttonOK = null!;
    private SceneObject _buttonCancel = null!;
    private ControllerFilterButton _controller_Filter = null!;
    private Transform _keypad = null!;
    private byte _selectFilterType;

    public static WinID ID => WinID.PartySetting;

    private static Shared.PartyInfoBase Settings => Me.PartyDataContainer.GetPartyInfoBase();

    /// <summary>The level's text after a key of the keypad.</summary>
    public static string Typed(string level, string key) =>
        key switch
        {
            "Back" => level[..Math.Max(0, level.Length - 1)],
            "Max" => $"{MAX}",
            "Min" => $"{MIN}",
            ['0', ..] when level == "" => "",
            _ => $"{LevelOf(level + key)}",
        };

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        _inputComment.Text = Settings.PartyComment;
        _labelLevel.Text = $"{Math.Clamp((int)Settings.AcceptableLevel, MIN, MAX)}";
        (Settings.EnableApply != 0 ? _applicantOK : _applicantNO).Set(true, notify: false);
        _selectFilterType = Settings.MapType;
        _controller_Filter.SetDisplayFilter(_selectFilterType);
        _controller_Filter.SetActive_FilterButtons(false);
        _inputMark.SetActive(false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _buttonOK.OnTap(Confirm);
        _buttonCancel.OnTap(() => Close());
        _objInput.OnTap(() => _inputMark.SetActive(true), offset: false);
        foreach (var key in _keypad.Children.Select(child => child.SceneObject))
            key.OnTap(() => Press(key.Name.Replace("Button_", "")));
        _keypad.SceneObject.AnswerToKeyboard();
        WinPartyFind.OfferKinds(
            _controller_Filter,
            ControllerFilterButton.Direction.DOWN,
            kind => _selectFilterType = (byte)kind
        );
    }

    private static short LevelOf(string text) => (short)Math.Clamp(ChatFields.ToInt(text), MIN, MAX);

    private void Press(string key)
    {
        // There is no other field that the keys could be meant for.
        _inputMark.SetActive(true);
        _labelLevel.Text = Typed(_labelLevel.Text, key);
    }

    private void Confirm()
    {
        if (Utility.CheckBadWords(_inputComment.Text, false, out _))
        {
            Prompts.Notice(T_PARTY_COMMENT_CONTAIN_BADWORD);
            return;
        }

        var stored = Settings;
        var chosen = (
            _inputComment.Text,
            LevelOf(_labelLevel.Text),
            (byte)(_applicantOK.Value ? 1 : 0),
            _selectFilterType
        );
        if (chosen != (stored.PartyComment, stored.AcceptableLevel, stored.EnableApply, stored.MapType))
        {
            (stored.PartyComment, stored.AcceptableLevel, stored.EnableApply, stored.MapType) = chosen;
            Logic.Party.RequestPartySetting(stored);
        }

        Close();
    }
}
