/*
 * Base for the rows of the friend window's tabs: Draw stores the hero's index and calls Bind,
 * which looks the hero up and fills the shared labels and portrait. A derived row hooks its own
 * buttons in InitButtons, once, and may extend or replace Bind.
 */
namespace ZV.UI;

/// <summary>A hero in the friend window. Each tab has its own kind, with its own buttons.</summary>
public abstract class FriendItem(UpdateType type = UpdateType.None) : RecordCell<FriendCellData>(type)
{
    private Picture Portrait = null!;
    private Label Level = null!;
    private Label CharName = null!;
    private Label LastPlayTime = null!;
    private SceneObject _buttonSubMenu = null!;

    protected long HeroIdx { get; private set; }
    /// <summary>
    /// Read back from the label, so it is the name that SetInfo last wrote.
    /// </summary>
    protected string HeroName => CharName.Text;

    public Vector3 GetPortaitWorldPosition() => Portrait.Transform.Position;

    protected abstract void InitButtons();

    protected virtual void Bind()
    {
        if (Me.FriendContainer.GetFriendInfoByIndex(HeroIdx) is { } hero)
            SetInfo(hero.Name, hero.Level, hero.LastPlayTime, hero.HeroZParamID, hero.SecondClassID);
    }

    protected void SetInfo(string name, int level, int lastPlayTime, int heroID, int secondClassID)
    {
        CharName.Text = name;
        Level.Text = $"{level}";
        LastPlayTime.Text = Me.FriendContainer.LastPlayTimeToString(lastPlayTime);
        Portrait.ShowPortrait(heroID, secondClassID);
    }

    protected BadgeState NewUnlessSeen(BadgeType seen) => BadgeState.Of(isNew: !BadgeManager.Contain(seen, HeroIdx));

    protected override void OnCreate()
    {
        base.OnCreate();
        _buttonSubMenu.OnTap(() => Logic.Friend.ShowSubMenu(HeroIdx, HeroName), offset: false);
        InitButtons();
    }

    protected override void Draw(FriendCellData cell)
    {
        // Must precede Bind, which looks up by it. Button handlers read it at the tap, so they
        // follow the row to another hero.
        HeroIdx = cell.HeroIdx;
        Bind();
    }
}
