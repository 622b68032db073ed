using Shared;
using ZV.UI;

namespace ZV.Logic;

public static partial class Map
{
    public static void OpenMapWindow()
    {
        if (OnOpenField || ModeType == GameMode.Type.OutLawField)
            FieldBoss.Req_BossOntimeEvent(BossEventType.BET_FIELD_BOSS, () => WorldScreen.Open(WinID.Map));
        else if (Here is not null)
            Prompts.Notice(T_AREAMAP_MESSAGE_DISABLE_LOCATE);
    }

    /// <summary>Starts the hero travelling there by itself.</summary>
    public static void SetNavigator(
        _ID_Map mapID,
        Vector3 targetPos,
        string targetName,
        float destCheckRadius,
        bool followUser = false,
        Action<bool>? reachCallback = null
    ) => AutoPlay?.CreateNavMove(mapID, targetPos, targetName, destCheckRadius, followUser, reachCallback);

    public static void ChangeAlliance(AllianceType alliance)
    {
        MapWindow?.SelectTab(WinMap.MapTabType.Alliance);
        var realms = MapWindow?.WigAlliance;
        realms?.SelectAlliance(alliance);
        realms?.SetCurrentMap((_ID_Map)CurrentMapID);
    }

    public static void ReqOtherCharacterLocationInfo(long otherHeroIdx, Action<int, Vector3>? callback) =>
        Server.Send_ReqOtherCharacterLocationInfo(
            otherHeroIdx,
            Prompts.Awaiting<Error_Remote, int, Vector3>(
                (result, mapID, position) =>
                {
                    OtherHeroMenu.WaitingForOtherHeroLocation = false;
                    if (result == Error_Remote.SUCCESS)
                        callback?.Invoke(mapID, position);
                    else if (LocationRefusalText(result) is { } refusal)
                        Prompts.Tell(refusal);
                }
            )
        );

    /// <summary>From the interface, asks about leaving for the lobby; from the back key, about quitting.</summary>
    public static void CheckAndExitWorld(bool is_from_ui, Action? cancelCallback)
    {
        if (!is_from_ui)
        {
            ZaltMain.showExit();
            return;
        }

        Prompts.Ask(T_COMMON_NOTICE, T_MB_MESSAGE_ASKEXITWORLD, LeaveUnlessDuelling, cancelCallback);
    }

    public static bool IsValidGuildTerritory(long refHeroIdx) =>
        Me.GuildContainer.HasGuild && Me.GuildContainer.IsGuildMember(refHeroIdx);

    public static void ShowChannelInfo(bool show) => WorldScreen.Widget<WigChannelInfo>()?.SetShown(show);

    private static _ID_TextTable? LocationRefusalText(Error_Remote result) =>
        result switch
        {
            Error_Remote.FAILED_AUTOPLAY_TARGET_LOGOUT => T_MOVELIMIT_2,
            Error_Remote.FAILED_AUTOPLAY_TARGET_NOT_REACHABLE => T_MOVELIMIT_1,
            _ => null,
        };

    private static void LeaveUnlessDuelling()
    {
        if (DuelPVP.IsDuel())
            Prompts.Announce(T_SYSTEM_MESSAGE_CANT_LOGOUT_DURING_DUEL);
        else
            LeaveWorld();
    }
}
