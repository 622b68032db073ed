/*
 * Shows one of the banners in _inCardList, found by the prefab name of the event, and slides it
 * in. The last event given to SetCardInfo is kept, and a tap on the card hands it to
 * ClickHelperCallback.
 */
namespace ZV.UI;

/// <summary>The card that shows one event banner at a time.</summary>
public sealed class HelperCard_Event : HelperCard
{
    private const float SlideDistance = 300;
    private const float SlideSeconds = 0.25f;

    private Element _targetWidget = null!;
    private List<SceneObject> _inCardList = [];
    private EventBannerInfo? _old_eventInfo;

    public static Action<EventBannerInfo>? ClickHelperCallback { get; set; }

    public void SetCardInfo(EventBannerInfo info)
    {
        // Stored before the banner is looked up, so a tap reports the new event even when no
        // banner matches.
        _old_eventInfo = info;
        var banner = _inCardList.Find(each => each.Name == info.ZParamData.PrefabName);
        // Without a match banner is null and all banners are switched off.
        _inCardList.ForEach(each => each.SetActive(each == banner));
        if (banner is null)
        {
            Logger.error("@eventBanner 설정된 이벤트 배너 프리팹을 찾을수 없다, {0}", info.ZParamData.PrefabName);
            return;
        }
        Utility
            .findChildComponent<Label>(banner, "Desc", includeInactive: true)
            ?.Text = TextInfo.EventBanner.Desc.Of(info.ZParamData.Index);
        SlideIn(banner, SlideDistance, SlideSeconds);
    }

    protected override void OnStart()
    {
        base.OnStart();
        new InterfaceEffect("FX_UI_NewGuest_Button").Show(_targetWidget, parent: _fxContainer ?? Transform);
        SceneObject.OnTap(
            () =>
            {
                if (_old_eventInfo is { } banner)
                    ClickHelperCallback?.Invoke(banner);
            },
            offset: false
        );
    }
}
