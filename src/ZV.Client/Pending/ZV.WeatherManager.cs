/*
 * Stores the snow effect and a centre transform, both null until assigned, and sends snow control
 * to NotBuilt.
 */
namespace ZV;

public class WeatherManager : Behaviour
{
    public WeatherSnow? m_snow { get; set; }

    public Transform? m_centerTransform { get; set; }

    public void SetEnableManager(bool enable) => NotBuilt.Call();

    public void StartSnow() => NotBuilt.Call();

    public void StopSnow(bool force) => NotBuilt.Call();
}
