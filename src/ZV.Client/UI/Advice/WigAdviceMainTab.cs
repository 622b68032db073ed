namespace ZV.UI;

/// <summary>The heading of a group of topics.</summary>
public sealed class WigAdviceMainTab : Component
{
    private Label _labelTitle = null!;
    private Sprite _spriteArrow = null!;
    private Sprite _spriteTabIcon = null!;

    public bool IsUnfolded { get; private set; }

    public void Init(string title, string iconName) =>
        (_labelTitle.Text, _spriteTabIcon.SpriteName) = (title, iconName);

    public void Select(bool selected) =>
        (IsUnfolded, _spriteArrow.SpriteName) = (selected, selected ? "icon_movemark_3" : "icon_movemark_2");
}
