/*
 * Lays out the donations in a normal and a special grid and keeps their state current. OnCreate
 * makes an item for each design row and wires the items' static callbacks; Init asks Logic.Guild
 * for the player's donation info and draws it when the answer comes. A donation ends in
 * _GuildDonateRefresh too. From Init until Leave or destruction, the page also listens through
 * GuildDonateRefreshCallback.
 */
using static ZParam3.ZParamData_Ziv.GuildDonationType;

namespace ZV.UI;

/// <summary>The day's donations, and the time until they can be made again.</summary>
public sealed class WigGuildDonate : GuildPage
{
    [Runtime]
    private List<WigGuildDonateItem> _listDonateItem = [];

    private WigGuildDonateItem _donateItem = null!;
    private Grid _gridNormal = null!;
    private Grid _gridSpacial = null!;
    private SceneObject _donationInfo = null!;
    private Label _lblRemainTime = null!;
    private WigGuildDonateInfoPopup _donateInfoPopup = null!;

    public override void Init()
    {
        this.SetShown(true);
        Logic.Guild.ReqGetMyGuildDonateInfo(() =>
        {
            _donationInfo.SetActive(true);
            _GuildDonateRefresh();
            _RefreshDonateRemainTime();
            _gridNormal.Reposition();
            _gridSpacial.Reposition();
        });
        // True fetches the donation info again and redraws the items, while false only redraws the
        // remaining time.
        Logic.Guild.GuildDonateRefreshCallback = isAllRefresh =>
        {
            if (isAllRefresh)
                Logic.Guild.ReqGetMyGuildDonateInfo(_GuildDonateRefresh);
            else
                _RefreshDonateRemainTime();
        };
    }

    public override void Leave() => Logic.Guild.GuildDonateRefreshCallback = null;

    /// <summary>Counts what the player owns by now.</summary>
    public void RefreshPrices() => _listDonateItem.ForEach(item => item.RefreshData());

    protected override void OnCreate()
    {
        base.OnCreate();
        WigGuildDonateItem.OnclickDonateCallback = id => Logic.Guild.ReqDonateGuild(id, _GuildDonateRefresh);
        WigGuildDonateItem.OnclickInfoPopupCallback = _donateInfoPopup.ShowPopup;
        // True holds the normal donations and false every other type. A lookup gives an empty
        // sequence for a missing key, so either grid may stay empty.
        var donations = Design
            .GetAllData_GuildDonationInfo()
            .Values.ToLookup(row => row.DonationType == (int)GDT_Normal);
        _listDonateItem =
        [
            .. _gridNormal.Fill(_donateItem, donations[true], (item, row) => item.Init(row)),
            .. _gridSpacial.Fill(_donateItem, donations[false], (item, row) => item.Init(row)),
        ];
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // The callback outlives this page, so it must be released even if the page is destroyed
        // without being left.
        Leave();
    }

    private void _GuildDonateRefresh()
    {
        foreach (var item in _listDonateItem)
        {
            // A donation without a record counts as a chain of 0 and as not complete; only a
            // record that says it is no longer possible marks it complete.
            var record = Me.GuildContainer.GuildDonationInfo.Find(held => held.DonationID == item.DonationID);
            item.SetChainCount(record?.ChainCount ?? 0);
            item.SetComplete(record is { possible: false });
            item.RefreshData();
        }
    }

    private void _RefreshDonateRemainTime() =>
        _lblRemainTime.Text = T_WINDOW_GUILD_DONATION_RESET_DESC.Text(
            Utility.GetRemainTime(Me.GuildContainer.DonateRemainTime)
        );
}
