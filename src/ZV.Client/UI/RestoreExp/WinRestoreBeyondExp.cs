/*
 * Lists the current hero's losses and offers gold, dia, elixir or an advert to restore the first.
 * InitData loads the losses and the prices for the first one's level. A payment button leads
 * through Confirm to the popup, whose OK calls Restore; that sends one request at a time, and its
 * answer runs InitData again for the next loss. Between answers, update counts down the wait for
 * the next advert.
 */
using Shared;

namespace ZV.UI;

/// <summary>Buys back the beyond experience lost in deaths, the first loss first.</summary>
public sealed class WinRestoreBeyondExp() : WindowBase(ID, UpdateType.Update), IWindow
{
    private UIReuseGrid _grid = null!;
    private RestoreBeyondExpConfirmPopup _confirmPopup = null!;
    private SceneObject _closeButton = null!;
    private Label _requiredGoldText = null!;
    private Label _requiredDiaText = null!;
    private Label _requiredElixirText = null!;
    private SceneObject _restoreGoldButton = null!;
    private SceneObject _restoreDiaButton = null!;
    private SceneObject _restoreElixirButton = null!;
    private SceneObject _restoreAdButton = null!;
    private Sprite _adIcon = null!;
    private Label _adText = null!;
    private Label _adRemainingTimeText = null!;
    private Label _adRemainCoolTimeText = null!;
    /// <summary>
    /// The price row for the first loss's level; a blank row stands in until InitData has run, or
    /// if the level has none.
    /// </summary>
    private Data_BeyondLevel _prices = new();
    private WholeSeconds _seconds;
    /// <summary>
    /// True while a request is unanswered; it stops a second request and the escape key.
    /// </summary>
    private bool _progressingState;

    public static WinID ID => WinID.RestoreBeyondExp;

    /// <summary>
    /// A change in any of these reaches Redraw, which tests again what can be afforded.
    /// </summary>
    protected override Followed[] Follows => [CurrencyType.Gold, CurrencyType.Dia, _ID_Item.Consume_Elixir];

    /// <summary>
    /// Looks at the first entry alone, and gives null for a null or empty list or when its views
    /// are used up: 3 of 5 gives the advert, with AdvertsLeft 2, while 5 of 5 gives null.
    /// </summary>
    private static AdvertiseData? Advert =>
        Me.RestoreBeyondExpAdvertiseDataList is [var first, ..] && first.curCount < first.maxCount ? first : null;

    private static int AdvertsLeft => Advert is { } advert ? advert.maxCount - advert.curCount : 0;

    public void SetProgressingState(bool progressing) => _progressingState = progressing;

    public void InitData()
    {
        // The pattern fails for null and for an empty list alike, so the window closes once
        // nothing is left to restore.
        if (Me.CurrentHeroRestoreBeyondExpDataList is not [var first, ..] losses)
        {
            Close();
            return;
        }

        _grid.SetItems(losses.Select(loss => new RestoreBeyondExpCellData(loss)));
        // Must precede Redraw, which computes the amounts and the usable buttons from this row.
        _prices = Design.GetData_BeyondLevel(first.restoreBeyondLevel) ?? new();
        Redraw();
        // An advert is loaded ahead only if a view is left and none is ready yet.
        if (Advert is not null && !AdManager.Instance.IsLoadedAd())
            AdManager.Instance.LoadAd();
        ShowAdvert();
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // The flag and the popup are reset before InitData, which may close the window at once.
        _progressingState = false;
        _confirmPopup.SetShown(false);
        InitData();
    }

    public override void OnEscapeKeyByListner()
    {
        if (_progressingState)
            return;

        // Escape takes away the popup first and the window only at the next press.
        if (_confirmPopup.IsShown())
            _confirmPopup.SetShown(false);
        else
            Close();
    }

    public override void update(float elapsed_time)
    {
        var seconds = _seconds.After(elapsed_time);
        if (seconds < 1)
            return;

        // The wait may step past zero, as from 1 by 2 to -1; ShowAdvert treats anything not above
        // zero as no wait.
        if (Advert is { remainTime: > 0 } advert)
            advert.remainTime -= seconds;
        ShowAdvert();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _closeButton.OnTap(() => Close());
        _restoreGoldButton.OnTap(() => Confirm(RestoreBeyondExpCostType.Gold));
        _restoreDiaButton.OnTap(() => Confirm(RestoreBeyondExpCostType.Dia));
        _restoreElixirButton.OnTap(() => Confirm(RestoreBeyondExpCostType.Elixir));
        _restoreAdButton.OnTap(() => Confirm(RestoreBeyondExpCostType.Advertise));
        _confirmPopup.Confirmed = Restore;
    }

    /// <summary>The prices alone, as the losses change only with an answer.</summary>
    protected override void Redraw()
    {
        ShowPrice(_restoreGoldButton, _requiredGoldText, RestoreBeyondExpCostType.Gold);
        ShowPrice(_restoreDiaButton, _requiredDiaText, RestoreBeyondExpCostType.Dia);
        ShowPrice(_restoreElixirButton, _requiredElixirText, RestoreBeyondExpCostType.Elixir);
    }

    private void ShowPrice(SceneObject button, Label label, RestoreBeyondExpCostType payment)
    {
        label.Text = Formats.Grouped(AmountOf(payment));
        button.SetUsable(
            ServicePrices.ForRestoring(_prices, payment).IsAffordable,
            why: T_MESSAGE_BOX_NOT_ENOUGH_MONEY
        );
    }

    /// <summary>
    /// A price with exactly one material, as the elixir has, is shown by that material's count; any
    /// other by its money.
    /// </summary>
    private int AmountOf(RestoreBeyondExpCostType payment)
    {
        var price = ServicePrices.ForRestoring(_prices, payment);
        return price.Materials is [var elixirs] ? elixirs.Count : price.Money;
    }

    private void ShowAdvert()
    {
        _restoreAdButton.SetActive(Advert is not null);
        // The texts below need an advert, so with none left hiding the button is enough.
        if (Advert is not { } advert)
            return;

        var isLoaded = AdManager.Instance.IsLoadedAd();
        _adIcon.Enabled = isLoaded;
        _adText.Text = (isLoaded ? T_WINDOW_DESC_ADVERTISE_EXPRECOVERY_01 : T_WINDOW_DESC_ADVERTISE_PREPARING).Text();
        _adRemainingTimeText.Text = T_WINDOW_DESC_ADVERTISE_EXPRECOVERY_02.Text(AdvertsLeft);
        _adRemainCoolTimeText.Text = advert.remainTime > 0 ? Utility.GetRemainTime(advert.remainTime) : "";
        // Loading changes only the icon and text above; whether the button can be used is up to
        // CanWatch.
        _restoreAdButton.SetUsable(Logic.AdReward.CanWatch(advert), why: T_REFUSED_ADVERT);
    }

    private void Confirm(RestoreBeyondExpCostType costType)
    {
        // The first cell is the loss that gets restored; an empty grid leaves nothing to ask
        // about.
        if (_grid.GetCellData(0) is not RestoreBeyondExpCellData first)
            return;

        _confirmPopup.SetShown(true);
        // An advert has no price, so the popup is given the number of views left.
        var amount = costType == RestoreBeyondExpCostType.Advertise ? AdvertsLeft : AmountOf(costType);
        _confirmPopup.Init(first, amount, costType);
    }

    /// <summary>
    /// Reached from the popup's OK button. Both kinds of request end in Done, which is what
    /// releases the flag while the window stays open.
    /// </summary>
    private void Restore(RestoreBeyondExpCostType costType)
    {
        if (_progressingState)
            return;

        SetProgressingState(true);
        if (costType == RestoreBeyondExpCostType.Advertise)
            Me.Req_RestoreExpAdvertise(Done);
        else
            Me.Req_RestoreBeyondExp(costType, Done);

        void Done()
        {
            // The answer can arrive after the window is gone, when its widgets must not be
            // touched.
            if (IsDestroyed)
                return;

            SetProgressingState(false);
            _confirmPopup.SetShown(false);
            // Loads the remaining losses with the next one's prices, or closes the window if there
            // are none.
            InitData();
        }
    }
}
