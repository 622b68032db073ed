namespace ZV.Event;

/// <summary>Whose steps an area condition listens to.</summary>
public enum UnitFilter
{
    None,
    MyHero,
    AllHero,
    Monster,
    Npc,
}
