/*
 * Manages a dungeon window's difficulty buttons, finding each by its Difficulty.
 * InitDungeonDifficult routes their taps to OnSelectDifficult, which tells the owner and moves the
 * selection. The owner fills in the state with OpenCheck, SetDungeonLimitInfo and RefreshBadge,
 * which do nothing for a difficulty that has no button.
 */
using Difficulty = ZV.UI.DungeonDifficult.Difficulty;

namespace ZV.UI;

/// <summary>A button for each difficulty of a dungeon.</summary>
public sealed class WigDungeonDifficult : Widget
{
    public List<DungeonDifficult> DungeonDifficultList = [];

    private Action<Difficulty>? _selectCallback;

    public void InitDungeonDifficult(Action<Difficulty>? selectCallback)
    {
        _selectCallback = selectCallback;
        DungeonDifficultList.ForEach(button => button.SetClickCallback(OnSelectDifficult));
    }

    public void OnSelectDifficult(Difficulty difficulty)
    {
        // Runs before the marks are redrawn, so ranks or locks the callback changes are already in
        // place when Select reads them.
        _selectCallback?.Invoke(difficulty);
        DungeonDifficultList.ForEach(button => button.Select(button.GetDifficult() == difficulty));
    }

    public DungeonDifficult? GetDungeonDiffcult(Difficulty difficulty) =>
        DungeonDifficultList.Find(button => button.GetDifficult() == difficulty);

    public void OpenCheck(Difficulty difficulty, bool opened) => GetDungeonDiffcult(difficulty)?.Opened(opened);

    public void SetDungeonLimitInfo(_ID_DungeonInfo dungeonID, Difficulty difficulty)
    {
        if (
            Design.GetData_DungeonInfo(dungeonID) is not { } dungeon
            || GetDungeonDiffcult(difficulty) is not { } button
        )
            return;

        button.SetOpenCondition(ConditionsOf(dungeon));
        // Only the hero's level decides which lock is drawn; the earlier dungeon appears just in
        // the condition text.
        button.SetRank(Me.DungeonManager.GetClearRankType(dungeonID), MyHeroData.Level >= dungeon.OpenHeroLevel);
    }

    /// <summary>
    /// An unknown dungeon gives a null level, and comparing with null is false, so the badge is
    /// turned off.
    /// </summary>
    public void RefreshBadge(BadgeType badgeType, _ID_DungeonInfo dungeonID, Difficulty difficulty) =>
        GetDungeonDiffcult(difficulty)
            ?.SetBadge(
                BadgeManager.Contain(badgeType, (long)dungeonID)
                    && MyHeroData.Level >= Design.GetData_DungeonInfo(dungeonID)?.OpenHeroLevel
            );

    /// <summary>
    /// Yields up to two lines; a level of 0 or an earlier dungeon that is not in the data adds
    /// none.
    /// </summary>
    private static IEnumerable<string> ConditionsOf(Data_DungeonInfo dungeon)
    {
        if (dungeon.OpenHeroLevel > 0)
            yield return T_WINDOW_DUNGEON_LIMIT_LEVEL.Text(dungeon.OpenHeroLevel);
        if (Design.GetData_DungeonInfo(dungeon.PreClearDungeon) is not null)
            yield return DungeonLook.ClearCondition(dungeon);
    }
}
