/*
 * Gives option rows their shared name label, info prompt, dimming and callbacks. Init must supply
 * the data row before a value is checked or reported, since both read the option type from it.
 * Subclasses turn input into an int and pass it to Report; Refresh goes the other way and shows a
 * stored value.
 */
namespace ZV.UI;

/// <summary>A row of the options list. It edits one option, and knows nothing of what that does.</summary>
public abstract class OptionForm : Behaviour
{
    protected bool _disabled;

    private Label _name = null!;
    private SceneObject _infoBtn = null!;
    private Action<GameOptionType, int>? _touchOptionCallback;
    private CheckOptionFunc? _check_option_func;

    public delegate bool CheckOptionFunc(GameOptionType option_type, int value);

    protected Data_Options Row { get; private set; } = null!;

    /// <summary>
    /// Empty captions are dropped and later ones move up. If only Button_2 is empty, the caption of
    /// Button_3 lands at index 1, which in a row of buttons is also its value.
    /// </summary>
    public static List<string> CaptionsOf(Data_Options row) =>
        [
            .. new[]
            {
                TextInfo.Options.Button_1,
                TextInfo.Options.Button_2,
                TextInfo.Options.Button_3,
                TextInfo.Options.Button_4,
                TextInfo.Options.Button_5,
            }
                .Select(column => column.Of(row.ID))
                .Where(caption => caption != ""),
        ];

    public virtual void Init(Data_Options row) => (Row, _name.Text) = (row, TextInfo.Options.Name.Of(row.ID));

    public void SetCallback(Action<GameOptionType, int>? callback) => _touchOptionCallback = callback;

    public void SetCheckCallback(CheckOptionFunc? check) => _check_option_func = check;

    public GameOptionType GetOptionTye() => (GameOptionType)Row.OptionType;

    /// <summary>Shows a value without reporting it as a change.</summary>
    public virtual void Refresh(int select) { }

    public void disable()
    {
        _disabled = true;
        Dim(true);
    }

    public void enable()
    {
        _disabled = false;
        Dim(false);
    }

    public virtual void disableButton(int index) { }

    public virtual void enableButton(int index) { }

    /// <summary>
    /// A disabled row stays gray even when Dim(false) is called; enable clears the flag first for
    /// that reason.
    /// </summary>
    public virtual void Dim(bool flag) => _name.Color = _disabled || flag ? Color.Gray : Color.White;

    /// <summary>
    /// Row is read at the tap, not here, so Init may run after OnCreate.
    /// </summary>
    protected override void OnCreate() =>
        _infoBtn.OnTap(() => Prompts.Notice(TextInfo.Options.Name.Of(Row.ID), TextInfo.Options.Info.Of(Row.ID)));

    /// <summary>
    /// Without a check callback the result is null, which is not false, so the value is allowed.
    /// </summary>
    protected bool IsAllowed(int value) => _check_option_func?.Invoke(GetOptionTye(), value) != false;

    protected void Report(int value) => _touchOptionCallback?.Invoke(GetOptionTye(), value);
}
