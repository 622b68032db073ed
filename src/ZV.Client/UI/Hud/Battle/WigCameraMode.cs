/*
 * Steps the camera through its modes on a tap and names the current one. OnCreate binds the button
 * to StepMode, which picks the next mode, applies it through Change and stores the result in the
 * preferences. Boss view and the return from it bypass StepMode: they change the mode directly,
 * hide or show the button and store nothing. Setting the label also uses the handler made in
 * OnCreate, so it can't come earlier.
 */
namespace ZV.UI;

/// <summary>The button that steps through the camera's modes.</summary>
public sealed class WigCameraMode : Widget
{
    private SceneObject ChangeCameraModeButton = null!;
    private Label labelCameraMode = null!;

    [Runtime]
    private ButtonHandler _changeCameraModeButtonHandler = null!;

    public void SetCameraModeLabel()
    {
        if (Rig is { } rig)
            SetCameraModeLabel(rig.getCurrentMode());
    }

    public void SetCameraModeLabel(CameraMode cameraMode)
    {
        // FixedTarget keeps the text of the mode before it and makes the button unusable; a mode
        // not listed here blanks the text.
        labelCameraMode.Text = cameraMode switch
        {
            CameraMode.Field => T_HUD_CAMERA_FIELD.Text(),
            CameraMode.Deathmatch => T_HUD_CAMERA_DEATHMATCH.Text(),
            CameraMode.Manual => T_HUD_CAMERA_MANUAL.Text(),
            CameraMode.QuarterView => T_HUD_CAMERA_QUARTER.Text(),
            CameraMode.FixedTarget => labelCameraMode.Text,
            _ => "",
        };
        _changeCameraModeButtonHandler.SetUsable(cameraMode != CameraMode.FixedTarget);
    }

    public void ChangeCameraBossView()
    {
        Change(CameraMode.FixedTarget);
        ChangeCameraModeButton.SetActive(false);
    }

    public void ChangeCameraPrevView()
    {
        Change(CameraAnchor.Instance.getLastCameraMode());
        ChangeCameraModeButton.SetActive(true);
        SetCameraModeLabel();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _changeCameraModeButtonHandler = ChangeCameraModeButton.OnTap(StepMode);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Transform.LocalPosition = ModeType switch
        {
            GameMode.Type.Field
            or GameMode.Type.Dungeon_Elite
            or GameMode.Type.Dungeon_Single
            or GameMode.Type.Dungeon_Guild
            or GameMode.Type.GuildTerritory
            or GameMode.Type.MultiRaid
            or GameMode.Type.OutLawField => new(480, 204, 0),
            GameMode.Type.RVROccupyTutorial or GameMode.Type.RVROccupy or GameMode.Type.HeadBattle => new(345, 204, 0),
            GameMode.Type.PVP_Multi => new(615, 215, 0),
            _ => new(610, 210, 0),
        };
        SetCameraModeLabel();
    }

    private static void Change(CameraMode mode)
    {
        CameraAnchor.Instance.changeMode(Me.CurrentHeroID, mode);
        CameraAnchor.Instance.SyncOffsetPrevMode(Me.CurrentHeroID, mode);
    }

    private static void StepMode()
    {
        if (Rig is not { } rig || rig.IsCameraRestore())
            return;
        // Leaving the first camera works even in a cutscene, because that check comes only
        // afterwards. This way out stores no preference.
        if (rig.IsFirstCamera())
        {
            rig.RestoreFieldCamera();
            return;
        }
        if (InCutscene)
            return;

        // Outside PVP the cycle is Field, Manual, QuarterView, Field, and any other mode also
        // leads to Field. In PVP a tap counts only when the match is both ready and started.
        if (Mode<GameMode.PVP>() is not { } match)
        {
            Change(
                rig.getCurrentMode() switch
                {
                    CameraMode.Field => CameraMode.Manual,
                    CameraMode.Manual => CameraMode.QuarterView,
                    _ => CameraMode.Field,
                }
            );
            // Asked of the rig after the change, so the mode in force is stored, not the one
            // requested.
            Preferences.SetInt(Constants.LAST_CAMERA_MODE, (int)rig.getCurrentMode());
        }
        else if (match is { IsReadyGame: true, IsStartGame: true })
        {
            StepDeathMatchMode(rig, match);
            Preferences.SetInt(Constants.LAST_DEATHMATCH_CAMERA_MODE, (int)rig.getCurrentMode());
        }
    }

    private static void StepDeathMatchMode(CameraAnchor rig, GameMode.PVP match)
    {
        // The cycle here is Deathmatch, Manual, Field. Field, or a mode outside the cycle, leads
        // to Deathmatch, where the enemy is set as the target before the camera's updates are
        // enabled.
        if (rig.getCurrentMode() is not (CameraMode.Manual or CameraMode.Deathmatch))
        {
            Change(CameraMode.Deathmatch);
            rig.SetDeathmatchTarget(match.GetEnemyHero());
            rig.SetDeathmatchBattle(true);
            rig.EnableDeathmatchCameraUpdate();
            return;
        }

        // Read before Change, because the rig's current mode may differ afterwards.
        var toManual = rig.getCurrentMode() == CameraMode.Deathmatch;
        Change(toManual ? CameraMode.Manual : CameraMode.Field);
        if (MyHero is not { } hero)
            return;

        // Both modes follow the player's own hero again instead of the enemy; only Manual is also
        // turned to the hero's direction.
        rig.setFollowTarget(MyHeroRef, true);
        if (toManual)
            rig.setDirection(hero.getDirection(), 0, true, 0);
    }
}
