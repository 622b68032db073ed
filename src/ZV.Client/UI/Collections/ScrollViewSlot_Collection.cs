namespace ZV.UI;

/// <summary>An entry of the collection book, with a button to add items and one to pay diamonds.</summary>
public sealed class ScrollViewSlot_Collection : ScrollViewSlot_Wide
{
    private readonly Dictionary<eArgument, Action<ScrollViewSlot>> _dic_callback = [];
    private SceneObject _subItemIcon = null!;
    private SceneObject _completedIcon = null!;
    private SceneObject _btnRegister = null!;
    private SceneObject _btnDia = null!;
    private SceneObject _badge = null!;

    public override void SetSlotBtnCallback(eArgument argument, Action<ScrollViewSlot> callbackBtn) =>
        _dic_callback[argument] = callbackBtn;

    public override void UpdateBtnEnable(eArgument argument, bool is_enable, _ID_TextTable why) =>
        ButtonOf(argument)?.SetUsable(is_enable, why: why);

    public override void UpdateBtnActive(eArgument argument, bool is_active) =>
        ButtonOf(argument)?.SetActive(is_active);

    public void UpdateBtnLabel(eArgument argument, string str) => ButtonOf(argument)?.SetCaption(str);

    public void UpdateBadgeActive(bool is_active) => _badge.SetActive(is_active);

    public void UpdateCompleteIconActive(bool is_active) => _completedIcon.SetActive(is_active);

    public void UpdateSubItemIcon(bool is_active) => _subItemIcon.SetActive(is_active);

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var key in new[] { eArgument._1, eArgument._2 })
            ButtonOf(key)!.OnTap(() => _dic_callback.GetValueOrDefault(key)?.Invoke(this));
    }

    private SceneObject? ButtonOf(eArgument argument) =>
        argument switch
        {
            eArgument._1 => _btnRegister,
            eArgument._2 => _btnDia,
            _ => null,
        };
}
