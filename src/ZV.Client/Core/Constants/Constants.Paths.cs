/*
 * Gives the locations of game data, icons, models, UI templates and effects. Some values are
 * folders that still need a name, some are bare names without a folder, and others are complete
 * paths. Most are relative and have no file extension or closing slash, so check the form of a
 * value before joining it to another.
 */
namespace ZV;

public partial class Constants
{
    // Folders, files and scenes
    public const string RESOURCE_EXCLUDE = "Resources_Exclude";
    public const string FOR_ASSET_BUNDLE = "Resources_ForAssetBundle";
    public const string TIMELINE_PATH = "Characters/SetupData/Timeline";
    public const string ANIMOVE_DATA_PATH = "Characters/SetupData/MoveData";
    public const string EVENT_FILE_PATH = "GameData/MapEvent";
    public const string BOSS_AI_FILE_PATH = "GameData/BossAI";
    /// <summary>
    /// Unlike its neighbours it starts at "Assets/", repeats the folder in FOR_ASSET_BUNDLE and
    /// ends with a slash, so a file name can follow directly; adding a separator would double it.
    /// </summary>
    public const string SECTION_DATA_FILE_PATH = "Assets/Resources_ForAssetBundle/GameData/MapData/SectionData/";
    public const string WORLDLINK_DATA_FILE_PATH = "GameData/MapData/LinkData";
    /// <summary>
    /// The name only; its folder is WORLDLINK_DATA_FILE_PATH, which has no closing slash.
    /// </summary>
    public const string WORLDLINK_DATA_FILE_NAME = "WorldLinkData";
    public const string CURRENT_PATH_DATA_FILE_PATH = "GameData/MapData/PathData";
    public const string SUPPORT_LANGUAGE_RANGE_PATH = "GameData/LanguageData";
    public const string PATH_ICON_FACE = "Face";
    public const string PATH_ICON_ITEM = "Item";
    public const string PATH_ICON_SKILL = "Skill";
    public const string PATH_ICON_ETC = "ETC";
    public const string PATH_ICON_CLASS = "Class";
    public const string PATH_ICON_WING = "Wing";
    public const string PATH_ICON_COSTUME = "Costume";
    public const string PATH_ICON_RIDE = "Ride";
    public const string PATH_ICON_CARD = "Card";
    public const string PATH_ICON_NPC = "Npc";
    /// <summary>
    /// The four drop objects are bare names, while DROPOBJECT_PATH is a folder without a closing
    /// slash.
    /// </summary>
    public const string DROPOBJECT_EQUIPMENT = "ItemDrop_TreasureChest";
    public const string DROPOBJECT_CURRENCY = "ItemDrop_Coin";
    public const string DROPOBJECT_ETC = "ItemDrop_MoneyBag";
    public const string DROPOBJECT_SPHERE = "ItemDrop_Sphere";
    public const string TRANSPORT_OBJECT = "Ride06_1";
    public const string EMPTY_SCENE = "Scene_Empty";
    public const string FIRST_CUTSCENE_VERERE = "001GrassA_SC_01a_Cutscene/Cutscene_SC_01a";
    /// <summary>
    /// Both opening scenes end in "Cutscene_SC_01a"; only the folder, GrassA or GrassB, tells them
    /// apart, so the last part alone is ambiguous.
    /// </summary>
    public const string FIRST_CUTSCENE_ZIVARADI = "001GrassB_SC_01a_Cutscene/Cutscene_SC_01a";
    /// <summary>
    /// The value includes its extension, and that is ".txt" although the content is named as JSON.
    /// </summary>
    public const string TUTORIAL_JSON_FILE_NAME = "GameData/TutorialData/TutorialJson.txt";

    // Templates
    public const string HERO_MODEL_PATH = "Characters/PC/Prefabs";
    public const string NPC_MODEL_PATH = "Characters/NPC/Prefabs";
    public const string MONSTER_MODEL_PATH = "Characters/Monster/Prefabs";
    public const string ITEM_PATH = "Items/Prefabs";
    /// <summary>
    /// Repeats the text of ITEM_PATH, so moving the item templates means changing both.
    /// </summary>
    public const string DROPOBJECT_PATH = "Items/Prefabs/Drop";
    public const string PRE_BUNDLE_MESSAGEBOX = "UI/Prefabs/PreBundleMessageBox";
    /// <summary>
    /// A complete path to one template, unlike the model folders above, so nothing is to be
    /// appended.
    /// </summary>
    public const string PRE_BUNDLE_MESSAGEBOX_YESNO = "UI/Prefabs/PreBundleMessageBoxYesNo";
    public const string SIMPLE_EXPLANATION_OBJ = "UI/Prefabs/UIPrefab_SimpleExplanation";
    public const string SPECIAL_ATTEND_EVENT_ITEM = "UI/Prefabs/UIPrefab_SpecialAttendEventItem";
    public const string ITEM_SLOT_PATH = "UI/Prefabs/Component/UIPrefab_ItemSlot";
    public const string MATERIAL_SELECT_SLOT_PATH = "UI/Prefabs/UIPrefab_MaterialSelectSlot";

    // UI effects
    public const string FX_UI_Gear_Dismantle = "FX/Prefabs/FXUI/FX_UI_Gear_Dismantle_L";
    /// <summary>
    /// The "_L" ending belongs to the name and is not general: dismantling, antiquities and the
    /// KiKiAssist reward have it, the other effects here do not.
    /// </summary>
    public const string FX_UI_Antiquity_Open = "FX/Prefabs/FXUI/FX_UI_Antiquity_Open_L";
    public const string FX_UI_Charged_Contents = "FX/Prefabs/FXUI/FX_UI_Charged_Contents";
    public const string FX_UI_Jewellery_Set_Compose_Result = "FX/Prefabs/FXUI/FX_UI_Jewellery_Set_Compose_Result";
    public const string FX_UI_Mail_Result = "FX/Prefabs/FXUI/FX_UI_Mail_Result";
    public const string FX_UI_KIKI_RewardBox = "FX/Prefabs/FXUI/FX_UI_KIKI_RewardBox";
    public const string FX_UI_KiKiAssist_Reward_L = "FX/Prefabs/FXUI/FX_UI_KiKiAssist_Reward_L";
}
