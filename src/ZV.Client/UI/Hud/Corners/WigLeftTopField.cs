namespace ZV.UI;

/// <summary>
/// The shortcuts to events, daily missions, news and offers, in the top left corner outside dungeons.
/// </summary>
public sealed class WigLeftTopField : Widget
{
    private SceneObject _buttonOnedayMission = null!;
    private SceneObject _buttonEventMission = null!;
    private SceneObject _buttonZaltNews = null!;
    private SceneObject _buttonBMPopupList = null!;
    private SceneObject _buttonAdReward = null!;
    private BadgeItem _badgeOnedayMission = null!;
    private BadgeItem _badgeEventMission = null!;
    private BadgeItem _badgeZaltNews = null!;
    private BadgeItem _badgeBMPopupList = null!;
    private BadgeItem _badgeAdReward = null!;
    private SceneObject _objNewsWindow = null!;
    private Grid _buttonGrid = null!;

    public void SetEventBadge(BadgeState state) => _badgeEventMission.OrNull()?.SetBadge(state);

    public void SetOnedayBadge(bool active) => _badgeOnedayMission.OrNull()?.SetBadge(awaits: active);

    public void SetBMPopupListBadge(BadgeState state) => _badgeBMPopupList.OrNull()?.SetBadge(state);

    public void setAdRewardBadge(BadgeState state) => _badgeAdReward.OrNull()?.SetBadge(state);

    public void setZaltNewsBadge(BadgeState state) => _badgeZaltNews.OrNull()?.SetBadge(state);

    public void SetBMPopupListButtonState(bool shown) => Hud.ShowButton(_buttonGrid, _buttonBMPopupList, shown);

    public void SetAdRewardBtn(bool shown) => Hud.ShowButton(_buttonGrid, _buttonAdReward, shown);

    public void UpdateContentsVersionUIs() =>
        _buttonOnedayMission.SetUsable(ContentsGate.IsOpen(ContentsType.Oneday), explains: true);

    public void OpenPartySetting() => WorldScreen.Open(WinID.PartySetting);

    public void _setNewsWindow(bool shown) => _objNewsWindow.OrNull()?.SetActive(shown);

    protected override void OnCreate()
    {
        base.OnCreate();
        _buttonEventMission.OnTap(() => WorldScreen.Open(WinID.Event), offset: false);
        _buttonOnedayMission.OnTap(OpenOnedayMission);
        _buttonZaltNews.OnTap(_clickZaltNews);
        _buttonBMPopupList.OnTap(OpenOffers);
        _buttonAdReward.OnTap(() => WorldScreen.Open(WinID.AdReward));

        Hud.ShowButton(_buttonGrid, _buttonOnedayMission, Logic.Achievement.IsOpenOnedayMission());
        Hud.ShowButton(_buttonGrid, _buttonZaltNews, ContentsGate.IsOffered(ContentName.CN_Announcement_Button));
        ZaltPromotion.checkNews(isNew => setZaltNewsBadge(BadgeState.Of(isNew: isNew)));
        UpdateContentsVersionUIs();
        Logic.AdReward.SetChoiceAdBtn(SetAdRewardBtn);
        Logic.RefreshUI.SetBMPopupListButtonState = SetBMPopupListButtonState;
        Logic.RefreshUI.BMPopupListBadge = SetBMPopupListBadge;
    }

    private static void OpenOnedayMission()
    {
        if (ContentsGate.IsOpen(ContentsType.Oneday, withPopup: true))
            WorldScreen.Open(WinID.OnedayMission);
    }

    private static void OpenOffers()
    {
        if (WorldScreen.Window<WinBMPopupList>() is not { } list)
            return;

        BMPopupManager.Instance.SetBMPopupList(list);
        list.Open();
    }

    private void _clickZaltNews() =>
        ZaltPromotion.showNews(
            opened =>
            {
                if (!opened)
                    return;

                _setNewsWindow(true);
                setZaltNewsBadge(BadgeState.Hide);
            },
            () =>
            {
                _setNewsWindow(false);
                (WebviewManager.OpenCallback, WebviewManager.CloseCallback) = (null, null);
            }
        );
}
