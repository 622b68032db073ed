/*
 * Gives timed special moves a common start, stop and update contract; being abstract, it is
 * created through a subclass.
 */
namespace ZV;

public abstract class SpecialMove
{
    public enum Type
    {
        None,
        Animation,
        Teleport,
    }

    public void start() => NotBuilt.Call();

    public void stop() => NotBuilt.Call();

    public void update(float elapsed_time) => NotBuilt.Call();

    public bool isStarted() => NotBuilt.Value<bool>();

    public bool isFinished() => NotBuilt.Value<bool>();
}
