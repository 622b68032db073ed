namespace ZV.UI;

public class WinMap : WindowBase
{
    public enum MapTabType
    {
        DevChangeMap = 3,
    }
}
