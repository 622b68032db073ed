namespace ZV.UI;

/// <summary>
/// A row with a stat's name and value, and perhaps a help button. It can stand alone or be a list's cell.
/// </summary>
public class StatInfo : UIReuseScrollViewCell
{
    private const float HelpButtonRoom = 16;

    public Label _nameLabel = null!;
    public Label _valueLabel = null!;

    // The stat's name, as a layout gives it.
    private string _stat_type_str = "";
    private bool _is_use = true;

    [Runtime]
    private SceneObject? _helpBtn;
    private (Vector3 Name, Vector3 Value)? _origins;

    public _ID_StatInfo GetStatType { get; private set; }

    public bool IsUse() => _is_use;

    public void SetInfo(_ID_StatInfo type, long stat)
    {
        GetStatType = type;
        _nameLabel.ShowStat(_valueLabel, type, stat);
    }

    public void SetValue(long stat) => SetInfo(GetStatType == 0 ? NamedStat() : GetStatType, stat);

    public void SetValueText(string value) => _valueLabel.Text = value;

    /// <summary>Shows the stat that the layout names, at zero. False when it names none.</summary>
    public bool ApplyByEdit()
    {
        if (_stat_type_str != "")
            SetInfo(NamedStat(), 0);
        return _stat_type_str != "";
    }

    public void SetStatTypeString() => _stat_type_str = GetStatType.ToString();

    public void AttachHelpButton(SceneObject objHelpBtn, Action<SceneObject, _ID_StatInfo> actionClickHelpButton)
    {
        if (_helpBtn != null)
            return;

        _helpBtn = objHelpBtn.CopyUnder(Transform);
        _helpBtn.OnTap(() => actionClickHelpButton(_helpBtn, GetStatType), offset: false);
    }

    public void ActiveHelpButton() => ShowHelpButton(true);

    public void DeactiveHelpButton() => ShowHelpButton(false);

    protected override void OnCreate()
    {
        base.OnCreate();
        if (_stat_type_str != "" && GetStatType == 0)
            GetStatType = NamedStat();
    }

    private _ID_StatInfo NamedStat() => Enum.TryParse(_stat_type_str, out _ID_StatInfo stat) ? stat : STAT_None;

    private void ShowHelpButton(bool shown)
    {
        if (_helpBtn == null)
            return;

        var (name, value) = _origins ??= (_nameLabel.Transform.LocalPosition, _valueLabel.Transform.LocalPosition);
        var shift = Vector3.UnitX * (shown ? HelpButtonRoom : 0);
        (_nameLabel.Transform.LocalPosition, _valueLabel.Transform.LocalPosition) = (name + shift, value - shift);
        _helpBtn.SetActive(shown);
    }
}
