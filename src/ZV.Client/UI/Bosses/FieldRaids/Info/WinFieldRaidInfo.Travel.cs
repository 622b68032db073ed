/*
 * Takes the hero from the raid window to a boss, by one of three ways: on foot to a field boss, on
 * foot to the portal of a party raid, or by paid teleport. The paid way is a chain in which a
 * later step runs only if the earlier one lets it: _TeleportWithCost, AskToTeleport, CastPortal,
 * RequestTeleport. The button handlers act on the raid or dungeon that is selected at the moment
 * of the tap, not when they are hooked.
 */
namespace ZV.UI;

public sealed partial class WinFieldRaidInfo
{
    private const float RAIDBOSS_AUTO_MOVE_STOP_DIST = 25;
    private const float PortalRadius = 5;

    private SceneObject _FieldMoveButton = null!;
    private SceneObject _DungeonMoveButton = null!;
    private SceneObject _teleportButton = null!;
    private SceneObject _toPartyUIButton = null!;
    private SceneObject _resetIcon = null!;

    /// <summary>The field's raid icon also calls this, while the window is shut.</summary>
    public void ClickMoveToBoss(BossEventInfo info)
    {
        if (BossSites.RefusesEntry(info.MapZParamID))
            return;

        // A failed walk is logged and leaves the window as it is. After a successful one Close
        // runs only if the window is open, because the field's icon gets here without it.
        if (!BossSites.WalkTo<Area_RaidBossSpawn>(info.MapZParamID, info.MonsterZParamID, RAIDBOSS_AUTO_MOVE_STOP_DIST))
            Logger.error(
                "경로를 찾을 수 없습니다. 해당맵에 관련 'Area_RaidBossSpawn' 설치했는지 확인하세요, 몬스터LinkId:{0}",
                info.MonsterZParamID
            );
        else if (IsActive())
            Close();
    }

    public void ClickMoveToPortal(Data_DungeonInfo dungeon)
    {
        var map = dungeon.Dungeon_LinkMapID;
        // The walk ends at a portal on the link map, not in the raid's own map: of that map's
        // portals the first one leading to PairMapID is taken. Without such a portal the player
        // gets a message and the window stays open.
        if (BossSites.PortalsOf(map).Find(portal => (int)portal.LinkedMapID == dungeon.PairMapID) is { } target)
        {
            AutoPlay?.CreateNavMove(
                (_ID_Map)map,
                target.PortalPosition,
                Names.Map(dungeon.PairMapID),
                PortalRadius,
                false
            );
            Close();
            return;
        }

        Prompts.Tell(T_COMMON_NOT_FOUND_NAV_PATH);
        Logger.error("경로를 찾을 수 없습니다. 해당 던전맵 :{0}", dungeon.Name);
    }

    private static void RequestTeleport(int map)
    {
        // Open party invitations are withdrawn before the teleport is requested. The change of map
        // is prepared only in the answer's callback, and only if it was granted.
        Logic.Party.AllCancelInviteRequest();
        Logic.MultiRaid.ReqTeleportMultiDungeon(
            map,
            isGranted =>
            {
                if (isGranted)
                    Logic.Map.prepareChangeField((_ID_Map)map, "");
            }
        );
    }

    private static void _ToPartyWindow() =>
        Ui?.GoToWindow(
            WinID.PartyFind,
            WinID.NONE,
            WinPartyFind.DisplayCategory.RecommandParty,
            WinPartyFind.FilterType.Raid
        );

    private void HookTravelButtons()
    {
        _toPartyUIButton.OnTap(_ToPartyWindow);
        _FieldMoveButton.OnTap(() => ClickMoveToBoss(_selectedInfo!));
        _DungeonMoveButton.OnTap(() => ClickMoveToPortal(_selectedDungeonInfo!));
        _teleportButton.OnTap(() => _TeleportWithCost(_selectedDungeonInfo));
        _resetIcon.OnTap(_OnResetIcon).SetUsable(SharedConstants.RAIDDUNGEON_COUNT_ACTIVE_CONTROL != 0, explains: true);
    }

    private void _TeleportWithCost(Data_DungeonInfo? dungeon)
    {
        // Without a dungeon or a price the tap does nothing. Otherwise the question to the player
        // is asked from within Pay's callback.
        if (dungeon is not null && _teleportPrice is { } price)
            Logic.Shop.Pay(price, () => AskToTeleport(dungeon, price));
    }

    private void AskToTeleport(Data_DungeonInfo dungeon, Price price)
    {
        if (!Logic.MultiRaid.CheckEnterableAndPushMsg(dungeon))
            return;

        // A hero who is waiting in a match is told so and never gets to the confirmation.
        if (Me.MultiMatchContainer.HasMatching())
            Prompts.Tell(T_SYSTEM_MESSAGE_RAIDDUNGEON_CANT_ENTRY_MATCHING);
        else
            Prompts.Ask(
                T_WINDOW_RAID_RAIDDUNGEON_TAB,
                T_MB_MESSAGE_RAIDDUNGEON_ENTRY_CASH.Text(price.Money),
                () => CastPortal(dungeon.PairMapID)
            );
    }

    private void CastPortal(int map)
    {
        // Checked after the player has confirmed, because a fight may have begun while the prompt
        // was open.
        if (RefusesInBattle(T_SYSTEM_MESSAGE_CANT_USE_IN_BATTLE_STANCE))
            return;
        // RequestTeleport is handed over as a callback, and the window closes only if
        // TravelByPortal returns true.
        if (Logic.Quest.TravelByPortal(() => RequestTeleport(map)))
            Close();
    }

    private void _OnResetIcon() => Logic.Map.RequestDungeonEnterCountInit((_ID_DungeonInfo)_selectedDungeonInfo!.ID);
}
