using Shared;
using AgentType = ZParam3.ZParamData_Ziv.AgentType;

namespace ZV.Network;

/// <summary>One hero's agents in offline play: who is out, since when, and what each has learned.</summary>
internal sealed class Errands
{
    private const int ItemsInBox = 3;

    private readonly Dictionary<AgentType, Errand> _agents = Enum.GetValues<AgentType>()
        .Where(kind => Logic.Agent.RowOf(kind, 1) is not null)
        .ToDictionary(kind => kind, _ => new Errand());

    /// <summary>Nothing while nobody is out for free; then each agent who is out raises it.</summary>
    public Price Fee => ServicePrices.ForAgent(IsFreeOut ? Out.Count() : 0);

    private IEnumerable<Errand> Out => _agents.Values.Where(agent => agent.Since is not null);

    private bool IsFreeOut => Out.Any(agent => agent.IsFree);

    public List<AgentData> List() => [.. _agents.Keys.Select(RecordOf)];

    public bool Knows(AgentType kind) => _agents.ContainsKey(kind);

    public AgentData Start(AgentType kind)
    {
        (_agents[kind].IsFree, _agents[kind].Since) = (!IsFreeOut, Time.UtcNow);
        return RecordOf(kind);
    }

    /// <summary>Calls an agent back; the longer it was out, the more boxes it brings.</summary>
    public (AgentData Home, List<CostSet> Finds) Collect(AgentType kind)
    {
        var (agent, row) = (_agents[kind], Logic.Agent.RowOf(kind, _agents[kind].Level)!);
        var minutes = (Time.UtcNow - (agent.Since ?? Time.UtcNow)).TotalMinutes;
        List<CostSet> finds =
        [
            .. row
                .RewardItems.Where((box, i) => box != 0 && row.CompleteTimes[i] <= minutes)
                .Select(box => CostSets.Of((int)CostType.CT_Item, box, ItemsInBox)),
        ];
        agent.Since = null;
        if (finds.Count > 0)
            agent.Exp += row.RewardExp;
        if (row.RequireExp > 0 && agent.Exp >= row.RequireExp)
            agent.Level++;
        return (RecordOf(kind), finds);
    }

    private AgentData RecordOf(AgentType kind)
    {
        var agent = _agents[kind];
        var whole = TimeSpan.FromMinutes(Logic.Agent.RowOf(kind, agent.Level)?.CompleteTime_3 ?? 0);
        return new()
        {
            Type = (byte)kind,
            Level = agent.Level,
            Exp = agent.Exp,
            IsDone = agent.Since is not null,
            IsFree = agent.IsFree,
            RemainTime = agent.Since is { } since ? Clock.SecondsUntil(since + whole) : 0,
        };
    }

    private sealed class Errand
    {
        public byte Level = 1;
        public int Exp;
        public bool IsFree;
        public DateTime? Since;
    }
}
