/*
 * Factory for MoveAgent that takes radius, owner, layer and an optional root object.
 */
namespace ZV;

public static class MoveAgentCreator
{
    public static MoveAgent create(float radius, SceneObject? agent_root, UnitRef owner, string layer) =>
        NotBuilt.Value<MoveAgent>();
}
