/*
 * Forwards role selection calls to NotBuilt, while the confirmation is exposed as a static
 * callback.
 */
namespace ZV.UI;

public class WigRVROccupyRoleSelect : Widget
{
    /// <summary>
    /// FirstSelect is 0, so it is also the default value.
    /// </summary>
    public enum OpenType
    {
        FirstSelect,
        ChangeRole,
    }

    /// <summary>
    /// Shared by all instances and null until set; assigning with = replaces existing handlers.
    /// </summary>
    public static Action<Shared.Occupy_Role, bool>? ClickOkButtonCallback;

    public void Open(OpenType type) => NotBuilt.Call();

    public void Close() => NotBuilt.Call();

    public void SetRoleSelect(Shared.Occupy_Role roleType) => NotBuilt.Call();

    public void SetCoolTime(bool isCooltime) => NotBuilt.Call();

    public void SetRoleCount(List<Shared.Occupy_RoleInfo> info_list) => NotBuilt.Call();

    public void SetRoleEmblem(int unitIdx, Shared.Occupy_Role roleType) => NotBuilt.Call();
}
