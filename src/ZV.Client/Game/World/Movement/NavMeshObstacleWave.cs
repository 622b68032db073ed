namespace ZV;

/// <summary>Keeps the obstacles under it pulsing.</summary>
public sealed class NavMeshObstacleWave : Behaviour
{
    private ObstaclePulse? _pulse;

    protected override void OnCreate() => _pulse = new(GetComponentsInChildren<NavigationObstacle>());

    protected override void OnUpdate() => _pulse?.Update(Time.UnscaledDelta);
}
