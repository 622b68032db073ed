/*
 * Pairs an agent type with its data, which is null until assigned.
 */
namespace ZV.UI;

public class Agent : Behaviour
{
    public ZParamData_Ziv.AgentType _agentType { get; set; }

    public Shared.AgentData? _agentData { get; set; }
}
