/*
 * Shows how a raid ended and gives the camera and interface back afterwards. A field raid's result
 * waits for the boss's dying scene, then ShowResult puts up the panel and a button that opens the
 * detailed window; a union raid's panel appears at once, and its button brings the same panel
 * back. The buttons last for LIMIT_SEC_RESULT_UI. The last raid's event, round and own damage live
 * in Me.BossEventContainer, where the damage request and its answer meet.
 */
using Shared;
using ZV.UI;
using Focus = ZV.CameraOffset_DungeonFinish.FOCUS_DIRECTION;

namespace ZV.Logic;

public static partial class FieldRaid
{
    /// <summary>
    /// Five minutes, in seconds.
    /// </summary>
    public const float LIMIT_SEC_RESULT_UI = 300;

    private const string UnionPanel = "UIPrefab_UnionRaid_Result";
    /// <summary>
    /// Marks damage not yet fetched. It is negative so that a true answer of 0 still counts as
    /// known.
    /// </summary>
    private const long NotAsked = -1;
    private const int ScoreModeID = 241;

    private static WigFieldRaidResultButton? ResultButton => WorldScreen.Widget<WigFieldRaidResultButton>();
    private static WinFieldRaidResult? ResultWindow => WorldScreen.Window<WinFieldRaidResult>();

    public static void Received_RaidBossClearInfo(RaidBossResult result)
    {
        // If neither realm did any damage, there is no result to show or log; damage by one of
        // them is enough.
        if (!FieldBoss.CanShow || result is { verereTotalDamage: 0, zivaradiTotalDamage: 0 })
            return;

        LogScore(result);
        var delay = Utility.Seconds(Constant(_ID_ShareConstant.DRAGON_DIE_UI));
        // In the field mode the mode itself keeps the delay and calls back; elsewhere a timer does
        // the same work.
        if (Mode<GameMode.Field>() is { } field)
        {
            field.SetFiueldRaidReusltTime(delay);
            field.SetFieldRaidResultCallback(() => ShowResult(result));
        }
        else
        {
            CoroutineDelegate.Instance.startTimer(delay, () => ShowResult(result));
        }
    }

    /// <summary>Exactly one of the two records is given.</summary>
    public static void Received_UnionRaidBossClearInfo(
        UnionRaidBossResult? unionResult,
        RaidBossResult_UnionRaidType? typeData
    )
    {
        if (!FieldBoss.CanShow || MainUI() is null)
            return;

        Show();
        ResultButton?.Show(Show);
        // A banner that is still open then closes by itself, and gives the view back.
        CoroutineDelegate.Instance.startTimer(LIMIT_SEC_RESULT_UI, () => ResultButton?.Hide());
        // Drops the health border still waiting from this boss, so that the next one chooses its
        // own from its first report.
        _remainHPDisplayBorderValue = NoBorder;

        void Show()
        {
            // The player's own realm is always given as the defender and its rival as the
            // attacker: a Verere player sees Zivaradi attacking. A hero of no realm gets None on
            // both sides.
            var (attacker, defender) = Me.CurrentAlliance switch
            {
                AllianceType.Verere => (AllianceType.Zivaradi, AllianceType.Verere),
                AllianceType.Zivaradi => (AllianceType.Verere, AllianceType.Zivaradi),
                _ => (AllianceType.None, AllianceType.None),
            };
            // Taken from whichever record came.
            var eventID = unionResult?.eventID ?? typeData?.eventID ?? 0;
            WorldScreen
                .CreateOnTop<UnionRaidResult>(Constants.DEPTH_FIELDRAID_RESULT, UnionPanel)
                ?.SetResultInfo(unionResult, attacker, defender, eventID, typeData?.isClear == true);
            WorldScreen.RevivalScreen?.Hide();
            FaceHero(Focus.LEFT);
        }
    }

    /// <summary>
    /// Relies on ShowResult having noted the event and round. If the last event has no row, nothing
    /// is sent.
    /// </summary>
    public static void Req_RaidBossMyHeroDamage(Action? callback)
    {
        var raids = Me.BossEventContainer;
        if (Design.GetData_BossEventInfo(raids.lastEventID) is { } row)
            Server.ReqRaidBossMyHeroDamage(row.ID, row.MonsterID, raids.lastRound, callback);
    }

    /// <summary>
    /// Replaces NotAsked, so the next click on the button opens the window without another request.
    /// </summary>
    public static void Received_RaidBossMyHeroDamage(int bossZParamID, int round, long damage) =>
        Me.BossEventContainer.lastFieldRaidMyDamage = damage;

    /// <summary>Puts up the panel of a field's or a guild's raid; an open menu is closed in its place.</summary>
    /// <returns>False when the panel is not to be seen.</returns>
    internal static bool OpenResult(Action<FieldRaidSimpleResult> show)
    {
        if (MainUI() is not { } ui)
            return false;

        WorldScreen.CloseWindows(WinID.PowerSave);
        // An open menu takes precedence: it is closed and false is returned, which makes
        // ShowResult stop before it sets up the button, timer and mail.
        if (WigMainMenu.IsMenuOpen && ui.WigMainMenu is { } menu)
        {
            menu.CloseMainMenu();
            return false;
        }

        if (WorldScreen.CreateOnTop<FieldRaidSimpleResult>(Constants.DEPTH_FIELDRAID_RESULT) is { } panel)
        {
            WorldScreen.RevivalScreen?.Hide();
            FaceHero(Focus.CENTER);
            show(panel);
        }
        return true;
    }

    /// <summary>
    /// Undoes FaceHero and the hidden revival screen. ShowResult hands it to the panel as an
    /// action.
    /// </summary>
    internal static void RestoreView()
    {
        Stage.ShowInterface();
        Here?.EnemyRootGO.OrNull()?.GetComponent<UnitTopRoot>()?.Activation(true);
        Rig?.changeMode(Me.CurrentHeroID, Rig.getLastCameraMode());
        Control?.enable();
        WorldScreen.RevivalScreen?.Show();
    }

    private static void LogScore(RaidBossResult result)
    {
        // A winAlliance of 0 is a draw; any other value is compared with the player's realm, so
        // one result is a win for one side and a loss for the other.
        var outcome =
            result.winAlliance == 0 ? GameClearType.GCT_Draw
            : result.winAlliance == (byte)Me.CurrentAlliance ? GameClearType.GCT_Win
            : GameClearType.GCT_Lose;
        var score = PvpMatch.ScoreOf(outcome);
        XRLLog.Score(ScoreModeID, result.eventID, "월드보스", PvpMatch.OwnGrade, score, result.guid, 0);
    }

    private static void ShowResult(RaidBossResult result)
    {
        var raids = Me.BossEventContainer;
        // The event is looked up first, so no panel opens for a raid that the container does not
        // know.
        if (
            raids.FindBossEventInfo(result.eventID) is not { } raid
            || !OpenResult(panel => panel.Show(result, raid, RestoreView))
        )
            return;

        (raids.lastRound, raids.lastEventID, raids.lastFieldRaidMyDamage) = (result.round, result.eventID, NotAsked);
        ResultWindow?.InitData();
        ResultButton?.Show(AskAndOpen);
        CoroutineDelegate.Instance.startTimer(LIMIT_SEC_RESULT_UI, RemoveResult);
        if (result.isClear)
            Prompts.Tell(T_FIELDRAID_BOSS_KILL_SUCCESS, FieldBoss.NameOf(raid.ZParamData));
        // Fetches the mail list anew, then updates the mail badge and button from it.
        Mail.RequestGetMailList(() => Mail.RefreshBadgeAndButton(false));

        void Open() => ResultWindow?.Open(result, raid);

        void AskAndOpen()
        {
            // Own damage is fetched on the first click only. Later clicks reuse the number until
            // another result sets it back to NotAsked.
            if (raids.lastFieldRaidMyDamage == NotAsked)
                Req_RaidBossMyHeroDamage(Open);
            else
                Open();
        }
    }

    private static void FaceHero(Focus direction)
    {
        Rig?.changeMode(Me.CurrentHeroID, CameraMode.DungeonFinish);
        Rig?.SetFocusDirectionAtCombatResult(direction);
    }

    private static void RemoveResult()
    {
        WorldScreen.DestroyOnTop<FieldRaidSimpleResult>();
        WorldScreen.CloseWindow(WinID.FieldRaidResult);
        ResultButton?.Hide();
    }

    /// <summary>
    /// Logs a missing main screen and still returns null, so callers have to check and stop.
    /// </summary>
    private static WorldMainUI? MainUI()
    {
        if (WorldScreen.Main is null)
            Logger.error("mainUI 가 null");
        return WorldScreen.Main;
    }
}
