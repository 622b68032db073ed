/*
 * Exposes the time scale reset through a self-typed singleton base.
 */
namespace ZV;

public class TimeScaleManager : SingletonMB<TimeScaleManager>
{
    public void ResetTimeScale() => NotBuilt.Call();
}
