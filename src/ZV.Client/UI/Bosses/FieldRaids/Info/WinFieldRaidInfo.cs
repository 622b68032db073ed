/*
 * Shows the field raids or the party raids, one tab at a time, with the details of one selected
 * entry. Refresh, ChangeTab and Redraw all end in _Refresh, which picks the data for TabCategory,
 * switches the containers and draws list and details. Clicks on list rows come back through the
 * callbacks set in OnCreate and replace the selection. For a field raid the selection also starts
 * a countdown, which update ticks and _ShowTimer turns into text.
 */
using Shared;
using ZV.Network;

namespace ZV.UI;

/// <summary>The raids of the open field and the party raids, and the ways to them.</summary>
public sealed partial class WinFieldRaidInfo() : WindowBase(ID, UpdateType.Update), IWindow
{
    private SceneObject _noDataText = null!;
    private SceneObject _contentsContainer_Field = null!;
    private SceneObject _contentsContainer_Dungeon = null!;
    private WigFieldRaidInfoScroll _wig_raidInfoScroll = null!;
    private List<SceneObject> _topTabObjs = [];
    private Label _mapAndBossInfo = null!;
    private Label _remainTimeInfo = null!;
    private Label _raidRullDesc = null!;
    private Label _recommandLV = null!;
    private UIReuseGrid _gridRewardSlot = null!;
    private Picture _texTitleImage = null!;
    private BossEventInfo? _selectedInfo;
    private SecondsCountdown _countdown;

    public static WinID ID => WinID.FieldRaidInfo;

    public RaidCategory TabCategory
    {
        get;
        // The gate is asked on assignment, so callers may request any tab: while party raids are
        // not offered, the value becomes FieldRaid.
        set => field = ContentsGate.IsOffered(ContentName.CN_PartyRaid_BTN) ? value : RaidCategory.FieldRaid;
    }

    protected override Followed[] Follows => [ValueNotification.Type.DungeonEnterCount];

    public BossEventInfo? GetSelectedRaidInfo() => _selectedInfo;

    /// <summary>
    /// While the packet is locked nothing is sent, and the window is redrawn from the events
    /// already held.
    /// </summary>
    public void Refresh() =>
        PacketChecker.Instance.SendUnlessLocked(
            PacketCheckType.FieldRaidInfo,
            () => Logic.FieldRaid.Req_BossEvents(_Refresh),
            instead: _Refresh
        );

    public void ChangeTab(RaidCategory subCategory)
    {
        TabCategory = subCategory;
        _Refresh();
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // Evaluated once per opening: a hero who is already in a party can't use the way to the
        // party search.
        _toPartyUIButton.SetUsable(!Me.PartyDataContainer.IsPartyMember(), why: T_REFUSED_HAS_PARTY);
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        // The loop walks a copy, so AddEvents may change the manager's own list meanwhile. Saving
        // and the badge's refresh come after it, when the events are all inactive.
        foreach (var badge in BadgeManager.GetEventList().ToList())
            BadgeManager.AddEvents(badge with { Active = false });

        BadgeManager.SaveEvents();
        Logic.FieldRaid.RefreshBadge();
        _contentsContainer_Field.SetActive(false);
        _contentsContainer_Dungeon.SetActive(false);
    }

    public override void update(float elapsed_time)
    {
        // The label is rewritten only in frames for which Tick returns true.
        if (_countdown.Tick(elapsed_time))
            _ShowTimer();
    }

    protected override void Redraw() => _Refresh();

    protected override void OnCreate()
    {
        base.OnCreate();
        // A tab's position in the list is cast to RaidCategory, so the order of the tab objects
        // must match the enum's values.
        foreach (var (i, tab) in _topTabObjs.Index())
            tab.HookTab(() => ChangeTab((RaidCategory)i));
        _topTabObjs[(int)RaidCategory.MultiDungeon].HideUnless(ContentName.CN_PartyRaid_BTN);

        // Both callbacks are set on the item types and not on single rows, so one assignment
        // serves the whole list.
        FieldRaidInfoItem.ClickItemCallback = ChooseRaid;
        RaidDungeonInfoItem.ClickItemCallback = ChooseDungeon;
        HookTravelButtons();
    }

    /// <summary>
    /// Filter and sort work on the found list itself, as neither hands back a new one. The order
    /// matters to _Refresh, which falls back on the first entry.
    /// </summary>
    private static List<BossEventInfo> Raids()
    {
        var events = Me.BossEventContainer;
        var raids = events.FindBossEventInfoList([BossEventType.BET_FIELD_RAID, BossEventType.BET_FIELD_UNIONRAID]);
        events.Filter_RaidBoss(raids);
        events.SortByRemainderTime(raids);
        return raids;
    }

    private void _Refresh()
    {
        // The answer to Req_BossEvents may arrive after the window has been closed.
        if (!IsActive())
            return;

        _topTabObjs.TurnOn((int)TabCategory);
        // The tab that is not shown contributes nothing: raids is empty on the dungeon tab and
        // dungeon is null on the field tab. So at most one container is turned on, and the no-data
        // text appears when neither has content.
        var raids = TabCategory == RaidCategory.FieldRaid ? Raids() : [];
        // An earlier choice of dungeon survives a redraw; without one the first party raid is
        // used, or null if there are none.
        var dungeon =
            TabCategory == RaidCategory.FieldRaid
                ? null
                : _selectedDungeonInfo ?? WigFieldRaidInfoScroll.PartyRaids.FirstOrDefault();
        _noDataText.SetActive(raids.Count == 0 && dungeon is null);
        _contentsContainer_Field.SetActive(raids.Count > 0);
        _contentsContainer_Dungeon.SetActive(dungeon is not null);
        if (dungeon is not null)
        {
            _wig_raidInfoScroll.RefreshMultiDungeon();
            _ShowMultiRaidDetailInfo(dungeon);
            return;
        }

        _wig_raidInfoScroll.Refresh(raids);
        // The field tab chooses afresh at each redraw: a raid that is open now, else the first in
        // order of remaining time.
        if (raids.Count > 0)
            _ShowDetailInfo(raids.Find(raid => raid.EventState == BossEventState.Open) ?? raids[0]);
    }

    /// <summary>
    /// The row passes only an ID, which is looked up again because the event may have gone since
    /// the row was drawn.
    /// </summary>
    private void ChooseRaid(int eventID)
    {
        if (Me.BossEventContainer.FindBossEventInfo(eventID) is { } raid)
            _ShowDetailInfo(raid);
        else
            Logger.error("존재하지 않는 레이드 정보를 클릭, eventID:{0}", eventID);
    }

    /// <summary>
    /// Selection and countdown are replaced together, before _ShowTimer at the end reads both.
    /// </summary>
    private void _ShowDetailInfo(BossEventInfo info)
    {
        (_selectedInfo, _countdown) = (info, new(info.SecondsLeft));
        _wig_raidInfoScroll.Select(info);
        var row = info.ZParamData;
        _mapAndBossInfo.Text = $"[{Names.Map(info.MapZParamID)}] {Names.Monster(info.MonsterZParamID)}";
        // A level of 0 in the table means no recommendation, and the label is emptied so that the
        // previous raid's text doesn't remain. The rule text below works likewise.
        _recommandLV.Text = row.RecommandLevel == 0 ? "" : T_WINDOW_FIELDRAID_RECOMMANDLEVEL.Text(row.RecommandLevel);
        _raidRullDesc.Text = row.RuleDesc == 0 ? "" : StringTable.GetString(row.RuleDesc);
        _texTitleImage.ShowArt(row.ImageName);
        _gridRewardSlot.ShowPrizes([
            .. info.EventType == BossEventType.BET_FIELD_UNIONRAID ? UnionPrizes(row) : RaidPrizes(row),
        ]);
        _ShowTimer();
    }

    /// <summary>
    /// An open raid reads as in progress whatever the countdown says. Otherwise the remaining time
    /// is shown while it is above zero, and at zero the label is blank.
    /// </summary>
    private void _ShowTimer() =>
        _remainTimeInfo.Text =
            _selectedInfo?.EventState == BossEventState.Open ? T_COMMON_PROCESSING.Text()
            : _countdown.Seconds > 0 ? $"{Utility.GetRemainTime(_countdown.Seconds)} {T_FIELDRAID_BOSS_COMING.Text()}"
            : "";
}
