/*
 * Offers one parameterless Clear that passes directly to NotBuilt.
 */
namespace ZV;

public class EnvironmentManager
{
    public void Clear() => NotBuilt.Call();
}
