namespace ZV.UI;

public class DungeonResult : Behaviour
{
    public sealed class Data;

    public enum DisplayType
    {
        Clear,
        Fail,
        Result,
    }
}
