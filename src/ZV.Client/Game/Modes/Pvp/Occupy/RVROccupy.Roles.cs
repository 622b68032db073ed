/*
 * Lets the player choose a role in the occupation war and shows everyone's roles. A click passes
 * the checks in _RoleSelectionButtonCallback and becomes a request; SetMyRoleSelect then records
 * the role and starts the cooldown, which UpdateRoles runs down. While the popup is shown,
 * UpdateRoles keeps the hero's control disabled, and CloseRolePopup gives it back.
 */
using Shared;
using ZV.UI;

namespace ZV.GameMode;

public sealed partial class RVROccupy
{
    public const float ROLE_SELECT_COOLTIME = 5;

    private Occupy_Role _selectedRoleType;
    /// <summary>
    /// Seconds until the role may be changed again; 0 means now.
    /// </summary>
    private float _role_select_cooltime;

    private static WigRVROccupyRoleSelect? RolePopup => WorldScreen.Widget<WigRVROccupyRoleSelect>();

    public Occupy_Role GetMyRoleType() => _selectedRoleType;

    public void OpenRolePopup() => RolePopup?.Open(WigRVROccupyRoleSelect.OpenType.ChangeRole);

    public void CloseRolePopup()
    {
        RolePopup?.Close();
        // Undoes the lock that UpdateRoles sets. The popup is closed first, so that the next frame
        // does not lock the control again.
        if (Control?.isEnabled() == false)
            Control.enable();
    }

    /// <summary>
    /// The cooldown starts here and not at the click, so a request that never leads here costs the
    /// player nothing.
    /// </summary>
    public void SetMyRoleSelect(Occupy_Role roleType)
    {
        (_selectedRoleType, _role_select_cooltime) = (roleType, ROLE_SELECT_COOLTIME);
        RolePopup?.SetRoleSelect(roleType);
        RolePopup?.SetCoolTime(true);
    }

    public void SetRoleEmblem(int unitIdx, Occupy_Role roleType)
    {
        RolePopup?.SetRoleEmblem(unitIdx, roleType);
        // A hero without a line on the scoreboard still gets the emblem; only the stored role is
        // skipped.
        GetRVRHeroInfo(unitIdx)?.nRole = (byte)roleType;
    }

    /// <summary>Takes the roles of Verere's heroes and of Zivaradi's.</summary>
    public void SetRoleInfoUpdate(List<Occupy_RoleInfo> ark_list, List<Occupy_RoleInfo> bel_list)
    {
        // The popup counts only the player's own side, while the emblems below are set for both.
        if (Me.CurrentFactionType is FactionGroupType.FGT_PC_1 or FactionGroupType.FGT_PC_2)
            RolePopup?.SetRoleCount(Me.IsTeamA ? ark_list : bel_list);
        foreach (var info in ark_list.Concat(bel_list))
            SetRoleEmblem(info.unitIdx, (Occupy_Role)info.eRole);
    }

    /// <summary>
    /// The role button is offered only inside the player's own zone, so leaving it also closes an
    /// open popup and frees the control.
    /// </summary>
    protected override void OnOurZoneCrossed(bool entered)
    {
        var button = WorldScreen.Widget<WigRVROccupyRoleSelectButton>();
        if (entered)
        {
            button?.Show();
            return;
        }

        button?.Hide();
        CloseRolePopup();
    }

    private void _RoleSelectionButtonCallback(Occupy_Role roleType, bool isRoleFull)
    {
        // Tested first, so picking the current role again just closes the popup, even if that role
        // is full or the cooldown runs.
        if (roleType == _selectedRoleType)
            CloseRolePopup();
        else if (isRoleFull)
            Prompts.Tell(T_SYSTEM_MESSAGE_DONT_SELECT_ROLE_MEMBER_OVER);
        else if (_role_select_cooltime > 0)
            Prompts.Tell(T_OCCUPY_ROLE_CHANGE_COOLTIME_ERROR);
        else
            Logic.RVROccupy.Req_OccupyRoleSelect(roleType);
    }

    private void UpdateRoles(float elapsed)
    {
        if (_role_select_cooltime > 0)
        {
            // Clamped at 0, so the comparison below is exact. With 0.01 left and 0.02 elapsed it
            // becomes 0, the popup is told once, and the outer check skips later frames.
            _role_select_cooltime = Math.Max(0, _role_select_cooltime - elapsed);
            if (_role_select_cooltime == 0)
                RolePopup?.SetCoolTime(false);
        }
        if (RolePopup?.IsShown() == true && Control?.isEnabled() == true)
            Control.disable();
    }
}
