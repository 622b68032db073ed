/*
 * Timeline event exposing a bone name and its integer hash, both fetched again on each read.
 */
namespace ZV;

public class ManagedFX : Timeline.Event
{
    public string BoneName => NotBuilt.Value<string>();
    public int Hash_BoneName => NotBuilt.Value<int>();
}
