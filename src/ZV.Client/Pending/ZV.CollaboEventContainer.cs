/*
 * Offers one parameterless Clear that goes straight to NotBuilt.
 */
namespace ZV;

public sealed class CollaboEventContainer
{
    public void Clear() => NotBuilt.Call();
}
