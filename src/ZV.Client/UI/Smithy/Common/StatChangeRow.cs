namespace ZV.UI;

/// <summary>A stat's name with its value before and after some work.</summary>
public class StatChangeRow : Component
{
    private Label _statName = null!;
    private Label _value_before = null!;
    private Label _value_after = null!;
    private Sprite _img_diff = null!;
    private SceneObject _newMark = null!;

    public static string MarkOf(int before, int after) =>
        before < after ? SmithyLook.Rising
        : after < before ? SmithyLook.Falling
        : SmithyLook.Level;

    public void Show(string name, string before, string after, string mark, bool isNew = false)
    {
        (_statName.Text, _value_before.Text, _value_after.Text) = (name, before, after);
        _img_diff.Enabled = mark != "";
        if (mark != "")
            _img_diff.SpriteName = mark;
        _newMark.SetActive(isNew);
    }

    public void Tint(string nameTint, string beforeTint, string afterTint)
    {
        _statName.Tint = nameTint;
        _value_before.Tint = beforeTint;
        _value_after.Tint = afterTint;
    }
}
