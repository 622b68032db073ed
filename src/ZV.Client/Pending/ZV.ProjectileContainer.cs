/*
 * Singleton behaviour with a static Loaded flag that starts false.
 */
namespace ZV;

public class ProjectileContainer : HideSingletonMB<ProjectileContainer>
{
    public static bool Loaded;
}
