using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Logic;

// What can be done to the member whose menu is open: expelling, and giving or taking an office.
public static partial class Guild
{
    /// <summary>An officer may take the place of a master who has been away for long.</summary>
    public static bool MayUsurp =>
        Me.GuildContainer.IsAdministrator
        && Me.GuildContainer.GetGuildMemberList().Find(member => member.HeroDisplayData.HIDX == MyGuild.MasterHIDX)
            is { UnixTime: not 0 } master
        && Utility.TimeSince(master.UnixTime).TotalSeconds >= SharedConstants.GUILD_LEADER_BANISH_TIME;

    public static void ShowSubMenu(GuildMemberData memberData)
    {
        var hero = memberData.HeroDisplayData;
        if (IsMyHero(hero.HIDX))
            return;

        Me.GuildContainer.SelectMemberData = memberData;
        RefreshUI.OtherHeroMenu(hero.HIDX, hero.HeroName, OtherHeroMenu.Pivot.Center);
    }

    public static void ReqExpelGuildMember()
    {
        if (Me.GuildContainer.SelectMemberData is not { } member)
            return;

        if (MyGuild.ExpelCount >= SharedConstants.LIMIT_DAILY_EXPEL_GUILD_MEMBER)
            Prompts.Tell(T_GUILD_EXPEL_ERROR);
        else if (RefusesWithoutPower(SharedConstants.NEED_GUILD_POWER_FOR_EXPEL_GUILD_MEMBER))
            return;
        else if (SecondsAsNewcomer(member) is > 0 and var seconds)
            Prompts.Tell(T_SYSTEM_GUILD_NEWBIE_KICK_FAILED, Utility.GetRemainTime(seconds));
        else
            GuildWar.Req_Guild_Occupy_Info(() =>
            {
                if (IsAtWar())
                    Prompts.Tell(T_GUILDWAR_NO_BANISH);
                else
                    AskAbout(member, T_GUILD_EXILE, T_GUILD_EXILE_MSG, () => Expel(member));
            });
    }

    public static void ReqTurnOverGuildMaster()
    {
        if (Me.GuildContainer.SelectMemberData is not { } member)
            return;

        if (SecondsAsNewcomer(member) > 0)
            Prompts.Tell(T_GUILD_MANDATE_FAIL_NEWCOMER);
        else if (
            member.UnixTime != 0
            && Utility.TimeSince(member.UnixTime).Days >= SharedConstants.LONG_TERM_UNUSED_DATE
        )
            Prompts.Tell(T_GUILD_MANDATE_FAIL_ABSENCE);
        else
            ConfirmTurnOver(member);
    }

    /// <summary>Appoints the member, or dismisses one who is an admin.</summary>
    public static void ReqChangeGuildAdmin()
    {
        if (Me.GuildContainer.SelectMemberData is not { } member)
            return;

        var hero = member.HeroDisplayData.HIDX;
        var appoint = !MyGuild.AdminHIDXs.Contains(hero);
        AskAbout(
            member,
            T_GUILD_CHANGE_POSITION,
            appoint ? T_GUILD_PROMOTION_MSG : T_GUILD_DEMOTION_MSG,
            () =>
            {
                if (appoint && MyGuild.AdminHIDXs.Count >= SharedConstants.MAX_GUILD_ADMIN)
                    Prompts.Tell(T_SYSTEM_MESSAGE_DONT_DESIGNATE_ADJUTANT);
                else
                    ChangeAdmin(hero, appoint);
            }
        );
    }

    public static void ReqUsurpTheGuildMaster(Action? callback) =>
        Server.Req_UsurpTheGuildMaster(
            Prompts.Awaiting<Error_Guild, GuildData>(
                (result, guild) =>
                {
                    if (result != Error_Guild.SUCCESS)
                    {
                        PacketResult.ShowErrorResult(result);
                        return;
                    }

                    Me.GuildContainer.MyGuildData = guild;
                    callback?.Invoke();
                }
            )
        );

    internal static bool IsAtWar()
    {
        if (Me.GuildWarContainer.GuildWarOccupyData is { } war)
            return (war.State == GuildMatchType.Apply && GuildWar.IsApplicationOpen)
                || (war.State == GuildMatchType.Playing && GuildWar.IsBattleOpen);

        Logger.error("Me.GuildWarContainer.GuildWarOccupyData is null");
        return false;
    }

    // The remaining time was right when the member list arrived.
    private static int SecondsAsNewcomer(GuildMemberData member) =>
        member.BelongingRemainTime - (int)(Time.UtcNow - Me.GuildContainer.LastRefreshMemberInfoTime).TotalSeconds;

    private static void AskAbout(GuildMemberData member, _ID_TextTable title, _ID_TextTable question, Action onYes) =>
        Prompts.Ask(title, question.Text(member.HeroDisplayData.HeroName), onYes);

    // News of the guild, which comes along with such a change, may have asked for the same a moment before.
    private static void RefetchMembers() =>
        ResponseLock.Insist(() => ReqGetMyGuildMemberList(() => GuildMemberRefreshCallback?.Invoke()));

    private static void Expel(GuildMemberData member) =>
        Server.ReqExpelGuildMember(
            member.HeroDisplayData.HIDX,
            Prompts.Awaiting<Error_Guild, int, int>(
                (result, power, _) =>
                {
                    if (CheckAnswer(result, nameof(ReqExpelGuildMember)))
                    {
                        MyGuild.GuildPower = power;
                        MyGuild.ExpelCount++;
                        RefetchMembers();
                    }
                    ResultCallback?.Invoke(result == Error_Guild.SUCCESS);
                }
            )
        );

    private static void ConfirmTurnOver(GuildMemberData member)
    {
        var keyword = T_GUILD_MANDATE_KEYWORD.Text();
        var question = T_GUILD_MANDATE_MSG.Text(member.HeroDisplayData.HeroName, keyword);
        Prompts.ConfirmByTyping(
            T_GUILD_MANDATE_MASTER,
            question,
            keyword,
            () => TurnOver(member),
            () => Prompts.Tell(T_WINDOW_GUILD_MSG_ERROR_STRING)
        );
    }

    private static void TurnOver(GuildMemberData member) =>
        Server.ReqTurnOverGuildMaster(
            SharedConstants.TURNOVER_GUILD_MASTER_PREFIX,
            member.HeroDisplayData.HIDX,
            Prompts.Awaiting<Error_Guild>(result =>
            {
                if (CheckAnswer(result, nameof(ReqTurnOverGuildMaster)))
                    ResponseLock.Insist(() => ReqGetMyGuildInfo(_ => RefetchMembers()));
                ResultCallback?.Invoke(result == Error_Guild.SUCCESS);
            })
        );

    private static void ChangeAdmin(long hero, bool appoint) =>
        Server.ReqChangeGuildAdmin(
            hero,
            Prompts.Awaiting<Error_Guild>(result =>
            {
                if (!CheckAnswer(result, nameof(ReqChangeGuildAdmin)))
                    return;

                MyGuild.AdminHIDXs.Remove(hero);
                if (appoint)
                    MyGuild.AdminHIDXs.Add(hero);
                ReqGetMyGuildInfo(null);
                RefetchMembers();
                ResultCallback?.Invoke(true);
            })
        );
}
