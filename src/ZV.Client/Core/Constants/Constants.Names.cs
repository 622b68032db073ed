/*
 * Collects the names by which code refers to effects, icons, bones, layers, scene objects and UI
 * parts. Each value has to match the name used in the content, and the compiler cannot check that,
 * so a misspelling shows only at run time. Some values occur under several constants, and those
 * must be changed together when the content is renamed. ConstantNames takes only int constants, so
 * markup cannot reach these through it.
 */
namespace ZV;

public partial class Constants
{
    // Effects
    public const string HERO_SPECIAL_MOVE_TELEPORT_START_FX_NAME = "FX_PC_Mg_Teleport";
    /// <summary>
    /// The same effect as at the start of the teleport; replacing one constant leaves the other end
    /// unchanged.
    /// </summary>
    public const string HERO_SPECIAL_MOVE_TELEPORT_END_FX_NAME = "FX_PC_Mg_Teleport";
    public const string FX_TARGET_ENEMY = "FX_DC_Target_ENEMY";
    public const string FX_TARGET_FRIENDLY = "FX_DC_Target_FRIENDLY";
    public const string FX_TARGET_WHITE = "FX_DC_Target_WHITE";
    public const string FX_TARGET_YELLOW = "FX_DC_Target_YELLOW";
    public const string FX_MonterSpawn_Small = "FX_Mon_Common_Small";
    public const string FX_MonterSpawn_Normal = "FX_Mon_Common_Normal";
    /// <summary>
    /// The value ends in "Big", not "Large", so it cannot be derived from the constant's name.
    /// </summary>
    public const string FX_MonterSpawn_Large = "FX_Mon_Common_Big";
    public const string STOCHASTICSKILL_CAST_FX_NAME = "FX_Buff_PC_Skill";

    // Icons, portraits and card backs
    public const string KEY_TALK_MY_PORTRAIT = "MyPortrait";
    public const string TALK_PORTRAIT_WARRIOR = "Portrait_warrior";
    public const string TALK_PORTRAIT_ASSASSIN = "Portrait_assassin";
    /// <summary>
    /// The mage goes by "wizard" in portrait names but by "magician" in CLASS_ICON_NAME_MAGE.
    /// </summary>
    public const string TALK_PORTRAIT_MAGE = "Portrait_wizard";
    /// <summary>
    /// The mini portraits carry the folder in the value, the same "Face" as PATH_ICON_FACE; the
    /// larger portraits above are bare names.
    /// </summary>
    public const string TALK_MINI_PORTRAIT_WARRIOR = "Face/Portrait_warrior";
    public const string TALK_MINI_PORTRAIT_ASSASSIN = "Face/Portrait_assassin";
    public const string TALK_MINI_PORTRAIT_MAGE = "Face/Portrait_wizard";
    public const string TALK_MINI_PORTRAIT_GUNSLINGER = "Face/Portrait_gunslinger";
    /// <summary>
    /// This group repeats the four TALK_MINI_PORTRAIT values one for one, so a renamed image has to
    /// be changed in both groups.
    /// </summary>
    public const string PORTRAIT_ICON_WARRIOR = "Face/Portrait_warrior";
    public const string PORTRAIT_ICON_ASSASSIN = "Face/Portrait_assassin";
    public const string PORTRAIT_ICON_MAGE = "Face/Portrait_wizard";
    public const string PORTRAIT_ICON_GUNSLINGER = "Face/Portrait_gunslinger";
    public const string CLASS_ICON_NAME_WARRIOR = "icon_warrior_m";
    public const string CLASS_ICON_NAME_ASSASSIN = "icon_assassin_m";
    public const string CLASS_ICON_NAME_MAGE = "icon_magician_m";
    public const string CLASS_ICON_NAME_GUNSLINGER = "icon_gunslinger_m";
    public const string ICONNAME_KILLMARK = "icon_killmark";
    /// <summary>
    /// The grade is written with two digits: grade 1 is "card_back_01", so appending a plain 1
    /// would miss it.
    /// </summary>
    public const string RANDOM_CARD_BACK_GRADE_1 = "card_back_01";
    public const string RANDOM_CARD_BACK_GRADE_2 = "card_back_02";
    public const string RANDOM_CARD_BACK_GRADE_3 = "card_back_03";
    public const string RANDOM_ITEM_BACK_GRADE_1 = "item_back_01";
    public const string RANDOM_ITEM_BACK_GRADE_2 = "item_back_02";
    public const string RANDOM_ITEM_BACK_GRADE_3 = "item_back_03";

    // Scene objects, bones and layers
    public const string CHARACTER_LIGHT_ROOT_NAME = "CharacterLight";
    public const string MAP_ROOT_NAME = "MapRoot";
    public const string MODEL_BONE_ROOT_NAME = "Root";
    public const string AUTO_BONE_ROOT_PREFIX = "Auto_Root_";
    public const string HERO_ELEMENT_NAME_CHEST = "chest";
    public const string HERO_ELEMENT_NAME_BOOTS = "boots";
    public const string HERO_ELEMENT_NAME_FACE = "face";
    /// <summary>
    /// Singular in the value, though the constant is plural; "boots" is plural in both.
    /// </summary>
    public const string HERO_ELEMENT_NAME_GLOVES = "glove";
    public const string HERO_ELEMENT_NAME_HEAD = "head";
    public const string HERO_ELEMENT_NAME_NECK = "neck";
    public const string HERO_LAYER_NAME = "Hero";
    public const string RTT_HERO_LAYER = "RTT_Hero";
    /// <summary>
    /// Differs from the layer name above only by the underscore, and the two are not
    /// interchangeable.
    /// </summary>
    public const string RTT_HERO_NAME = "RTTHero";
    public const string BONE_HIT_MOTION_CURVE_NAME = "BoneHitMotionCurve";
    public const string CAMERA_LOOKUP_CRITERION_BONE_NAME = "CameraLookup";
    public const string CAMERA_LOOKUP_UPPER_BONE_NAME = "Head";
    public const string CAMERA_LOOKUP_UNDER_BONE_NAME = "Spine";
    /// <summary>
    /// The same bone as CAMERA_LOOKUP_UPPER_BONE_NAME, so a skeleton that renames its head affects
    /// both uses.
    /// </summary>
    public const string CAMERA_DOF_FOCUS_BONE_NAME = "Head";
    public const string RVR_VERERE_DOOR_1 = "VerereDoor_1_Controller";
    public const string RVR_VERERE_DOOR_2 = "VerereDoor_2_Controller";
    public const string RVR_ZIVARADI_DOOR_1 = "ZivaradiDoor_1_Controller";
    public const string RVR_ZIVARADI_DOOR_2 = "ZivaradiDoor_2_Controller";
    /// <summary>
    /// Head battle has no door names of its own: this and the next repeat door 1 of each side, and
    /// must follow if RVR_VERERE_DOOR_1 or RVR_ZIVARADI_DOOR_1 changes.
    /// </summary>
    public const string RVR_HEADBATTLE_VERERE_DOOR = "VerereDoor_1_Controller";
    public const string RVR_HEADBATTLE_ZIVARADI_DOOR = "ZivaradiDoor_1_Controller";

    // UI objects and sprites
    public const string BAG_HERO_COSTUME_DISPLAY_WEAPON = "CostumeDisplay_Weapon";
    public const string BAG_HERO_COSTUME_DISPLAY_DRESS = "CostumeDisplay_Dress";
    public const string BAG_HERO_COSTUME_DISPLAY_WING = "CostumeDisplay_Wing";
    public const string ALLIANCE_HONOR_WEIGHT = "HonorWeight";
    public const string ALLIANCE_PEERAGETITLE_DATE = "PeerageTitleDate";
    /// <summary>
    /// Items and potions use the same four endings, Equip, Have, Bag and WareHouse; the talisman
    /// has one name without an ending.
    /// </summary>
    public const string DetailItem_UIObjName_Equip = "DetailItem_Equip";
    public const string DetailItem_UIObjName_Have = "DetailItem_Have";
    public const string DetailItem_UIObjName_Bag = "DetailItem_Bag";
    public const string DetailItem_UIObjName_WareHouse = "DetailItem_WareHouse";
    public const string DetailPotion_UIObjName_Equip = "DetailPotion_Equip";
    public const string DetailPotion_UIObjName_Have = "DetailPotion_Have";
    public const string DetailPotion_UIObjName_Bag = "DetailPotion_Bag";
    public const string DetailPotion_UIObjName_WareHouse = "DetailPotion_WareHouse";
    public const string DetailTalisman_UIObjName = "DetailTalisman";
    public const string LABEL_NAME = "LabelName";
    public const string LABEL_VALUE = "LabelValue";
    public const string ENABLE_BUTTONNAME_BUTTON_1_1 = "button_1_1";
    public const string ENABLE_BUTTONNAME_BUTTON_1_3 = "button_1_3";
    /// <summary>
    /// The numbers do not follow the state: 1_2 is the disabled look, while 1_1 and 1_3 on either
    /// side of it are enabled ones.
    /// </summary>
    public const string DISABLE_BUTTONNAME_BUTTON_1_2 = "button_1_2";
    public const string FIELDRAID_VICTORY = "Victory";
    public const string FIELDRAID_DEFEAT = "Defeat";
    public const string FIELDRAID_DRAW = "Draw";
    public const string SPELL_PATTERN_WARNING = "SpellPatternWarning";

    // Other texts
    public const string SOCKET_ENCHANT_IMPOSSIBLE_COLOR = "FE5D5DFF";
    public const string STRING_ZERO = "0";
    public const string TICKTOK_500010 = "500010";
    public const string ANDROID_999999 = "999999";
    public const string UNKWON_123456 = "123456";
    /// <summary>
    /// Kept as text, like its neighbours, because the digits count: parsed as a number it would be
    /// 0 and equal to STRING_ZERO, but as strings "000000" and "0" differ.
    /// </summary>
    public const string ALL_000000 = "000000";
}
