namespace ZV;

public class HeroPortraitStudio : SingletonMB<HeroPortraitStudio>
{
    public void shotMyHero(bool without_wing) => NotBuilt.Call();
}
