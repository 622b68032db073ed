/*
 * Lets the player pick a tower floor, see its rewards and required battle power, and request a
 * quick clear of it. Rebuild refills the list and the hero cards, clears the details with
 * ShowFloor(0), and centres the current floor a frame later, which selects it. The selection lives
 * in Me.SelectInfinityTowerFloor, and Enter checks it together with _enuoghBattlePower, which
 * ShowFloor last computed.
 */
namespace ZV.UI;

/// <summary>The endless descent, whose floors fall to the power of all the account's heroes together.</summary>
public sealed partial class WinInfinityTower() : WindowBase(ID), IWindow
{
    private const _ID_DungeonInfo Tower = _ID_DungeonInfo.DM_InfiniteTower_01;
    private const string ReadyColor = "000000";
    private const string BarredColor = "E30000";

    private Label _currentFloor = null!;
    private Label _recommendBattlePower = null!;
    private Label _currentBattlePower = null!;
    private Label _enterButtonName = null!;
    private UIReuseGrid _reuseGrid_RewardInfo = null!;
    private SceneObject _obj_BtnEnter = null!;
    private SceneObject _obj_BtnRewardGuide = null!;
    private WigExpeditionInfo _wigExpeditionInfo = null!;
    private WigRewardSimpleInfo _wigRewardSimpleInfo = null!;
    private List<WigHaveHeroInfo> _haveHeroInfoList = [];
    private SceneObject _objPopup_FirstNotice = null!;
    private SceneObject _obj_BtnOK_FirstNotice = null!;
    private bool _enuoghBattlePower = true;

    public static WinID ID => WinID.InfinityTower;

    /// <summary>
    /// The name depends on the current hero's class, so dismissing the notice for one class need
    /// not dismiss it for another.
    /// </summary>
    private static string NoticeFile =>
        Path.Combine(
            Utility.GetMiscPath(),
            $"infinity_firstnotice_{Logic.HeroClass.Of(Me.CurrentHeroID)?.AssetName[0]}.dat"
        );

    private static bool IsReached => Me.SelectInfinityTowerFloor <= Me.CurrentInfinityTowerFloor;

    public void RefreshFloorButton()
    {
        const int Delay = 2;
        CallNextFrame(
            () =>
            {
                // The window may have been closed during the two frames of delay.
                if (IsActive())
                    Rebuild();
            },
            Delay
        );
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        Rebuild();
        // The request goes out only if the battle power is marked dirty or the current floor is
        // not above 0. Without a hero's stats nothing is requested.
        if (
            MyHero?.GetStatForBattlePower() is not { } stat
            || (!stat.DirtyBattlePower && Me.CurrentInfinityTowerFloor > 0)
        )
            return;

        Logic.Heroes.Request_InfinityDungeonClearInfos(
            Prompts.Awaiting(() =>
            {
                // Cleared in the callback and not on sending, so until the callback runs, another
                // opening asks again.
                stat.DirtyBattlePower = false;
                RefreshFloorButton();
            })
        );
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        _ClearFloorItems();
    }

    public override void OnEscapeKeyByListner()
    {
        // While the notice is up, Escape dismisses it and leaves the window open.
        if (_objPopup_FirstNotice.ActiveSelf)
            DismissNotice();
        else
            base.OnEscapeKeyByListner();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _obj_BtnEnter.OnTap(Enter);
        _obj_BtnGoLastFloor.OnTap(GoToCurrentFloor);
        _obj_BtnRewardGuide.OnTap(() => _wigRewardSimpleInfo.Open());
        _obj_BtnOK_FirstNotice.OnTap(DismissNotice).AnswerTo(Key.Enter);
        _objPopup_FirstNotice.SetActive(!File.Exists(NoticeFile));
        Centering.Started = _Callback_ObjectCentered;
    }

    private void DismissNotice()
    {
        _objPopup_FirstNotice.SetActive(false);
        // OnCreate tests only whether the file exists, not what it holds.
        LocalFiles.TryWrite(NoticeFile, "1");
    }

    private void Rebuild()
    {
        _wigExpeditionInfo.Close();
        _wigRewardSimpleInfo.Close();
        _ClearFloorItems();
        _PrepareFloorSelectItem();
        _SetHeroInfo();
        ShowFloor(0);
        _SetLastFloorButton();
        // Waits a frame, so that centring acts on rows that are already in place.
        CallNextFrame(GoToCurrentFloor);
    }

    private void _SetHeroInfo()
    {
        // Zip stops at the shorter sequence, so surplus cards or heroes are passed over.
        foreach (
            var (card, hero) in _haveHeroInfoList.Zip(
                Logic.Heroes.SortAndComplete(Me.CurrentHeroID, Me.CurrentHeroList)
            )
        )
            card.SetInfo(hero, () => OnTouchHero(hero));
    }

    private void OnTouchHero(Shared.HeroSimpleData2 hero)
    {
        // A class that the account lacks has no skills to show; its card leads to leaving the
        // world instead.
        if (hero.HIDX == 0)
        {
            Logic.Map.CheckAndExitWorld(true, null);
            return;
        }

        _wigExpeditionInfo.Open();
        _wigExpeditionInfo.SetInfo(hero);
    }

    /// <param name="floor">Below 1 for the notes at the list's ends.</param>
    private void ShowFloor(int floor)
    {
        Me.SelectInfinityTowerFloor = floor;
        _reuseGrid_RewardInfo.ShowRewards(floor < 1 ? [] : RewardsOf(floor));
        _recommendBattlePower.Text = _currentBattlePower.Text = Formats.Unknown;
        if (floor >= 1)
        {
            // The first floor of a row already includes one step. With base 1000, step 50 and
            // StartStage 11, floor 15 needs 1000 + 50 * 5 = 1250. The cast makes the product a
            // long, so it cannot overflow an int. A floor without a row needs 0.
            var needed = ZParam.GetInfinityBaseInfoData(floor) is { } row
                ? row.RecommandAttackBase + (long)row.RecommandAttackAdd * (floor - row.StartStage + 1)
                : 0;
            _enuoghBattlePower = Me.TotalCharacterBattlePower >= needed;
            _currentFloor.Text = Utility.GetInfinityTowerFloorName(floor);
            (_recommendBattlePower.Text, _currentBattlePower.Text) = (
                Formats.Grouped(needed),
                Formats.Grouped(Me.TotalCharacterBattlePower)
            );
            _currentBattlePower.Color = Formats.MetColor(_enuoghBattlePower);
        }

        var isReady = floor >= 1 && IsReached && _enuoghBattlePower;
        // The button works for any real floor, even one that is barred, so that a tap can explain
        // the reason. Only the label and its tint show whether entry is possible.
        _obj_BtnEnter.SetUsable(floor >= 1, ButtonFace.Accent, why: T_MB_MESSAGE_CANTENTER_NOT_OPEN);
        _enterButtonName.Text = (isReady ? T_WINDOW_INFINITY_ENTER : T_WINDOW_INFINITY_CANT_ENTER).Text();
        _enterButtonName.Tint = isReady ? ReadyColor : BarredColor;
    }

    private void Enter()
    {
        // Battle power is checked before the floor's lock, so a floor that fails both reports the
        // power.
        if (!_enuoghBattlePower)
            Prompts.Notice(T_WINDOW_INFINITY_CANT_ENTER_NEED_BATTLEPOWER);
        else if (!IsReached)
            Prompts.Notice(T_WINDOW_INFINITY_CANT_ENTER_STAGE_LOCK);
        else if (Logic.Map.checkEnterDungeon(Tower))
            Logic.Map.Request_QuickClearSingleGame_Infinity((int)Tower, Me.SelectInfinityTowerFloor);
    }
}
