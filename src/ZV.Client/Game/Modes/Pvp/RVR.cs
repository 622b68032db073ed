/*
 * Forms the common base of the realm battles. Its virtual notices do nothing or return a neutral
 * value, so callers can address a running battle without knowing which kind it is. The protected
 * helpers set up the minimap, revival marks and gates for a mode, usually while its map finishes
 * loading. After WatchSafetyZones, area messages reach _EnterOrExitArea, which reports the
 * player's own crossings to OnOurZoneCrossed and changes whether enemy heroes can be searched for.
 */
using Shared;
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.GameMode;

/// <summary>A battle between the realms. A notice that the running battle has no use for changes nothing.</summary>
public abstract class RVR(Type type) : Base(type)
{
    protected const float HudMinimapScale = 0.6f;

    /// <summary>Where the one realm minimap hangs.</summary>
    public enum MinimapState
    {
        None,
        HUD,
        Window,
        Catapult,
    }

    /// <summary>
    /// Looked up at each use and possibly null, so callers skip their minimap work when the widget
    /// is absent.
    /// </summary>
    protected static WigRvRMiniMap_Basic? Minimap => WorldScreen.Widget<WigRvRMiniMap_Basic>();

    public override void OnReConnectedGameServer() => ResumeAfterReconnection();

    public override void OnDisconnectedGameServer()
    {
        DropOtherHeroes();
        WorldScreen.RevivalScreen?.Pause();
    }

    public virtual void ShowMinimapObject_EnemyUnit(long unitIdx, float time) { }

    public virtual void HideMinimapObject_EnemyUnit(long unitIdx) { }

    public virtual void ShowGimmickClicked(int gimmickIdx, int gimmickZParamId, bool isEnemy) { }

    public virtual void HideGimmcikClickEffect(int gimmickIdx, int gimmickZParamId) { }

    public virtual void ChangeGimmickIcon(
        int gimmickIdx,
        int gimmickZParamId,
        GimmickUnionType gimmickUnionType,
        GimmickUnionType pinnedUnionType
    ) { }

    public virtual void SetOurGimmickBonus() { }

    public virtual void HeroAssistUpdate(int unitIdx) { }

    public virtual void HeroKillUpdate(int unitIdx) { }

    public virtual void ChangeMinimapRoot_Catapult() { }

    public virtual void ResetMinimapRoot() { }

    public virtual MinimapState GetMinimapState() => MinimapState.None;

    public virtual bool IsLeader(long heroIdx) => false;

    /// <summary>1 just after an order, 0 when the next may be given.</summary>
    public virtual float GetLeaderCooltimeByRatio() => 0;

    public virtual void ChangeMinimapRoot_HUD() { }

    public virtual bool IsGameEnd() => false;

    public virtual void ChangeMinimapRoot_WinRVR() { }

    public virtual void ChangeMinimapRoot_OccupyResult() { }

    public virtual void UIRefreshNow() { }

    protected static void SetUpMinimap()
    {
        if (MapRow is { } map)
            MapMarks.SetUp(Minimap, Names.Map(map.ID), map.MiniMapNormal, map.MiniMapLarge, map.MapRoateAngle);
    }

    /// <summary>Marks each revival point, for its own faction unless one is given.</summary>
    protected static void MarkRevivalPoints(FactionGroupType? faction = null)
    {
        foreach (
            var point in AreaManager.Instance.getAreas<Area_Point>().Where(point => point.PointType == MapPoint.Revive)
        )
        {
            Minimap?.AddRVR_Gimmick_Revive(point.Name, point.Transform, faction ?? point.FactionType);
            // The minimap mark is already added by now, so an effect that fails to load costs only
            // the effect in the field.
            if (
                ResourceManager.Instance.Load<SceneObject>("Fx/Prefabs/EventFX", "FX_Event_RVR_Revival")
                is not { } effect
            )
                continue;

            // The local position is relative to the parent, so it is zeroed after parenting to put
            // the effect right on the point.
            effect.Transform.Parent = point.Transform;
            effect.Transform.LocalPosition = Vector3.Zero;
        }
    }

    protected static void HangMinimap(Transform root, float scale)
    {
        if (Minimap is not { } minimap)
            return;

        // The transform keeps a scale of one; the wanted size goes through the minimap's own
        // SetScale.
        Hang(minimap, root, Vector3.One);
        minimap.SetScale(scale);
    }

    /// <summary>A widget finds its new panel only when it is shown again.</summary>
    protected static void Hang(Widget widget, Transform root, Vector3 scale)
    {
        widget.SetShown(false);
        widget.Transform.Parent = root;
        // Draws the widget one level above the nearest panel around its root: a panel at depth 12
        // gives 13, and no panel gives 1.
        widget.GetComponent<Panel>()?.Depth = (root.GetComponentInParent<Panel>()?.Depth ?? 0) + 1;
        widget.Transform.LocalScale = scale;
        widget.Transform.LocalPosition = Vector3.Zero;
        widget.SetShown(true);
    }

    protected static void SetGates(FactionGroupType realm, int count, bool open)
    {
        // Other factions have no gates. Without this check the choice below would take them for
        // the second realm and move its doors.
        if (realm is not (FactionGroupType.FGT_PC_1 or FactionGroupType.FGT_PC_2))
            return;

        var owner = realm == FactionGroupType.FGT_PC_1 ? AllianceType.Verere : AllianceType.Zivaradi;
        for (var number = 1; number <= count; number++)
        {
            // Doors are found by name and numbered from 1: a count of 2 for the first realm asks
            // for VerereDoor_1_Controller and VerereDoor_2_Controller. A door that is not found is
            // passed over.
            var door = DoorManager.Instance?.GetDoor($"{owner}Door_{number}_Controller");
            if (open)
                door?.Open();
            else
                door?.Close();
        }
    }

    protected void WatchSafetyZones()
    {
        // Removing the handler before adding it keeps a repeated call from delivering each
        // crossing twice.
        MessageCenter.Instance.Remove<Message_EnterArea>(_EnterOrExitArea);
        MessageCenter.Instance.Remove<Message_ExitArea>(_EnterOrExitArea);
        MessageCenter.Instance.Add<Message_EnterArea>(_EnterOrExitArea);
        MessageCenter.Instance.Add<Message_ExitArea>(_EnterOrExitArea);
    }

    /// <summary>
    /// Decides which branch of _EnterOrExitArea a crossing takes; a mode that assigns zones
    /// differently can override it.
    /// </summary>
    protected virtual bool IsOurZone(Area_TriggerSafetyZone zone) => zone.FactionType == Me.CurrentFactionType;

    protected virtual void OnOurZoneCrossed(bool entered) { }

    private void _EnterOrExitArea(object? sender, Message_TriggerArea message)
    {
        // The sender may be the zone itself or a scene object that carries it as a component.
        // Anything else gives null and is ignored, as are units that are not heroes.
        var zone = sender as Area_TriggerSafetyZone ?? (sender as SceneObject)?.GetComponent<Area_TriggerSafetyZone>();
        if (zone == null || message.TriggerUnit.InWorld() is not Hero hero)
            return;

        if (IsOurZone(zone))
        {
            // In a zone of our own only the player's hero is reported; other heroes crossing it
            // change nothing.
            if (IsMyHero(hero))
                OnOurZoneCrossed(message.IsEnter);
        }
        else if (!IsMyHero(hero) && IsEnemy(hero))
        {
            // An enemy inside a zone that is not ours is taken out of target searches and put back
            // on leaving. Both calls must use the same key, or the exclusion would outlast the
            // visit.
            if (message.IsEnter)
                hero.excludeSearching(UnitExcludeKey.EnemyInSafeZone, false);
            else
                hero.includeSearching(UnitExcludeKey.EnemyInSafeZone);
        }
    }
}
