/*
 * Opens a bar with two lists, emotions and emoticons, and sends the chosen action as a request.
 * Each list has its own cooldown, started by Play and counted down in update, which spreads the
 * remaining share over the items. ShowBar is the one place that opens and closes the bar, so the
 * back key is held exactly as the bar is switched.
 */
namespace ZV.UI;

/// <summary>The bar of emotions that the hero acts out, and of emoticons shown over the hero.</summary>
public sealed class WigHeroEmotion() : Widget(UpdateType.Update), IEscapeKeyListener
{
    [Runtime]
    private List<WigHeroEmotionItem> _heroEmotionItems = [];
    private SceneObject _btnEmotion = null!;
    private SceneObject _btnClose = null!;
    private SceneObject _socialActionBar = null!;
    private WigHeroEmotionItem _emotionItem = null!;
    private Grid _emotionGrid = null!;
    private UIReuseGrid _reuseGridEmoticonItemList = null!;
    /// <summary>
    /// Seconds left; zero means ready. Playing an emotion does not start the emoticons' cooldown,
    /// nor the other way round.
    /// </summary>
    private float currEmotionCoolTime;
    private float currEmoticonCoolTime;
    private EscapeListenerInfo? _escapeInfo;

    public void PlayEmoticon(int emoticonID) => Play(emoticonID, ref currEmoticonCoolTime);

    public override void update(float elapsed_time)
    {
        if (CoolDown(ref currEmotionCoolTime, elapsed_time) is { } emotionShare)
        {
            foreach (var item in _heroEmotionItems)
                item.SetCoolTime(emotionShare);
        }
        if (CoolDown(ref currEmoticonCoolTime, elapsed_time) is { } emoticonShare)
        {
            foreach (var cell in _reuseGridEmoticonItemList.CellListData)
                ((WigHeroEmoticonItem)cell).UpdateCoolTime(emoticonShare);
        }
    }

    public void OnTouchEscapeKey() => ShowBar(false);

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnEmotion.OnTap(_OnClickEmotion);
        _btnClose.OnTap(() => ShowBar(false));
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Closes the bar along with the widget, which also gives up the hold on the back key.
        ShowBar(false);
    }

    /// <returns>The share that is left, or null when there was nothing to count.</returns>
    private static float? CoolDown(ref float remaining, float elapsed)
    {
        // The step that reaches zero still returns 0, so the items are drawn as ready once; from
        // then on null spares the loop.
        if (remaining == 0)
            return null;

        remaining = Math.Max(0, remaining - elapsed);
        // With a cooldown of 4 seconds, 1 left and 0.5 elapsed, the share is 0.125; with 1.5
        // elapsed, Max keeps it at 0.
        return remaining / Config.UseEmotionCoolTime;
    }

    private void ShowBar(bool shown)
    {
        _socialActionBar.SetActive(shown);
        BackKey.Hold(ref _escapeInfo, this, shown);
    }

    private void Play(int socialActionID, ref float coolTime)
    {
        // Starts at the request, without waiting for an answer; the ref picks which of the two
        // cooldowns.
        coolTime = Config.UseEmotionCoolTime;
        Logic.SocialAction.ReqUseSocialAction(socialActionID);
        if (Manager.Instance.IsInViewMode())
            ShowBar(false);
    }

    private void _OnClickEmotion()
    {
        ShowBar(!_socialActionBar.ActiveSelf);
        var actions = Me.SocialActionContainer;
        // Both lists are filled again at each click, so they match the hero's current actions. The
        // emotion items are kept because update has to reach them for the cooldown.
        _heroEmotionItems = _emotionGrid.Fill(
            _emotionItem,
            actions.CurrentHeroEmotionZParamDatas,
            (item, row) =>
            {
                item.SetData(row.IconName);
                item.SceneObject.OnTap(() => Play(row.ID, ref currEmotionCoolTime));
            }
        );
        _reuseGridEmoticonItemList.SetItems(
            actions.CurrentHeroEmoticonZParamDatas.Select(row => new EmoticonItemCellData(row, this))
        );
    }

    /// <summary>An emoticon in the list.</summary>
    public sealed class EmoticonItemCellData(Data_SocialActionInfo row, WigHeroEmotion owner) : IReuseCellData
    {
        public Data_SocialActionInfo pparmData => row;
        public WigHeroEmotion parent => owner;
    }
}
