/*
 * Keeps the constants of each playable class together in one row, found by hero id. Position in
 * the list matters as well as content, so a row inserted or moved shifts the tower slots of those
 * after it.
 */
namespace ZV.Logic;

/// <summary>What is fixed for each playable class.</summary>
internal sealed record HeroClass(_ID_Hero ID, _ID_TextTable Name, _ID_Skill Dodge, string Portrait, string Illustration)
{
    /// <summary>In the order of the infinity tower's skill slots.</summary>
    public static readonly List<HeroClass> All =
    [
        new(
            _ID_Hero.H_Warrior,
            T_COMMON_WARRIOR,
            _ID_Skill.SKILL_ImmuneDodge1,
            Constants.PORTRAIT_ICON_WARRIOR,
            "awaken_image_01"
        ),
        new(
            _ID_Hero.H_Assassin,
            T_COMMON_ASSASSIN,
            _ID_Skill.SKILL_ImmuneDodge2,
            Constants.PORTRAIT_ICON_ASSASSIN,
            "awaken_image_02"
        ),
        new(
            _ID_Hero.H_Mage,
            T_COMMON_MAGE,
            _ID_Skill.SKILL_ImmuneDodge3,
            Constants.PORTRAIT_ICON_MAGE,
            "awaken_image_03"
        ),
        new(
            _ID_Hero.H_Gunslinger,
            T_COMMON_GUNSLINGER,
            _ID_Skill.SKILL_ImmuneDodge4,
            Constants.PORTRAIT_ICON_GUNSLINGER,
            "awaken_image_04"
        ),
    ];

    /// <summary>
    /// Compares ids row by row and gives null for a hero without a row, so callers must allow for
    /// that.
    /// </summary>
    public static HeroClass? Of(_ID_Hero id) => All.Find(heroClass => heroClass.ID == id);
}
