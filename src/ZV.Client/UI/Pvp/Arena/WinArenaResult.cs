/*
 * Turns the results sent for a match into the contents of two pages and then starts the
 * presentation. SetResult is the entry: it clears the old rows, finds the player's team, adds
 * rewards and team rows, and fills in both teams' scores. ShowGains adds the player's own
 * experience and points when the player's row is reached. The counting itself is left to the step
 * callbacks, which read what was loaded here. Closing the window clears both pages.
 */
using Shared;

namespace ZV.UI;

/// <summary>The outcome of a match in the arena, counted up step by step.</summary>
public sealed partial class WinArenaResult() : WindowBase(ID, UpdateType.Update), IWindow
{
    private const string InviteColor = "00C4FF";

    private SceneObject _tab_TotalInfo = null!;
    private SceneObject _tab_PlayInfo = null!;
    private WigArenaResult_TotalInfo _wigTotalInfo = null!;
    private WigArenaResult_PlayerInfo _wigPlayInfo = null!;
    private Sprite _gameResult = null!;
    private Sprite _spriteResultText = null!;
    private SceneObject _exitBtn = null!;
    private ResultTitle? _title;
    private double _remain_time;

    public static WinID ID => WinID.ArenaResult;

    public void SetRemainTime(int remainTime) => _remain_time = remainTime;

    public void SetResult(string guid_matchid, List<ArenaResult> result_datas, int playTimeSec)
    {
        _tab_TotalInfo.TurnOn();
        // Clearing comes first, because it also runs Init on the counters and bars that the
        // following calls load.
        _wigTotalInfo.ClearAll();
        _wigTotalInfo.InitFX();
        _wigTotalInfo.SetPlayTime(playTimeSec);
        _wigPlayInfo.ClearAll();

        var own = Me.ArenaContainer.GetPlayerInfo(MyHeroData.HIDX);
        if (own is null)
            Logger.error("팀전투 결과에서 내 히어로를 찾을 수 없다!!");
        // If the player's own entry is missing, the current alliance decides which team is ours.
        // If no team matches either, rewards and own rows are left out, but both pages still get
        // the scores.
        var ours = result_datas.Find(team => team.AllianceType == (byte)(own?.AllianceType ?? Me.CurrentAlliance));
        var outcome = (GameClearType)(ours?.ClearType ?? 0);
        // The win is counted here, so SetResult should run once for a match.
        if (outcome == GameClearType.GCT_Win)
            Me.ArenaContainer.AddWin();
        _gameResult.SpriteName = PvpLook.TitleOf(outcome);
        _title?.Show(_gameResult.SpriteName, outcome);
        if (ours is not null)
        {
            AddReward(ours.ArenaHeroList, outcome == GameClearType.GCT_Win);
            ListOwnTeam(ours);
        }
        foreach (var team in result_datas)
        {
            var realm = (AllianceType)team.AllianceType;
            _wigTotalInfo.SetScore(realm, team.Score);
            _wigPlayInfo.SetPlayerResult(realm, team.Score, team.ArenaHeroList);
            _wigPlayInfo.SetResult(realm, (GameClearType)team.ClearType);
        }
        // Comes after all the data, because the step callbacks count up to the targets set above
        // and ask how many rewards there are.
        _InitAniData(outcome == GameClearType.GCT_Win);
        Logic.PvpMatch.LogScore(XRL_Mode_ID.BATTLEZONE, Logic.PvpMatch.ScoreOf(outcome), guid_matchid);
    }

    public override void update(float elapsed_time) => _remain_time = Math.Max(0, _remain_time - elapsed_time);

    /// <summary>
    /// Also serves the exit button and the Enter key, as wired in OnCreate.
    /// </summary>
    public override void OnEscapeKeyByListner() => Logic.Map.ReturnToLastField();

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        // The depth is raised only in power save mode and only if the window has a panel;
        // otherwise it stays as it is.
        if (!Logic.PowerSaveMode.isOnPowerSave || GetComponent<Panel>() is not { } panel)
            return;

        (panel.Depth, panel.StartingRenderQueue) = (Constants.DEPTH_RESULT_ARENA, Constants.RENDERQUEE_WINDOW_ARENA);
        Manager.RecalculatePanelDepth(SceneObject);
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        _wigTotalInfo.ClearAll();
        _wigPlayInfo.ClearAll();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _tab_TotalInfo.HookTab(null);
        _tab_PlayInfo.HookTab(null);
        _exitBtn.OnTap(OnEscapeKeyByListner).AnswerTo(Key.Enter);
        _title = new(Transform, _spriteResultText);
    }

    private void AddReward(List<ArenaHeroResult> team, bool isWin)
    {
        if (Design.GetData_RVRReward(_ID_RVRReward.RVR_Reward_Arena) is not { } rewards)
        {
            Logger.error(
                "WinArenaResult._addReward 보상 데이터를 찾을 수 없다. ID : {0}",
                _ID_RVRReward.RVR_Reward_Arena
            );
            return;
        }
        // The win and join rewards exclude each other, and one of them is added first, which puts
        // it at position 0 for the step callbacks.
        if (isWin)
            Add(rewards.Reward_Win, T_WINDOW_ARENA_REWARD_WIN.Text(), "Item/reward_box_03");
        else
            Add(rewards.Reward_Join, T_WINDOW_ARENA_REWARD_JOIN.Text(), "Item/reward_box_02");
        // Only the first hero marked as MVP is looked at, and the reward is added only if that
        // hero is the player's.
        if (team.Find(hero => hero.bMvp) is { } best && IsMyHero(best.HIDX))
            Add(rewards.Reward_Mvp, T_WINDOW_ARENA_REWARD_MVP.Text(), "Currency/ETC_Union_Coin");
        if (team.Exists(hero => hero.isRecruitInvited && IsMyHero(hero.HIDX)))
            Add(rewards.Reward_Invite, T_WINDOW_MACHING_INVITE_REWARD.Text().Tinted(InviteColor), null);

        void Add(int id, string name, string? icon)
        {
            // An unknown reward group adds no row, so later rewards move up a position. The invite
            // reward passes no icon and takes the one from its data, or an empty name if there is
            // none.
            if (Design.GetData_RewardGroupInfo(id) is { } reward)
                _wigTotalInfo.AddReward(name, reward.RewardMax, icon ?? reward.Icon ?? "", reward.RewardParam, true);
        }
    }

    private void ListOwnTeam(ArenaResult team)
    {
        foreach (var hero in team.ArenaHeroList.OrderByDescending(hero => hero.Score))
        {
            var isMine = IsMyHero(hero.HIDX);
            _wigTotalInfo.AddPlayerResultInfo(
                (_ID_Hero)hero.HeroZParamID,
                hero.HeroName,
                hero.KillCount,
                hero.Score,
                isMine,
                hero.bMvp,
                ArenaPlayerResultInfo.ShareOf(hero.Score, team.Score),
                true
            );
            // Gains come from the player's own row only; the other rows just list their heroes.
            if (isMine)
                ShowGains(hero);
        }
    }

    private void ShowGains(ArenaHeroResult hero)
    {
        var entry = Mode<GameMode.Arena>();
        // These are the levels from before the match, so the bar starts where the player stood on
        // entering. Without an arena mode, both fall back to 1.
        var (level, awakenLevel) = (entry?.EnterPreviousLevel ?? 1, entry?.EnterPreviousAwakenLevel ?? 1);
        // Applies only to a hero already at the top level whose awaken level has risen since
        // entry; the calculation is made for the old awaken level, before the start and bound are
        // read.
        if (level >= Logic.Account.GetHeroMaxLevel() && awakenLevel < Me.AwakenData.AwakenLevel)
            Logic.Account.CalculateAwakenExp(awakenLevel);
        var (start, bound) = Logic.LevelProgress.At(
            level,
            entry?.EnterPreviousExp ?? 0,
            entry?.EnterPreviousBeyondExp ?? 0,
            entry?.EnterPreviousAwakenExp ?? 0
        );
        // The bar shows a single gain, and beyond experience takes precedence: gains of 200 plain
        // and 50 beyond run the bar by 50, while 200 and 0 run it by 200.
        _wigPlayInfo.SetExpProgressData(
            start,
            hero.nRewardBeyondExp > 0 ? hero.nRewardBeyondExp : hero.nRewardExp,
            bound,
            level,
            awakenLevel
        );
        _wigTotalInfo.SetGainExp(hero.nRewardExp, hero.nRewardBeyondExp);
        _wigTotalInfo.SetGainGuildWarPoint(hero.WarPoint);
        _wigTotalInfo.SetBuffIconState(
            Hud.HeroHas(_ID_Buff.BUFF_HotTime_ExpBoost),
            Hud.HeroHas(_ID_Buff.BUFF_HotTime_BeyondExpBoost)
        );
    }
}
