/*
 * One query about second-class costumes, answered by NotBuilt.Value without reading hero.
 */
namespace ZV.Logic;

public static class Costume
{
    public static bool IsWear_SecondClassCostume(HeroRef hero) => NotBuilt.Value<bool>();
}
