namespace ZV;

/// <summary>
/// The world and its HUD as hero control, auto-play and the camera see them: absent in the lobby and between maps.
/// </summary>
internal static class HeroWorld
{
    public static WorldLinkData? Links => Here?.GetWorldLinkData();
    public static bool InTown => Here?.IsInTown == true;
    public static bool HoldsCrown => Mode<GameMode.Arena>()?.hasCrown() == true;

    /// <param name="heroId">0 for the main hero.</param>
    public static Skill.PropertyContainer? SkillsOf(_ID_Hero heroId = 0) => Here?.getSkillPropertyContainer(heroId);

    /// <summary>The squared distance on the ground plane.</summary>
    public static float SqrDistance2D(this Unit unit, Vector3 position) =>
        (position - unit.getPosition()).Flat.LengthSquared();

    public static bool IsWithin(this Unit unit, float distance, Vector3 position) =>
        unit.SqrDistance2D(position) <= distance * distance;

    /// <summary>Null while the unit's agent is off.</summary>
    public static NavigationPath? PathTo(this Unit unit, Vector3 position) =>
        unit.getMoveAgent() is { } agent && agent.isEnabled() ? agent.calculatePath(position) : null;

    public static bool CanWalkTo(this Unit unit, Vector3 position) =>
        unit.PathTo(position)?.Status == PathStatus.Complete;
}
