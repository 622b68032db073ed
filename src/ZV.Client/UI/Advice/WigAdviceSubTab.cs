namespace ZV.UI;

/// <summary>One topic's tab.</summary>
public sealed class WigAdviceSubTab : Component
{
    private Label _labelTitle = null!;
    private Sprite _spriteTab = null!;

    public int AdviceID { get; set; }

    public void Init(string title) => _labelTitle.Text = title;

    public void Select(bool selected) => _spriteTab.SpriteName = selected ? "window_select_2" : "button_tap_4";
}
