namespace ZV.UI;

/// <summary>An event dungeon's name, or what keeps it shut.</summary>
public sealed class WigEventDungeonTabItem : Component
{
    private Sprite _imgThumnail = null!;
    private Label _lblNotice = null!;
    private SceneObject _selector = null!;

    public void SetData(Logic.EventDungeon.EventDungeonData entry)
    {
        (_lblNotice.Text, _lblNotice.FontSize) = entry.IsEnterable
            ? (entry.EventTitle, 18)
            : (entry.RequiredMessage, 16);
        _imgThumnail.Gray = !entry.IsEnterable;
    }

    public void SetSelected(bool selected) => _selector.SetActive(selected);
}
