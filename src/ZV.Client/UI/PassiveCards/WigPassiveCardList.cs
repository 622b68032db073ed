/*
 * Shows the passive cards in a grid of places, each holding a front face and the other faces with
 * the same card order. Setup builds the places from the card table, and RefreshUI then hands each
 * place the player's cards for it. Show runs when the board starts, is enabled or its window has
 * opened, and fills the places only once the hero's level is high enough. The Open methods open a
 * view before filling it, and the FX methods go through Play to the cell that shows the face.
 */
namespace ZV.UI;

/// <summary>The board of two-faced passive cards, and the views that its buttons open.</summary>
public sealed class WigPassiveCardList : Widget
{
    private UIReuseGrid _reuseGrid = null!;
    private WigPassiveCardActivateUI _wigPassiveCardActivateUI = null!;
    private WigPassiveCardResetUI _wigPassiveCardResetUI = null!;
    private WigPassiveCardEnchantUI _wigPassiveCardEnchantUI = null!;
    private WigPassiveCardEnchantResultUI _wigPassiveCardEnchantResultUI = null!;
    private SceneObject _objOpenLevel = null!;
    private Label _labelOpenLevel = null!;

    private IEnumerable<PassiveCardItemCellData> Places =>
        _reuseGrid.GetAllCellData().OfType<PassiveCardItemCellData>();

    public void Setup()
    {
        // Splits the faces into fronts under true and the rest under false. A lookup gives an
        // empty sequence for a key it lacks, so a table without backs still yields places.
        var faces = CardRows.Faces.ToLookup(row => row.CardDirection == CardRows.Front);
        // A place's Order is its position plus one, while RefreshUI matches cards to it by
        // CardOrder. The front rows therefore have to come in card order 1, 2, 3 without gaps, or
        // cards would land in the wrong place.
        _reuseGrid.SetItems(
            faces[true]
                .Select(
                    (front, index) =>
                        new PassiveCardItemCellData
                        {
                            Order = index + 1,
                            PassiveCardInfoList =
                            [
                                front,
                                .. faces[false].Where(row => row.CardOrder == front.CardOrder),
                            ],
                        }
                )
        );
    }

    public void Clear() => _reuseGrid.SetItems([]);

    /// <summary>
    /// Keeps the list in Me as well, because Show draws from there the next time the board is
    /// enabled.
    /// </summary>
    public void RefreshUI(List<Shared.PassiveCard> passiveCardList)
    {
        Me.PassiveCardList = passiveCardList;
        foreach (var place in Places)
            place.PassiveCardDataList = passiveCardList.FindAll(card => card.CardOrder == place.Order);
        _reuseGrid.UpdateAllCellData(true);
    }

    public void OpenPassiveCardActivateUI(int cardOrder, int cardDirection) =>
        Shown(_wigPassiveCardActivateUI).SetCostInfo(cardOrder, cardDirection);

    public void OpenPassiveCardEnchantUI(int cardOrder, int cardDirection, int level) =>
        Shown(_wigPassiveCardEnchantUI).SetData(level, cardOrder, cardDirection);

    public void OpenPassiveCardResetUI(int cardOrder, int cardDirection, int level) =>
        Shown(_wigPassiveCardResetUI).Setup(cardOrder, cardDirection, level);

    /// <summary>
    /// The face's table row gives the enchant group for the results; without a row the group is 0.
    /// </summary>
    public void OpenPassiveCardEnchantResultUI(
        int cardOrder,
        int cardDirection,
        int level,
        List<Shared.IntPair> resultList
    ) =>
        Shown(_wigPassiveCardEnchantResultUI)
            .SetResult(resultList, level, CardRows.Face(cardOrder, cardDirection)?.EnchantGroup ?? 0);

    /// <summary>
    /// The callback is passed twice: the cell gets it along with the effect, and Play invokes it
    /// itself when no cell shows the face.
    /// </summary>
    public void ShowPassiveCardActivateFX(int cardOrder, int cardDirection, Action? callback) =>
        Play(cardOrder, cardDirection, callback, cell => cell.ShowPassiveCardActivateFX(callback));

    public void ShowPassiveCardEnchantFX(int cardOrder, int cardDirection, bool multiple, Action? callback) =>
        Play(cardOrder, cardDirection, callback, cell => cell.ShowPassiveCardEnchantFX(multiple, callback));

    public void ShowPassiveCardResetFX(int cardOrder, int cardDirection, Action? callback) =>
        Play(cardOrder, cardDirection, callback, cell => cell.ShowPassiveCardResetFX(callback));

    // The faces take their depths from the window, which has its own only once it is open.
    public override void OnOpenWindowDone() =>
        CoroutineDelegate.Instance.LateUpdateCallback(() => this.OrNull()?.Show());

    /// <summary>
    /// Setup has to run before Show, which fills nothing while the grid has no places.
    /// </summary>
    protected override void OnStart()
    {
        base.OnStart();
        Setup();
        Show();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Show();
    }

    /// <summary>
    /// Opening comes before filling because the reset view may close itself while it is being
    /// filled, and a later Open would undo that.
    /// </summary>
    private static T Shown<T>(T view)
        where T : PassiveCardView
    {
        view.Open();
        return view;
    }

    private void Show()
    {
        var openLevel = Constant(_ID_ShareConstant.PASSIVE_CARD_OPEN_LEVEL);
        // The opening level itself is enough: with an opening level of 30, a hero at 29 is locked
        // out and one at 30 is not.
        var locked = MyHeroData.Level < openLevel;
        _objOpenLevel.SetActive(locked);
        _labelOpenLevel.Text = T_WINDOW_SKILL_PASSIVECARD_LOCK.Text(openLevel);
        // The grid has no places before Setup or after Clear, and then there is nothing to fill.
        if (!locked && Places.Any())
            RefreshUI(Me.PassiveCardList);
    }

    /// <summary>Where no cell shows the face there is nothing to wait for.</summary>
    private void Play(int order, int direction, Action? callback, Action<PassiveCardItem> effect)
    {
        // Searches the grid's cells, not its data. The callback can hold the caller's next step,
        // such as sending a request, so it has to run even when no cell is found.
        if (
            _reuseGrid.CellListData.OfType<PassiveCardItem>().FirstOrDefault(cell => cell.Shows(order, direction)) is
            { } cell
        )
            effect(cell);
        else
            callback?.Invoke();
    }
}
