/*
 * Adds a bone name and an integer hash to Timeline.Event, each requested separately.
 */
namespace ZV;

public class FX : Timeline.Event
{
    public string BoneName => NotBuilt.Value<string>();
    public int Hash_BoneName => NotBuilt.Value<int>();
}
