namespace ZV.UI;

/// <summary>The kinds of marker on the area map.</summary>
public enum eMapObjectType
{
    None,
    Npc,
    Monster,
    Portal,
    Party,
    MyHero = 7,
}
