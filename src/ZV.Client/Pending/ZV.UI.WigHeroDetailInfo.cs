/*
 * Hero detail widget with separate setters for gold and dia.
 */
namespace ZV.UI;

public class WigHeroDetailInfo : Widget
{
    public void SetGold(int gold) => NotBuilt.Call();

    public void SetDia(int dia) => NotBuilt.Call();
}
