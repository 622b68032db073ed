namespace ZV.UI;

public class SimpleTargetManager : Behaviour
{
    public bool HasTarget(int unitIdx) => NotBuilt.Value<bool>();
}
