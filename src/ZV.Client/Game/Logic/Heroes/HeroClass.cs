using ZV.UI;

namespace ZV.Logic;

/// <summary>What is fixed for each playable class.</summary>
/// <param name="AssetName">Begins the names of its models.</param>
/// <param name="TalkPortrait">Stands beside what its hero says.</param>
/// <param name="CardEnding">Ends the names of the sprites of its card in the lobby.</param>
/// <param name="LegHeight">Before the player has customised it.</param>
internal sealed record HeroClass(
    _ID_Hero ID,
    _ID_TextTable Name,
    string AssetName,
    _ID_Skill Dodge,
    string Icon,
    string Portrait,
    string Illustration,
    string TalkPortrait,
    string CardEnding,
    float LegHeight
)
{
    /// <summary>In the order of the infinity tower's skill slots.</summary>
    public static readonly List<HeroClass> All =
    [
        new(
            _ID_Hero.H_Warrior,
            T_COMMON_WARRIOR,
            "Warrior",
            _ID_Skill.SKILL_ImmuneDodge1,
            Constants.CLASS_ICON_NAME_WARRIOR,
            Constants.PORTRAIT_ICON_WARRIOR,
            "awaken_image_01",
            "Npc/talk_quest_character_01",
            "_01",
            Constants.LEG_HEIGHT_WARRIOR
        ),
        new(
            _ID_Hero.H_Assassin,
            T_COMMON_ASSASSIN,
            "Assassin",
            _ID_Skill.SKILL_ImmuneDodge2,
            Constants.CLASS_ICON_NAME_ASSASSIN,
            Constants.PORTRAIT_ICON_ASSASSIN,
            "awaken_image_02",
            "Npc/talk_quest_character_02",
            "_02",
            Constants.LEG_HEIGHT_ASSASSIN
        ),
        new(
            _ID_Hero.H_Mage,
            T_COMMON_MAGE,
            "Mage",
            _ID_Skill.SKILL_ImmuneDodge3,
            Constants.CLASS_ICON_NAME_MAGE,
            Constants.PORTRAIT_ICON_MAGE,
            "awaken_image_03",
            "Npc/talk_quest_character_03",
            "_03",
            Constants.LEG_HEIGHT_MAGE
        ),
        new(
            _ID_Hero.H_Gunslinger,
            T_COMMON_GUNSLINGER,
            "Gunslinger",
            _ID_Skill.SKILL_ImmuneDodge4,
            Constants.CLASS_ICON_NAME_GUNSLINGER,
            Constants.PORTRAIT_ICON_GUNSLINGER,
            "awaken_image_04",
            "Npc/talk_quest_Charles",
            "",
            Constants.LEG_HEIGHT_GUNSLINGER
        ),
    ];

    public static readonly _ID_Hero[] IDs = [.. All.Select(heroClass => heroClass.ID)];

    /// <summary>The icon that marks its equipment.</summary>
    public string Mark => $"ETC/Equip_Job_0{Array.IndexOf(IDs, ID) + 1}";

    /// <summary>Where its active skill lies in the infinity tower.</summary>
    public QuickslotID TowerSlot => QuickslotID._22 + Array.IndexOf(IDs, ID);

    public static HeroClass? Of(_ID_Hero id) => All.Find(heroClass => heroClass.ID == id);
}
