/*
 * Offers a portrait shot with or without wings, and a second setup from hero data and a chest
 * prefab name.
 */
namespace ZV;

public class HeroPortraitStudio : SingletonMB<HeroPortraitStudio>
{
    public void shotMyHero(bool without_wing) => NotBuilt.Call();

    public void setupSecond(Shared.HeroData origin_hero_data, string chest_prefab) => NotBuilt.Call();
}
