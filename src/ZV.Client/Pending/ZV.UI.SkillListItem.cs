/*
 * List entry for one skill, with selection, equip, badge and level-up display handled by separate
 * calls.
 */
namespace ZV.UI;

public class SkillListItem : Behaviour
{
    /// <summary>
    /// Null until a handler is assigned, so it needs a null check before it is invoked.
    /// </summary>
    public Action<_ID_Skill>? SelectCallback { get; set; }

    public _ID_Skill GetSkillID() => NotBuilt.Value<_ID_Skill>();

    public bool IsLock() => NotBuilt.Value<bool>();

    public void Setup(
        _ID_Skill skillId,
        string icon,
        int point,
        int bonusPoint,
        bool edge,
        bool isLock,
        bool isQuickSlot
    ) => NotBuilt.Call();

    /// <summary>
    /// Takes only the two counts, so they can change without passing icon and lock state to Setup
    /// again.
    /// </summary>
    public void SetPoint(int level, int bonusLevel) => NotBuilt.Call();

    public void Selected(bool selected) => NotBuilt.Call();

    public void SetEquip(bool equipped) => NotBuilt.Call();

    public void SetBadge(BadgeState state) => NotBuilt.Call();

    public void ShowLevelUpFX() => NotBuilt.Call();
}
