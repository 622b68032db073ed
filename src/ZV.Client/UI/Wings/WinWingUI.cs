using static ZV.UI.CompanionLook;

namespace ZV.UI;

/// <summary>Where wings are worn, fed with ether and promoted. The controller draws its panels.</summary>
public sealed class WinWingUI() : WindowBase(ID), IWindow
{
    public static WinID ID => WinID.Wing;

    protected override Followed[] Follows => [Holdings.Bag, CurrencyType.Gold];

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        Logic.Wing.RecordStats();
        Logic.Wing.RefreshUI();
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        BadgeManager.ForgetAll(BadgeType.Wing);
        Logic.Wing.RefreshBadge();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The controller must also find the panels that start out hidden.
        Array.ForEach(GetComponentsInChildren<Widget>(includeInactive: true), widget => widget.RegisterWidget());
    }

    protected override void Redraw() => Logic.Wing.RefreshPromotionPrice();
}
