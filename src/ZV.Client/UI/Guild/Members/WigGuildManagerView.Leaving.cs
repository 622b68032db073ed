/*
 * Asks the player to type a word before the guild is disbanded or left. AskForWord runs once
 * Logic.Guild.IfMayLeave allows it, and the master's office decides the title, the question, the
 * word and the request.
 */
namespace ZV.UI;

// Leaving the guild, which for its master means disbanding it.
public sealed partial class WigGuildManagerView
{
    private static _ID_TextTable LeaveTitle =>
        Me.GuildContainer.IsGuildMaster ? T_WINDOW_GUILD_DISBAND : T_WINDOW_GUILD_LEAVE;

    private static void AskForWord()
    {
        // Read once, so that the word and the request sent after the prompt agree even if the
        // office changes while it is open.
        var isMaster = Me.GuildContainer.IsGuildMaster;
        var word = (isMaster ? T_WINDOW_GUILD_DISBAND_NOW : T_WINDOW_GUILD_LEAVE_NOW).Text();
        var question = isMaster
            ? T_WINDOW_GUILD_MSG_ALERT_DISBAND.Text()
            : T_WINDOW_GUILD_MSG_ASK_LEAVE.Text(Formats.Alert(word));
        // The first callback sends the request; the second only shows a notice and leaves the
        // membership untouched.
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
