/*
 * Numbers the kinds of map object; MyHero is pinned to 7, leaving 5 and 6 unnamed.
 */
namespace ZV.UI;

public enum eMapObjectType
{
    None,
    Npc,
    Monster,
    Portal,
    Party,
    MyHero = 7,
}
