/*
 * Holds the fixed table of roles from which icons, texts, skills and limits are taken. Of finds a
 * row by role, ShowIcon turns a member's role number into a sprite, and ShowCounts counts members
 * row by row. The Art part is the stem from which the picture, emblem and sprite names are built.
 */
using Shared;

namespace ZV.UI;

/// <summary>How one of the four roles of an occupation war is presented, and how many may take it.</summary>
internal sealed record OccupyRole(
    Occupy_Role Role,
    string Art,
    _ID_TextTable Name,
    _ID_TextTable Title,
    _ID_TextTable Description,
    _ID_Skill FirstSkill,
    _ID_Skill SecondSkill,
    float TooltipX,
    Func<int> Limit
)
{
    /// <summary>
    /// The order is part of the contract: ShowCounts pairs rows with labels by position, so moving
    /// a row puts its count under another label. Limit is a function, so the constant is read when
    /// the limit is asked for.
    /// </summary>
    public static readonly OccupyRole[] All =
    [
        new(
            Occupy_Role.OR_Defend,
            "Charge",
            T_RVR_OCCUPY_CLASS_TANKER,
            T_RVR_OCCUPY_CLASS_TANKER_TITLE,
            T_RVR_OCCUPY_CLASS_TANKER_DESC,
            _ID_Skill.SKILL_RVR_Occupy_Veteran,
            _ID_Skill.SKILL_RVR_Occupy_Pride,
            -460,
            () => SharedConstants.RVR_OCCUPY_ROLE_TANKER_MAX_COUNT
        ),
        new(
            Occupy_Role.OR_Attack,
            "Attack",
            T_RVR_OCCUPY_CLASS_ATTACKER,
            T_RVR_OCCUPY_CLASS_ATTACKER_TITLE,
            T_RVR_OCCUPY_CLASS_ATTACKER_DESC,
            _ID_Skill.SKILL_RVR_Occupy_Ruthless,
            _ID_Skill.SKILL_RVR_Occupy_Pursuer,
            -154,
            () => SharedConstants.RVR_OCCUPY_ROLE_ATTACKER_MAX_COUNT
        ),
        new(
            Occupy_Role.OR_Medic,
            "Heal",
            T_RVR_OCCUPY_CLASS_HEALER,
            T_RVR_OCCUPY_CLASS_HEALER_TITLE,
            T_RVR_OCCUPY_CLASS_HEALER_DESC,
            _ID_Skill.SKILL_RVR_Occupy_Recycle,
            _ID_Skill.SKILL_RVR_Occupy_WeaknessDetection,
            154,
            () => SharedConstants.RVR_OCCUPY_ROLE_HEALER_MAX_COUNT
        ),
        new(
            Occupy_Role.OR_Support,
            "Support",
            T_RVR_OCCUPY_CLASS_SUPPORTER,
            T_RVR_OCCUPY_CLASS_SUPPORTER_TITLE,
            T_RVR_OCCUPY_CLASS_SUPPORTER_DESC,
            _ID_Skill.SKILL_RVR_Occupy_TemporaryRepair,
            _ID_Skill.SKILL_RVR_Occupy_Diligent,
            460,
            () => SharedConstants.RVR_OCCUPY_ROLE_SUPPORTER_MAX_COUNT
        ),
    ];

    public string Picture => $"Occupy/ETC_Occupy_{Art}";
    public string Emblem => $"{Picture}_s";

    public static OccupyRole? Of(Occupy_Role role) => Array.Find(All, each => each.Role == role);

    /// <summary>
    /// The medic's row has the art "Heal" and gives "Occupy_Heal_m". A number without a row gives
    /// an empty name, which also clears the icon left by an earlier member.
    /// </summary>
    public static void ShowIcon(Sprite icon, OccupyHeroResult member) =>
        icon.SpriteName = Of((Occupy_Role)member.nRole) is { } role ? $"Occupy_{role.Art}_m" : "";

    /// <summary>Writes how many have each role, in the order of <see cref="All"/>.</summary>
    public static void ShowCounts(List<OccupyHeroResult> members, List<Label> labels)
    {
        // Zip stops at the shorter list, so surplus labels keep their text. Members whose role has
        // no row are counted nowhere.
        foreach (var (role, label) in All.Zip(labels))
            label.Text = $"{members.Count(member => member.nRole == (byte)role.Role)}";
    }
}
