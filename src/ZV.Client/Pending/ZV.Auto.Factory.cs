namespace ZV.Auto;

public static class Factory
{
    public static Object? CreateSubHero(
        HeroRef owner,
        Skill.PropertyContainer skillContainer,
        HeroController subController
    ) => NotBuilt.Value<Object?>();
}
