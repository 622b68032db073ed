namespace ZV.UI;

/// <summary>A wide row with an icon, a title, three lines and a progress bar. It can be indented.</summary>
public class ScrollViewSlot_Wide : ScrollViewSlot
{
    private const float SHIFT_VALUE = 65;

    private Picture _mainIcon = null!;
    private Sprite _mainIconFrame = null!;
    private Label _title = null!;
    private Label _subTitle = null!;
    private List<Label> _desc = [];
    private List<Picture> _descIcon = [];
    private Label _descCondition = null!;
    private ProgressBar _slider = null!;
    private Label _slider_label = null!;
    private Transform _shifted = null!;
    private SceneObject _background = null!;
    private SceneObject _backgroundShift = null!;
    private SceneObject _selectFrame = null!;
    private SceneObject _selectFrameShift = null!;

    public enum DESC_NUM
    {
        _1,
        _2,
        _3,
    }

    public bool Is_Shift { get; private set; }

    public void UpdateMainIcon(string iconName, bool grayIcon)
    {
        _mainIcon.ShowIcon(iconName);
        _mainIcon.Gray = grayIcon;
    }

    public void UpdateTitle(string str) => _title.Text = str;

    public void UpdateSubTitle(string str) => _subTitle.Text = str;

    public void UpdateConditionText(bool is_active, string str) => _descCondition.Show(is_active ? str : null);

    public void UpdateDesc(DESC_NUM desc_num, string str) => _desc[(int)desc_num].Text = str;

    public void UpdateSubIcon(bool is_active, DESC_NUM desc_num, string? iconName, bool grayIcon)
    {
        var icon = _descIcon[(int)desc_num];
        (icon.Enabled, icon.Gray) = (is_active, grayIcon);
        icon.ShowIcon(iconName);
    }

    public void UpdateFrame(int grade, int sub_grade)
    {
        if (grade >= 1)
            _mainIconFrame.SpriteName = Formats.FrameOf(grade, sub_grade);
    }

    public void UpdateSlider(bool is_active, int cur_value, int max_value)
    {
        _slider.SetShown(is_active);
        _slider.Value = max_value > 0 ? (float)cur_value / max_value : 0;
        _slider_label.Text = $"{Formats.Grouped(cur_value)}/{Formats.Grouped(max_value)}";
    }

    public void Shift(bool is_shift)
    {
        if (is_shift == Is_Shift)
            return;

        Is_Shift = is_shift;
        _shifted.LocalPosition += Vector3.UnitX * (is_shift ? SHIFT_VALUE : -SHIFT_VALUE);
        _background.ShowInsteadOf(_backgroundShift, !is_shift);
    }

    protected override void DoUpdateSelect(bool selected)
    {
        _selectFrame.SetActive(selected && !Is_Shift);
        _selectFrameShift.SetActive(selected && Is_Shift);
    }
}
