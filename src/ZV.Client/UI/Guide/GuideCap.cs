namespace ZV.UI;

/// <summary>The heading of a page in the rule guide.</summary>
public sealed class GuideCap : Component
{
    private Label _labelTitle = null!;
    private Label _labelDesc = null!;
    private Table _tableAlignment = null!;

    public void Init(string title, string desc)
    {
        (_labelTitle.Text, _labelDesc.Text) = (title, desc);
        _tableAlignment.Reposition();
    }
}
