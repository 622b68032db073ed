/*
 * Carries the guild's application, cancellation and entry to the server and keeps the guild window
 * in step with the replies. OnClickApplyOrEnter is the button's path: it picks a request from the
 * open period and the stored match state. Req_Apply_Guild_Contents and Req_GuildWar_Enter send it,
 * show the outcome and then call RefreshUI, which fetches the war data again if the window is
 * open. The requests share PacketChecker locks, which hold back a repeated query until its reply
 * and delay a change of mind. prepare and Init must run first to hook up the button and the
 * schedule.
 */
using Shared;
using ZV.Network;
using ZV.UI;
using static Shared.Error_GuildWar;
using static ZParam3.ZParamData_Ziv.OpenEventType;

namespace ZV.Logic;

/// <summary>
/// The guilds' occupation war: a guild applies in one period of the schedule and enters the battle in the next.
/// </summary>
public static partial class GuildWar
{
    /// <summary>
    /// Seconds for which the opposite request is locked after a successful application or
    /// cancellation.
    /// </summary>
    private const float ChangeOfMindSeconds = 60;

    public static bool IsApplicationOpen => Me.OpenEventContainer.IsOpendContents(OET_GuildOccupy_Noty);
    public static bool IsBattleOpen => Me.OpenEventContainer.IsOpendContents(OET_GuldOccupy_MatchStart);

    private static PacketChecker Locks => PacketChecker.Instance;
    private static WinGuildActive? OpenWindow => WorldScreen.IfOpen<WinGuildActive>();

    public static void prepare() => WigGuildWar.OnClickApplyOrEnterBtn = OnClickApplyOrEnter;

    public static void Init()
    {
        if (Me.OpenEventContainer is { } schedule)
            schedule.AddEventCallback(OnOpenEventChanged);
        else
            Logger.error("Logic_GuildWar.Init 실행시 OpenEventContainer = null 이다");
    }

    public static void OpenGuildActiveWindow(WindowBase? win) => RefreshUI();

    public static void RefreshUI()
    {
        // The window is looked up again in the callback because it may have closed before the
        // reply.
        if (OpenWindow is not null)
            Req_Guild_Occupy_Info(() => OpenWindow?.Refresh());
    }

    public static string GetWarName(Guild_Contents contents) =>
        contents == Guild_Contents.Occupy ? T_COMMON_GUILDBATTLE.Text() : "";

    /// <summary>
    /// Stores the war data and then runs the callback; without a guild, empty data replaces the old
    /// at once, with no request.
    /// </summary>
    public static void Req_Guild_Occupy_Info(Action? callback)
    {
        if (!Me.GuildContainer.HasGuild)
        {
            Keep(new());
        }
        else if (Locks.IsLock(PacketCheckType.GuildWarInfo))
        {
            // A query is already under way, so the callback runs now on the data already held.
            callback?.Invoke();
            OpenWindow?.RefreshReserve();
        }
        else
        {
            // Pairs with the UnLock in the reply; while it is held, later calls take the branch
            // above.
            Locks.ForceLock(PacketCheckType.GuildWarInfo);
            Server.Req_Guild_Occupy_Info(
                Prompts.Awaiting<Error_GuildWar, GuildOccupyData>(
                    (_, war) =>
                    {
                        Locks.UnLock(PacketCheckType.GuildWarInfo);
                        Keep(war);
                    }
                )
            );
        }

        void Keep(GuildOccupyData war)
        {
            Me.GuildWarContainer.SetGuildWarOccupyData(war);
            callback?.Invoke();
        }
    }

    public static void OnClickApplyOrEnter()
    {
        if (Me.GuildWarContainer.GuildWarOccupyData is not { State: var state })
        {
            Logger.error("길드전 등록/취소/입장 버튼을 눌렀는데 길드전컨테이너의 데이터가 널이다.");
        }
        else if (IsApplicationOpen)
        {
            // While applications are open the button is a toggle: a guild in the Apply state is
            // asked about cancelling, any other about applying.
            var apply = state != GuildMatchType.Apply;
            Prompts.Ask(
                T_COMMON_GUILDBATTLE,
                apply ? T_POPUP_GUILDBATTLE_INFO_1 : T_POPUP_GUILDBATTLE_INFO_2,
                () => Req_Apply_Guild_Contents(Guild_Contents.Occupy, apply)
            );
        }
        else if (IsBattleOpen && state == GuildMatchType.Playing)
        {
            Req_GuildWar_Enter(Guild_Contents.Occupy);
        }
        else if (IsBattleOpen && state == GuildMatchType.Finish)
        {
            // The battle period is still open but this guild's match is over, so entry is refused
            // without asking the server.
            Prompts.Tell(T_GUILDWAR_FAILED_ENTER_NOT_ENABLE_TIME, GetWarName(Guild_Contents.Occupy));
        }
    }

    public static void Req_Apply_Guild_Contents(Guild_Contents contents, bool apply)
    {
        // Each direction has its own lock. After applying, the cancel lock holds for 60 seconds,
        // so a cancel tried after 20 shows a box with about 40 left and sends nothing.
        if (Locks.IsLock(LockOf(apply)))
        {
            var title = T_POPUP_GUILDBATTLE_TITLE.Text();
            var text = (apply ? T_POPUP_GUILDBATTLE_INFO_4 : T_POPUP_GUILDBATTLE_INFO_5).Text();
            MessageBoxManager
                .Instance?.Show<MessageBoxGameModeTimer>(
                    title,
                    text,
                    eMessageBox.GameModeTimer,
                    Constants.MESSAGE_BOX_SOUND_TIMER_TYPE
                )
                ?.SetInfo(title, text, Locks.GetRemainTime(LockOf(apply)), showButtons: true, autoClose: true, null);
            return;
        }

        Server.Req_Apply_Guild_Contents(
            contents,
            apply,
            Prompts.Awaiting<Error_GuildWar>(result =>
            {
                // Success locks the reverse request and shows no message here;
                // Received_Apply_Guild_Contents has the text for it.
                if (result == SUCCESS)
                    Locks.Lock(LockOf(!apply), ChangeOfMindSeconds);
                else if (result == (apply ? FAILED_ALREDY_APPLIED_STATE : FAILED_ALREADY_CALCELED))
                    Prompts.Notice(
                        T_POPUP_GUILDBATTLE_TITLE,
                        apply ? T_POPUP_GUILDBATTLE_INFO_6 : T_POPUP_GUILDBATTLE_INFO_7
                    );
                else
                    Prompts.Tell(
                        apply
                            ? ApplyRefusalText(result)
                            : Unexpected("매칭신청취소", result, T_GUILDWAR_APPLY_CANCEL_FAILED),
                        GetWarName(contents)
                    );
                // Runs on refusal as well, since the server's state may differ from what the
                // button showed.
                RefreshUI();
            })
        );
    }

    /// <summary>
    /// Reports an application or cancellation the server has accepted; a type other than Occupy is
    /// only logged, yet the window refreshes either way.
    /// </summary>
    public static void Received_Apply_Guild_Contents(Guild_Contents contents, bool apply)
    {
        if (contents == Guild_Contents.Occupy)
            Prompts.Tell(apply ? T_GUILDWAR_APPLY_SUCCESS : T_GUILDWAR_APPLY_CANCEL_SUCCESS, GetWarName(contents));
        else
            Logger.error("Received_Apply_Guild_Contents(), 예상외 타입, {0}", contents);
        RefreshUI();
    }

    public static void Receive_Matching_Guild_Contents(Guild_Contents contents, Error_GuildWar error)
    {
        Prompts.Tell(error == SUCCESS ? T_GUILDWAR_MATCHING_SUCCESS : T_GUILDWAR_MATCHING_FAIL, GetWarName(contents));
        RefreshUI();
    }

    public static void Req_GuildWar_Enter(Guild_Contents contents)
    {
        // Auto play and control stop before the request goes out, so that the hero stays put while
        // the reply is awaited.
        AutoPlay?.StopAll(false);
        Control?.stop();
        Control?.disable();
        Control?.DisableMove();
        Server.Req_GuildWar_Enter(
            contents,
            Prompts.Awaiting<Error_GuildWar>(result =>
            {
                // Control returns before the result is examined, so a refusal does not leave the
                // hero frozen.
                Control?.enable();
                Control?.EnableMove();
                if (result == SUCCESS)
                {
                    Prompts.ShowMatchFound(T_MATCHING_COMPLETED.Text(GetWarName(contents)), T_MESSAGE_MODE_WAITING);
                    Me.MultiMatchContainer.Clear();
                }
                else
                {
                    Prompts.Tell(EntryRefusalText(result), GetWarName(contents));
                }
                RefreshUI();
            })
        );
    }

    /// <summary>
    /// The callback gets our count and limit, then the enemy's. It is dropped while an earlier one waits.
    /// </summary>
    public static void Req_GuildWar_MatchCount(Guild_Contents contents, Action<int, int, int, int>? callback)
    {
        if (Locks.IsLock(PacketCheckType.GuildWarMemberCount))
            return;

        Locks.ForceLock(PacketCheckType.GuildWarMemberCount);
        Server.Req_GuildWar_MatchCount(
            contents,
            (ours, theirs) =>
            {
                // Unlocked before the callback, so that the callback may itself ask again.
                Locks.UnLock(PacketCheckType.GuildWarMemberCount);
                callback?.Invoke(ours.CurCount, ours.MaxCount, theirs.CurCount, theirs.MaxCount);
            }
        );
    }

    private static void OnOpenEventChanged(OpenEventInfo info)
    {
        // Other events leave the war window as it is, so they cost no request.
        if (info.EventType is OET_GuildOccupy_Noty or OET_GuldOccupy_MatchStart)
            RefreshUI();
    }

    private static PacketCheckType LockOf(bool apply) =>
        apply ? PacketCheckType.GuildWarApply : PacketCheckType.GuildWarApplyCancel;

    /// <summary>
    /// Known refusals have a text of their own; anything else is logged by Unexpected and gets the
    /// general failure text.
    /// </summary>
    private static _ID_TextTable ApplyRefusalText(Error_GuildWar result) =>
        result switch
        {
            FAILED_NOT_GUILD_ADMIN => T_GUILDWAR_APPLY_FAILED_NOT_GUILD_ADMIN,
            FAILED_NOT_EXIST_GUILD => T_GUILDWAR_APPLY_FAILED_NOT_EXIST_GUILD,
            FAILED_NOT_ENOUGH_GUILD_MEMBER => T_GUILDWAR_APPLY_FAILED_NOT_ENOUGH_GUILD_MEMBER,
            FAILED_NOT_TIME_GUILD_OCCUPY => T_GUILDWAR_APPLY_FAILED_NOT_TIME_GUILD,
            _ => Unexpected("매칭신청", result, T_GUILDWAR_APPLY_FAILED),
        };

    /// <summary>
    /// FAILED_FAIL and FAILED_NOT_EXIST_GUILD share the general text with unexpected results but
    /// are not logged.
    /// </summary>
    private static _ID_TextTable EntryRefusalText(Error_GuildWar result) =>
        result switch
        {
            FAILED_NOT_ENABLE_ENTER_TIME => T_GUILDWAR_FAILED_ENTER_NOT_ENABLE_TIME,
            FAILED_MEMBER_IS_FULL => T_GUILDWAR_FAILED_ENTER_MEMBER_OVER,
            FAILED_ENTER_NOT_IN_FIELD => T_GUILDWAR_FAILED_ENTER_NOT_IN_FIELD,
            FAILED_FAIL or FAILED_NOT_EXIST_GUILD => T_GUILDWAR_FAILED_ENTER,
            _ => Unexpected("매칭입장", result, T_GUILDWAR_FAILED_ENTER),
        };

    private static _ID_TextTable Unexpected(string request, Error_GuildWar result, _ID_TextTable text)
    {
        Logger.error("길드전 {0} 요청에 실패했는데 예상외의 에러타입, {1}", request, result);
        return text;
    }
}
