namespace ZV;

public class EquipElementLoadListner
{
    public static EquipElementLoadListner IssueListner(HeroRef destHero) => NotBuilt.Value<EquipElementLoadListner>();

    public void AddCallback(Action? action) => NotBuilt.Call();
}
