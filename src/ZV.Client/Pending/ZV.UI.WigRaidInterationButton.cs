/*
 * Forwards a raid button's state and optional gimmick to NotBuilt; Hide is the default state.
 */
namespace ZV.UI;

public class WigRaidInterationButton : Widget
{
    public enum State
    {
        Hide,
        RaidResponse,
        SkillPoint,
    }

    public void SetButtonState(State state, Gimmick? gimmick) => NotBuilt.Call();
}
