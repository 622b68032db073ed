/*
 * Ties event handling to a FairyObject; callback is inherited and not virtual.
 */
namespace ZV;

public class TimelineEventHandler_Fairy : TimelineEventHandler
{
    public TimelineEventHandler_Fairy(FairyObject owner) => NotBuilt.Call();
}
