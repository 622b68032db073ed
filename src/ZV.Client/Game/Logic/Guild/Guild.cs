using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Logic;

/// <summary>The player's guild: sends its requests, applies the server's pushes and runs its countdowns.</summary>
public static partial class Guild
{
    private const float GUILD_JOIN_BUTTON_DEALY = 5;

    // Requests that follow from a push. They run one at a time, each after the last one's answer.
    private static readonly Queue<Action> reserveRequestQueue = [];
    private static readonly Rmi.MessageId[] _queuedAnswers =
    [
        GameS2C.Common.Res_GetMyGuildMemberList,
        GameS2C.Common.Res_GetActivedGuildSkill,
    ];
    private static bool _requestExecutable = true;

    private static WholeSeconds _guildRemainRefrashTime;
    private static WholeSeconds _guildBuffRefrashTime;
    private static WholeSeconds _guildDonateTime;

    // Each widget sets its hook while it is shown.
    public static Action? GuildMemberRefreshCallback { get; set; }
    public static Action? GuildSkillTreeRefreshCallback { get; set; }
    public static Action<List<GuildActiveEnchantData>>? GuildActiveEnchantTreeRefreshCallback { get; set; }
    public static Action<bool>? ResultCallback { get; set; }

    /// <summary>Told every second whether the donations have been reset.</summary>
    public static Action<bool>? GuildDonateRefreshCallback { get; set; }

    private static GuildData MyGuild => Me.GuildContainer.MyGuildData;

    public static void prepare()
    {
        GameReceiver.Send_UpdateGuildDataCallback = Send_UpdateGuildData;
        GameReceiver.Send_GuildListCallback = Send_GuildList;
        GameReceiver.Send_GuildActiveSkillListCallback = Send_GuildActiveSkillList;
        InitCallback();
        _guildRemainRefrashTime = _guildBuffRefrashTime = default;

        // What was awaited went with the last connection.
        reserveRequestQueue.Clear();
        _requestExecutable = true;
    }

    public static void InitCallback() => GuildSkillTreeRefreshCallback = null;

    public static void Update(float elapsed_time)
    {
        // Beside another request for the same answer it would be dropped, and the queue would wait for good.
        if (
            _requestExecutable
            && reserveRequestQueue.Count > 0
            && !ResponseLock.GetWaitingRmiList().Any(_queuedAnswers.Contains)
        )
        {
            _requestExecutable = false;
            reserveRequestQueue.Dequeue()();
        }

        Me.GuildContainer.ApplyRemainTime -= _guildRemainRefrashTime.After(elapsed_time);
        if (_guildBuffRefrashTime.After(elapsed_time) is > 0 and var skillSeconds)
            UpdateSkillTimes(skillSeconds);
        if (Me.GuildContainer.JoinButtonDelayInfoDictionary.Count > 0)
            UpdateJoinDelays(elapsed_time);
        if (GuildDonateRefreshCallback is { } refresh && _guildDonateTime.After(elapsed_time) is > 0 and var seconds)
        {
            Me.GuildContainer.DonateRemainTime -= seconds;
            refresh(Me.GuildContainer.DonateRemainTime < 1);
        }
    }

    public static void RegisterJoinButtonDelay(Action? callback) =>
        Me.GuildContainer.JoinButtonDelayInfoDictionary[Me.GuildContainer.SelectedRecommendGuildIdx] = new()
        {
            isDelay = true,
            callback = callback,
        };

    public static bool IsJoinButtonDelay() =>
        Me.GuildContainer.JoinButtonDelayInfoDictionary.GetValueOrDefault(Me.GuildContainer.SelectedRecommendGuildIdx)
            is { isDelay: true };

    public static void Send_UpdateGuildData(GuildData update_guild_data)
    {
        Adopt(update_guild_data);
        Ranking.ClearGuildRelatedRanking();
        if (!Me.GuildContainer.HasGuild)
        {
            ChatManager.Instance?.SendLeftGuild();
            Me.GuildContainer.ClearGuildMemberList();
            RelabelHeroes();
            // An open window still shows the guild that was left.
            if (WorldScreen.IfOpen<WinGuild>() is not null)
                _InitTab();
            return;
        }

        reserveRequestQueue.Enqueue(() =>
            ReqGetMyGuildMemberList(() =>
            {
                _requestExecutable = true;
                Me.GuildContainer.SetIsAdministrator();
                RelabelHeroes();
                if (Me.GuildContainer.HasGuild)
                    ChatManager.Instance?.SendJoinGuild(MyGuild.GIDX);
            })
        );
        reserveRequestQueue.Enqueue(() => ReqGetActivedGuildSkill(() => _requestExecutable = true));
    }

    public static void SendRefreshGuildinfo()
    {
        var isApplicant = !Me.GuildContainer.HasGuild;
        // A guild window that opens at this moment has asked for the same.
        ResponseLock.Insist(() =>
            ReqGetMyGuildInfo(_ =>
            {
                if (isApplicant != Me.GuildContainer.HasGuild)
                    return;

                if (!isApplicant)
                {
                    Send_UpdateGuildData(MyGuild);
                    return;
                }

                OnJoined();
                Prompts.Tell(T_GUILD_NEWS_JOINED, MyHeroData.HeroName);
            })
        );
    }

    public static void Send_GuildList(List<GuildData> listGuildData, bool last)
    {
        listGuildData.ForEach(Me.GuildContainer.AddRecommendGuildList);
        if (last)
            Me.GuildContainer.GetRecommendGuildList()
                .SortBy(guild => (-guild.GuildLevel, -guild.MemberCount, !guild.IsAutoAccepted, guild.GuildName));
    }

    public static void Send_GuildActiveSkillList(List<ActiveBuffData> activedSkills)
    {
        foreach (
            var skill in activedSkills.Where(skill =>
                !Me.GuildContainer.GetActiveBuffDataInfo().Exists(held => held.SkillID == skill.SkillID)
            )
        )
            Me.GuildContainer.AddActiveBuffDataInfo(skill);
    }

    private static void Adopt(GuildData guild)
    {
        Me.GuildContainer.MyGuildData = guild;
        Me.GuildContainer.IsApplicant = !Me.GuildContainer.HasGuild;
    }

    /// <summary>Shows and logs an answer's error.</summary>
    private static bool CheckAnswer(Error_Guild result, string request)
    {
        if (result == Error_Guild.SUCCESS)
            return true;

        PacketResult.ShowErrorResult(result);
        LogFailure(result, request);
        return false;
    }

    private static void LogFailure(Error_Guild result, string request) =>
        Logger.error("{0} error, errorResult:{1}", request, result);

    private static void UpdateSkillTimes(int seconds)
    {
        foreach (var skill in Me.GuildContainer.GetActiveBuffDataInfo())
        {
            skill.ElapsedTime += seconds;
            if (
                skill.ElapsedTime
                >= Design.GetData_GuildSkillInfo(skill.SkillID)?.KeepTimeMinute * Constants.MINUTE_TO_SECOND
            )
                skill.ElapsedTime = 0;
        }
        GuildSkillTreeRefreshCallback?.Invoke();
    }

    private static void UpdateJoinDelays(float elapsed)
    {
        foreach (var (guild, button) in Me.GuildContainer.JoinButtonDelayInfoDictionary.ToArray())
        {
            button.delay += elapsed;
            if (button.delay < GUILD_JOIN_BUTTON_DEALY)
                continue;

            Me.GuildContainer.JoinButtonDelayInfoDictionary.Remove(guild);
            button.isDelay = false;
            if (guild == Me.GuildContainer.SelectedRecommendGuildIdx)
                button.callback?.Invoke();
        }
    }
}
