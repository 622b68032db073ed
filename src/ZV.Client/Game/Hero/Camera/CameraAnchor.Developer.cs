/*
 * Three aids for looking around, each switched by a toggle and carried out by its own Step method.
 * The free camera and the movie camera write _target_position, which the anchor follows while its
 * target is a position. The turntable adds to _rotate_value, as if the player were dragging.
 * _free_camera_Speed scales both the flight and the turntable.
 */
namespace ZV;

// The free camera, the turntable and the movie camera of the developer screens.
public sealed partial class CameraAnchor
{
    private const float OrbitPerSpeed = 5;

    private bool _right_around;
    private bool _left_around;
    private bool _free_camera;
    private Vector3 _dummy_position;
    private float _free_camera_Speed = 0.2f;
    private SceneObject? movieCameraGO;
    private Camera? _movieCam;

    /// <summary>The height that the movie camera looks at in the lobby.</summary>
    public float movieCamoffsetY { get; set; }

    public bool isFreeCamera() => _free_camera;

    public void setFreeCamera()
    {
        if (_target_hero.InWorld() is not { } hero)
            return;

        // Flight starts at the hero, and leaving it jumps back to the hero. Without a hero in the
        // world the toggle does nothing in either direction.
        _free_camera = !_free_camera;
        _dummy_position = hero.getPosition();
        if (_free_camera)
            setFollowTarget(_dummy_position, true);
        else
            setFollowTarget(_target_hero, true);
    }

    /// <param name="speed">Added to the present speed.</param>
    public void setFreeCameraSpeed(float speed) => _free_camera_Speed += speed;

    public void setDummyPosition(Vector3 position) => (_dummy_position, _free_camera) = (position, true);

    /// <summary>
    /// A second call stops the turn; a call during a turn to the other side reverses it. Both flags
    /// are never set together.
    /// </summary>
    public void setAroundLeft() => (_left_around, _right_around) = (!_left_around, false);

    public void setAroundRight() => (_right_around, _left_around) = (!_right_around, false);

    public bool IsMovieCamera() => movieCameraGO != null;

    public void SetMovieCamera()
    {
        if (IsMovieCamera())
            EndMovie();
        else
            StartMovie();
        // Read after the switch above, so the ordinary camera is on exactly when the movie camera
        // is off.
        CurrentCamera?.Enabled = !IsMovieCamera();
    }

    /// <summary>
    /// Two opposite keys held together give 1 - 1 = 0.
    /// </summary>
    private static float Axis(Key positive, Key negative) =>
        (Input.IsHeld(positive) ? 1 : 0) - (Input.IsHeld(negative) ? 1 : 0);

    private void StartMovie()
    {
        movieCameraGO = new SceneObject("MovieCameraObject");
        movieCameraGO.AddComponent<ClipPlayer>();
        var follower = new SceneObject("follower", movieCameraGO.Transform);
        _movieCam = follower.AddComponent<Camera>();
        follower.AddComponent<TargetY>();
        setFollowTarget(follower.Transform.Position, true);
    }

    private void EndMovie()
    {
        _movieCam?.Enabled = false;
        movieCameraGO.Destroy();
        (movieCameraGO, _movieCam) = (null, null);

        // Cleared first, because setFollowTarget changes nothing when the hero is not in the
        // world; this position is then what remains.
        _target_position = Vector3.Zero;
        if (_mode != CameraMode.Character)
        {
            setFollowTarget(_target_hero, true);
            return;
        }

        setFollowTarget(Vector3.Zero, true);
        setDirection(Vector3.Forward, 0, true);
    }

    private void StepMovieCamera()
    {
        // Needs StartMovie to have run, since _movieCam is null otherwise.
        var follower = _movieCam!.Transform;
        _target_position = follower.Position;
        if (_mode is not (CameraMode.Character or CameraMode.Customzing))
            return;

        // The point looked at lies above the world's origin. LookAt comes before SetPose, so that
        // the offset object takes over the new rotation and not the last one.
        var subject = Vector3.Up * movieCamoffsetY;
        follower.LookAt(subject);
        offsetGO.Transform.SetPose(follower.Position, follower.Rotation);
        CurrentCamera?.Transform.Position = follower.Position;
    }

    private void StepFreeCamera()
    {
        // Flattened, so that W and S stay level however steeply the camera looks down; only Q and
        // E change the height. The speed is a distance per call: at 0.2, W moves the point by 0.2.
        var forward = getDirection().Flat.Normalized;
        var left = Vector3.Cross(forward, Vector3.Up);
        _dummy_position +=
            (forward * Axis(Key.W, Key.S) + left * Axis(Key.A, Key.D) + Vector3.Up * Axis(Key.Q, Key.E))
            * _free_camera_Speed;
        _target_position = _dummy_position;
    }

    private void StepOrbit()
    {
        if (!_right_around && !_left_around)
            return;

        // At the initial speed this adds 5 * 0.2 = 1 per call, on top of any drag already stored.
        _rotate_value.X += (_right_around ? -OrbitPerSpeed : OrbitPerSpeed) * _free_camera_Speed;
        offsetRotate();
    }
}
