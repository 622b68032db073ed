/*
 * Ties event handling to a unit plus its ManagedFXController.
 */
namespace ZV;

public class TimelineEventHandler_Unit : TimelineEventHandler
{
    public TimelineEventHandler_Unit(UnitRef owner, ManagedFXController controller) => NotBuilt.Call();
}
