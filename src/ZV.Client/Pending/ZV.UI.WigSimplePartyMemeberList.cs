/*
 * Forwards party list changes to NotBuilt, with members identified by hero index.
 */
namespace ZV.UI;

public class WigSimplePartyMemeberList : Widget
{
    public void RefreshPlayerState(long heroIdx, long curHp, long maxHp, bool subHero) => NotBuilt.Call();

    public void DestroyAll() => NotBuilt.Call();

    /// <summary>
    /// Can return null, so check the portrait before using it. Here heroIdx is a long and heroID a
    /// separate type.
    /// </summary>
    public PartyMemberPortrait? AddPartyMember(
        long heroIdx,
        _ID_Hero heroID,
        int secondClassID,
        int level,
        string name
    ) => NotBuilt.Value<PartyMemberPortrait?>();
}
