namespace ZV;

public class HeroController : Singleton<HeroController>
{
    public enum Controller
    {
        None,
        Manual,
        Auto,
    }

    public Controller getMoveController() => NotBuilt.Value<Controller>();
}
