namespace ZV.GameMode;

public class Arena : Base
{
    public bool hasCrown() => NotBuilt.Value<bool>();
}
