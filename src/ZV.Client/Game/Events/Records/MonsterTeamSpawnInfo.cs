namespace ZV.Event;

/// <summary>The monsters of one spawn action, as a kill condition counts them.</summary>
public sealed record MonsterTeamSpawnInfo(string Tag, int TeamIndex, int SpawnCount);
