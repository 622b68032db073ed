using Shared;

namespace ZV.UI;

/// <summary>Growth materials for watching adverts.</summary>
public sealed class WinAdReward() : WindowBase(ID), IWindow
{
    private List<SceneObject> _tabBtnObjs = [];
    private List<SceneObject> _tabGroupPages = [];
    private Label _adSkip_remainTime_label = null!;

    public static WinID ID => WinID.AdReward;

    protected override bool DimsScreen => true;

    public enum eTabCategory
    {
        GrowthMatApply,
        Max,
    }

    public void SetChangeTab(eTabCategory category) => _tabGroupPages.ShowOnly((int)category);

    public void SetAdSkipRemainTime(AdvertiseSkipMessage message, AdvertiseSkipData data)
    {
        if (!IsDestroyed && message == AdvertiseSkipMessage.AD_SUCCESS)
            _adSkip_remainTime_label.Text = data.IsSkip
                ? T_WINDOW_DESC_AD_SkIP_PERIOD.Text(TimeSpan.FromSeconds(data.RemainTime).Days + 1)
                : "";
    }

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        SetChangeTab(eTabCategory.GrowthMatApply);
        Logic.AdReward.Req_AdvertiseSkipData(SetAdSkipRemainTime);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, tab) in _tabBtnObjs.Index())
            tab.HookTab(() => SetChangeTab((eTabCategory)i));
    }
}
