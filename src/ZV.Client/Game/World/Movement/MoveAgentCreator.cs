namespace ZV;

/// <summary>Makes the movement agent of a hero or monster.</summary>
public static class MoveAgentCreator
{
    public static MoveAgent create(float radius, SceneObject? agent_root, UnitRef owner, string layer)
    {
        var agent = new MoveAgent(radius, Layers.Find(layer));
        agent.init(agent_root, owner);
        return agent;
    }
}
