using ZV.UI;

namespace ZV;

public sealed partial class World
{
    public AfterAction_PortalCasting? AfterAction_PortalCasting { get; set; }

    /// <summary>Leaves for the character lobby; a hero in battle first casts a portal.</summary>
    public void exit()
    {
        if (GameClient?.isConnected() != true)
        {
            ReleaseRequests();
            GoToLobby();
        }
        else if (!StartSkillAction_PortalCasting(new() { EndAction = _Action_PortalSkill_End }))
        {
            _Action_PortalSkill_End();
        }
    }

    public void ReqLeaveZone(Action? callback, Action? reqFailCallback)
    {
        if (GameClient?.isConnected() != true)
        {
            reqFailCallback?.Invoke();
            return;
        }

        Prompts.BeginWait();
        Sender.ReqLeaveZone(() =>
        {
            ReleaseRequests();
            callback?.Invoke();
        });
    }

    public static void GoToLobby()
    {
        Loading.Instance?.LoadCancel();
        GameStateManager.Instance.changeState(GameState.Type.Character);
    }

    /// <summary>False when the hero is not in battle: no casting is needed, and the caller acts at once.</summary>
    public bool StartSkillAction_PortalCasting(AfterAction_PortalCasting after)
    {
        AfterAction_PortalCasting = after;
        if (MyHero is not { } hero || !hero.IsFighting)
            return false;

        hero.finishSkill();
        WorldScreen.CloseWindows();
        getMainUI()?.WigMainMenu?.CloseMainMenu();
        Skill.SKILL_InvasionPortal.FinishedCallback = after.EndAction;
        Logic.Quest.ExecutePortalSkill();
        return true;
    }

    /// <summary>Stands in the realm's first field for the last field, when no field has been visited.</summary>
    public void makeDevLastestFieldMapInfo()
    {
        if (Design.GetData_Map(Me.CurrentAlliance.Home) is { } map)
            LastestFieldMapInfo = ChangeMapInfo.ForField(map);
    }

    private static void ReleaseRequests()
    {
        Network.ResponseLock.UnlockAll();
        Prompts.EndWait();
        CameraControlArea.ClearClickAction();
    }

    private void _Action_PortalSkill_End()
    {
        ReqLeaveZone(Leave, Leave);

        void Leave()
        {
            GoToLobby();
            AfterAction_PortalCasting = null;
        }
    }

    private void Abandon(string reason)
    {
        Logger.error(reason);
        exit();
    }
}
