using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// The server's notices about the phases of a raid, a party's or a guild's, and the way out of either.
/// </summary>
internal static class RaidPhases
{
    private const string StartShake = "CameraShake_StatueAwakening";

    /// <param name="raid">Null while another mode is being played.</param>
    /// <param name="kind">The mode's name, for the log.</param>
    public static void Start(GameMode.IRaid? raid, string kind, byte zone_type, int zone_idx, int play_time)
    {
        if (raid is not null)
        {
            raid.SetModeState(zone_type, zone_idx, play_time, (byte)PartyRaid_ModeState.PartyRaid_Progress, 0);
            Me.DungeonManager.RunTimer(play_time);
        }
        else
        {
            Logger.error(" ReceivedModeStart 받았는데 월드 모드타입이 {0} 아니다 현재 : {1}", kind, ModeType);
        }
        Prompts.Announce(T_SYSTEM_MESSAGE_RAIDDUNGEON_START_PLAY);
        Rig?.shake(StartShake);
    }

    /// <param name="overtime">Seconds that the map stays open after the end.</param>
    /// <inheritdoc cref="Start"/>
    public static void ApplyState(
        GameMode.IRaid? raid,
        string kind,
        int overtime,
        byte mapType,
        int zoneIDX,
        byte zone_state,
        int total_time,
        int elapsed_time
    )
    {
        if (raid is null)
        {
            Logger.error("ReceivedModeCurrentState 받았는데 월드 모드타입이 {0} 아니다 현재 : {1}", kind, ModeType);
            return;
        }

        raid.SetModeState(mapType, zoneIDX, total_time, zone_state, elapsed_time);
        var clock = Me.DungeonManager;
        switch ((PartyRaid_ModeState)zone_state)
        {
            case PartyRaid_ModeState.PartyRaid_End:
                clock.EndDungeonTimer();
                clock.TimeStop();
                clock.InitDungeonLimitTime(overtime);
                raid.SetRemainTime(clock.RemainTime);
                WorldScreen.DungeonCorner?.SetMultiRaidResultButton(!raid.IsReceiveResult);
                break;
            case PartyRaid_ModeState.PartyRaid_Progress:
                clock.RunTimer(total_time - elapsed_time);
                break;
            default:
                // It still runs for who left the last raid in the middle.
                clock.EndDungeonTimer();
                clock.InitDungeonLimitTime(0);
                raid.SetRemainTime(0);
                WorldScreen.DungeonCorner?.ResetTimeZero();
                break;
        }
    }

    /// <summary>Casts the portal that takes the hero out, unless it fights.</summary>
    public static void Leave(_ID_Map destination)
    {
        if (RefusesInBattle(T_SYSTEM_MESSAGE_CANT_USE_IN_BATTLE_STANCE))
            return;

        Skill.SKILL_InvasionPortal.FinishedCallback = () => Map.prepareChangeField(destination, "");
        Quest.ExecutePortalSkill();
    }
}
