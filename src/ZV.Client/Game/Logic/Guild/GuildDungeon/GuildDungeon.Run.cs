using Shared;
using ZV.UI;

namespace ZV.Logic;

// The phases of a run, its clock and its result.
public static partial class GuildDungeon
{
    private const float ResultDelaySeconds = 0.5f;
    private const string ModeName = "길드 던전이";

    public static void ReceivedModeStart(byte zone_type, int zone_idx, int play_time) =>
        RaidPhases.Start(Run, ModeName, zone_type, zone_idx, play_time);

    public static void ReceivedModeCurrentState(
        byte mapType,
        int zoneIDX,
        byte zone_state,
        int total_time,
        int elapsed_time
    ) =>
        RaidPhases.ApplyState(
            Run,
            ModeName,
            _GetCurrentDungeonLimitTime(),
            mapType,
            zoneIDX,
            zone_state,
            total_time,
            elapsed_time
        );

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
        Design.GetData_DungeonInfo(CurrentPairIDInfo.DungeonID)?.TimeOverTime ?? 0;

    private static void ShowResult(GuildDungeonResult result)
    {
        if (FieldRaid.OpenResult(Show))
            Mail.RequestGetMailList(() => Mail.RefreshBadgeAndButton(false));

        void Show(FieldRaidSimpleResult panel)
        {
            panel.Show(result, RestoreView);
            if (MyHero?.isCorpse() == false)
                Heroes.PlayCombatResultAnimation(
                    result.isClear ? DungeonResult.DisplayType.Clear : DungeonResult.DisplayType.Fail
                );
        }
    }

    private static void RestoreView()
    {
        Rig?.changeMode(Me.CurrentHeroID, Rig.getLastCameraMode());
        Rig?.RestoreUI();
        WorldScreen.RevivalScreen?.Show();
    }
}
