namespace ZV.UI;

public class HelperCard : Behaviour
{
    /// <summary>
    /// The values are single bits, so they can be combined without overlap: Quest | Achievement is
    /// 3.
    /// </summary>
    public enum Type
    {
        Quest = 1,
        Achievement = 2,
        Event = 64,
        EventQuest = 128,
    }
}
