/*
 * Keeps one countdown for each agent type that the server has reported and derives the menu badge
 * from these countdowns. The requests ask for the agents, start an errand or claim a reward; each
 * answer goes through _updateCompleteTime into _agent_list before the caller's callback runs.
 * Update takes whole real seconds off the agents that are out and repaints the badge when its
 * state flips. prepare empties the list and starts the clock afresh.
 */
using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// Agents on timed errands. Their countdowns run on between answers, and the badge lights when a first box is ready.
/// </summary>
public static class Agent
{
    private const float RequestPauseSeconds = 5;

    private static readonly List<AgentData> _agent_list = [];
    private static WholeSeconds _seconds;
    private static double _lastUpdate;
    private static bool _current_badge;

    public static void prepare()
    {
        _agent_list.Clear();
        (_lastUpdate, _seconds, _current_badge) = (Time.ExactReal, default, false);
    }

    /// <summary>Counts whole real seconds, whatever the game's speed.</summary>
    public static void Update(float elapsed_time)
    {
        // _lastUpdate moves on at each call, even when no whole second comes out, so _seconds has
        // to carry the fraction over. Without that, frames of 0.02 seconds would never add up to a
        // second.
        var seconds = _seconds.After(Time.ExactReal - _lastUpdate);
        _lastUpdate = Time.ExactReal;
        if (seconds < 1)
            return;

        // IsDone is the server's word for "out on an errand".
        foreach (var agent in _agent_list)
        {
            if (agent.IsDone)
                agent.RemainTime = Math.Max(0, agent.RemainTime - seconds);
        }

        var anyReady = _agent_list.Exists(static agent => agent.IsDone && _checkCompleteTime(agent));
        // The menu is touched only when the state flips, not at each counted second.
        if (anyReady == _current_badge)
            return;

        _current_badge = anyReady;
        RefreshBadge();
    }

    /// <summary>
    /// Ready means that the first stage has passed, measured back from the longest one: with
    /// CompleteTime_1 = 60 and CompleteTime_3 = 240 minutes, the agent is ready once 180 * 60 =
    /// 10800 seconds or fewer remain. An agent without a row for its type and level is not ready.
    /// </summary>
    internal static bool _checkCompleteTime(AgentData agent) =>
        RowOf((ZParamData_Ziv.AgentType)agent.Type, agent.Level) is { } errand
        && agent.RemainTime <= TimeSpan.FromMinutes(errand.CompleteTime_3 - errand.CompleteTime_1).TotalSeconds;

    /// <summary>What an agent of a level takes, brings back and learns.</summary>
    internal static Data_AgentInfo? RowOf(ZParamData_Ziv.AgentType type, int level) =>
        Design.GetAllData_AgentInfo().Values.FirstOrDefault(row => row.Type == (int)type && row.Level == level);

    public static void RefreshBadge() => WorldScreen.Menu?.SetBadge(WinID.Agent, BadgeState.Of(awaits: _current_badge));

    /// <summary>
    /// Gives 0 both for an agent with no time left and for a type that no answer has named yet.
    /// </summary>
    public static int GetAgentRemainTime(ZParamData_Ziv.AgentType agentType) =>
        _agent_list.Find(agent => agent.Type == (int)agentType)?.RemainTime ?? 0;

    public static void ReqAgentDatas(Action<List<AgentData>>? callback) =>
        Server.ReqAgentDatas(
            Prompts.Awaiting<List<AgentData>>(agents =>
            {
                agents.ForEach(_updateCompleteTime);
                callback?.Invoke(agents);
            })
        );

    /// <param name="onLocked">Runs in place of the request when the last was a moment ago.</param>
    public static void ReqAgentDatas(Action<List<AgentData>>? callback, Action? onLocked) =>
        PacketChecker.Instance.SendUnlessLocked(
            PacketCheckType.Agent,
            () => ReqAgentDatas(callback),
            instead: onLocked,
            RequestPauseSeconds
        );

    public static void ReqStartAgent(UI.Agent agent, Action? callback) =>
        Server.ReqStartAgent(
            agent._agentType,
            Prompts.Awaiting<List<CostData>, AgentData>(
                (costs, started) =>
                {
                    // The window's record is separate from the entry in _agent_list, so both are
                    // brought up to date, this one with Exp and IsFree as well.
                    if (agent._agentData is { } card)
                    {
                        (card.Level, card.Exp, card.RemainTime) = (started.Level, started.Exp, started.RemainTime);
                        (card.IsDone, card.IsFree) = (started.IsDone, started.IsFree);
                    }
                    Items.updateCurrency(costs, XRL_ACTION_KIKIASSIST);
                    _updateCompleteTime(started);

                    // Meant: the first row that names the agent is its reminder, whatever the row's type.
                    var push = Design.GetAllData_PushInfo().Values.FirstOrDefault(row => row.LinkData == started.Type);
                    if (push is not null && Options.AllowsReminders)
                        ZaltNotifications.CreateLocalPush(push.PushID, 0, started.RemainTime);
                    callback?.Invoke();
                }
            )
        );

    public static void ReqRewardAgent(UI.Agent agent, Action? callback) =>
        Server.ReqRewardAgent(
            agent._agentType,
            Prompts.Awaiting<byte, int, bool, List<ItemData>, List<CostData>>(
                (level, exp, isMail, items, costs) =>
                {
                    if (isMail)
                    {
                        Prompts.Notice(T_KIKIASSIST_TITLE_REWARD, T_KIKIASSIST_DESC_REWARD_POST);
                    }
                    else
                    {
                        _ShowAgentResult(items, costs);
                        Items.ReceiveItemList(items);
                    }

                    // Brings the agent home: IsDone = false stops the countdown and lets the next
                    // counted second put out the badge if no other agent is ready. When the window
                    // holds no record, a new one just carries the values to _updateCompleteTime.
                    var home = agent._agentData ?? new() { Type = (byte)agent._agentType };
                    (home.Level, home.Exp, home.RemainTime, home.IsDone) = (level, exp, 0, false);
                    _updateCompleteTime(home);
                    callback?.Invoke();
                }
            )
        );

    /// <summary>
    /// Copies the values into the list's own entry for the type, so that the countdown in Update
    /// does not alter the record a window or callback holds.
    /// </summary>
    private static void _updateCompleteTime(AgentData news)
    {
        var known = _agent_list.GetOrAdd(agent => agent.Type == news.Type, () => new() { Type = news.Type });
        (known.Level, known.RemainTime, known.IsDone) = (news.Level, news.RemainTime, news.IsDone);
    }

    private static void _ShowAgentResult(List<ItemData> items, List<CostData> costs) =>
        Prompts
            .ListItems(T_WINDOW_KIKI_OPEN_RESULT, T_WINDOW_KIKI_OPEN_RESULT_TEXT, Constants.FX_UI_KiKiAssist_Reward_L)
            ?.SetData(Items.ConvertToCostSetForUIResult(items, costs), null);
}
