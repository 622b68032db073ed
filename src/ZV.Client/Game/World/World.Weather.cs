/*
 * Gives the map its snow, the one kind of weather handled here. ApplyWeather stops the snow when
 * the map row is missing or of another type; otherwise it has the manager built on first use,
 * centres it on the hero and starts it. _weatherManager stays null until the prefab has loaded, so
 * calls on it are conditional and a failed load only leaves the map without snow.
 */
using static ZParam3.ZParamData_Ziv.MapWeatherType;

namespace ZV;

public sealed partial class World
{
    private const float SnowHeight = 7;

    private WeatherManager? _weatherManager;

    public void EnableWeatherManager(bool enable)
    {
        if (enable)
            ApplyWeather();
        else
            _weatherManager?.SetEnableManager(false);
    }

    public void ApplyWeather()
    {
        if (MapRow is not { WeatherType: (int)MWT_Snow } map)
        {
            _weatherManager?.StopSnow(true);
            return;
        }

        InitWeatherManager(map);
        CenterWeatherOnHero();
        _weatherManager?.SetEnableManager(true);
        _weatherManager?.StartSnow();
    }

    public void InitWeatherManager(Data_Map v_data)
    {
        // Built once and then reused. After a failed load the field is still null, so the next
        // ApplyWeather tries again.
        if (_weatherManager != null)
            return;

        if (ResourceManager.Instance.Load("FX/Prefabs", "SnowFall") is not SceneObject flakes)
        {
            Logger.error("Cant load.. FX/Prefabs/SnowFall");
            return;
        }
        if (flakes.GetComponent<ParticleSystem>() is not { } particles)
        {
            flakes.Destroy();
            return;
        }

        _weatherManager = new SceneObject("WeatherManager", Transform).AddComponent<WeatherManager>();
        var snow = new SceneObject("Snow", _weatherManager.Transform).AddComponent<WeatherSnow>();
        snow.Transform.Position = flakes.Transform.Position = Vector3.Zero;
        flakes.Transform.SetParent(snow.Transform);
        (snow.m_particleHeightOffset, snow.m_particleForwardOffset, snow.m_snowParticle) = (SnowHeight, 0, particles);
        _weatherManager.m_snow = snow;
    }

    private void CenterWeatherOnHero()
    {
        // Without a hero model the previous centre stays in place.
        if (MyHero?.Model.OrNull() is { } model)
            _weatherManager?.m_centerTransform = model.Transform;
    }
}
