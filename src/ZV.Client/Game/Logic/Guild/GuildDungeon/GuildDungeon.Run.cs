using Shared;
using ZV.UI;

namespace ZV.Logic;

// The phases of a run, its clock and its result.
public static partial class GuildDungeon
{
    private const float ResultDelaySeconds = 0.5f;
    private const string ResultLayout = "UIPrefab_FieldRaidSimpleResult";
    private const string StartShake = "CameraShake_StatueAwakening";

    private static DungeonManager Clock => Me.DungeonManager;

    public static void ReceivedModeStart(byte zone_type, int zone_idx, int play_time)
    {
        if (Run is { } run)
        {
            run.SetModeState(zone_type, zone_idx, play_time, (byte)PartyRaid_ModeState.PartyRaid_Progress, 0);
            StartClock(play_time);
        }
        else
            Logger.error(" ReceivedModeStart 받았는데 월드 모드타입이 길드 던전이 아니다 현재 : {0}", ModeType);

        Prompts.Announce(T_SYSTEM_MESSAGE_RAIDDUNGEON_START_PLAY.Text());
        Rig?.shake(StartShake);
    }

    public static void ReceivedModeCurrentState(
        byte mapType,
        int zoneIDX,
        byte zone_state,
        int total_time,
        int elapsed_time
    )
    {
        if (Run is not { } run)
        {
            Logger.error("ReceivedModeCurrentState 받았는데 월드 모드타입이 길드 던전이 아니다 현재 : {0}", ModeType);
            return;
        }

        run.SetModeState(mapType, zoneIDX, total_time, zone_state, elapsed_time);
        var panel = WorldScreen.Widget<WigRightTopDungeon>();
        switch ((PartyRaid_ModeState)zone_state)
        {
            case PartyRaid_ModeState.PartyRaid_End:
                Clock.EndDungeonTimer();
                Clock.TimeStop();
                Clock.InitDungeonLimitTime(_GetCurrentDungeonLimitTime());
                run.SetRemainTime(Clock.RemainTime);
                panel?.SetMultiRaidResultButton(!run.IsReceiveResult);
                break;
            case PartyRaid_ModeState.PartyRaid_Progress:
                StartClock(total_time - elapsed_time);
                break;
            default:
                Clock.InitDungeonLimitTime(0);
                run.SetRemainTime(0);
                panel?.ResetTimeZero();
                break;
        }
    }

    public static void ReceivedGuildDungeonResult(GuildDungeonResult result)
    {
        if (WorldScreen.Main is null || Run is not { } run)
            return;

        run.SetGuildRaidDungeonResultTime(ResultDelaySeconds);
        run.SetGuildRaidDungeonResultCallback(() => ShowResult(result));
    }

    public static void SetUsedCashReveiveCount(int count)
    {
        if (Run is { } run)
            (run.IsBinded, run.ReviveCount) = (true, count);
    }

    private static int _GetCurrentDungeonLimitTime() =>
        Design.GetData_DungeonInfo(CurrentPairIDInfo?.DungeonID ?? 0)?.TimeOverTime ?? 0;

    private static void StartClock(int seconds)
    {
        Clock.InitDungeonLimitTime(seconds);
        Clock.StartDungeonTimer();
        Clock.TimeGo();
    }

    private static void ShowResult(GuildDungeonResult result)
    {
        if (WorldScreen.Main is not { } screen)
        {
            Logger.error("mainUI 가 null");
            return;
        }

        screen.GetWindowManager().CloseWindowAll(WinID.PowerSave);
        if (WigMainMenu.IsMenuOpen && screen.WigMainMenu is { } menu)
        {
            menu.CloseMainMenu();
            return;
        }

        if (
            screen.CreateUI<FieldRaidSimpleResult>(ResultLayout, Manager.Layer.TOP, Constants.DEPTH_FIELDRAID_RESULT) is
            { } panel
        )
        {
            Rig?.changeMode(Me.CurrentHeroID, CameraMode.DungeonFinish);
            Rig?.SetFocusDirectionAtCombatResult(CameraOffset_DungeonFinish.FOCUS_DIRECTION.CENTER);
            panel.Show(
                result,
                () =>
                {
                    Rig?.changeMode(Me.CurrentHeroID, Rig.getLastCameraMode());
                    Rig?.RestoreUI();
                }
            );
            if (MyHero?.isCorpse() == false)
                Heroes.PlayCombatResultAnimation(
                    result.isClear ? DungeonResult.DisplayType.Clear : DungeonResult.DisplayType.Fail
                );
        }
        Mail.RequestGetMailList(() => Mail.RefreshBadgeAndButton(false));
    }
}
