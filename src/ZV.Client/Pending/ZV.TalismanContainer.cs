/*
 * Gives access to the talisman inventory as a mutable List.
 */
namespace ZV;

public sealed class TalismanContainer
{
    public List<Shared.TalismanData> GetInvenList() => NotBuilt.Value<List<Shared.TalismanData>>();
}
