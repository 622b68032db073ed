namespace ZV.UI;

/// <summary>
/// One control of a customizing page, with a title and a button that takes it back to its first value.
/// </summary>
public abstract class WigCustomizingControl : Widget
{
    protected Label _lblTitle = null!;
    protected SceneObject _btnReset = null!;
    protected int _widgetID;

    private float _initValue;

    public event Action<int, float>? OnChangeValue;

    protected abstract string Title { get; }

    public void SetData(int widgetID, float dnaValue)
    {
        _widgetID = widgetID;
        _lblTitle.Text = Title;
        _btnReset.OnTap(() =>
            Prompts.Ask(T_MB_TITLE_NOTICE, T_MB_CUSTERMIZING_PART_DEFAULT.Text(Title), () => ResetTo(_initValue))
        );
        Fill(dnaValue);
    }

    public void SetInitValue(float value) => _initValue = value;

    protected abstract void Fill(float value);

    protected abstract void ResetTo(float value);

    protected void Report(float value) => OnChangeValue?.Invoke(_widgetID, value);
}
