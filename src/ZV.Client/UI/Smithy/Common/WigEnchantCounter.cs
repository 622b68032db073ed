namespace ZV.UI;

/// <summary>A minus and a plus button round a count. Its owner sets the upper limit.</summary>
public sealed class WigEnchantCounter : Widget
{
    private SceneObject _btnMinus = null!;
    private SceneObject _btnPlus = null!;
    private Label _lblValue = null!;
    private int _count = 1;
    private Action<int>? _onClickBtnCallback;

    public void Init()
    {
        _btnMinus.OnTap(() => Step(Math.Max(_count - 1, 1)), replace: true);
        _btnPlus.OnTap(() => Step(_count + 1), replace: true);
    }

    public void SetOnClickBtnCallback(Action<int>? callback) => _onClickBtnCallback = callback;

    public int GetCount() => _count;

    public void SetCount(int count) => (_count, _lblValue.Text) = (count, $"{count}");

    public void SetEnableBtnPlus(bool bEnable, _ID_TextTable why = T_REFUSED_NO_FURTHER) =>
        _btnPlus.SetSteps(bEnable, why);

    public void SetEnableBtnMinus(bool bEnable, _ID_TextTable why = T_REFUSED_NO_FURTHER) =>
        _btnMinus.SetSteps(bEnable, why);

    protected override void OnCreate()
    {
        base.OnCreate();
        SetCount(_count);
    }

    private void Step(int count)
    {
        SetCount(count);
        _onClickBtnCallback?.Invoke(count);
    }
}
