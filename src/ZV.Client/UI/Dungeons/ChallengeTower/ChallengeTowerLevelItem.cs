/*
 * Shows a tower floor as a button with its number and best rank, or a lock. Init ties the button
 * to a dungeon and a tap callback; SetData then redraws it whenever progress is refreshed, and
 * keeps the lock and rank for the map to read back.
 */
namespace ZV.UI;

/// <summary>The button of one floor.</summary>
public sealed class ChallengeTowerLevelItem : Component
{
    private Label _floorNumber = null!;
    private Sprite _rankIcon = null!;
    private Sprite _seletBG = null!;
    private Sprite _lockImg = null!;

    public int StageLevel { get; private set; }
    public _ID_DungeonInfo DungeonID { get; private set; }
    public ClearRankType ClearRankType { get; private set; }
    public bool IsLock { get; private set; }

    public void Init(_ID_DungeonInfo dungeonId, int level, Action<_ID_DungeonInfo> chosen)
    {
        (DungeonID, StageLevel, _floorNumber.Text) = (dungeonId, level, $"{level}");
        SceneObject.OnTap(() => chosen(dungeonId), offset: false);
    }

    /// <summary>
    /// Number and rank icon give way to the lock when the floor is locked. An open floor without a
    /// rank gets an empty sprite name.
    /// </summary>
    public void SetData(bool isLock, ClearRankType rankType)
    {
        (IsLock, ClearRankType, _floorNumber.Enabled, _lockImg.Enabled) = (isLock, rankType, !isLock, isLock);
        _rankIcon.Enabled = !isLock;
        _rankIcon.SpriteName = rankType switch
        {
            ClearRankType.Rank_C => "icon_ChallengeTower_C",
            ClearRankType.Rank_B => "icon_ChallengeTower_B",
            ClearRankType.Rank_A => "icon_ChallengeTower_A",
            ClearRankType.Rank_S => "icon_ChallengeTower_S",
            _ => "",
        };
    }

    public void FocusOn(bool focus) => _seletBG.Enabled = focus;
}
