using ZV.UI;

namespace ZV;

public sealed partial class World
{
    private bool FrameRuns => _prepared && LoadCompleted && Ref.check(_main_hero);

    public void update(float elapsed_time, float unscaled_elasped_time)
    {
        if (!FrameRuns)
            return;

        UnitManager.Instance.cleanupDisappeared();
        MessageCenter.Instance.update(elapsed_time);
        CameraAnchor.Instance.update(unscaled_elasped_time);
        MonsterManager.Instance.update(elapsed_time);
        HeroController.Instance.update(unscaled_elasped_time);
        DecalManager.Instance.update(elapsed_time);
        DoorManager.Instance.update(elapsed_time);
        UpdateSkillContainers(unscaled_elasped_time);
        ProjectileLauncher.Instance.update(elapsed_time);
        Combo.update(elapsed_time);
        NpcManager.Instance.update(elapsed_time);
        Logic.Combat.ShelterHero();
        UnitManager.Instance.update(elapsed_time);
        GimmickManager.Instance.update(unscaled_elasped_time);
        _gamemode?.update(unscaled_elasped_time);
        if (!AutoReconnEnterZone)
            UpdateAccountContainers(unscaled_elasped_time);

        DropObjectManager?.Update(elapsed_time);
        AutoPlayManager?.update(elapsed_time);
        EnvironmentManager?.update(elapsed_time);
        UnitRenderManager?.update(elapsed_time);
        TargetUnitManager?.update();
        RemoteInfoManager?.update(elapsed_time);
        UpdateControllers(unscaled_elasped_time);
        ContentsVersionController.Instance?.Update();
        BMPopupManager.Instance?.Update();
    }

    public void lateUpdate(float elapsed_time, float unscaled_elasped_time)
    {
        if (!FrameRuns)
            return;

        MessageCenter.Instance.lateUpdate(elapsed_time);
        UnitManager.Instance.lateUpdate(elapsed_time);
        CameraAnchor.Instance.lateUpdate(unscaled_elasped_time);
        MonsterManager.Instance.lateUpdate(elapsed_time);
        TrapManager.Instance.lateUpdate(elapsed_time);
        HeroController.Instance.lateUpdate(unscaled_elasped_time);
        if (_main_ui != null)
            UpdateOverlays(unscaled_elasped_time);

        Holdings.Bag.lateUpdate(unscaled_elasped_time);
        _MoveAudioListener();
        _light_effector?.update(elapsed_time);
        DropObjectManager?.lateUpdate(elapsed_time);
        _refreshLastestHeroPosition();
        ChatManager.Instance?.lateUpdate(elapsed_time);
        Logic.Channel.update(elapsed_time);
        Logic.RefreshUI.mainHeroHP();
        Logic.WorldSync.update(unscaled_elasped_time);
        MultipleDamageDisplay.update(elapsed_time);
    }

    public void fixedUpdate(float elapsed_time, float unscaled_elasped_time)
    {
        if (!FrameRuns)
            return;

        UnitManager.Instance.fixedUpdate(elapsed_time);
        if (_main_ui == null)
            return;

        // A slow frame has several steps, and each is told the whole frame's time.
        Logic.PowerSaveMode.fixedUpdate(Time.Delta);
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
