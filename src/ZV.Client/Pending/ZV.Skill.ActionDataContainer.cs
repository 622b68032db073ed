/*
 * Singleton with one call that takes a monster's data to build from.
 */
namespace ZV.Skill;

public class ActionDataContainer : Singleton<ActionDataContainer>
{
    public void buildData(Data_Monster monster) => NotBuilt.Call();
}
