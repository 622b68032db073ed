/*
 * Fills a reusable grid with one cell per title and hands each cell TouchTitleInfo as its
 * callback, so a tap in a cell comes back here to open the popup on the achievement that awards
 * the title.
 */
namespace ZV.UI;

/// <summary>The titles of one category.</summary>
public sealed class WigTitleList : Widget
{
    private UIReuseGrid ReuseGrid = null!;
    private SceneObject _popup = null!;
    private Label _achievementName = null!;
    private Label _achievementGoal = null!;

    public void AddTitleList(List<TitleInfo> titles) =>
        ReuseGrid.SetItems(titles.Select(title => new TitleCellData(title.ID, TouchTitleInfo)));

    public void ClearAllCell() => ReuseGrid.SetItems([]);

    public void RefreshSlotButton() => ReuseGrid.UpdateAllCellData(true);

    /// <summary>False when the popup was not open.</summary>
    public bool CloseByEsc() => _popup.Dismiss();

    public void TouchTitleInfo(int zparamId)
    {
        // The first achievement that rewards this title is used; without one the popup is neither
        // filled nor opened.
        if (Design.GetAllData_Achievement().Values.FirstOrDefault(row => row.RewardTitleID == zparamId) is not { } deed)
            return;

        _achievementName.Text = Names.Achievement(deed.ID);
        _achievementGoal.Text = string.Format(Names.AchievementDescription(deed.ID), deed.ConditionAmount);
        _popup.SetActive(true);
    }

    private void _onClickPopup() => _popup.SetActive(false);
}
