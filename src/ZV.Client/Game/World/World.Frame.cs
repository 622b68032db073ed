using ZV.UI;

namespace ZV;

public sealed partial class World
{
    private bool FrameRuns => _prepared && LoadCompleted && Ref.check(_main_hero);

    public void update(float elapsed_time, float unscaled_elasped_time)
    {
        if (!FrameRuns)
            return;

        var (scaled, unscaled) = (elapsed_time, unscaled_elasped_time);
        UnitManager.Instance.cleanupDisappeared();
        MessageCenter.Instance.update(scaled);
        CameraAnchor.Instance.update(unscaled);
        MonsterManager.Instance.update(scaled);
        HeroController.Instance.update(unscaled);
        DecalManager.Instance.update(scaled);
        DoorManager.Instance.update(scaled);
        UpdateSkillContainers(unscaled);
        ProjectileLauncher.Instance.update(scaled);
        Combo.update(scaled);
        NpcManager.Instance.update(scaled);
        Logic.Combat.ShelterHero();
        UnitManager.Instance.update(scaled);
        GimmickManager.Instance.update(unscaled);
        _gamemode?.update(unscaled);
        if (!AutoReconnEnterZone)
            UpdateAccountContainers(unscaled);

        DropObjectManager?.Update(scaled);
        AutoPlayManager?.update(scaled);
        EnvironmentManager?.update(scaled);
        UnitRenderManager?.update(scaled);
        TargetUnitManager?.update();
        RemoteInfoManager?.update(scaled);
        UpdateControllers(unscaled);
        ContentsVersionController.Instance?.Update();
        BMPopupManager.Instance?.Update();
    }

    public void lateUpdate(float elapsed_time, float unscaled_elasped_time)
    {
        if (!FrameRuns)
            return;

        var (scaled, unscaled) = (elapsed_time, unscaled_elasped_time);
        MessageCenter.Instance.lateUpdate(scaled);
        UnitManager.Instance.lateUpdate(scaled);
        CameraAnchor.Instance.lateUpdate(unscaled);
        MonsterManager.Instance.lateUpdate(scaled);
        TrapManager.Instance.lateUpdate(scaled);
        HeroController.Instance.lateUpdate(unscaled);
        if (_main_ui != null)
            UpdateOverlays(unscaled);

        Holdings.Bag.lateUpdate(unscaled);
        _MoveAudioListener();
        _light_effector?.update(scaled);
        DropObjectManager?.lateUpdate(scaled);
        _refreshLastestHeroPosition();
        ChatManager.Instance?.lateUpdate(scaled);
        Logic.Channel.update(scaled);
        Logic.RefreshUI.mainHeroHP();
        Logic.WorldSync.update(unscaled);
        MultipleDamageDisplay.update(scaled);
    }

    public void fixedUpdate(float elapsed_time, float unscaled_elasped_time)
    {
        if (!FrameRuns)
            return;

        UnitManager.Instance.fixedUpdate(elapsed_time);
        if (_main_ui == null)
            return;

        Logic.PowerSaveMode.fixedUpdate(unscaled_elasped_time);
        Logic.RefreshUI.fixedUpdate(unscaled_elasped_time);
    }

    private static void UpdateAccountContainers(float unscaled)
    {
        Me.PartyDataContainer.update(unscaled);
        Me.EventContainer.Update(unscaled);
        Me.RankContainer.update(unscaled);
        Me.FairyContainer.update(unscaled);
    }

    private static void UpdateControllers(float unscaled)
    {
        Logic.Friend.Update(unscaled);
        Logic.Mail.Update(unscaled);
        Logic.Guild.Update(unscaled);
        Logic.Shop.Update(unscaled);
        Logic.Costume.Update(unscaled);
        Logic.Agent.Update(unscaled);
        Logic.ActiveSkill.Update(unscaled);
        Logic.Targeting.Update(unscaled);
        Logic.TargetAutoDisplay.Update(unscaled);
        Logic.DuelPVP.Update(unscaled);
    }

    private static void UpdateOverlays(float unscaled)
    {
        var manager = Manager.Instance;
        UnitTagManager.Instance?.lateUpdate(unscaled);
        TalkBoxManager.Instance?.lateUpdate(unscaled);
        manager.UnitLabelManager?.lateUpdate(unscaled);
        manager.QuestMarkManager?.lateUpdate(unscaled);
        manager.AlarmPopupManager?.update(unscaled);
        manager.AlaramPopupTimeCheckManager?.update(unscaled);
        manager.UnitNameTagIconManager?.lateUpdate(unscaled);
        manager.SimpleTargetManager?.lateUpdate(unscaled);
    }

    private void UpdateSkillContainers(float unscaled)
    {
        _main_skill_property_container?.update(unscaled);
        foreach (var container in _sub_skill_property_container_list)
            container.update(unscaled);
    }

    private void _MoveAudioListener()
    {
        if (MyHero is not { } hero || CameraAnchor.Instance.CurrentCamera.OrNull() is not { } camera)
            return;

        var mount =
            hero.GetRideMode() == UnitState.RideMode.flying ? hero.GetTransportObject()?.GetRideGameObject() : null;
        var heard = mount.OrNull()?.Transform.Position ?? hero.getPosition();
        var towardsCamera = (camera.Transform.Position - heard).Normalized;
        SoundManager.Instance?.setListenerPos(
            heard + Constants.AUTIO_LISTENER_DIST_TO_HERO * towardsCamera,
            -towardsCamera
        );
    }

    private void _refreshLastestHeroPosition()
    {
        if (MapType == MapType.Field && MyHero is { } hero)
            (LastestHeroPosition, LastestHeroDirection) = (hero.getPosition(), hero.getDirection());
    }
}
