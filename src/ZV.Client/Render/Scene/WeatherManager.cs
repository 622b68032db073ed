/*
 * Passes start and stop requests to the snow only while an enable flag is set, and tells the snow
 * which transform to hover over. The snow asks for that centre again on its updates, so a new one
 * takes effect without a restart.
 */
namespace ZV;

/// <summary>Switches the snow that follows the player.</summary>
public sealed class WeatherManager : Behaviour
{
    public WeatherSnow? m_snow;
    public Transform? m_centerTransform;

    private bool m_enable;

    private WeatherSnow? Snow => m_enable ? m_snow.OrNull() : null;

    public void SetEnableManager(bool enable)
    {
        // Must run before m_enable is cleared, because Snow is null from then on and the request
        // would reach nothing.
        if (!enable)
            StopSnow(force: true);
        m_enable = enable;
        SceneObject.SetActive(enable);
    }

    public void StartSnow() => Snow?.ChangeState(WeatherSnow.eState.Enable);

    /// <param name="force">Also removes the flakes that are in the air.</param>
    public void StopSnow(bool force) =>
        Snow?.ChangeState(force ? WeatherSnow.eState.Disable : WeatherSnow.eState.FadeOut);

    public Transform? GetTargetTransform() => m_centerTransform = m_centerTransform.OrNull() ?? Camera.Main?.Transform;

    public void SetCenterTransform(Transform? transform) => m_centerTransform = transform;

    protected override void OnStart() => m_snow?.Init(this);
}
