/*
 * Builds one line of remaining or elapsed time for the war from the server clock, the guild's
 * match state and the open-event schedule. GetTimeText chooses the case, and the helpers look up
 * the matching event and fill the seconds into a text. An event that cannot be found gives an
 * empty string rather than an error.
 */
using Shared;
using static ZParam3.ZParamData_Ziv.OpenEventType;

namespace ZV.Logic;

// The line that says where in its schedule the war stands.
public static partial class GuildWar
{
    /// <summary>Empty when the schedule does not tell.</summary>
    public static string GetTimeText()
    {
        var now = Me.TimeContainer.ServerNowOr(
            "길드전 남은시간 표시 - TimeContainer.DailyResetTimeInfo = null, 일단 UtcNow로 할당"
        );
        var war = Me.GuildWarContainer;
        // The guild's own state comes before the schedule, so a guild that has applied sees the
        // time to the battle even while applications are still open. Null data falls through to
        // the schedule cases.
        return war.GuildWarOccupyData?.State switch
        {
            GuildMatchType.Playing => BattleText(now, war.IsPracticeGame),
            GuildMatchType.Apply => NextStartText(now, OET_GuldOccupy_MatchStart, T_WINDOW_GUILDBATTLE_JOIN_TIME),
            _ when IsApplicationOpen => DeadlineText(now),
            _ when Main.PlayWithoutServer => T_GUILDWAR_ONLINE_ONLY.Text(),
            _ => NextStartText(
                now,
                OET_GuildOccupy_Noty,
                war.IsPracticeGame
                    ? T_WINDOW_GUILDBATTLE_PRACTICE_APPLICATION_TIME
                    : T_WINDOW_GUILDBATTLE_FORMAL_APPLICATION_TIME
            ),
        };
    }

    private static string BattleText(DateTime now, bool isPractice)
    {
        if (Me.OpenEventContainer.FindOpenEventInfo(OET_GuldOccupy_MatchStart) is not { } battle)
            return "";

        // The time already fought is the full length less what remains: 30 minutes with 600
        // seconds left gives 1800 - 600 = 1200.
        var elapsed =
            TimeSpan.FromMinutes(battle.ZParamData.OpenDuration).TotalSeconds
            - Math.Max(0, SecondsTo(battle.NextDestTime, now));
        return elapsed < 1
            ? ""
            : WithTime(
                isPractice
                    ? T_WINDOW_GUILDBATTLE_PRACTICE_PROCESSING_TIME
                    : T_WINDOW_GUILDBATTLE_FORMAL_PROCESSING_TIME,
                elapsed
            );
    }

    private static string DeadlineText(DateTime now)
    {
        if (Me.OpenEventContainer.FindOpenEventInfo(OET_GuildOccupy_Noty) is not { } period)
            return "";

        var left = SecondsTo(period.NextDestTime, now);
        return left < 1
            ? T_MESSAGE_BOX_PREPARE_CONTENTS.Text()
            : WithTime(T_WINDOW_GUILDBATTLE_APPLICATION_DEADLINE, left);
    }

    private static string NextStartText(DateTime now, OpenEventType type, _ID_TextTable text) =>
        Me.OpenEventContainer.NextStart(type) is { } start && SecondsTo(start, now) is >= 0 and var seconds
            ? WithTime(text, seconds)
            : "";

    /// <summary>
    /// The cast drops fractions toward zero, so a start half a second past still counts as 0 and
    /// NextStartText accepts it.
    /// </summary>
    private static long SecondsTo(DateTime then, DateTime now) => (long)(then - now).TotalSeconds;

    private static string WithTime(_ID_TextTable text, double seconds) => text.Text(Utility.GetRemainTime(seconds));
}
