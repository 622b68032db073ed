namespace ZV;

public class AdManager : SingletonMB<AdManager>
{
    public void PlayAd(eAdType adType, Action<eAdResponState>? callback) => NotBuilt.Call();
}
