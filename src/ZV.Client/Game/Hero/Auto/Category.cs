namespace ZV.Auto;

/// <summary>What a brain is for.</summary>
public enum Category
{
    Battle,
    CounterAttack,
    Quest,
    NavMove,
    TouchNpc,
    SubHero,
}
