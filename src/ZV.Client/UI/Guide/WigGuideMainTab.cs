/*
 * Shows a topic's title and icon and marks the selected tab; WinGuide handles the taps and decides
 * which is selected.
 */
namespace ZV.UI;

/// <summary>A topic's tab in the rule guide.</summary>
public sealed class WigGuideMainTab : Widget
{
    private Label _labelTitle = null!;
    private Sprite _spriteSelect = null!;
    private Sprite _spriteTabIcon = null!;

    public void Init(string title, string tabIcon) => (_labelTitle.Text, _spriteTabIcon.SpriteName) = (title, tabIcon);

    public void Select(bool selected) => _spriteSelect.SetShown(selected);
}
