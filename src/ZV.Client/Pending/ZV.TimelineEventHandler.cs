/*
 * Receives timeline events through a method that fits Action<Timeline.Event>.
 */
namespace ZV;

public class TimelineEventHandler
{
    public void callback(Timeline.Event evt) => NotBuilt.Call();
}
