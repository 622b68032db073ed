namespace ZV.Event;

/// <summary>
/// Puts the camera behind the hero, in the mode that the player chose last, whichever the script names.
/// </summary>
public sealed class Action_ChangeCameraMode : Action
{
    protected override void _Execute(Message? message)
    {
        if (Rig is not { } rig || MyHero is not { } hero)
            return;

        var keepsView = Here?.AutoReconnEnterZone == true;
        var mode = rig.getLastCameraMode();
        if (!keepsView)
            rig.changeMode(Me.CurrentHeroID, mode);
        rig.setFollowTarget(MyHeroRef, true);
        rig.setDofHeroFocus(hero);
        if (!keepsView)
            Aim(rig, mode, hero.getDirection());
        rig.enableUpdate();
    }

    private static void Aim(CameraAnchor rig, CameraMode mode, Vector3 facing)
    {
        if (rig.IsFirstCamera())
            rig.setDirection(-facing, 0, true, 0);
        else if (rig.getPreviousMode() != CameraMode.None)
            rig.SyncOffsetPrevMode(Me.CurrentHeroID, mode);
        else
            rig.setDirection(facing, 0, true, 0);
    }
}
