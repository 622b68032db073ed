/*
 * Shows a card for each agent that the last received list covers, and a tip picked by what the
 * agents are doing. Opening the window asks for fresh data through UpdateUI, and both callbacks of
 * that request end in Draw, which reads the stored list. The counting methods read that same list,
 * so their answers are as old as the last reply.
 */
using Shared;

namespace ZV.UI;

/// <summary>The agents, who run errands while the player is away.</summary>
public sealed class WinAgent() : WindowBase(ID), IWindow
{
    // Where each state's tips begin among T_AGENT_MAINDESC_01 to _13, and where the last's end.
    private static readonly int[] _firstTips = [1, 4, 7, 10, 12, 14];
    private Label _labelTip = null!;
    private List<Agent> _agents = [];
    private List<AgentData> _agentDataList = [];

    public static WinID ID => WinID.Agent;

    /// <summary>
    /// Counts the entries whose IsDone is set, and gives 0 until a first list has arrived.
    /// </summary>
    public int GetActiveAgentsCount() => _agentDataList.Count(agent => agent.IsDone);

    public bool IsFreeAgentActive() => _agentDataList.Exists(agent => agent.IsFree && agent.IsDone);

    public int GetAgentIndex(Agent agent) => _agents.IndexOf(agent);

    public void UpdateUI(bool reqAgentDatas)
    {
        if (!reqAgentDatas)
        {
            Draw();
            return;
        }

        Logic.Agent.ReqAgentDatas(
            agents =>
            {
                _agentDataList = agents;
                Draw();
            },
            Draw
        );
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        UpdateUI(true);
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        _agents.ForEach(card => card.Show(false));
    }

    private void Draw()
    {
        // A reply can arrive after the window was closed, and drawing then would show the cards
        // again.
        if (!IsActive())
            return;

        foreach (var card in _agents)
        {
            var data = _agentDataList.Find(agent => agent.Type == (int)card._agentType);
            card.Show(data is not null);
            if (data is not null)
                card.RefreshUI(data);
        }

        // The highest state among the cards picks the tip. It must lie within 0 to 4, as state + 1
        // is looked up too: state 1 draws from 4 up to but not including 7, so _04 to _06.
        var state = (int)_agents.Max(card => card.GetState());
        _labelTip.Text = Enum.Parse<_ID_TextTable>(
                $"T_AGENT_MAINDESC_{Rng.Range(_firstTips[state], _firstTips[state + 1]):00}"
            )
            .Text();
    }
}
