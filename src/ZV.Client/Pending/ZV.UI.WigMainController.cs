namespace ZV.UI;

public class WigMainController : Widget
{
    public void startSpecialMoveCooltime() => NotBuilt.Call();

    public void SetStackIncreaseSkill(Dictionary<_ID_Skill, int> stacks) => NotBuilt.Call();

    public void ResetSpecialMoveMaxStack() => NotBuilt.Call();

    public enum State
    {
        None,
        Battle,
        TownOnly,
        NpcOnly,
        TownAndNpc,
    }

    public Action<State>? ChangeStateCallback { get; set; }

    public Action? ResearchButtonCallback { get; set; }
}
