namespace ZV;

public class World : SingletonMB<World>
{
    public HeroRef _main_hero => NotBuilt.Value<HeroRef>();
    public EnvironmentManager? EnvironmentManager => NotBuilt.Value<EnvironmentManager?>();
    public ChangeMapInfo? CurrentMapInfo => NotBuilt.Value<ChangeMapInfo?>();
    public MapRoot? MapRoot => NotBuilt.Value<MapRoot?>();
    public UnitRenderManager? UnitRenderManager => NotBuilt.Value<UnitRenderManager?>();

    public bool IsPlayingCutscene() => NotBuilt.Value<bool>();

    public void ReqLeaveZone(Action? callback, Action? reqFailCallback) => NotBuilt.Call();

    public void destroy() => NotBuilt.Call();
}
