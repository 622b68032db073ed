namespace ZV;

public class CooltimeManager : Singleton<CooltimeManager>
{
    public void update(float elapsed_time) => NotBuilt.Call();

    public void ClearAllCooltime() => NotBuilt.Call();
}
