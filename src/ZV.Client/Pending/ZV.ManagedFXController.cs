/*
 * Offers a check call, told what triggered it by a CheckType, and a clear call.
 */
namespace ZV;

public class ManagedFXController
{
    public enum CheckType
    {
        AnimationChanged,
        UnitDeath,
    }

    public void Check(CheckType type) => NotBuilt.Call();

    public void Clear() => NotBuilt.Call();
}
