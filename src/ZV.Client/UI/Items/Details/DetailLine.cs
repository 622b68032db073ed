namespace ZV.UI;

/// <summary>A line of an item's details: a name, a value and how it compares with what is worn.</summary>
public sealed class DetailLine : Component
{
    private Label _labelStat = null!;
    private Label _labelValue = null!;
    private Sprite _spriteCompare = null!;

    public enum Mark
    {
        None,
        Better,
        Worse,
        Equal,
    }

    public void Show(string name, string value, string hexColor, Mark mark)
    {
        (_labelStat.Text, _labelValue.Text) = (name, value);
        _labelStat.Tint = _labelValue.Tint = hexColor;
        _spriteCompare.SetShown(mark != Mark.None);
        if (mark != Mark.None)
            _spriteCompare.SpriteName = $"shape_0{(int)mark}";
    }
}
