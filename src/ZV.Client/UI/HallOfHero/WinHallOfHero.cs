namespace ZV.UI;

/// <summary>The account's four heroes, its awakening, and the bonus experience that they share.</summary>
public sealed class WinHallOfHero() : WindowBase(ID), IWindow
{
    public static WinID ID => WinID.HallOfHero;

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        var awaken = Me.AwakenData;
        Logic.HallOfHero.UpdateAwakenLevelUI(awaken.AwakenLevel, awaken.AwakenExp);
        Logic.HallOfHero.UpdateHallOfHeroSlotsUI();
        Logic.HallOfHero.UpdateExpInfo(WigHallOfHeroSlots.SelectedHeroID, awaken.BonusExp);
        Logic.HallOfHero.UpdateRewardUI(awaken.AwakenRewardLowAmount, awaken.AwakenRewardHightAmount);
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        Logic.HallOfHero.RefreshBadge();
    }
}
