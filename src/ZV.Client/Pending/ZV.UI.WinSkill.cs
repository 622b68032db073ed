/*
 * Sets up the skill window from a hero and a skill container, with separate refreshes, all through
 * NotBuilt.
 */
namespace ZV.UI;

public class WinSkill : WindowBase
{
    public void Setup(HeroRef hero, Skill.PropertyContainer skillContainer) => NotBuilt.Call();

    public void Refresh() => NotBuilt.Call();

    public void RefreshTabBadge() => NotBuilt.Call();

    public void RefreshToSecondSkillID(Skill.PropertyContainer skillContainer) => NotBuilt.Call();
}
