/*
 * Shows one shop mission row as an instalment: its name, description and icon, with a dim layer
 * and a completion picture once the reward is received. The row handed over is kept, so the
 * overload without parameters can redraw it later when only the received state has changed.
 */
using Shared;

namespace ZV.UI;

/// <summary>One instalment of a payback package.</summary>
public sealed class MissionPaybackSlot : Component
{
    private Label _title = null!;
    private Label _desc = null!;
    private Picture _icon = null!;
    private Picture _complete = null!;
    private SceneObject _dim = null!;
    private Data_PrimiumShopMissionList? _currentMissionData;

    public void UpdateData(Data_PrimiumShopMissionList row)
    {
        _currentMissionData = row;
        UpdateData();
    }

    public void UpdateData()
    {
        // Nothing has been bound yet, so there is nothing to redraw.
        if (_currentMissionData is not { } row)
            return;

        // A mission without stored data gives null, which counts as not received.
        var isReceived = Me.ShopDataContainer.GetShopMissionsData(row.Index)?.State == AchievementState.Received;
        _title.Text = Names.ShopMission(row.Index);
        _desc.Text = TextInfo.PrimiumShopMissionList.Desc.Of(row.Index);
        _icon.ShowIcon(row.GoodsImage);
        _dim.SetActive(isReceived);
        _complete.SetShown(isReceived);
    }

    protected override void OnCreate() => _complete.ShowLocalized(_ID_ResourceLocalization.RL_Complete);
}
