namespace ZV;

/// <summary>One still shot of the hero from the front, for a result screen.</summary>
public sealed class CameraOffset_DungeonFinish(CameraAnchor rig) : CameraOffset(rig)
{
    // The free space to look for around the hero: enough for spread arms, or else for the body.
    private static readonly float[] _clearRadii = [0.8f, 0.5f];
    private static readonly float[] _turns = [0, 45, -45, 90, -90, 135, -135, 180];

    private FOCUS_DIRECTION _focusDirection = FOCUS_DIRECTION.NONE;

    /// <summary>Where in the picture the hero stands.</summary>
    public enum FOCUS_DIRECTION
    {
        NONE = -1,
        LEFT,
        CENTER,
    }

    public override void setup(Camera camera, SceneObject offset, CameraValues values)
    {
        base.setup(camera, offset, values);
        _focusDirection = FOCUS_DIRECTION.LEFT;
    }

    public override void update(float elapsed_time) { }

    public void SetFocusingDirection(FOCUS_DIRECTION direction)
    {
        _focusDirection = direction;
        _SetFocusingHeroAtCombatResult();
    }

    public void _SetFocusingHeroAtCombatResult()
    {
        if (_rig.getPreviousMode() == CameraMode.DungeonFinish)
            return;

        CameraAnchor.HideUI();
        CameraAnchor.ShowEnemies(false);
        Control?.disable();
        if (MyHero is not { } hero)
        {
            Logger.error("던전 결과창 카메라 오프셋을 설정 하려고 했는데 MyHero = null 이다");
            return;
        }

        var (distance, pitch) = ShotOf(hero.HeroID);
        var subject = hero.getPosition() + Vector3.Up * Utility.GetLagHeightWithCustomize(new HeroRef(hero));
        FaceOpenGround(hero, subject, distance);
        Transform.SetPose(subject + hero.getDirection() * distance, Quaternion.LookRotation(-hero.getDirection()));
        Transform.Rotate(Vector3.Right * pitch);
        if (_focusDirection == FOCUS_DIRECTION.LEFT)
            Transform.Rotate(Vector3.Up * Config.DungeonResult_CameraRotate_Y);
        _camera.FieldOfView = Config.DungeonResult_CameraFieldOfView;
    }

    private static (float Distance, float Pitch) ShotOf(_ID_Hero heroClass)
    {
        switch (heroClass)
        {
            case _ID_Hero.H_Warrior:
                return (Config.DungeonResult_CameraDist_W, Config.DungeonResult_CameraRotX_W);
            case _ID_Hero.H_Assassin:
                return (Config.DungeonResult_CameraDist_A, Config.DungeonResult_CameraRotX_A);
            case _ID_Hero.H_Mage:
                return (Config.DungeonResult_CameraDist_M, Config.DungeonResult_CameraRotX_M);
            case _ID_Hero.H_Gunslinger:
                return (Config.DungeonResult_CameraDist_G, Config.DungeonResult_CameraRotX_G);
            default:
                Logger.error("던전 결과창 카메라 오프셋을 설정 하려고 했는데 내 히어로의 ID가 {0} 이다", heroClass);
                return (0, 0);
        }
    }

    /// <summary>
    /// Turns the hero, as little as it takes, to where no wall or pillar comes between him and the camera.
    /// </summary>
    private void FaceOpenGround(Hero hero, Vector3 subject, float distance)
    {
        var facing = hero.getDirection();
        foreach (var radius in _clearRadii)
        {
            foreach (var degrees in _turns)
            {
                var view = Turned(facing, degrees);
                if (!IsOpen(subject, view, distance, radius))
                    continue;

                hero.setDirection(view, immediate: true);
                return;
            }
        }
    }

    // A cast misses the collider that it starts inside, such as a stone at the hero's side, so it is made both ways.
    private bool IsOpen(Vector3 subject, Vector3 view, float distance, float radius) =>
        !Collisions.SphereCast(subject, radius, view, out _, distance, COLLISION_LAYERS)
        && !Collisions.SphereCast(subject + view * distance, radius, -view, out _, distance, COLLISION_LAYERS);
}
