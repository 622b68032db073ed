/*
 * Keeps the stack of helper cards: it loads a card's prefab by type, hangs it in the quest grid
 * and holds it in one list until it is deleted. Init has to come first, since new cards are added
 * to the grid it stores. Creating and deleting end in _GridReposition; a caller that makes several
 * changes can pass false and call it once at the end. The selected quest card and the waiting tap
 * are held here too, for HelperCard_Quest to use.
 */
namespace ZV.UI;

/// <summary>Makes, finds and deletes the helper cards. What they say is up to the game's logic.</summary>
public sealed class HelperCardManager
{
    public bool touch_delay;

    private readonly List<HelperCard> _createdHelperCardList = [];
    private int _index;
    private Grid _questGrid = null!;
    private HelperCard_Quest? _selected_helpercard_quest;

    /// <summary>The last tap on a quest card that came too soon after another.</summary>
    public Action? healperCardDelayTouchCallback { get; set; }

    public enum HelperAttachLine
    {
        Top,
        Bottom,
    }

    /// <summary>
    /// Null while there is no grid or no WigMainHelper above it; folding and repositioning then do
    /// nothing.
    /// </summary>
    private WigMainHelper? Panel => _questGrid.OrNull()?.GetComponentInParent<WigMainHelper>();

    public void Init(Grid questGrid) => (_questGrid, touch_delay) = (questGrid, false);

    /// <summary>Null for a type that has no card.</summary>
    public T? CreateHelperCard<T>(
        HelperCard.Type cardType,
        HelperAttachLine attachLine = HelperAttachLine.Top,
        bool gridReposition = true
    )
        where T : HelperCard
    {
        if (
            LayoutOf(cardType) is not var (layout, name)
            || ResourceManager.Instance.Load<HelperCard>(
                $"{Manager.UIPrefabPath}/Component/UIPrefab_HelperCard_{layout}",
                true
            )
                is not { } card
        )
            return null;
        // A question has to be seen to be answered, so a folded panel is opened first.
        if (card is HelperCard_AskIntention && WigMainHelper.IsFolded)
            Panel?.SetQuestScrollFoldSpread(false);

        (card.Name, card.CardType, card.Id) = (name, cardType, ++_index);
        _questGrid.SceneObject.AddChild(card.SceneObject);
        if (attachLine == HelperAttachLine.Top)
            card.Transform.SiblingIndex = 0;
        _createdHelperCardList.Add(card);
        if (gridReposition)
            _GridReposition();
        // Quest cards start these themselves in HelperInfoUpdate, and event cards slide in their
        // banner in SetCardInfo.
        if (cardType is not (HelperCard.Type.Quest or HelperCard.Type.Event))
        {
            card.PlayIntroAnimation();
            card.ShowStartFX();
        }
        return card as T;
    }

    /// <summary>
    /// Matches the exact class, not subclasses, and returns a new list, so callers may delete cards
    /// while walking through it.
    /// </summary>
    public List<T> GetAllHelperCardList<T>()
        where T : HelperCard => [.. _createdHelperCardList.Where(card => card.GetType() == typeof(T)).Cast<T>()];

    public HelperCard? GetHelperCard_AtFirst(HelperCard.Type type) =>
        _createdHelperCardList.Find(card => card.CardType == type);

    public HelperCard_Quest? FindQuestHelperCard(SimpleQuestInfo? info) =>
        GetAllHelperCardList<HelperCard_Quest>().Find(card => card.GetSimpleInfo()?.IsSame(info) == true);

    public void DeleteHelperCard(HelperCard? card, bool gridReposition = true)
    {
        _createdHelperCardList.Remove(card!);
        if (card == null)
            return;

        // Taken out of the grid first, so the layout below no longer counts it even if it is
        // destroyed later.
        card.Transform.SetParent(null);
        card.SceneObject.Destroy();
        if (gridReposition)
            _GridReposition();
    }

    /// <summary>
    /// Walks over a copy, because DeleteHelperCard changes the list.
    /// </summary>
    public void Clear() => Array.ForEach([.. _createdHelperCardList], card => DeleteHelperCard(card));

    public void SelectHelperCardQuest(HelperCard_Quest card) => _selected_helpercard_quest = card;

    public void UnselectHelperCardQuest() => _selected_helpercard_quest = null;

    public HelperCard_Quest? GetSelectedHelperCardQuest() => _selected_helpercard_quest.OrNull();

    public void _GridReposition() => Panel?.Reposition(true);

    // The grid sorts the cards by these names.
    private static (string Layout, string Name)? LayoutOf(HelperCard.Type type) =>
        type switch
        {
            HelperCard.Type.Event => ("Event", "ItemA"),
            HelperCard.Type.PartyNoticeInvite
            or HelperCard.Type.PartyNoticeJoin
            or HelperCard.Type.EliteDungeonJoinAsk => ("AskIntention", "ItemB"),
            HelperCard.Type.Achievement => ("Achievement", "ItemD"),
            HelperCard.Type.Quest => ("Quest", "ItemE"),
            HelperCard.Type.EventQuest => ("EventQuest", "ItemE"),
            _ => null,
        };
}
