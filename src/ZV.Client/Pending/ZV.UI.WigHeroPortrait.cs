namespace ZV.UI;

public class WigHeroPortrait : Widget
{
    public void ModifyHpBar(long hp, long maxHp) => NotBuilt.Call();

    public void InitHeroInfo(HeroRef hero) => NotBuilt.Call();

    public void HeroDieTextureHeroFaceColorChange(bool isAlive) => NotBuilt.Call();
}
