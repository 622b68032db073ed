namespace ZV;

/// <summary>Which kind of enemy a search prefers.</summary>
public enum EnemyPriority
{
    None,
    Player,
    Monster,
}
