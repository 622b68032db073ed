namespace ZV;

/// <summary>Grows and shrinks obstacles a little in turn, which makes agents near them plan their way again.</summary>
internal sealed class ObstaclePulse(NavigationObstacle[] obstacles)
{
    private const float WAVE_REPEAT_TIME = 2;
    private const float Growth = 0.1f;

    private readonly Vector3[] _sizes = Array.ConvertAll(obstacles, obstacle => obstacle.Size);
    private float _elapsed;
    private bool _grown;

    public void Update(float elapsed_time)
    {
        _elapsed += elapsed_time;
        if (_elapsed <= WAVE_REPEAT_TIME)
            return;

        (_elapsed, _grown) = (0, !_grown);
        for (var i = 0; i < obstacles.Length; i++)
            obstacles[i].Size = _sizes[i] + new Vector3(_grown ? Growth : 0);
    }
}
