namespace ZV.UI;

public class WigSimplePartyMemeberList : Widget
{
    public void RefreshPlayerState(long heroIdx, long curHp, long maxHp, bool subHero) => NotBuilt.Call();
}
