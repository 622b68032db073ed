namespace ZV.Network.Synchronizer;

/// <summary>Carries a unit in a straight line to where the server started its skill.</summary>
internal sealed class SkillSlide(float duration)
{
    public const float SKILL_DASH_TIME = 0.3f;

    private Vector3 _from;
    private Vector3 _to;
    private float _elapsed;

    public bool IsRunning { get; private set; }
    public Vector3 Position { get; private set; }

    /// <summary>A slide that replaces a running one ends when that would have.</summary>
    public void Start(Vector3 from, Vector3 to) => (_from, _to, Position, IsRunning) = (from, to, from, true);

    public void Interrupt() => IsRunning = false;

    public void Reset() => (IsRunning, _elapsed) = (false, 0);

    /// <returns>The way covered in this step.</returns>
    public Vector3 Advance(float elapsed_time)
    {
        var last = Position;
        _elapsed += elapsed_time;
        Position = Vector3.LerpClamped(_from, _to, _elapsed / duration);
        if (_elapsed >= duration)
            Reset();
        return Position - last;
    }
}
