/*
 * Names the sounds for music, combat, items, battles, mail and result screens, so that callers
 * need not spell them. A value must match the sound's name in the content, and a wrong one is not
 * noticed when compiling. Most are single constants; the two hit lists at the end are arrays that
 * Numbered builds once, when the class is initialised, and that all callers share.
 */
namespace ZV;

public partial class Constants
{
    public const string LOBBY_BGM = "Snd_BGM_Lobby01";
    public const string HERO_SPECIAL_MOVE_TELEPORT_SOUND_NAME = "SndP_Mage_Dodge_Start";
    public const string DROPOBJECT_ITEM_DROPSOUND = "SndUI_Get_Item_Drop";
    public const string DROPOBJECT_ITEM_GETSOUND = "SndUI_Get_Item";
    /// <summary>
    /// The three gold sounds are separate constants and not an array, so a fourth would also need a
    /// change wherever they are chosen.
    /// </summary>
    public const string DROPOBJECT_CURRENCY_GETSOUND_1 = "SndUI_Get_Gold_1";
    public const string DROPOBJECT_CURRENCY_GETSOUND_2 = "SndUI_Get_Gold_2";
    public const string DROPOBJECT_CURRENCY_GETSOUND_3 = "SndUI_Get_Gold_3";
    public const string ALLIANCE_BUTTON_SOUND = "SndUI_Button_01";
    public const string ALLIANCE_CLASS_UPGRADE_SOUND_NAME = "SndUI_Class_Upgrade";
    /// <summary>
    /// The same sound as the class upgrade above; the two are told apart only by the constant.
    /// </summary>
    public const string ALLIANCE_PEERAGE_UPGRADE_SOUND_NAME = "SndUI_Class_Upgrade";
    public const string SKILL_SECONDARY_ENABLE_SOUND_NAME = "SndUI_SpecialSkill_Available";
    public const string BATTLE_POWER_UP_POPUP_SOUND = "SndUI_Battle_Power_Up";
    public const string TIMEOVERMODE_REMAIN_TIME_WARNING_SOUND_NAME = "SndUI_Mode_TimeOver_Warning";
    public const string TEAMBATTLE_GAUGE_SATISFY_SOUND_NAME = "SndUI_RVR_Victory_Gage_01";
    /// <summary>
    /// Success and failure of a dungeon both use names from the "Snd_BGM_" family, like the lobby
    /// music, and not the "SndUI_" one of most interface sounds.
    /// </summary>
    public const string SINGLEDUNGEON_CLEAR_SUCCESS_SOUND = "Snd_BGM_DungeonClear";
    public const string SINGLEDUNGEON_CLEAR_FAIL_SOUND = "Snd_BGM_Dead";
    public const string DAMAGED_MY_HERO = "SndE_PC_Hit";
    public const string OCCUPY_LEADEAR_ORDER_SOUND_NAME = "SndUI_RVR_Leader_Order";
    public const string OCCUPY_ANCIENTPOWER_SHOW_SOUND_NAME = "SndE_RVR_AncientPower_Spawn";
    public const string OCCUPY_ANCIENTPOWER_INTERACTIONG = "Snd_Gimmick_Ancient_Power_Start";
    /// <summary>
    /// The buff uses the sound whose name ends in "End", the counterpart of the "Start" one for the
    /// interaction.
    /// </summary>
    public const string OCCUPY_ANCIENTPOWER_BUFF = "Snd_Gimmick_Ancient_Power_End";
    public const string OCCUPY_ALTAR_OCCUPYING = "SndE_RVR_Altar_Occupying";
    /// <summary>
    /// The lower-case "capture" is part of the name, unlike "Occupying" above.
    /// </summary>
    public const string OCCUPY_ALTAR_CAPTURE = "SndE_RVR_Altar_capture";
    public const string OCCUPY_CATAPULT_DISMOUNT = "SndUI_RVR_Catapult_Dismount";
    public const string OCCUPY_CATAPULT_CANCEL = "SndUI_RVR_Catapult_Cancel";
    public const string OCCUPY_CATAPULT_RELOADING_SOUND = "Snd_Gimmick_Catapult_Reload";
    public const string OCCUPY_CATAPULT_RELOADING_DONE_SOUND = "Snd_Gimmick_Catapult_Ready";
    public const string OCCUPY_AND_TEAMBATTLE_COUNTDOWN_SOUND = "SndUI_Countdown_01";
    public const string OCCUPY_AND_TEAMBATTLE_START_SOUND = "SndUI_RVR_Game_Start_Message";
    public const string TEAMBATTLE_CREATE_CROWN_SOUND_NAME = "SndUI_TeamBattle_Crown_Spawn";
    public const string TEAMBATTLE_GAIN_CROWN_SOUND_NAME = "SndUI_TeamBattle_Crown_Acquire";
    public const string MEGAPHON_SOUND_NAME = "SndUI_Megaphone_Message";
    public const string FIELD_RAID_SHOW_SOUND_NAME = "SndUI_Raid_Boss_spawn";
    public const string FIELD_BOSS_SHOW_SOUND_NAME = "SndUI_Field_Boss_spawn";
    public const string NEW_MAIL_ARRIVE_SOUND_NAME = "SndUI_Mail_New";
    /// <summary>
    /// The 30 percent stands only in the constant's name; this value selects a sound and sets no
    /// threshold.
    /// </summary>
    public const string HP_DECREASE_UNDER_30PERCENT = "SndUI_HP_Warning";
    public const string ITEM_USE_POTION = "SndUI_Potion_Use";
    public const string ITEM_USE_SCROLL = "SndUI_Scrolls_Use";
    public const string GAUZE_BAR_SOUND = "SndUI_Growth_Gage_01";
    public const string MAIL_RECEIVE_SOUND = "SndUI_Mail_Get";
    /// <summary>
    /// The six result sounds share the stem "SndUI_Result_List_01_", where 01 is fixed text and not
    /// a counter.
    /// </summary>
    public const string SINGLE_RESULT_SHOW_PANEL = "SndUI_Result_List_01_panel";
    public const string SINGLE_RESULT_SHOW_PLAY_TIME = "SndUI_Result_List_01_Time";
    public const string SINGLE_RESULT_SHOW_GAIN_GOLD = "SndUI_Result_List_01_gol";
    public const string SINGLE_RESULT_SHOW_GAIN_EXP = "SndUI_Result_List_01_exp";
    public const string SINGLE_RESULT_SHOW_GAIN_ITEM = "SndUI_Result_List_01_item";
    public const string SINGLE_RESULT_SHOW_EXIT_BUTTON = "SndUI_Result_List_01_woosh";
    public const string SECONDCLASS_CHANGE_SUCCESS = "SndUI_Class_Change";
    public const string MESSAGE_BOX_SOUND = "SndUI_Popup_01";
    /// <summary>
    /// Message boxes of the timer type use Popup_03 in place of the usual Popup_01.
    /// </summary>
    public const string MESSAGE_BOX_SOUND_TIMER_TYPE = "SndUI_Popup_03";
    public const string WARNING_SOUND = "SndUI_Warning_01";

    /// <summary>
    /// Holds "SndP_Assassin_Warrior_Hit_1" to "SndP_Assassin_Warrior_Hit_6". Readonly protects the
    /// reference but not the elements, so a caller that writes to the array changes it for
    /// everyone.
    /// </summary>
    public static readonly string[] WARRIOR_ASSASSIN_HIT_SOUND_LIST = Numbered("SndP_Assassin_Warrior_Hit_", 6);
    /// <summary>
    /// The count must match the sounds that exist: 4 gives the endings 1 to 4, and a larger count
    /// would produce names without a sound.
    /// </summary>
    public static readonly string[] MAGE_GUNSLINGER_HIT_SOUND_LIST = Numbered("SndP_Normal_Hit_", 4);

    /// <summary>
    /// Numbers start at 1 and the second argument of Range is a count, so the last ending equals
    /// count. They are not padded: 1 gives "_1", not "_01" as in many names above. A count of 0
    /// gives an empty array, and a negative one throws.
    /// </summary>
    private static string[] Numbered(string prefix, int count) =>
        [.. Enumerable.Range(1, count).Select(n => prefix + n)];
}
