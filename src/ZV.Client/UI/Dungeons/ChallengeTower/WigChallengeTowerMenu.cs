/*
 * Shows the details of the selected floor and starts the run. Refresh sets _currDungeonId, which
 * the button, the record reply and Enter all work from. ShowTimer, driven by the window's
 * countdown, keeps _isResetTime and _remain_closeTime up to date; SetEnterLimit greys the button
 * by the first, and Enter uses both to refuse entry with the time left. Enter otherwise settles
 * the number of tickets and hands it to EnterWith, which requests the game.
 */
namespace ZV.UI;

/// <summary>The chosen floor: what it asks, who holds its record, what it pays, and the way in.</summary>
public sealed class WigChallengeTowerMenu : Widget
{
    private SceneObject _recordObj = null!;
    private Label _noRecordLabel = null!;
    private Label _resetInfo = null!;
    private Picture _recordHeroIcon = null!;
    private Label _recordUserTime = null!;
    private Label _recordUserName = null!;
    private Label _recordHeroLevel = null!;
    private Label _recommandLevel = null!;
    private Label _recommandBattlePoint = null!;
    private Sprite _rankIcon = null!;
    private SceneObject _noRankIcon = null!;
    private Label _currentLevel = null!;
    private Label _myPoint = null!;
    private SceneObject _enterButton = null!;
    private Label _enterCostAmount = null!;
    private Picture _enterCurrency = null!;
    private Label _rewardListLabel = null!;
    private UIReuseGrid _reuseGrid = null!;
    private BadgeItem _enterBadge = null!;
    private _ID_DungeonInfo _currDungeonId;
    private bool _isResetTime;
    private float _remain_closeTime;

    public void Refresh(Shared.TOCData myRankData, ChallengeTowerLevelItem floor)
    {
        _currDungeonId = floor.DungeonID;
        if (Design.GetData_DungeonInfo(_currDungeonId) is not { } dungeon)
            return;

        _rankIcon.ShowRank(floor.ClearRankType);
        // Must follow ShowRank, which enables the rank icon only when there is a rank; this icon
        // shows in the opposite case.
        _noRankIcon.SetActive(!_rankIcon.Enabled);
        _currentLevel.Text = T_WINDOW_CHALLENGETOWER_FLOOR.Text(floor.StageLevel);
        DungeonLook.ShowRecommendation(dungeon, _recommandLevel, _recommandBattlePoint);
        ShowRecord(floor);
        _myPoint.Text = T_WINDOW_CHALLENGETOWER_WEEKLY_POINT.Text(myRankData.Point);
        SetEnterLimit(0);
        _reuseGrid.ShowRewards(Me.DungeonManager.GetDungeonClearRewardList(_currDungeonId, out var firstClear));
        _rewardListLabel.Text = DungeonLook.RewardCaption(firstClear);
    }

    /// <summary>
    /// Splits the time left in the cycle into the time until entry locks, shown here, and the time
    /// until it opens again, kept for Enter's message. A negative remainder counts as 0.
    /// </summary>
    public void ShowTimer(float remainder_time)
    {
        _isResetTime = Me.RankContainer.IsResetTime(
            Math.Max(remainder_time, 0),
            SharedConstants.RANK_CHALLENGE_CALCULATE_CYCLE,
            SharedConstants.RANK_CHALLENGE_CALCULATE_BEFORE_CLOSE,
            SharedConstants.RANK_CHALLENGE_CALCULATE_AFTER_CLOSE,
            out var untilLock,
            out _remain_closeTime
        );
        _resetInfo.Text = _isResetTime ? T_RANK_CALCULATING.Text() : Utility.GetRemainTime(untilLock);
        // The reset state may just have changed, so the button is drawn again.
        SetEnterLimit(0);
    }

    public void SetEnterLimit(int amount)
    {
        // The window calls this from its timer and its Redraw whichever tab is open. An inactive
        // menu skips the drawing, and Refresh catches up when its tab is shown.
        if (!IsActiveAndEnabled || Design.GetData_DungeonInfo(_currDungeonId) is not { } dungeon)
            return;

        // Without a ticket or while the ranks are worked out, the button still works, to say so.
        var isOpen =
            Me.DungeonManager.IsEnableEntrance(_currDungeonId, out var reason)
            || reason == DungeonManager.ResultCantEnter.HaveNotCurrency;
        DungeonLook.ShowEntry(
            dungeon,
            _enterCurrency,
            _enterCostAmount,
            _enterButton,
            _enterBadge,
            closed: isOpen ? null : Logic.Map.RefusalText(reason, dungeon),
            paused: _isResetTime
        );
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _enterButton.OnTap(Enter);
    }

    private void ShowRecord(ChallengeTowerLevelItem floor)
    {
        var known = Me.DungeonManager.GetOrAddEntry(floor.DungeonID);
        // A missing hero, time or level means the record is not known yet, so it is requested and
        // Draw runs with the reply; otherwise Draw runs at once with the remembered values.
        if (
            known
            is { heroZParamID: 0 }
                or { recordClearTime: DungeonManager.EnterableDungeonInfo.RecordNotLoaded }
                or { recordHeroLevel: 0 }
        )
            Logic.Map.RequestDungeonRecord(floor.DungeonID, Draw);
        else
            Draw(
                known.heroZParamID,
                known.recordUserName,
                known.recordHeroLevel,
                known.recordClearTime,
                known.secondClassID
            );

        void Draw(int hero, string name, int level, int milliseconds, int secondClass)
        {
            // A reply can come after the widget is gone or another floor was picked. Without this
            // check it would put the old floor's record on the new one.
            if (IsDestroyed || floor.DungeonID != _currDungeonId)
                return;

            // A floor without a record is remembered under the unknown name.
            var hasRecord = name is not ("" or Formats.Unknown);
            _recordObj.SetActive(hasRecord);
            _noRecordLabel.SetShown(!hasRecord);
            _noRecordLabel.Text = T_WINDOW_CHALLENGETOWER_WEEKLY_RECORD_CHALLENGE_POSSIBLE.Text(floor.StageLevel);
            _recordHeroIcon.ShowPortrait(hero, secondClass);
            _recordUserName.Text = name;
            _recordHeroLevel.Text = $"{level}";
            _recordUserTime.Text = Utility.GetRecordTimeStringFromMs(milliseconds);
        }
    }

    private void Enter()
    {
        // Checked first, because the button still reacts while the ranks are worked out and has to
        // explain the wait.
        if (_isResetTime)
        {
            Prompts.Tell(T_RANK_CHALLENGE_CALCULATE_CLOSE_MESSAGE, Utility.GetRemainTime(_remain_closeTime));
            return;
        }
        if (
            !Logic.Map.checkEnterDungeon(_currDungeonId)
            || Design.GetData_DungeonInfo(_currDungeonId) is not { } dungeon
        )
            return;

        // With Next chosen the run starts without a question, at the plain entry price. Otherwise
        // the player is asked, with the held tickets capped at TicketMultipleUseMax: 7 held and a
        // maximum of 5 pass 5. That maximum must not be negative, or Math.Clamp throws.
        if (Logic.ChallengeTower.AutoChoice == DungeonResult_Single.ChallengeTowerAuto.Next)
            EnterWith(ServicePrices.EntryTickets(dungeon));
        else
            DungeonEntry.AskTickets(
                dungeon,
                Math.Clamp(Holdings.Of(DungeonEntry.TicketOf(dungeon)), 0, dungeon.TicketMultipleUseMax),
                EnterWith,
                () => { }
            );
    }

    private void EnterWith(int tickets)
    {
        // Needs a WinChallengeTower among the parents. The count is stored there before the game
        // is requested.
        GetComponentInParent<WinChallengeTower>()!.TicketClearCount = tickets;
        // Copied so that the request keeps this floor even if another is selected before the
        // callback runs.
        var floor = (int)_currDungeonId;
        DungeonEntry.AfterMatching(() => GameMode.Dungeon_Single.Request_SingleGame(floor));
    }
}
