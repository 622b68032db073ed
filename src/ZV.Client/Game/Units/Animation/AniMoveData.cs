namespace ZV;

/// <summary>How far an action carries a unit forward, authored as a clip that moves a dummy.</summary>
public sealed class AniMoveData : Component
{
    private const string ClipName = "Take 001";

    public SceneObject moveObject = null!;

    private Vector3 _relative;
    private bool _finished;
    private Vector3 _init_pos;

    [Runtime]
    private ClipPlayer _animation = null!;
    private ClipState _aniState = null!;

    /// <summary>Seconds.</summary>
    public float Length => _aniState.Length;

    public void start(float speed, Vector3 direction)
    {
        Rewind();
        _aniState.Speed = speed;
        _finished = false;
    }

    public void reset()
    {
        Rewind();
        _relative = Vector3.Zero;
        _finished = true;
    }

    /// <summary>A move has no direction of its own: each sample is turned as its caller asks.</summary>
    public void setDirection(Vector3 direction) { }

    public bool isFinished() => _finished || _aniState.Time >= Length;

    public Vector3 getRelative() => _relative;

    /// <summary>The forward displacement over a stretch of the clip, turned to face <paramref name="dir"/>.</summary>
    public Vector3 CalcRelative(float preAniTime, float deltaAniTime, Vector3 dir)
    {
        _aniState.Weight = 1;
        _aniState.Enabled = true;
        var from = ForwardAt(preAniTime);
        _relative = Vector3.Forward * (ForwardAt(preAniTime + deltaAniTime) - from);
        _aniState.Enabled = false;
        return Quaternion.LookRotation(dir) * _relative;
    }

    protected override void OnCreate()
    {
        _init_pos = moveObject.Transform.LocalPosition;
        _animation = SceneObject.GetComponent<ClipPlayer>()!;
        _aniState = _animation[ClipName]!;
    }

    private float ForwardAt(float time)
    {
        _aniState.Time = Math.Min(time, Length);
        _animation.Sample();
        return moveObject.Transform.Position.Z;
    }

    private void Rewind()
    {
        _aniState.Time = 0;
        moveObject.Transform.LocalPosition = _init_pos;
    }
}
