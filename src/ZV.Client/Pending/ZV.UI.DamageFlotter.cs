namespace ZV.UI;

public class DamageFlotter : Behaviour
{
    public bool EnabledFlot { get; set; }

    public void destroyAll() => NotBuilt.Call();
}
