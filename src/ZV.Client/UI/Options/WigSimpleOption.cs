namespace ZV.UI;

/// <summary>The lobby's options: graphics and language.</summary>
public sealed class WigSimpleOption : Widget, IBackShieldHelper
{
    private Toggle _tabGraphic = null!;
    private Toggle _tabLanguage = null!;
    private WigOptions _wigOption = null!;
    private WigLanguageOptions _wigLang = null!;
    private SceneObject _btnClose = null!;

    public enum Tab
    {
        Graphic,
        Language,
    }

    public void Open()
    {
        this.SetShown(true);
        _tabGraphic.Value = true;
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
        _tabGraphic.SceneObject.OnTab(() => _selectTab(Tab.Graphic));
        _tabLanguage.SceneObject.OnTab(() => _selectTab(Tab.Language));
        _btnClose.OnTap(Close);
    }

    private void _selectTab(Tab tab)
    {
        _wigOption.SetShown(tab == Tab.Graphic);
        _wigLang.SetShown(tab == Tab.Language);
        if (tab == Tab.Graphic)
            _wigOption.SetList(ZParamData_Ziv.GameOptionCategory.Graphic);
        else
            _wigLang.Refresh();
    }
}
