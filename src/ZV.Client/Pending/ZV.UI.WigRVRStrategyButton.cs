namespace ZV.UI;

public class WigRVRStrategyButton : Widget
{
    public enum State
    {
        Hide,
        OccupyMain,
        OccupySub,
        OccupyMainSupport,
        OccupySubSupport,
        Destroy,
        Repair,
        OccupyResponse,
        ArenaResponse,
        Supply,
        Targeting,
        Transport,
    }

    public void SetButtonState(State state, Gimmick? gimmick) => NotBuilt.Call();
}
