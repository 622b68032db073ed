namespace ZV.Auto;

public class Object
{
    public void Enable() => NotBuilt.Call();
}
