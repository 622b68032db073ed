/*
 * Shows one donation's rewards and price and reports taps by ID. Init wires the buttons and calls
 * SetData, which must come before the other methods, since they read the stored row. The owner
 * then sets the chain count and completion from the player's record, and calls RefreshData
 * whenever the player's holdings may have changed.
 */
namespace ZV.UI;

/// <summary>One kind of donation: its price and what it brings.</summary>
public sealed class WigGuildDonateItem : Widget
{
    private SceneObject _gobComplete = null!;
    private SceneObject _gobFreeDonate = null!;
    private SceneObject _gobPaidDonate = null!;
    private SceneObject _questionButton = null!;
    private Label _lblName = null!;
    private Label _lblGuildPowerValue = null!;
    private Label _lblGuildCoinValue = null!;
    private Label _lblGuildWarPointValue = null!;
    private Label _lblCostValue = null!;
    private Picture _imgCostTop = null!;
    private Picture _imgCostBottom = null!;
    private SceneObject _btnDonate = null!;

    [Runtime]
    private Data_GuildDonationInfo _guildDonationInfo = null!;

    /// <summary>
    /// Static, so all items share one handler and the ID tells it which donation was tapped. Until
    /// WigGuildDonate sets it, taps do nothing.
    /// </summary>
    public static Action<int>? OnclickDonateCallback { get; set; }
    public static Action<int>? OnclickInfoPopupCallback { get; set; }

    public int DonationID => _guildDonationInfo.ID;

    private _ID_GuildDonationInfo Kind => (_ID_GuildDonationInfo)DonationID;
    private Price Cost => ServicePrices.ForDonation(_guildDonationInfo);
    private bool IsFree => Cost.Currency == CurrencyType.None;

    public void Init(Data_GuildDonationInfo info)
    {
        _btnDonate.OnTap(() => OnclickDonateCallback?.Invoke(info.ID));
        _questionButton.OnTap(() => OnclickInfoPopupCallback?.Invoke(info.ID));
        SetData(info);
    }

    public void SetData(Data_GuildDonationInfo info)
    {
        // Stored first, because IsFree, Cost and Kind below are all worked out from it.
        _guildDonationInfo = info;
        _gobFreeDonate.ShowInsteadOf(_gobPaidDonate, IsFree);
        _imgCostTop.ShowIcon(info.IconName);
        if (!IsFree)
            _imgCostBottom.ShowCoin(Cost.Currency);
        _lblName.Text = TextInfo.GuildDonationInfo.Desc.Of(info.ID);
        (_lblGuildPowerValue.Text, _lblGuildCoinValue.Text) = ($"+{info.AddGuildPower}", $"+{info.AddGuildCoin}");
        _questionButton.SetActive(
            Kind is _ID_GuildDonationInfo.Guild_Donation_Dia_02 or _ID_GuildDonationInfo.Guild_Donation_Dia_03
        );
    }

    /// <summary>
    /// War points depend on the chain as well as on the row, so they are drawn here and not in
    /// SetData.
    /// </summary>
    public void SetChainCount(int chainCount) =>
        _lblGuildWarPointValue.Text = $"+{Logic.Guild.WarPointsFor(_guildDonationInfo, chainCount)}";

    public void SetComplete(bool bComplete) => _gobComplete.SetActive(bComplete);

    public void RefreshData()
    {
        // A free donation has no currency to count, so 0 is held against its cost.
        var (cost, held) = (Cost.Money, IsFree ? 0 : Holdings.Of(Cost.Currency));
        var isSwitchedOff =
            Kind == _ID_GuildDonationInfo.Guild_Donation_Dia_03
            && SharedConstants.GUILDDONATION_DIA_03_ACTIVE_CONTROL == 0;
        // With a cost of 500 and 300 held, the price is drawn as out of reach and the button is
        // unusable; with exactly 500 held, both pass. The switch for the third diamond donation
        // affects only the button.
        _lblCostValue.Text = Formats.Price(cost, cost <= held);
        _btnDonate.SetUsable(held >= cost && !isSwitchedOff, ButtonFace.Accent, why: T_MESSAGE_BOX_NOT_ENOUGH_MONEY);
    }
}
