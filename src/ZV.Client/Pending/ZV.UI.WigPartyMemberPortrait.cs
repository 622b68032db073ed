/*
 * Looks up a portrait by hero index through NotBuilt; callers must handle null.
 */
namespace ZV.UI;

public class WigPartyMemberPortrait : Widget
{
    public PartyMemberPortrait? GetMemberPortrait(long heroIdx) => NotBuilt.Value<PartyMemberPortrait?>();
}
