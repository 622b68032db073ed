namespace ZV;

/// <summary>The kind of a unit. <see cref="Pet"/> is the dummy through which a fairy casts.</summary>
public enum UnitType
{
    None,
    Hero,
    Monster,
    Npc,
    Pet,
    Trap,
}
