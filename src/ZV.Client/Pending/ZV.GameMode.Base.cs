namespace ZV.GameMode;

public class Base
{
    public void unitAppear(UnitRef unit) => NotBuilt.Call();

    public void unitDisappear(UnitRef unit) => NotBuilt.Call();

    public void unitDead(UnitRef unit) => NotBuilt.Call();
}
