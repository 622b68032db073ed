/*
 * Issues a new listener on each call and does not keep the destHero it was given.
 */
namespace ZV;

public class EquipElementLoadListner
{
    public static EquipElementLoadListner IssueListner(HeroRef destHero) => new();

    public void AddCallback(Action? action) => NotBuilt.Call();
}
