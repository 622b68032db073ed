namespace ZV.UI;

public class WigRVROccupyCatapultFire : Widget
{
    public bool IsOpen() => NotBuilt.Value<bool>();
}
