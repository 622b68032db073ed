/*
 * Shows a graphics page and a language page behind two tabs, refilling a page whenever its tab is
 * selected. Open and Close also announce the widget to the manager's back shield and withdraw it,
 * so showing it by other means would leave the shield out of step.
 */
namespace ZV.UI;

/// <summary>The lobby's options: graphics and language.</summary>
public sealed class WigSimpleOption : Widget, IBackShieldHelper
{
    private SceneObject _tabGraphic = null!;
    private SceneObject _tabLanguage = null!;
    private WigOptions _wigOption = null!;
    private WigLanguageOptions _wigLang = null!;
    private SceneObject _btnClose = null!;

    public enum Tab
    {
        Graphic,
        Language,
    }

    /// <summary>
    /// The order must match Tab, whose value is used as the index of the page to show.
    /// </summary>
    private Widget[] Pages => [_wigOption, _wigLang];

    public void Open()
    {
        this.SetShown(true);
        _tabGraphic.TurnOn();
        // Fills the page directly, so opening does not depend on the tab's hook firing.
        _selectTab(Tab.Graphic);
        Manager.Instance.OnShieldHelperAppear(this);
    }

    public void Close()
    {
        this.SetShown(false);
        Manager.Instance.OnShieldHelperDisappear(this);
    }

    public UIBackShield.DisplayInfo GetDisplayInfo() => new() { Depth = this.PanelDepth };

    protected override void OnCreate()
    {
        base.OnCreate();
        _tabGraphic.HookTab(() => _selectTab(Tab.Graphic));
        _tabLanguage.HookTab(() => _selectTab(Tab.Language));
        _btnClose.OnTap(Close);
    }

    private void _selectTab(Tab tab)
    {
        Pages.ShowOnly((int)tab);
        if (tab == Tab.Graphic)
            _wigOption.SetList(ZParamData_Ziv.GameOptionCategory.Graphic);
        else
            _wigLang.Refresh();
    }
}
