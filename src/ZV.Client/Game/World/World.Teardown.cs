/*
 * Takes the world down, either between two maps or for good. ResetMap hands its steps to
 * OnePerFrame as a coroutine and keeps part of the map after a reconnection, while destroy does
 * the work in one call and then drops the managers and singletons. Both are built from the same
 * small steps, which take a leavingMap flag where the two cases differ. ForgetMap comes first in
 * both, so LoadCompleted and NowPlaying are already false while the rest is removed.
 */
using System.Collections;
using ZV.UI;
using static ZV.MethodSteps;

namespace ZV;

public sealed partial class World
{
    /// <summary>Takes the old map down before the next is loaded; after a reconnection, only what is rebuilt.</summary>
    public IEnumerator ResetMap()
    {
        // Read once, so that all steps treat the same case even if the flag changes during the
        // frames they take.
        var normal = !AutoReconnEnterZone;
        // After a reconnection the skills and their cooldowns, the map objects, the NPCs and the
        // unit with Me.CurrentUnitIdx stay. The map root is then not destroyed, so its gimmicks
        // have to be removed by a step of their own.
        yield return OnePerFrame(
            ForgetMap,
            If(normal, () => _main_skill_property_container?.resetAllCooltime()),
            If(normal, ResetSkills),
            If(normal, () => _main_skill_property_container?.ClearInfinitySkill()),
            ClearEffectsInFlight,
            () => TargetUnitManager.Clear(),
            UnitStatContainer.clear,
            normal ? () => UnitManager.Instance.disappearAll() : () => RemoveUnitsButNpcs(Me.CurrentUnitIdx),
            () => ClearMonstersAndNpcs(normal),
            ClearServices,
            () => StopCamera(normal),
            StopSimulation,
            () => ResetInterface(normal),
            MultipleDamageDisplay.clear,
            () => _gamemode?.clear(),
            normal ? () => EscapeManager.Clear() : DestroyGimmicks,
            If(normal, DestroyMapObjects),
            ResetPresentation,
            ForgetPassages,
            Logic.Guild.InitCallback
        );
    }

    /// <summary>Destroys the map and all that the world owns. It may be called at any point of a load.</summary>
    public void destroy()
    {
        // Has to come first, since it still uses the managers and singletons that the next two
        // calls drop.
        _destroyMap();
        DestroyManagers();
        DestroySingletons();

        SoundManager.Instance?.setListenerPos(Vector3.Zero, Constants.MODEL_FORWARD);
        BadgeManager.Destroy();
        ValueNotification.Clear();
        Logic.TargetAutoDisplay.Clear();
        Me.DungeonManager?.Clear();
        Ui?.HideFadingCover(0, hidesShield: false);
        // The managers made by the prepare routine are gone, so _prepared must be false again; the
        // other two flags would make the next load look like a reconnection or an interrupted one.
        AutoReconnEnterZone = _disconnectedWhileLoading = _prepared = false;
    }

    private static void ClearEffectsInFlight()
    {
        CoroutineDelegate.Instance?.stopAllAction();
        ProjectileLauncher.Instance?.clear();
        DecalManager.Instance?.RemoveAll();
    }

    private static void RemoveUnitsButNpcs(int? keptHandle = null)
    {
        foreach (var reference in UnitManager.Instance.getAllUnits())
        {
            // References whose unit is not in the world are skipped. With keptHandle null the
            // comparison holds for every handle, so only NPCs are spared.
            if (reference.InWorld() is { } unit and not Npc && unit.getHandle() != keptHandle)
                UnitManager.Instance.disappear(unit.getHandle());
        }
    }

    private static void ClearMonstersAndNpcs(bool leavingMap)
    {
        // The pool and the NPCs belong to the map, so they are kept when the same map goes on
        // after a reconnection.
        if (leavingMap)
            MonsterManager.Instance?.DestroyPool();
        MonsterManager.Instance?.DisappearAllReservedImmediately();
        MonsterManager.Instance?.clear();
        if (leavingMap)
            NpcManager.Instance?.ClearAll();
    }

    private static void ClearServices()
    {
        AreaManager.Instance?.clearAll();
        // Clear leaves the services usable for the next map; DestroySingletons is where they are
        // destroyed.
        Array.ForEach(_services, service => service.Clear());
    }

    private static void StopCamera(bool leavingMap)
    {
        // A change of mode thaws the camera.
        if (leavingMap)
            Rig?.changeMode(Me.CurrentHeroID, CameraMode.None);
        Rig?.disableUpdate();
        Rig?.forceAllStopShake();
    }

    private static void StopSimulation()
    {
        Network.FakeServer.Instance?.stopMonsterSpawnProcess();
        Network.FakeServer.Instance?.reset();
        SoundManager.Instance?.stopAmbient();
    }

    private static void ResetInterface(bool leavingMap)
    {
        if (leavingMap)
            Ui?.Reset();
        Me.QuestContainer?.Reset();
        ChatManager.Instance?.CleanUnitHeadupDisplayManager();
        CameraControlArea.ClearClickAction();
        if (leavingMap)
            ChatManager.Instance?.ResetMap();
    }

    private static void DestroySingletons()
    {
        ProjectileLauncher._destroySingleton();
        CameraAnchor._destroySingleton();
        CameraShakeContainer._destroySingleton();
        CameraFOVZoomContainer._destroySingleton();
        HeroPortraitStudio._destroySingleton();
        UnitManager.Instance?.disappearAll();
        Control?.destroy();
        HeroController._destroySingleton();
        AniMoveDataHolder._destroySingleton();
        Array.ForEach(_services, service => service.Destroy());

        // No frame follows that would destroy the decals queued by the map's teardown.
        DecalManager.Instance?.update(0);
        DecalManager._destroySingleton();
        LipSyncManager._destroySingleton();
    }

    /// <summary>
    /// Does in one go what ResetMap does when the map is left. The managers are declared as
    /// non-null, yet they can be null here because destroy may come before they are made, hence the
    /// conditional calls.
    /// </summary>
    private void _destroyMap()
    {
        ForgetMap();
        ResetSkills();
        ClearEffectsInFlight();
        ClearMonstersAndNpcs(leavingMap: true);
        UnitManager.Instance?.disappearAll();
        ClearServices();
        StopCamera(leavingMap: true);
        StopSimulation();
        ResetInterface(leavingMap: true);
        EscapeManager?.Clear();
        _gamemode?.clear();
        DestroyMapObjects();
        MultipleDamageDisplay.clear();
        ResetPresentation();
        Holdings.Bag?.RemoveCallbackPeriodEnd(_OnPeriodItemTimeEnd);
    }

    private void ForgetMap()
    {
        // Runs while the hero and the map are still set; both are dropped just below.
        Logic.DuelPVP.BreakOff();
        // Clearing LoadCompleted also makes a _HideLoadingUI_Delay that is still pending leave the
        // loading screen up for the next load.
        LoadCompleted = NowPlaying = IsInTown = false;
        _main_hero = HeroRef.Null;
        _portalInfoList.Clear();
        (CurrentMapInfo, CutsceneManager, InTownAreaName) = (null, null, "");
        _light_effector?.reset();
        EnvironmentManager?.Clear();
        Logic.Channel.prepare();

        // A journey or a quest goes on after the load.
        if (AutoPlayManager?.IsBoundToMap == true)
            AutoPlayManager.Clear();
    }

    /// <summary>
    /// The portals are not part of this step; ForgetMap has already cleared them.
    /// </summary>
    private void ForgetPassages()
    {
        _dungeonGateInfoList.Clear();
        _warpInfoList.Clear();
    }

    private void ResetSkills()
    {
        // The main container is kept and only its activations are reset, while the sub containers
        // are dropped from their list.
        _main_skill_property_container?.resetAllActivation();
        _sub_skill_property_container_list.Clear();
    }

    private void ResetPresentation()
    {
        TimeLineContainer.Clear();
        UnitRenderManager?.reset();
    }

    private void DestroyGimmicks()
    {
        getCurrentMapGimmicksGO().DestroyNow();
        // Drops the reference so that getCurrentMapGimmicksGO does not hand out a destroyed
        // object. Without a map root the assignment does nothing.
        MapRoot?.gimmicksGO = null;
    }

    /// <summary>
    /// Clears both references after destroying the objects, so that destroy can follow a finished
    /// ResetMap and find nothing left to remove.
    /// </summary>
    private void DestroyMapObjects()
    {
        MapRoot.OrNull()?.SceneObject.DestroyNow();
        MapCollider.OrNull()?.SceneObject.DestroyNow();
        (MapRoot, MapCollider) = (null, null);
        _goodItemRecommander?.ResetMap();
    }

    /// <summary>
    /// Each manager is destroyed before its reference is dropped. Afterwards these properties hold
    /// null in spite of their declared types, so code that may run after destroy has to test them.
    /// </summary>
    private void DestroyManagers()
    {
        _light_effector?.Destroy();
        DropObjectManager?.Destroy();
        EscapeManager?.Destroy();
        AutoPlayManager?.Destroy();
        TargetUnitManager?.Destroy();
        _worldLinkData?.Destroy();
        _goodItemRecommander?.Destroy();
        SystemMsgDeliverer?.Destroy();

        (_light_effector, _worldLinkData, _goodItemRecommander) = (null, null, null);
        (DropObjectManager, EscapeManager, AutoPlayManager) = (null!, null!, null!);
        (UnitRenderManager, TargetUnitManager, SystemMsgDeliverer) = (null!, null!, null!);
    }
}
