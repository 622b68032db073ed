namespace ZV;

public class AnalyticsMain : SingletonMB<AnalyticsMain>
{
    public void Init() => NotBuilt.Call();
}
