/*
 * On entry this stops the controller, or the whole of auto-play when the owner or its controller
 * is missing. While it stands, a sub hero without a living target compares its distance from the
 * player's hero at half-second intervals. A new post is only written to StartPos; nothing here
 * walks to it.
 */
namespace ZV.Auto;

/// <summary>Stands. A sub hero also picks a new post when it is too far from the main hero, or too near.</summary>
public sealed class LowState_Idle() : LowState(Type.Idle)
{
    private const float _SubHeroPositionSettingInterval = 0.5f;
    private const float PostDistance = 2;
    private const float CrowdingDistance = 0.75f;

    private Ticker _subHeroPositionSetting_Timer;

    public override void enter(Type prev_state)
    {
        if (Ref.check(_property.Owner) && _property.Controller is { } controller)
        {
            // The player's own run is not auto-play's to stop.
            if (controller.GetMoveController() != HeroController.Controller.Manual)
                controller.stop();
            return;
        }

        Logger.error(Ref.check(_property.Owner) ? " _property.Controller 가 null" : "_property.Owner 가 null");
        StopAutoPlay();
    }

    protected override void Step(Unit owner, float elapsed_time)
    {
        if (
            owner is Hero { SubHero: true }
            && _subHeroPositionSetting_Timer.Ticks(elapsed_time, _SubHeroPositionSettingInterval)
        )
            _updateSubHero(owner);
    }

    private void _updateSubHero(Unit owner)
    {
        if (_property.TargetUnit.Living() is not null || MyHero?.getPosition() is not { } leader)
            return;

        var toLeader = leader - owner.getPosition();
        // At 1.5 from the leader the old post stays; at 0.75 or at 2.1 a new one is picked. If no
        // random point is found, the post lies on the line to the leader, 2 short of it: from 5
        // away, that is 3 ahead.
        if (toLeader.Length() is > PostDistance or <= CrowdingDistance)
            _property.StartPos = Utility.randomCirclePosOnNavi(leader, PostDistance, out var post)
                ? post
                : leader - toLeader.Normalized * PostDistance;
    }
}
