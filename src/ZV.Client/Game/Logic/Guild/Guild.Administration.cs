using Shared;
using ZV.UI;

namespace ZV.Logic;

// The lists of members, applicants and news, and the guild's settings.
public static partial class Guild
{
    public static void ReqGetMyGuildMemberList(Action? callback) =>
        Server.ReqGetMyGuildMemberList(
            Prompts.Awaiting<List<GuildMemberData>>(members =>
            {
                Me.GuildContainer.ClearGuildMemberList();
                StoreHeroes(members, callback);
            })
        );

    public static void ReqGetMyGuildApplicantList(Action? callback) =>
        Server.ReqGetMyGuildApplicantList(
            Prompts.Awaiting<List<GuildMemberData>>(applicants =>
            {
                Me.GuildContainer.ClearGuildApplicantList();
                if (MyHero is { } hero)
                    applicants
                        .Find(applicant => IsMyHero(applicant.HeroDisplayData.HIDX))
                        ?.BattlePower = (int)hero.GetBattlePower();
                StoreHeroes(applicants, callback);
            })
        );

    public static void ReqAcceptGuildApplication(long applicant_idx, Action? callback)
    {
        if (!Me.GuildContainer.HasGuild)
            return;

        if (MyGuild.MemberCount >= Design.GetData_GuildLevelInfo(MyGuild.GuildLevel)?.MaxGuildMember)
        {
            Prompts.Notice(T_WINDOW_GUILD_MSG_MEMBER_FULL);
            return;
        }

        Server.ReqAcceptGuildApplication(
            applicant_idx,
            Prompts.Awaiting<Error_Guild>(result =>
            {
                var isGone = result is Error_Guild.FAILED_ALREADY_GUILD_MEMBER or Error_Guild.FAILED_NOT_EXIST_HERO;
                if (isGone)
                    Prompts.Tell(
                        result == Error_Guild.FAILED_NOT_EXIST_HERO
                            ? T_NOT_EXIST_HERO
                            : T_WINDOW_GUILD_ALREADY_OTHER_MEMBER
                    );
                else
                    PacketResult.ShowErrorResult(result);
                if (result == Error_Guild.SUCCESS)
                    MyGuild.MemberCount++;
                if (isGone || result is Error_Guild.SUCCESS or Error_Guild.FAILED_NOT_GUILD_APPLICANT)
                    Me.GuildContainer.RemoveGuildApplicant(applicant_idx);
                callback?.Invoke();
            })
        );
    }

    public static void ReqDeclineGuildApplication(long applicant_idx, Action? callback) =>
        Server.ReqDeclineGuildApplication(
            applicant_idx,
            Prompts.Awaiting<Error_Guild>(result =>
            {
                if (result is Error_Guild.SUCCESS or Error_Guild.FAILED_NOT_GUILD_APPLICANT)
                    Me.GuildContainer.RemoveGuildApplicant(applicant_idx);
                else
                    LogFailure(result, nameof(ReqDeclineGuildApplication));
                callback?.Invoke();
            })
        );

    public static void ReqAllDeclineGuildApplication(Action<Error_Guild>? callback) =>
        Server.ReqAllDeclineGuildApplication(
            Prompts.Awaiting<Error_Guild>(result =>
            {
                if (CheckAnswer(result, nameof(ReqAllDeclineGuildApplication)))
                    Me.GuildContainer.ClearGuildApplicantList();
                callback?.Invoke(result);
            })
        );

    /// <summary>Sends the settings that the management page has written into the guild's record.</summary>
    public static void ReqChangeGuildInfomation(Action? changeInfoCallback)
    {
        var (autoAccept, limitLevel, introduction) = (
            MyGuild.IsAutoAccepted,
            MyGuild.GuildLimitLevel,
            MyGuild.Introduction
        );
        var applicants = Me.GuildContainer.GetGuildApplicantList();
        if (autoAccept && applicants.Count > 0)
            Prompts.Notice(T_MB_GUILD_AUTOSET_FAILED);
        else if (applicants.Exists(applicant => applicant.HeroDisplayData.HeroLevel < limitLevel))
            Prompts.Ask(
                T_SYSTEM_MESSAGE_GUILD_LIMIT_LEVEL_ERROR_TITLE,
                T_SYSTEM_MESSAGE_GUILD_LIMIT_LEVEL_ERROR_DESC,
                () => ReqAllDeclineGuildApplication(_ => Send()),
                no: T_COMMON_CANCEL
            );
        else
            Send();

        void Send()
        {
            Server.ReqChangeGuildInfomation(
                autoAccept,
                limitLevel,
                introduction,
                Prompts.Awaiting(() =>
                {
                    MyGuild.IsAutoAccepted = autoAccept;
                    MyGuild.GuildLimitLevel = limitLevel;
                    MyGuild.Introduction = introduction;
                    Prompts.Notice(T_WINDOW_GUILD_SETTING, T_WINDOW_GUILD_MANAGE_SAVE_SUCCESS);
                    changeInfoCallback?.Invoke();
                })
            );
        }
    }

    public static void ReqChangeGuildNotice(string notice, Action<Error_Guild>? callback) =>
        Server.ReqChangeGuildNotice(
            notice,
            Prompts.Awaiting<Error_Guild>(result =>
            {
                CheckAnswer(result, nameof(ReqChangeGuildNotice));
                callback?.Invoke(result);
            })
        );

    public static void ReqGetMyGuildNewsList(Action? callback) =>
        Server.ReqGetMyGuildNewsList(
            Prompts.Awaiting<List<GuildNewsData>>(news =>
            {
                Me.GuildContainer.SetGuildNewsList(news);
                callback?.Invoke();
            })
        );

    public static void ReqChangeGuildName(string newGuildName, Action? callback)
    {
        if (!_CheckGuildName(newGuildName))
            return;

        Server.ReqGuildRename(
            newGuildName,
            Prompts.Awaiting<Error_GuildRename>(result =>
            {
                if (result == Error_GuildRename.SUCCESS)
                    callback?.Invoke();
                else if (result == Error_GuildRename.FAILED_DUPLICATE_GUILD_NAME)
                    Prompts.Notice(T_MB_MESSAGE_USED_GUILD_NAME_ERROR);
                else
                    PacketResult.ShowErrorResult(result);
            })
        );
    }

    /// <summary>Takes the emblem that was chosen in the editor.</summary>
    public static void ReqChangeGuildEmblem(Action? callback)
    {
        var (symbol, background) = ((int)Me.GuildContainer.Emblem, (int)Me.GuildContainer.EmblemBack);
        if (RefusesWithoutPower(SharedConstants.CHANGE_EMBLEM_GUILD_POWER))
            return;

        if (MyGuild.GuildLevel < LevelNeededFor(symbol, background))
        {
            Prompts.Tell(T_GUILD_UNUSEABLE_EMBLEM);
            return;
        }

        Server.ReqChangeGuildEmblem(
            symbol,
            background,
            Prompts.Awaiting<int>(power =>
            {
                var summary = MyHeroData.GuildSimpleData;
                MyGuild.GuildPower = power;
                MyGuild.EmblemSymbol = summary.EmblemSymbol = symbol;
                MyGuild.EmblemBackground = summary.EmblemBackground = background;
                callback?.Invoke();
                RefreshTagIcon(MyHero, summary);
            })
        );
    }

    private static bool RefusesWithoutPower(int cost)
    {
        var lacks = MyGuild.GuildPower < cost;
        if (lacks)
            Prompts.Tell(T_GUILD_NEED_GUILD_POWER);
        return lacks;
    }

    private static void StoreHeroes(List<GuildMemberData> heroes, Action? callback)
    {
        Me.GuildContainer.LastRefreshMemberInfoTime = Time.UtcNow;
        heroes.ForEach(Me.GuildContainer.AddGuildMemberList);
        callback?.Invoke();
        RefreshGuildBadge();
    }
}
