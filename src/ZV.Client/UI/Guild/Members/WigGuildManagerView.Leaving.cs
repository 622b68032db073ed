using static ZV.UI.GuildLook;

namespace ZV.UI;

// Leaving the guild, which for its master means disbanding it.
public sealed partial class WigGuildManagerView
{
    private static _ID_TextTable LeaveTitle => Guilds.IsGuildMaster ? T_WINDOW_GUILD_DISBAND : T_WINDOW_GUILD_LEAVE;

    private static void TryToLeave()
    {
        var isMaster = Guilds.IsGuildMaster;
        var tooYoung =
            TimeSpan.FromHours(SharedConstants.GUILD_DISBAND_DELAY_TIME).TotalSeconds
            - SecondsSince(Mine.CreateUnixTime);
        if (isMaster && tooYoung > 0)
            Prompts.Tell(T_SYSTEM_MESSAGE_TIME_TO_GUILD_BREAKUP, Utility.GetRemainTime(tooYoung));
        else if (isMaster && Mine.MemberCount != 1)
            Prompts.Tell(T_SYSTEM_MESSAGE_ALL_MEMBER_LEAVE_FOR_GUILD_BREAKUP);
        else if (!isMaster && Guilds.ApplyRemainTime > 0)
            Prompts.Tell(T_SYSTEM_MESSAGE_TIME_TO_GUILD_LEAVE, Utility.GetRemainTime(Guilds.ApplyRemainTime));
        else
            Logic.GuildWar.Req_Guild_Occupy_Info(() =>
            {
                if (Logic.Guild.IsAtWar())
                    Prompts.Tell(isMaster ? T_GUILDWAR_NO_BREAKUP : T_GUILDWAR_NO_DROPOUT);
                else
                    AskForWord(isMaster);
            });
    }

    private static void AskForWord(bool isMaster)
    {
        var word = (isMaster ? T_WINDOW_GUILD_DISBAND_NOW : T_WINDOW_GUILD_LEAVE_NOW).Text();
        var question = isMaster
            ? T_WINDOW_GUILD_MSG_ALERT_DISBAND.Text()
            : T_WINDOW_GUILD_MSG_ASK_LEAVE.Text(Formats.Alert(word));
        Prompts.ConfirmByTyping(
            LeaveTitle,
            question,
            word,
            () =>
            {
                if (isMaster)
                    Logic.Guild.ReqDisbandGuild();
                else
                    Logic.Guild.ReqLeaveGuild();
            },
            () =>
                Prompts.Notice(
                    isMaster ? T_MB_MESSAGE_GUILD_DISSOLVE_ONLY_LETTER : T_MB_MESSAGE_GUILD_LEAVE_ONLY_LETTER
                ),
            T_COMMON_CONFIRM,
            T_COMMON_CANCEL
        );
    }
}
