/*
 * Presents one role as a card that Init fills from the OccupyRole table. Taps go to the parent,
 * which handles focus and tooltips; SetFocus, SetGray and SetRoleCount then change the card's look
 * and the flags that can be read back.
 */
using Shared;

namespace ZV.UI;

/// <summary>The card of one role: its skills, and how many have taken it.</summary>
public sealed class RVROccupyRoleSelectItem : Behaviour
{
    private const float TooltipY = -150;

    private Label _roleName = null!;
    private Label _roleSelectedCount = null!;
    private Picture _roleIcon = null!;
    private Picture _buffIcon_1 = null!;
    private Picture _buffIcon_2 = null!;
    private SceneObject _selectedImg = null!;
    private Label _roleTitle = null!;
    private Label _roleDesc = null!;
    private Occupy_Role _roleType;
    private bool _isRoleFull;
    private bool _gray;

    public Occupy_Role GetRoleType() => _roleType;

    public bool IsSelectedFull() => _isRoleFull;

    public bool IsSeleted() => !_gray;

    public void SetFocus(bool focus) => _selectedImg.SetActive(focus);

    /// <summary>
    /// The argument tells whether the card is chosen: true restores the colours and false turns all
    /// three pictures grey. IsSeleted reads the same flag, so it is true until SetGray(false) is
    /// called.
    /// </summary>
    public void SetGray(bool selected) => _roleIcon.Gray = _buffIcon_1.Gray = _buffIcon_2.Gray = _gray = !selected;

    public void Init(Occupy_Role roleType, WigRVROccupyRoleSelect parent)
    {
        // Stored before the lookup, so GetRoleType answers even for a role without a row, whose
        // card gets no texts, icons or taps.
        _roleType = roleType;
        if (OccupyRole.Of(roleType) is not { } role)
            return;

        SceneObject.Name = $"{roleType}";
        _roleName.Text = role.Name.Text();
        _roleTitle.Text = role.Title.Text();
        _roleDesc.Text = role.Description.Text();
        _roleIcon.ShowIcon(role.Picture);
        SceneObject.OnTap(() => parent.SetRoleFocus(roleType), offset: false);
        Offer(_buffIcon_1, (int)role.FirstSkill);
        Offer(_buffIcon_2, (int)role.SecondSkill);

        void Offer(Picture icon, int skill)
        {
            icon.ShowIcon(Design.GetData_Skill(skill)?.Icon);
            icon.SceneObject.OnTap(
                () =>
                    parent.ShowTooltip(
                        Names.Skill(skill),
                        Names.SkillDescription(skill),
                        new(role.TooltipX, TooltipY, 0)
                    ),
                offset: false
            );
        }
    }

    public void SetRoleCount(int curr, int max)
    {
        // At 3 of 3 the card counts as full and takes the full tint; at 2 of 3 it keeps the notice
        // tint.
        _isRoleFull = curr == max;
        _roleSelectedCount.Text = $"[{curr} / {max}]";
        _roleSelectedCount.Tint = _isRoleFull ? Formats.Full : Formats.Notice;
    }
}
