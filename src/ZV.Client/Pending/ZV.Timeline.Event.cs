/*
 * Serves as an overridable timeline event; subclasses can supply their own colour.
 */
namespace ZV.Timeline;

public class Event
{
    public virtual Color getColor() => NotBuilt.Value<Color>();
}
