using static ZParam3.ZParamData_Ziv.GameOptionType;

namespace ZV;

/// <summary>The player's settings: one integer each, kept in the preferences.</summary>
public static partial class Options
{
    /// <summary>Whether the game may remind of what is ready. Until the player chooses, it may.</summary>
    public static bool AllowsReminders => Preferences.GetInt(GetOptionKey(Option_Push_Game), 1) == 1;

    public static int GetOptionValue(GameOptionType type) =>
        GetOptionKey(type) is var key && Preferences.Has(key) ? Preferences.GetInt(key) : _getDefaultQuality(type);

    public static bool IsOn(GameOptionType type) => GetOptionValue(type) != 0;

    /// <summary>Only stores the value; the apply operations also put theirs into effect.</summary>
    public static void SetOptionValue(GameOptionType type, int value) => Preferences.SetInt(GetOptionKey(type), value);

    /// <summary>
    /// The option's name; for what the hero shows of its gear, with the account and the hero in front.
    /// </summary>
    public static string GetOptionKey(GameOptionType type, _ID_Hero? heroID = null) =>
        type is Option_Game_HelmetView or Option_Game_WingView or Option_Game_SecondClassDressView && Me is { } account
            ? $"{account.AccountIDX}_{heroID ?? account.CurrentHeroID}_{type}"
            : type.ToString();

    public static int _getDefaultQuality(GameOptionType type) =>
        Design?.GetAllData_Options().Values.FirstOrDefault(row => row.OptionType == (int)type)?.Default
        ?? type switch
        {
            Option_Sound_Effect => 100,
            Option_Graphic_GameFrame or Option_Graphic_Resolution => (int)OptionQuality.High,
            >= Option_Graphic_AutoDetect and <= Option_Graphic_Rendering => 1,
            Option_Game_HelmetView or Option_Game_WingView or Option_Game_PowerSaveMode => 1,
            _ => 0,
        };

    /// <summary>From 0 to 1.</summary>
    public static float GetSoundVolume(GameOptionType type) => GetOptionValue(type) * Constants.DIVIDE_VALUE_HUNDRED;

    /// <summary>The consents to push messages are kept by the publisher, not in the preferences.</summary>
    public static int GetRemotePushValue(GameOptionType type) =>
        (type, ZaltNotifications.PlayerPushInfo) switch
        {
            (Option_Push_Night, { isAgreeNight: true }) or (Option_Push_Notice, { isAgreeNotice: true }) => 1,
            _ => 0,
        };

    public static void applyItemDropEffect(int value) => SetOptionValue(Option_Graphic_ItemDropEffect, value);

    public static bool isItemDropEffect() => IsOn(Option_Graphic_ItemDropEffect);

    public static void ApplyAllianceFX(int value) => SetOptionValue(Option_Graphic_AllianceFX, value);

    public static bool IsEnableAllianceFX() => IsOn(Option_Graphic_AllianceFX);

    public static void apply_Option_Graphic_EnviromentFX(int value) =>
        SetOptionValue(Option_Graphic_EnviromentFX, value);

    public static bool is_Option_Graphic_EnviromentFX() => IsOn(Option_Graphic_EnviromentFX);

    public static void initForStartup()
    {
        applyMaxFPS(StoredQuality(Option_Graphic_GameFrame));
        applyResolution(StoredQuality(Option_Graphic_Resolution));
    }

    private static OptionQuality StoredQuality(GameOptionType type) => (OptionQuality)GetOptionValue(type);
}
