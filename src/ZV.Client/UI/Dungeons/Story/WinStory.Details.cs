/*
 * Draws the details of the one dungeon that the selected card and the current difficulty lead to.
 * ShowSelection marks the difficulty button, refreshes the cards, then hands the dungeon's id to
 * _resetDungeonInfo, which ends in _SetEnterLimit. That last step also runs alone, from Redraw and
 * after the clear info reply, so entries and price can be renewed without rebuilding the rewards.
 */
using static ZV.DungeonManager.ResultCantEnter;

namespace ZV.UI;

// The chosen dungeon: its difficulties, entries, price and rewards.
public sealed partial class WinStory
{
    private Label _level = null!;
    private Label _battlePower = null!;
    private UIReuseGrid _rewardGrid = null!;
    private Label _rewardListLabel = null!;
    private Label _enterCostAmount = null!;
    private Picture _enterCurrency = null!;
    private Label _dungeonEnterableCount = null!;
    private BadgeItem _enterBadge = null!;
    /// <summary>
    /// Worked out when a dungeon is drawn and read later by Enter, so it belongs to the last
    /// dungeon drawn.
    /// </summary>
    private bool _enterWarning;

    /// <summary>
    /// A refusal for want of currency, an item or entries still allows a reset; a refusal for
    /// another reason does not.
    /// </summary>
    private static bool MayReset(Data_DungeonInfo dungeon)
    {
        // Without a row for its quest the dungeon asks for none: 0, which counts as done.
        var quest = Realms.OpeningQuestOf(dungeon);
        return Logic.Quest.IsCompletedMainQuest(Names.MainQuest(quest) is null ? 0 : quest)
            && MyHeroData.Level >= dungeon.OpenHeroLevel
            && (
                Me.DungeonManager.IsEnableEntrance((_ID_DungeonInfo)dungeon.ID, out var reason)
                || reason is HaveNotCurrency or HaveNotItem or HaveNotEnterCount
            );
    }

    private void ShowSelection()
    {
        // Position stands for difficulty, so the buttons must be listed as Normal, Nightmare,
        // Hell. None is -1 and matches no button.
        foreach (var (index, button) in _difficultList.Index())
            button.Select(index == (int)_currentDifficult);
        _dungeonItemList.ForEach(card => card.RefreshUI(_currentDifficult));
        if (_selectedDungeonItem is null)
            return;

        _wigSuppression.Init(SelectDungeonZParamID);
        _resetDungeonInfo(SelectDungeonZParamID);
        _rehreshDifficultButtons();
    }

    private void _rehreshDifficultButtons()
    {
        foreach (var (button, dungeon) in _difficultList.Zip(_selectedDungeonItem?.Dungeons ?? []))
            button.Show(dungeon);
    }

    private void _resetDungeonInfo(_ID_DungeonInfo id)
    {
        if (Design.GetData_DungeonInfo(id) is not { } dungeon)
            return;

        DungeonLook.ShowRecommendation(dungeon, _level, _battlePower);
        _enterWarning = DungeonEntry.IsDangerous(dungeon);
        _rewardGrid.ShowRewards(
            Me.DungeonManager.GetDungeonClearRewardList(id, out var firstClear).Where(row => row.SuitsMyClass),
            withAmounts: false
        );
        _rewardListLabel.Text = DungeonLook.RewardCaption(firstClear);
        _SetEnterLimit();
        _reset.SetUsable(MayReset(dungeon), why: T_REFUSED_NO_RESET);
    }

    private void _SetEnterLimit()
    {
        var id = SelectDungeonZParamID;
        if (Design.GetData_DungeonInfo(id) is not { } dungeon)
            return;

        // With no record of entries the full allowance counts as left: a StartParam of 3 shows
        // 3/3. A negative remainder shows as 0.
        var entries = Me.DungeonManager.GetEnterableDungeonInfo(id)?.enterRemainCount ?? dungeon.StartParam;
        _dungeonEnterableCount.Text = $"{Math.Max(entries, 0)}/{dungeon.StartParam}";
        DungeonLook.ShowEntry(
            dungeon,
            _enterCurrency,
            _enterCostAmount,
            _enter.SceneObject,
            _enterBadge,
            closed: DungeonEntry.LockOf(dungeon)
        );
        _wigSuppression.Refresh();
    }
}
