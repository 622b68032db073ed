namespace ZV.UI;

public class DamageFlotter : Behaviour
{
    public bool EnabledFlot { get; set; }

    public void destroyAll() => NotBuilt.Call();

    public void allianceResist(UnitRef defender) => NotBuilt.Call();

    public void enemyResist(UnitRef defender) => NotBuilt.Call();

    public void BuffState(UnitRef defender, ZParamData_Ziv.BuffFeature buff_Feature) => NotBuilt.Call();
}
