/*
 * Runs the boss tab and the shop tab of the field boss window. Refresh locks the escape key and
 * then either asks the server for data or, while the packet lock holds, draws from what is already
 * there. Both ways end in RefreshBoss or RedrawShop, which release the key and draw only if the
 * window is active and still on their tab. Between those calls, update looks for bosses whose time
 * has run out and requests the list again. The chosen boss is kept in _curr_bossEventInfo, which
 * the list's selection and the detail panel follow.
 */
using ZV.Network;

namespace ZV.UI;

/// <summary>The field bosses with their timers and drops, and the shop that takes their coins.</summary>
public sealed partial class WinFieldBoss() : WindowBase(ID, UpdateType.Update), IWindow
{
    private const float ExpiryCheckSeconds = 5;

    private SceneObject _tabBossInfo = null!;
    private SceneObject _tabBossShop = null!;
    private WigFieldBossInfo _wigFieldBossInfo = null!;
    private WigFieldBossShop _wigFieldBossShop = null!;
    private WigFieldBossDetail _wigFieldBossDetail = null!;
    private TabType _currentTab;
    private Ticker _refresh_check_timer;
    /// <summary>
    /// Set while a request from update awaits its reply, so that expired bosses do not cause
    /// another one at each check.
    /// </summary>
    private bool _refreshing;
    private BossEventInfo? _curr_bossEventInfo;

    public static WinID ID => WinID.FieldBoss;

    public enum TabType
    {
        BossInfo,
        BossShop,
    }

    public static Action? ChangedTabCallback { get; set; }

    private static List<BossEventInfo> Bosses =>
        Me.BossEventContainer.FindBossEventInfoList(BossEventType.BET_FIELD_BOSS);

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        (_refresh_check_timer, _refreshing) = (default, false);
        // Lifting the lock makes the first visit to the shop tab after opening ask the server for
        // its goods.
        PacketChecker.Instance.UnLock(PacketCheckType.FieldBossShop);
    }

    public override void OnEscapeKeyByListner()
    {
        // With the detail open, escape closes only the detail; the next press reaches the window.
        if (_wigFieldBossDetail.IsShown())
            _wigFieldBossDetail.SetShown(false);
        else
            base.OnEscapeKeyByListner();
    }

    public void Refresh()
    {
        Here?.LockEscapeKey(LockEscapeKeyType.FieldBossEvent);
        _wigFieldBossDetail.SetShown(_currentTab == TabType.BossInfo && _curr_bossEventInfo is not null);
        var locks = PacketChecker.Instance;
        if (_currentTab == TabType.BossShop && locks.IsLock(PacketCheckType.FieldBossShop))
        {
            RedrawShop();
        }
        else if (_currentTab == TabType.BossShop)
        {
            // Locked before sending, so a Refresh that comes while the lock holds redraws the
            // goods without a new request.
            locks.ForceLock(PacketCheckType.FieldBossShop);
            Logic.FieldBoss.Req_GetShopGoodsList((int)_ID_ShopBase.ShopBase_FieldBoss_01, RedrawShop);
        }
        else
        {
            locks.SendUnlessLocked(
                PacketCheckType.FieldBossInfo,
                () => Logic.FieldBoss.Req_BossEvents(BossEventType.BET_FIELD_BOSS, RefreshBoss),
                instead: RefreshBoss
            );
        }
    }

    public void RefreshBoss()
    {
        // Released ahead of the early return; otherwise a reply that arrives after a tab change
        // would leave the key locked.
        Here?.UnLockEscapeKey(LockEscapeKeyType.FieldBossEvent);
        if (!IsActive() || _currentTab != TabType.BossInfo)
            return;

        var listed = Listed();
        _wigFieldBossInfo.Refresh(listed);
        // The current boss stays chosen while it is listed. Otherwise the lowest OrderList from 1
        // up wins, and the reversal gives a tie to the later row: with A=2, B=1, C=1 the choice is
        // C, because MinBy keeps the first minimum it meets.
        var chosen =
            listed.Find(boss => boss == _curr_bossEventInfo)
            ?? Enumerable
                .Reverse(listed)
                .Where(boss => boss.ZParamData.OrderList >= 1)
                .MinBy(boss => boss.ZParamData.OrderList);
        if (chosen is null)
            return;

        // Must be read before the choice is stored, or the null test could not succeed. The detail
        // opens by itself for a first choice, but a timed or filter refresh does not reopen one
        // that the player closed.
        var wantsDetail = _curr_bossEventInfo is null || _wigFieldBossDetail.IsShown();
        _curr_bossEventInfo = chosen;
        _wigFieldBossInfo.SetCurrEventBossInfo(chosen);
        if (wantsDetail && !string.IsNullOrEmpty(chosen.ZParamData.ImageName))
            ShowBossDatail(chosen);
    }

    public void ShowBossDatail(BossEventInfo eventInfo)
    {
        _curr_bossEventInfo = eventInfo;
        _wigFieldBossDetail.SetShown(true);
        _wigFieldBossDetail.Show(eventInfo);
        _wigFieldBossInfo.SetCurrEventBossInfo(eventInfo);
    }

    public override void update(float elapsed_time)
    {
        // The ticker stands first so that it advances on each call, even while a request is
        // pending.
        if (
            !_refresh_check_timer.Ticks(elapsed_time, ExpiryCheckSeconds)
            || _refreshing
            || !Bosses.Exists(boss => boss.SecondsLeft <= 0)
        )
            return;

        _refreshing = true;
        Logic.FieldBoss.Req_BossEvents(
            BossEventType.BET_FIELD_BOSS,
            () =>
            {
                _refreshing = false;
                RefreshBoss();
            }
        );
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _wigFieldBossDetail.SetShown(false);
        _tabBossInfo.HookTab(() => Choose(TabType.BossInfo));
        _tabBossShop.HookTab(() => Choose(TabType.BossShop));
    }

    private void Choose(TabType tab)
    {
        if (tab == _currentTab)
            return;

        _currentTab = tab;
        ChangedTabCallback?.Invoke();
    }

    private List<BossEventInfo> Listed()
    {
        var bosses = Bosses;
        Me.BossEventContainer.SortByRemainderTime(bosses);
        if (_wigFieldBossInfo.GetEarnableRewardsChecked)
            bosses.RemoveAll(boss => !boss.DropsForMe());

        // OrderBy is stable, so bosses of equal level keep the order of the sort above. In the
        // other order false comes before true, which puts those that have just spawned on top and
        // the rest by seconds left.
        return _wigFieldBossInfo.SortsByLevel
            ? [.. bosses.OrderBy(boss => boss.Monster().Level)]
            : [.. bosses.OrderBy(boss => !boss.HasJustSpawned(boss.SecondsLeft)).ThenBy(boss => boss.SecondsLeft)];
    }

    private void RedrawShop()
    {
        Here?.UnLockEscapeKey(LockEscapeKeyType.FieldBossEvent);
        if (!IsActive() || _currentTab != TabType.BossShop)
            return;

        var type = _wigFieldBossShop.GetTabType();
        var tab = Me.ShopDataContainer.GetShopTabInfo(WigFieldBossShop.TabIDOf(type));
        // A missing tab is logged and then drawn as an empty list.
        if (tab is null)
            Logger.error("상품 리스트를 찾을수 없다, {0}", type);

        _wigFieldBossShop.Refresh(
            tab?.goodsInfoList ?? [],
            Me.TimeContainer.ServerNow,
            Me.TimeContainer.DailyResetTimeInfo?.DailyResetTime ?? default
        );
    }
}
