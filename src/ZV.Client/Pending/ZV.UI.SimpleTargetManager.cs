namespace ZV.UI;

public class SimpleTargetManager : Behaviour
{
    public bool HasTarget(int unitIdx) => NotBuilt.Value<bool>();

    public void lateUpdate(float elapsed_time) => NotBuilt.Call();
}
