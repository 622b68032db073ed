using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Logic;

// Where the hero is: whose land, what it leads to, and moving about on it.
public static partial class Map
{
    private const float WarpGroundReach = 3;

    /// <summary>A map for all realms counts as foreign; a map of none as one's own.</summary>
    public static bool IsOurAllianceMap(int mapID) =>
        Design.GetData_Map(mapID) is { } map && !IsForeign(map.AllianceType);

    public static bool IsOurAllianceMap() => InField && IsOurAllianceMap(CurrentMapID);

    public static bool IsEnemyAllianceMap() => InField && MapRow is { } map && IsForeign(map.AllianceType);

    /// <summary>Whether the hero can walk there from here.</summary>
    public static bool IsLinkedMap(_ID_Map mapID) =>
        InField
        && (
            (int)mapID == CurrentMapID
            || (
                IsOurAllianceMap()
                && IsOurAllianceMap((int)mapID)
                && Here?.GetWorldLinkData()?.IsLinkedMap((_ID_Map)CurrentMapID, mapID) == true
            )
        );

    /// <summary>Whether the player can use that portal of the map.</summary>
    public static bool IsOutPortal(_ID_Map mapID, PortalInfo portalInfo) =>
        Design.GetData_Map(mapID) is { } map
        && (map.AllianceType != 0 ? !IsForeign(map.AllianceType) : LeadsHome(portalInfo));

    public static bool IsEnabelEquipedRide() =>
        Here?.CurrentMapInfo?.MapType switch
        {
            MapType.Dungeon => CurrentDungeon?.Rideable == 1,
            MapType.Field => MapRow?.Rideable == 1,
            _ => true,
        };

    public static bool IsAbyssMap(_ID_Map mapID) =>
        mapID
            is _ID_Map.WM_Desert_02_Dark
                or _ID_Map.WM_B_Desert_02_Dark
                or _ID_Map.WM_Swamp_Dark
                or _ID_Map.WM_B_Desert_01_Dark
                or _ID_Map.WM_Battlefield_01_Dark
                or _ID_Map.WM_Swamp_02_Dark
                or _ID_Map.WM_B_Swamp_02_Dark;

    public static void PrepareWarp(WarpInfo warpInfo) =>
        Ui?.ShowFadingCover(false, warpInfo.WarpTime / 2, () => WarpBehindCover(warpInfo));

    public static void EnterTown(UnitRef unit, string areaName)
    {
        if (Here is not { } world || !IsMyHero(unit))
            return;

        (world.IsInTown, world.InTownAreaName) = (true, areaName);
        WorldScreen.Controls?.EnterTown();
    }

    public static void ExitTown(UnitRef unit)
    {
        if (Here is not { } world || !IsMyHero(unit))
            return;

        (world.IsInTown, world.InTownAreaName) = (false, "");
        WorldScreen.Controls?.ExitTown();
    }

    /// <summary>Frees a hero who was stuck, by putting it where the server says.</summary>
    public static void CharacterEscape(Vector3 Pos) =>
        Ui?.ShowFadingCover(
            false,
            Config.EscapeFadeOut,
            () =>
            {
                MyHero?.setPosition(Utility.ConvertPos_XZToVector(Pos));
                Rig?.setFollowTarget(MyHeroRef, true);
                WorldScreen.IfOpen<WinOptions>()?.Refresh();
                Ui?.HideFadingCover(Config.EscapeFadeIn, hidesShield: false);
            }
        );

    /// <summary>The place at that offset from the hero if the target can be reached from it, else the target.</summary>
    public static Vector3 _checkEscapePosition(Vector3 vTargetPos, Vector3 vCheckPos)
    {
        if (MyHero?.getMoveAgent() is not { } agent)
            return vTargetPos;

        agent.SetPosition(MyHero.getPosition() + vCheckPos);
        return agent.calculatePath(vTargetPos) is null ? vTargetPos : agent.getPosition();
    }

    /// <summary>Whether a row's realm is set and is not the player's.</summary>
    internal static bool IsForeign(int alliance) => alliance != 0 && alliance != (int)Me.CurrentAlliance;

    private static bool LeadsHome(PortalInfo portal) =>
        !IsForeign((int)portal.DedicatedPortal) && IsOurAllianceMap((int)portal.LinkedMapID);

    private static void WarpBehindCover(WarpInfo warp)
    {
        var fadeTime = warp.WarpTime / 2;
        if (Locks.IsLock(PacketCheckType.MoveHeroPortal))
        {
            Ui?.HideFadingCover(fadeTime);
            return;
        }

        Locks.Lock(PacketCheckType.MoveHeroPortal);
        Control?.disable();
        if (MyHero?.getMoveAgent() is { } agent && agent.isNowJumping())
            agent.ForceJumpEnd();

        if (InField)
        {
            Server.ReqMoveHeroPortal(
                CurrentMapID,
                warp.PortalID,
                (result, _, position, angle, _) => OnWarpAnswer(result, position, angle, fadeTime),
                warp.LinkedAreaName
            );
            return;
        }

        if (AreaManager.Instance.getArea(warp.LinkedAreaName) is { } area)
            _Warp(area.getPosition(), area.getDirection());
        Uncover(fadeTime);
    }

    private static void OnWarpAnswer(Error_MoveZone result, Vector3 position, byte angle, float fadeTime)
    {
        Locks.UnLock(PacketCheckType.MoveHeroPortal);
        if (result == Error_MoveZone.SUCCESS)
            _Warp(Utility.ConvertPos_XZToVector(position), Utility.ConvertDir_ByteToVector(angle));
        else
            Logger.error("워프 이동하는 도중 에러 발생, {0}", result);
        Uncover(fadeTime, () => PacketResult.ShowErrorResult(result));
    }

    private static void Uncover(float fadeTime, Action? then = null) =>
        Ui?.HideFadingCover(
            fadeTime,
            () =>
            {
                Control?.enable(false);
                then?.Invoke();
            }
        );

    private static void _Warp(Vector3 position, Vector3 direction)
    {
        if (!Utility.closestPointOnNavi(position, WarpGroundReach, out var ground))
        {
            Logger.error("워프할 수 있는 가까운 네비를 찾을 수 없다");
            return;
        }

        MyHero?.setPosition(position with { Y = ground.Y }, immediatlyUpdate: true);
        MyHero?.setDirection(direction, immediate: true);
        Rig?.setDirection(direction, 0, true, 0);
        Rig?.setFollowTarget(MyHeroRef, true);
        WorldSync.sendPrepare();
    }
}
