namespace ZV.UI;

public class WigHeroPortrait : Widget
{
    public void ModifyHpBar(long hp, long maxHp) => NotBuilt.Call();
}
