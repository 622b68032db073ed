/*
 * Gives derived modes a shared IsGameEnd and passes their type to Base.
 */
namespace ZV.GameMode;

public abstract class RVR(Type type) : Base(type)
{
    public bool IsGameEnd() => NotBuilt.Value<bool>();
}
