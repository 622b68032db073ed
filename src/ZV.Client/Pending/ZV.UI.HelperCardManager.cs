/*
 * Creates, finds, selects and deletes helper cards, with Init receiving the quest grid. Creation
 * and deletion both take a gridReposition flag.
 */
namespace ZV.UI;

public sealed class HelperCardManager
{
    public HelperCard_Quest? GetSelectedHelperCardQuest() => NotBuilt.Value<HelperCard_Quest?>();

    public void UnselectHelperCardQuest() => NotBuilt.Call();

    public HelperCard_Quest? FindQuestHelperCard(SimpleQuestInfo info) => NotBuilt.Value<HelperCard_Quest?>();

    public void Init(Grid questGrid) => NotBuilt.Call();

    public void Clear() => NotBuilt.Call();

    public Action? healperCardDelayTouchCallback { get; set; }

    /// <summary>
    /// A null result is replaced with a new empty list, so callers can loop over it without a null
    /// check.
    /// </summary>
    public List<T> GetAllHelperCardList<T>() => NotBuilt.Value<List<T>>() ?? [];

    public enum HelperAttachLine
    {
        Top,
    }

    public bool touch_delay { get; set; }

    /// <summary>
    /// T must derive from HelperCard, and the result may still be null.
    /// </summary>
    public T? CreateHelperCard<T>(HelperCard.Type cardType, HelperAttachLine attachLine, bool gridReposition)
        where T : HelperCard => NotBuilt.Value<T?>();

    public void DeleteHelperCard(HelperCard card, bool gridReposition) => NotBuilt.Call();
}
