/*
 * Takes the player from searching or founding a guild to leaving or disbanding it. Names and
 * keywords are checked locally before a request goes out, and the answers update
 * Me.GuildContainer, MyGuild and the hero's label. Founding, instant admission, leaving and
 * disbanding meet in OnMembershipChanged, which clears the guild rankings, flips the applicant
 * state and rebuilds the tabs. An application works on SelectedRecommendGuildIdx, so a guild must
 * be selected before ReqJoinToGuild is called.
 */
using Shared;
using ZV.UI;
using static ZV.CheckValidString;

namespace ZV.Logic;

// Finding, founding, joining and leaving a guild.
public static partial class Guild
{
    // Each broken rule and its report: a box with that title, or without one a line in the feed.
    private static readonly Dictionary<CheckValidString, (_ID_TextTable? Title, _ID_TextTable Text)> _nameRules = new()
    {
        [CHECK_EMPTY] = (null, T_GUILD_SEARCH_CONTAIN_BLANK),
        [CHECK_NUMBER_ON_FIRST] = (T_COMMON_NOTICE, T_MB_MESSAGE_NAME_FIRSTWORD_ERROR),
        [CHECK_GUILDNAME_MINIMUM_LENGTH] = (T_COMMON_NOTICE, T_WINDOW_GUILD_MSG_NEED_NAME),
        [CHECK_MAXIMUM_GUILDNAME_LENGTH] = (null, T_GUILD_CREATE_MAX_LENGTH),
        [CHECK_BAD_WORD] = (T_COMMON_NOTICE, T_GUILD_CREATE_CONTAIN_BADWORD),
        [CHECK_NAME_BAD_WORD] = (T_COMMON_NOTICE, T_GUILD_CREATE_CONTAIN_BADWORD),
        [CHECK_VALID_LANGUAGE] = (T_COMMON_NOTICE, T_MB_MESSAGE_NAME_WORD_ERROR),
        [CHECK_SPECIAL_CHARACTER] = (T_COMMON_NOTICE, T_MB_MESSAGE_NAME_WORD_ERROR),
        [CHECK_HAS_WHITE_SPACE_CHARACTER] = (T_MB_TITLE_NOTICE, T_GUILD_SEARCH_CONTAIN_BLANK),
        [CHECK_COMPLETION_TYPE] = (T_MB_TITLE_NOTICE, T_MB_FRIEND_SEARCH_ERROR_SPECIALCHARACTERS),
        [CHECK_VALID_RANGE] = (T_COMMON_NOTICE, T_MB_NOT_CREATE_OTHERLANGUAGE),
    };

    /// <summary>
    /// The rules for searching are fewer: maximum length, bad words and white space within the text
    /// have no entry here.
    /// </summary>
    private static readonly Dictionary<CheckValidString, (_ID_TextTable? Title, _ID_TextTable Text)> _keywordRules =
        new()
        {
            [CHECK_EMPTY] = (null, T_GUILD_SEARCH_CONTAIN_BLANK),
            [CHECK_NUMBER_ON_FIRST] = (null, T_GUILD_SEARCH_INVAILD_KEYWORD),
            [CHECK_GUILDNAME_MINIMUM_LENGTH] = (null, T_WINDOW_GUILD_MSG_NEED_KEYWORD),
            [CHECK_VALID_LANGUAGE] = (T_MB_TITLE_NOTICE, T_MB_GUILD_SEARCH_ERROR),
            [CHECK_COMPLETION_TYPE] = (T_MB_TITLE_NOTICE, T_MB_GUILD_SEARCH_ERROR),
            [CHECK_SPECIAL_CHARACTER] = (T_COMMON_NOTICE, T_MB_MESSAGE_NAME_WORD_ERROR),
            [CHECK_VALID_RANGE] = (T_COMMON_NOTICE, T_MB_NOT_CREATE_OTHERLANGUAGE),
        };

    /// <summary>
    /// The list entry of the selected guild, or null if the lookup finds none, which is why its
    /// users write through a null check.
    /// </summary>
    private static GuildData? Selected =>
        Me.GuildContainer.GetRecommendGuildList(Me.GuildContainer.SelectedRecommendGuildIdx);

    /// <summary>
    /// A member may leave, and the master may disband an empty guild. Says why not, if something is in the way.
    /// </summary>
    public static void IfMayLeave(Action allowed)
    {
        var isMaster = Me.GuildContainer.IsGuildMaster;
        // Seconds until the guild is old enough to disband. With a delay of 24 hours and a guild
        // aged 20 hours, 14400 remain; zero or less means the wait is over.
        var tooYoung =
            TimeSpan.FromHours(SharedConstants.GUILD_DISBAND_DELAY_TIME).TotalSeconds
            - Utility.TimeSince(MyGuild.CreateUnixTime).TotalSeconds;
        // The local checks come first and report one obstacle at a time. For the master these are
        // the guild's age and then its members, where a count of 1 is the master alone; for a
        // member it is the remaining wait.
        if (isMaster && tooYoung > 0)
            Prompts.Tell(T_SYSTEM_MESSAGE_TIME_TO_GUILD_BREAKUP, Utility.GetRemainTime(tooYoung));
        else if (isMaster && MyGuild.MemberCount != 1)
            Prompts.Tell(T_SYSTEM_MESSAGE_ALL_MEMBER_LEAVE_FOR_GUILD_BREAKUP);
        else if (!isMaster && Me.GuildContainer.ApplyRemainTime > 0)
            Prompts.Tell(
                T_SYSTEM_MESSAGE_TIME_TO_GUILD_LEAVE,
                Utility.GetRemainTime(Me.GuildContainer.ApplyRemainTime)
            );
        else
            GuildWar.Req_Guild_Occupy_Info(() =>
            {
                // Asked only after the occupation data has been requested and answered, so the
                // permitted action starts from this callback.
                if (IsAtWar())
                    Prompts.Tell(isMaster ? T_GUILDWAR_NO_BREAKUP : T_GUILDWAR_NO_DROPOUT);
                else
                    allowed();
            });
    }

    public static void ReqGetMyGuildInfo(Action<Error_Guild>? callback) =>
        Server.ReqGetMyGuildInfo(
            Prompts.Awaiting<Error_Guild, GuildData, int>(
                (result, guild, foundingWait) =>
                {
                    if (CheckAnswer(result, nameof(ReqGetMyGuildInfo)))
                    {
                        Adopt(guild);
                        Me.GuildContainer.ApplyRemainTime = foundingWait;
                        var summary = SummaryOf(guild);
                        if (Me.GuildContainer.HasGuild)
                        {
                            // Has to precede RefreshGuildBadge, which reads IsAdministrator to
                            // decide on the badges for level and applicants.
                            Me.GuildContainer.SetIsAdministrator();
                            // SummaryOf leaves both war fields unset, so they are carried over
                            // from the former summary; otherwise this answer would wipe them.
                            var previous = MyHeroData.GuildSimpleData;
                            (summary.WarMvpType, summary.WarRanking) = (previous.WarMvpType, previous.WarRanking);
                            MyHeroData.GuildSimpleData = summary;
                            RefreshGuildBadge();
                        }
                        // Also runs for a player without a guild, whose GIDX of 0 then empties the
                        // label.
                        Label(MyHero, summary, 0);
                    }
                    // Called after a failure as well, so the caller has to look at the result.
                    callback?.Invoke(result);
                }
            )
        );

    public static void ReqGetRecommendGuildList(Action? callback)
    {
        // The selection is dropped with the list it pointed into. As 0 means none, ReqJoinToGuild
        // refuses until a guild is picked again.
        Me.GuildContainer.ClearRecommendGuildList();
        Me.GuildContainer.SelectedRecommendGuildIdx = 0;
        Server.ReqGetRecommendGuildList(
            Prompts.Awaiting<List<GuildData>>(guilds =>
            {
                Send_GuildList(guilds, last: true);
                callback?.Invoke();
            })
        );
    }

    public static void ReqSearchGuild(string like_guild_name, Action? callback)
    {
        // CheckRules has already told the player what is wrong, so the old list stays, no request
        // is sent and the callback does not run.
        if (!CheckRules(like_guild_name, _keywordRules))
            return;

        Me.GuildContainer.ClearRecommendGuildList();
        Server.ReqSearchGuild(
            like_guild_name,
            Prompts.Awaiting<List<GuildData>>(guilds =>
            {
                Send_GuildList(guilds, last: true);
                // An empty result gets its own notice, and the callback still runs so that the
                // list can be redrawn.
                if (Me.GuildContainer.GetRecommendGuildList().Count == 0)
                    Prompts.Notice(T_MB_MESSAGE_GUILDNAME_SEARCH_ERROR);
                callback?.Invoke();
            })
        );
    }

    public static void ReqCreateGuild(string guild_name, int emblem_symbol, int emblem_background)
    {
        if (!CheckFounding(guild_name, emblem_symbol, emblem_background))
            return;

        Server.ReqCreateGuild(
            guild_name,
            emblem_symbol,
            emblem_background,
            Prompts.Awaiting<Error_Guild, long, List<CostData>>(
                (result, guildIdx, costs) =>
                {
                    // A name already in use is something the player can change, so it gets a
                    // notice; other failures are logged.
                    if (result == Error_Guild.FAILED_DUPLICATE_NAME)
                    {
                        Prompts.Notice(T_MB_MESSAGE_USED_GUILD_NAME_ERROR);
                    }
                    else if (result != Error_Guild.SUCCESS)
                    {
                        LogFailure(result, nameof(ReqCreateGuild));
                    }
                    else
                    {
                        Items.updateCurrency(costs, XRL_ACTION_GUILD_CREATE);
                        // The answer brings only the index and the costs, so name and emblem are
                        // taken from what was sent.
                        MyGuild.GuildName = guild_name;
                        MyGuild.EmblemSymbol = emblem_symbol;
                        MyGuild.EmblemBackground = emblem_background;
                        // Must be set before OnMembershipChanged, because the _InitTab called
                        // there reads the flag and clears it.
                        _showCreateSuccessFX = true;
                        OnMembershipChanged(isMember: true);
                        ChatManager.Instance?.SendJoinGuild(guildIdx);
                    }
                    // Runs after success and failure alike.
                    RefreshTagIcon(MyHero, MyHeroData.GuildSimpleData);
                }
            )
        );
    }

    /// <summary>
    /// Applies to the selected guild. The callback redraws the list, so a player who is let in at once gets none.
    /// </summary>
    public static void ReqJoinToGuild(Action? callback)
    {
        if (Me.GuildContainer.SelectedRecommendGuildIdx == 0)
        {
            Prompts.Tell(T_SYSTEM_MESSAGE_NOT_FOUND_SELECT_GUILD);
            return;
        }

        Server.ReqJoinToGuild(
            Me.GuildContainer.SelectedRecommendGuildIdx,
            Prompts.Awaiting<Error_Guild, GuildData>(
                (result, guild) =>
                {
                    // In these two cases the application cannot stand, so the mark is removed and
                    // the list redrawn. Other refusals go through CheckAnswer and leave both the
                    // mark and the callback alone.
                    if (result is Error_Guild.FAILED_NUMBER_OF_MEMBER_OVER or Error_Guild.FAILED_ALREADY_GUILD_MEMBER)
                    {
                        PacketResult.ShowErrorResult(result);
                        Selected?.IsApplicant = false;
                        callback?.Invoke();
                    }
                    else if (CheckAnswer(result, nameof(ReqJoinToGuild)))
                    {
                        OnApplied(guild, callback);
                    }
                }
            )
        );
    }

    public static void ReqCancelGuildApply(Action? callback) =>
        Server.ReqCancelGuildApply(
            Me.GuildContainer.SelectedRecommendGuildIdx,
            Prompts.Awaiting<Error_Guild>(result =>
            {
                if (result == Error_Guild.SUCCESS)
                    Prompts.Notice(T_WINDOW_GUILD_CANCEL_CONFIRMATION);
                else
                    PacketResult.ShowErrorResult(result);

                // If the server knows of no application, the mark is as outdated as after a
                // successful cancellation. A player who has meanwhile become a member gets the
                // tabs rebuilt instead.
                if (result is Error_Guild.SUCCESS or Error_Guild.FAILED_NOT_GUILD_APPLICANT)
                    Selected?.IsApplicant = false;
                else if (result == Error_Guild.FAILED_ALREADY_GUILD_MEMBER)
                    _InitTab();
                callback?.Invoke();
            })
        );

    public static void ReqLeaveGuild() =>
        Server.ReqLeaveGuild(
            Prompts.Awaiting<Error_Guild>(result =>
            {
                if (!CheckAnswer(result, nameof(ReqLeaveGuild)))
                    return;

                ChatManager.Instance?.SendLeftGuild();
                // Emptied before the tabs are rebuilt, so that they do not start from the members
                // of the guild just left.
                Me.GuildContainer.ClearGuildMemberList();
                OnMembershipChanged(isMember: false);
            })
        );

    public static void ReqDisbandGuild() =>
        Server.ReqDisbandGuild(
            Prompts.Awaiting(() =>
            {
                // Replaced by an empty summary, so the hero's own data no longer names the
                // disbanded guild.
                MyHeroData.GuildSimpleData = new();
                OnMembershipChanged(isMember: false);
            })
        );

    private static void OnApplied(GuildData guild, Action? callback)
    {
        // Without automatic acceptance the player stays an applicant: the entry is marked, a
        // notice confirms the request and the list is redrawn.
        if (!guild.IsAutoAccepted)
        {
            Selected?.IsApplicant = true;
            Prompts.Notice(T_WINDOW_GUILD_REQUEST_CONFIRMATION);
            callback?.Invoke();
            return;
        }

        // Stored before OnJoined, whose steps already treat the guild as the player's own.
        Me.GuildContainer.MyGuildData = guild;
        OnJoined();
    }

    private static void OnJoined()
    {
        OnMembershipChanged(isMember: true);
        // Recolouring asks IsGuildMember for each hero, so it waits until the member list has
        // arrived; the chat is told at the same point. The skills do not depend on the list and
        // are requested without waiting.
        ReqGetMyGuildMemberList(() =>
        {
            _UpdateLabelColorRemote();
            ChatManager.Instance?.SendJoinGuild(MyGuild.GIDX);
        });
        ReqGetActivedGuildSkill(null);
    }

    private static void OnMembershipChanged(bool isMember)
    {
        Ranking.ClearGuildRelatedRanking();
        // Someone outside a guild counts as an applicant. Set before _InitTab, so the tabs are
        // rebuilt with the new state in place.
        Me.GuildContainer.IsApplicant = !isMember;
        _InitTab();
    }

    private static bool CheckFounding(string name, int symbol, int background)
    {
        // The checks run as price, name, emblem, waiting time, and only the first failure is
        // reported. A missing price does not block. A bad name returns directly because its own
        // check has already given the message.
        if (ServicePrices.Of(_ID_ContentsCostInfo.CostCreateGuild) is { IsAffordable: false })
            Prompts.Tell(T_WINDOW_GUILD_MSG_ENOGHT_GOLD);
        else if (!_CheckGuildName(name))
            return false;
        else if (LevelNeededFor(symbol, background) != 0)
            Prompts.Tell(T_GUILD_UNUSEABLE_EMBLEM);
        else if (Me.GuildContainer.ApplyRemainTime > 0)
            Prompts.Tell(T_GUILD_CREATE_WAIT_TIME, Me.GuildContainer.GetRemainTime());
        else
            return true;

        return false;
    }

    /// <summary>
    /// The highest guild level that any of the emblems needs, with 0 for one that has no design
    /// row. Needs of 3 and 5 give 5, and CheckFounding refuses anything but 0. At least one emblem
    /// must be passed, since Max throws on an empty array.
    /// </summary>
    private static int LevelNeededFor(params int[] emblems) =>
        emblems.Max(emblem => Design.GetData_GuildEmblemInfo(emblem)?.ReqGuildLv ?? 0);

    private static bool _CheckGuildName(string name) => CheckRules(name, _nameRules);

    private static bool CheckRules(
        string text,
        Dictionary<CheckValidString, (_ID_TextTable? Title, _ID_TextTable Text)> rules
    )
    {
        // The table serves both as input to the check and as the source of the message. A result
        // without an entry passes only if it is CLEAR; any other is refused without a message.
        var broken = Utility.CheckString(text, rules);
        if (!rules.TryGetValue(broken, out var report))
            return broken == CLEAR;

        if (report.Title is { } title)
            Prompts.Notice(title, report.Text);
        else
            Prompts.Tell(report.Text);
        return false;
    }
}
