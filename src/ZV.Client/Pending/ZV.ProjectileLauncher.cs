namespace ZV;

public class ProjectileLauncher : Singleton<ProjectileLauncher>
{
    public void update(float elapsed_time) => NotBuilt.Call();

    public void clear() => NotBuilt.Call();
}
