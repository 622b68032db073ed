/*
 * Chooses what the guild war line says from the server time, the guild's match state and whether
 * the battle and application periods are open. _SetGuildOccupyMessage picks the case,
 * _GetNextRemainTime turns an event's next start into text, and ShowWarTime writes the labels. It
 * runs whenever the ranks are redrawn and once a second from update.
 */
using Shared;
using static ZParam3.ZParamData_Ziv.OpenEventType;

namespace ZV.UI;

// The line that says when the next step of the guild war comes.
public sealed partial class WigGuildInfo
{
    private static string _GetNextRemainTime(DateTime now, OpenEventType type) =>
        Me.OpenEventContainer.NextStart(type) is { } start
            ? Utility.GetRemainTime((long)(start - now).TotalSeconds)
            : "";

    private void _SetGuildOccupyMessage()
    {
        var now = Me.TimeContainer.ServerNow;
        var state = Me.GuildWarContainer.GuildWarOccupyData?.State ?? GuildMatchType.None;
        // The order of the cases matters. Once the third has failed, the battle is closed and
        // applications are open, so the rest need only tell a guild that has applied from one that
        // has not. In the last timed case a remainder such as 0.8 seconds is cut to 0, which
        // yields null and the ongoing label.
        if (Logic.GuildWar.IsBattleOpen && state is GuildMatchType.Apply or GuildMatchType.Playing)
            ShowWarTime(null);
        else if (Main.PlayWithoutServer && !Logic.GuildWar.IsApplicationOpen)
            _lblGuildOccupyRemainTime.Show(T_GUILDWAR_ONLINE.Text());
        else if (Logic.GuildWar.IsBattleOpen || !Logic.GuildWar.IsApplicationOpen)
            ShowWarTime(_GetNextRemainTime(now, OET_GuildOccupy_Noty));
        else if (state == GuildMatchType.Apply)
            ShowWarTime(_GetNextRemainTime(now, OET_GuldOccupy_MatchStart), T_WINDOW_GUILD_BATTLE_REQUEST_TIME);
        else if (Me.OpenEventContainer.FindOpenEventInfo(OET_GuildOccupy_Noty) is { } period)
            ShowWarTime(
                (long)(period.NextDestTime - now).TotalSeconds is >= 1 and var left ? Utility.GetRemainTime(left) : null
            );
        else
            Logger.error(
                "WigGuildInfo::_SetGuildOccupyMessage() , OET_GuildOccupy_Noty 이벤트정보가 없는데...확인요망!"
            );
    }

    /// <param name="remain">Null while the war is being fought.</param>
    private void ShowWarTime(string? remain, _ID_TextTable title = T_WINDOW_GUILD_JOIN_REQUEST_TIME)
    {
        // Null and empty differ here: an event with no next start gives an empty time, which keeps
        // the ongoing label hidden and still writes the title.
        _lblGuildOccupyOnGoing.SetShown(remain is null);
        _lblGuildOccupyRemainTime.Show(remain is null ? null : $"{title.Text()} : {T_BUFF_REMAIN_TIME.Text(remain)}");
    }
}
