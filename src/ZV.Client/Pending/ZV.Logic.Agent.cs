/*
 * Stateless hooks for agent data, badges and frame updates; the list request has a void return and
 * is typed to deliver through its callback.
 */
namespace ZV.Logic;

public static class Agent
{
    public static void Update(float elapsed_time) => NotBuilt.Call();

    public static void ReqAgentDatas(Action<List<Shared.AgentData>>? callback) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static void RefreshBadge() => NotBuilt.Call();
}
