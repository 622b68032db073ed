/*
 * Shows one chapter as a card that can be tapped and selected. Init ties it to a chapter and its
 * dungeons, RefreshUI then fills it for one difficulty, and Select adjusts the marks that depend
 * on both selection and lock. RefreshUI ends with Select, so that a changed lock state reaches a
 * card that is already selected.
 */
namespace ZV.UI;

/// <summary>The card of one chapter.</summary>
public sealed class StoryDungeonScrollItem : Component
{
    private const float ShadeUnderText = 0.75f;

    private Picture _thumbnail = null!;
    private Label _dungeonName = null!;
    private Sprite _select = null!;
    private SceneObject _blockIcon = null!;
    private Label _openCondition = null!;
    private BadgeItem _badge = null!;
    private List<Sprite> _starList = [];
    /// <summary>
    /// Belongs to the difficulty last given to RefreshUI; Select relies on it, and it is false
    /// until then.
    /// </summary>
    private bool _enterableDungeon;
    private bool _isSelected;

    public int Handle { get; private set; }

    /// <summary>One for each difficulty, easiest first.</summary>
    public _ID_DungeonInfo[] Dungeons { get; private set; } = [];

    public void Init(Data_StoryDungeonList chapter, Action<int> clickCallback)
    {
        Handle = chapter.Index;
        // The order must match the values of WinStory.Difficult, since GetDungeon uses the
        // difficulty as an index.
        Dungeons = [(_ID_DungeonInfo)chapter.Normal, (_ID_DungeonInfo)chapter.Nightmare, (_ID_DungeonInfo)chapter.Hell];
        _dungeonName.Text = Names.StoryChapter(chapter.Index);
        SceneObject.OnTap(() => clickCallback(Handle), offset: false);
    }

    /// <summary>
    /// An index outside the array, as before Init, gives the default ID instead of an exception.
    /// </summary>
    public _ID_DungeonInfo GetDungeon(WinStory.Difficult difficulty) => Dungeons.ElementAtOrDefault((int)difficulty);

    public Picture GetTexWidget() => _thumbnail;

    public void Select(bool selected)
    {
        _select.Enabled = _isSelected = selected;
        // A locked card shows either the block icon or, once selected, the text of its open
        // conditions, but not both.
        _blockIcon.SetActive(!selected && !_enterableDungeon);
        _openCondition.Enabled = selected && !_enterableDungeon;
        // Darkens the picture by three quarters only while the condition text lies over it.
        _thumbnail.Color = Color.Lerp(Color.White, Color.Black, _openCondition.Enabled ? ShadeUnderText : 0);
    }

    public void RefreshUI(WinStory.Difficult difficulty)
    {
        var id = GetDungeon(difficulty);
        if (Design.GetData_DungeonInfo(id) is not { } dungeon)
            return;

        _thumbnail.ShowArt(dungeon.RepresentTexture);
        // Counts the difficulties cleared with rank S, whichever one is shown; two of them light
        // the first two stars.
        var stars = Dungeons.Count(each => Me.DungeonManager.GetClearRankType(each) == ClearRankType.Rank_S);
        foreach (var (index, star) in _starList.Index())
            star.Enabled = index < stars;

        List<EnterableFailReason> unmet = [];
        // IsUnlocked also collects the unmet conditions in the list, which the next line turns
        // into text.
        _enterableDungeon = DungeonEntry.IsUnlocked(id, unmet);
        _openCondition.Text = DungeonLook.Conditions(dungeon, unmet, withEarlierDungeon: true);
        _thumbnail.Gray = !_enterableDungeon;
        _badge.SetBadge(isNew: Dungeons.Any(each => BadgeManager.Contain(BadgeType.Dungeon_Story, (long)each)));
        Select(_isSelected);
    }
}
