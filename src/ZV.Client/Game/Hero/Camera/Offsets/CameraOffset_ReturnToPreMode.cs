namespace ZV;

/// <summary>Glides back to a stored view, and then hands over to the mode that it belongs to.</summary>
public sealed class CameraOffset_ReturnToPreMode(CameraAnchor rig) : CameraOffset(rig)
{
    private Vector3 _start_position;
    private Vector3 _return_position;
    private Vector3 _start_ViewPoint;
    private Vector3 _return_ViewPoint;
    private CameraMode _prevCamMode;
    private float _elapsedTime;
    private float RETURN_TIME = 0.75f;

    public void ReadyToReturn(Vector3 destPos, Vector3 destViewPoint, float camReturnTime, CameraMode prevMode)
    {
        (_start_position, _start_ViewPoint) = (Transform.Position, Transform.Position + Transform.Forward);
        (_return_position, _return_ViewPoint) = (destPos, destViewPoint);
        (_prevCamMode, _elapsedTime, RETURN_TIME) = (prevMode, 0, camReturnTime);
    }

    public override void setDirection(Vector3 direction, float speed, bool immediately) { }

    public override void update(float elapsed_time)
    {
        _elapsedTime += elapsed_time;
        var progress = _elapsedTime >= RETURN_TIME ? 1 : _elapsedTime / RETURN_TIME;
        Transform.Position = Vector3.Lerp(_start_position, _return_position, progress);
        Transform.LookAt(Vector3.Lerp(_start_ViewPoint, _return_ViewPoint, progress));
        if (progress < 1 || MyHero is not { } hero || _rig.GetCameraValues(hero.HeroID, _prevCamMode) is not { } values)
            return;

        values.TargetToDist = _target_to_dist;
        _rig.changeMode(hero.HeroID, _prevCamMode);
        _rig.setDirection(hero.getDirection(), values.RotateSpeedY, true);
        _rig.GetCameraOffset<CameraOffset>()?.SetTargetToDist(_target_to_dist);
    }
}
