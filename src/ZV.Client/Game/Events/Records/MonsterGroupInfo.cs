namespace ZV.Event;

/// <summary>The monsters that one spawn action adds to its area's group.</summary>
public sealed record MonsterGroupInfo(string Tag, int GroupID, int SpawnCount);
