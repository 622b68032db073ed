/*
 * Fixes the stacking of UI layers and minimap marks as plain numbers, where only the relation
 * between values matters. ConstantNames collects the public int constants of this class by
 * reflection, so markup can use them by name. Renaming one therefore breaks markup without a
 * compile error, and making one private or static readonly removes it from that lookup.
 */
namespace ZV;

public partial class Constants
{
    // Draw order of the UI layers; larger is on top
    public const int DEPTH_POWERSAVEMODE = 1090;
    public const int DEPTH_MOVIE = 1080;
    public const int DEPTH_NETWORK_RESPONSE = 1070;
    public const int DEPTH_NETWORK_MESSAGE_BOX = 1060;
    public const int DEPTH_LOADING_SCREEN = 1050;
    public const int DEPTH_RANDOM_EFFECT = 1040;
    public const int DEPTH_FADING_COVER = 1030;
    public const int DEPTH_NOTICE_MESSAGE = 1020;
    public const int DEPTH_LEVEL_UP_EFFECT = 1010;
    public const int DEPTH_BATTLE_POWER = 1000;
    public const int DEPTH_ACQUIREALARMPOPUP = 995;
    public const int DEPTH_FAIRY_SKILL_TOOLTIP = 990;
    public const int DEPTH_MESSAGE_BOX = 980;
    public const int DEPTH_BMPOPUP = 975;
    public const int DEPTH_QUEST_CHAPTER = 970;
    public const int DEPTH_START_COUNTDOWN = 965;
    public const int DEPTH_INFO_TOOLTIP = 960;
    public const int DEPTH_ITEM_TOOLTIP = 955;
    public const int DEPTH_FIELDRAID_RESULT = 900;
    /// <summary>
    /// Lies ten above DEPTH_TUTORIAL, while the ordinary DEPTH_TALKBOX_MINIPORTRAIT is at 610,
    /// below the main menu.
    /// </summary>
    public const int DEPTH_TALKBOX_TUTORIAL_MINIPORTRAIT = 890;
    public const int DEPTH_TUTORIAL = 880;
    public const int DEPTH_DIE_AND_REVIVE = 820;
    public const int DEPTH_CHARACTER_MENU_WINDOW = 810;
    public const int DEPTH_RVR_CATAPULT = 790;
    public const int DEPTH_RESULT_ARENA = 780;
    /// <summary>
    /// Equal to DEPTH_RESULT_ARENA, so the number alone does not decide which of the two is on top.
    /// </summary>
    public const int DEPTH_RVR_OCCUPY_ROLE_POPUP = 780;
    public const int DEPTH_COSTUME_SELL_POPUP = 770;
    public const int DEPTH_MAIN_MENU = 655;
    /// <summary>
    /// There is little room above: one DEPTH_WINDOW_STEP more gives 660, which already passes
    /// DEPTH_MAIN_MENU at 655.
    /// </summary>
    public const int DEPTH_WINDOW_CRITERION = 650;
    public const int DEPTH_LEVEL_UP_STAT_EFFECT = 640;
    public const int DEPTH_IMMEDIATELY_EQUIP_USE = 635;
    public const int DEPTH_WINDOW_CHATTING = 630;
    public const int DEPTH_CONTENTS_OPEN_ALERT = 625;
    public const int DEPTH_TALKBOX_PORTRAIT = 620;
    public const int DEPTH_TALKBOX_MODEL = 620;
    public const int DEPTH_TALKBOX_SHIELD = 615;
    public const int DEPTH_TALKBOX_MINIPORTRAIT = 610;
    /// <summary>
    /// Fits in the narrow gap between the quest window at 605 and the mini portrait at 610.
    /// </summary>
    public const int DEPTH_TALKBOX_BACKSHILD = 606;
    public const int DEPTH_QUEST_INFO_WINDOW = 605;
    public const int DEPTH_TALKBOX_QUEST = 600;
    public const int DEPTH_DIE_AND_REVIVE_RVR = 590;
    public const int DEPTH_SYSTEM_MESSAGE = 580;
    public const int DEPTH_INPUT_INTERRUPT = 550;
    public const int DEPTH_TALKBOX_CUTSCENE = 450;
    /// <summary>
    /// Four result screens share 400, so their depths give no order among them.
    /// </summary>
    public const int DEPTH_OCCUPY_RESULT = 400;
    public const int DEPTH_DEATHMATCH_RESULT = 400;
    public const int DEPTH_HEADBATTLE_RESULT = 400;
    public const int DEPTH_DUNGEON_RESULT = 400;
    public const int DEPTH_RVR_INVITE_POPUP = 325;
    public const int DEPTH_TARGETAUTODISPLAY = 320;
    public const int DEPTH_FULLSCREENMINIMAP = 310;
    public const int DEPTH_WORLD_MAIN = 300;
    public const int DEPTH_DAMAGE_FLOATER = 250;
    /// <summary>
    /// With the minimum below, this spans 130 to 230, which keeps bubbles above quest marks at 120
    /// and under damage numbers at 250.
    /// </summary>
    public const int DEPTH_TALKBOX_BUBBLE_MAX = 230;
    public const int DEPTH_TALKBOX_BUBBLE_MIN = 130;
    public const int DEPTH_QUEST_MARK = 120;
    public const int DEPTH_SIMPLE_TARGET = 110;
    public const int DEPTH_UNIT_LABEL = 100;
    public const int DEPTH_WINDOW_STEP = 10;
    public const int DEPTH_GAP_BACKSHIELD = 1;

    // Draw order on the minimap
    public const int MINIMAPOBJECT_DEPTH_MAINHERO = 100;
    /// <summary>
    /// The values from here down to the monsters at 94 are consecutive, so a new kind between two
    /// of them means renumbering.
    /// </summary>
    public const int MINIMAPOBJECT_DEPTH_BOSS = 99;
    public const int MINIMAPOBJECT_DEPTH_OTHERHERO = 98;
    public const int MINIMAPOBJECT_DEPTH_NPC_SPECIAL = 97;
    public const int MINIMAPOBJECT_DEPTH_NPC = 96;
    public const int MINIMAPOBJECT_DEPTH_PORTAL = 95;
    public const int MINIMAPOBJECT_DEPTH_MONSTER = 94;
    public const int MINIMAP_RVR_OBJECT_DEPTH_MYHERO = 5;
    public const int MINIMAP_RVR_OBJECT_DEPTH_BASE = 93;
}
