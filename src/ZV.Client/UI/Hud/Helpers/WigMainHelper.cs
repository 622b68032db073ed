/*
 * Lays out the helper cards in a scroll view and slides them in or out, keeping the choice in the
 * preferences. OnCreate records the spread positions and sets the card order, and OnStart then
 * applies the stored state against those positions, so the recording has to come first. The switch
 * button flips the state through SetQuestScrollFoldSpread. A layout asked for while the panel is
 * inactive waits for OnEnable.
 */
namespace ZV.UI;

/// <summary>The panel of helper cards, which can be folded out of the screen.</summary>
public sealed class WigMainHelper : Widget
{
    private const string FOLD = "fold";
    private const string SPREAD = "spread";
    private const float FoldedScrollShift = 540;
    private const float FoldedBlockShift = 40;

    // The letters in the cards' names: questions, quests with the main one first, feats, and the banner.
    private const string Ranks = "BEDA";

    private Grid _helperGrid = null!;
    private ScrollView _questScroll = null!;
    private SceneObject _switchBtn = null!;
    private SceneObject _achieveIcon = null!;
    private Transform _sideBlock = null!;
    private Transform _sideMark = null!;

    // The scroll view's holder, since the view moves itself to scroll.
    private Transform _drawer = null!;
    private Vector3 _quest_scroll_spread_pos;
    private Vector3 _sideBlock_pos;
    private Action? _reservedReposition;

    /// <summary>
    /// A stored value other than "fold" counts as spread.
    /// </summary>
    public static bool IsFolded => Preferences.GetString(Constants.WIG_MAIN_HELPER_FOLDING_STATE) == FOLD;

    public Grid HelperGrid => _helperGrid;

    public SceneObject AchieveIcon => _achieveIcon;

    private HelperCard[] Cards => _helperGrid.GetComponentsInChildren<HelperCard>(includeInactive: true);

    public void OnClickSwitchBtn() => SetQuestScrollFoldSpread(!IsFolded);

    public void SetQuestScrollFoldSpread(bool isFoldBtn)
    {
        // The shift starts from the recorded position, not the present one, so folding twice still
        // moves the drawer by 540 and not by 1080.
        _drawer.SetLocalPositionX(_quest_scroll_spread_pos.X + (isFoldBtn ? FoldedScrollShift : 0));
        _questScroll.ResetPosition();
        _sideBlock.SetLocalPositionX(_sideBlock_pos.X + (isFoldBtn ? FoldedBlockShift : 0));
        _sideMark.LocalScale = new(isFoldBtn ? 1 : -1, 1, 1);
        Preferences.SetString(Constants.WIG_MAIN_HELPER_FOLDING_STATE, isFoldBtn ? FOLD : SPREAD);
        // The icon speaks for cards that are out of sight, so it needs both the fold and a card
        // that shows completion. This method settles it at the moment of the switch.
        _achieveIcon.SetActive(isFoldBtn && FindCompleteQuest());
    }

    public void Reposition(bool repositionNow = true)
    {
        if (!IsActiveAndEnabled)
        {
            // One request is kept: a later one made while inactive replaces it, together with its
            // repositionNow.
            _reservedReposition = () => Reposition(repositionNow);
            return;
        }
        _helperGrid.Reposition();
        // The cards alone: the guide's glow around one of them would push the last out of the view.
        _questScroll.Bounds = _helperGrid
            .OrderedChildren()
            .Select(card => card.GetComponent<TouchBox>()!.Area.Transformed(card.MatrixTo(_questScroll.Transform)))
            .Aggregate<Rect, Rect?>(null, (all, card) => all?.Union(card) ?? card)
            .GetValueOrDefault()
            .ToBounds();
        if (repositionNow)
            _questScroll.ResetPosition();
    }

    public bool FindCompleteQuest() => Cards.Any(card => card.ShowsCompletion);

    public void ShowProgressLoopFX<T>(Func<T, bool> condition)
        where T : HelperCard
    {
        // Hidden cards are passed over: the condition is not asked and their effect stays as it
        // was.
        foreach (var card in Cards.OfType<T>().Where(card => card.IsShown()))
        {
            if (condition(card))
                card.ShowProgressFX();
            else
                card.HideProgressFX();
        }
    }

    public void HideProgressLoopFXAll() => Array.ForEach(Cards, card => card.HideProgressFX());

    protected override void OnCreate()
    {
        base.OnCreate();
        (_quest_scroll_spread_pos, _sideBlock_pos) = (_drawer.LocalPosition, _sideBlock.LocalPosition);
        _helperGrid.Order = Compare;
        _switchBtn.OnTap(OnClickSwitchBtn);
    }

    protected override void OnStart()
    {
        base.OnStart();
        SetQuestScrollFoldSpread(IsFolded);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        OneShot.Run(ref _reservedReposition);
    }

    private static int Compare(Transform one, Transform other)
    {
        // The character after "Item" gives the rank: "ItemE" yields 1 and goes before "ItemD" with
        // 2. Equal ranks fall back to the whole name, and a letter outside Ranks yields -1 and
        // sorts first. A name shorter than five characters throws.
        static (int, string) Place(Transform card) => (Ranks.IndexOf(card.Name["Item".Length]), card.Name);
        return Place(one).CompareTo(Place(other));
    }
}
