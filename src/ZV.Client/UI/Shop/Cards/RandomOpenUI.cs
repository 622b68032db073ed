using Shared;

namespace ZV.UI;

/// <summary>Lays out what a random box gave as cards, for the player to turn over.</summary>
public sealed partial class RandomOpenUI : Widget, IBackShieldHelper, IConnectListner
{
    public const string PrefabName = "UIPrefab_RandomOpenUI";
    private const int MaxCards = 11;
    private const float AgainSoundDelay = 0.3f;
    private SceneObject _button_group = null!;
    private SceneObject _button_allopen = null!;
    private SceneObject _button_again = null!;
    private SceneObject _button_exit = null!;
    private Grid _btngrid = null!;
    private RandomUIRoot _random_root = null!;
    private readonly List<ItemData> _updateList = [];
    private EscapeListenerInfo? _escapeInfo;
    private Action<SceneObject>? _checkAgainButton;
    private Action<Action, Action>? _setAgainPopup;
    private Action? _reqAgain;
    private bool _restoreCameraControlArea;

    [Runtime]
    private List<RandomItem> _cardList = [];

    public static bool IsOpen { get; private set; }

    public bool _isShop { get; set; }

    private IEnumerable<RandomItem> ClosedCards => _cardList.Where(card => card.IsShown() && !card.IsOpen);

    public void SetShopSystemMsg(bool isShop) => _isShop = isShop;

    public void SetAgainCallback(
        Action<SceneObject>? checkAgainButton,
        Action<Action, Action>? setAgainPopup,
        Action? reqAgain
    ) => (_checkAgainButton, _setAgainPopup, _reqAgain) = (checkAgainButton, setAgainPopup, reqAgain);

    public void Open(List<CostSet> uiResults, List<ItemData>? updateItems, int startGrade)
    {
        if (uiResults.Count is not (1 or 5 or >= MaxCards))
        {
            Close();
            return;
        }

        var count = Math.Min(uiResults.Count, MaxCards);
        var bestGrade = 0;
        List<ItemData> unmatched =
        [
            .. (updateItems ?? []).Where(item => item.ItemStack > 0).OrderByDescending(item => item.ItemIdx),
        ];
        _cardList.Fill(
            uiResults,
            (card, result) => bestGrade = Math.Max(bestGrade, Deal(card, result, unmatched, startGrade))
        );

        _button_group.SetActive(false);
        _setButton(false);
        _random_root.SetInfo(count, bestGrade);
        RandomOpen();
        _random_root.Play();
    }

    public void Close()
    {
        foreach (var card in _cardList)
            card.SetCallback(null, null);
        WorldScreen.DestroyPopup<RandomOpenUI>(PrefabName);
        BMPopupManager.Instance.CheckGained(_updateList);
        if (_restoreCameraControlArea)
            WorldScreen.Main?.ShowGameObjAll();
        _restoreCameraControlArea = false;
    }

    public void HideCameraControlArea()
    {
        WorldScreen.Main?.HideGameObj(CameraControlArea.PrefabName);
        _restoreCameraControlArea = true;
    }

    public void ActiveForPowerSaveMode(bool active) => GetComponent<Panel>()?.Alpha = active ? 1 : 0;

    public void OnReconnectedGameServer()
    {
        _loading.SetActive(false);
        HideCameraControlArea();
        // The wish for more cards was lost.
        if (!_cardList.Exists(card => card.IsShown()))
            Close();
    }

    public void OnDisconnectedGameServer() => _loading.SetActive(true);

    public UIBackShield.DisplayInfo? GetDisplayInfo() => null;

    protected override void OnCreate()
    {
        base.OnCreate();
        _button_allopen.OnTap(AllOpen, offset: false);
        _button_again.OnTap(Again, offset: false);
        _button_exit.OnTap(Close, offset: false).AnswerTo(Key.Enter);
        _random_root.SetCallback(CompletedOpenAni, RequestAgain);
        _cardList = [.. _random_root.GetComponentsInChildren<RandomItem>(includeInactive: true)];
        foreach (var card in _cardList)
            card.SetCallback(_completeCardOpen, _showTooltip);
        _escapeInfo = BackKey.Swallow();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        IsOpen = false;
        BackKey.Release(ref _escapeInfo);
        if (!World.Exists)
            return;

        RandomClose();
        if (_updateList.Count == 0 || Here?.GetGoodItemRecommander() is not { } recommender)
            return;

        recommender.CheckItemList(_updateList);
        recommender.NextItem();
    }

    private static bool IsEquipment(int itemID) => Design.GetData_Item(itemID)?.Main == IC_Main_Equipment;

    /// <summary>Fills a card, and gives the grade that it adds to the suspense.</summary>
    private int Deal(RandomItem card, CostSet result, List<ItemData> unmatched, int startGrade)
    {
        var type = CurrencyContainer.ConvertToCurrencyType(result);
        var look = GoodsLook.Of(type, result.Param) ?? new("", "");
        var isItem = type == CurrencyType.Item;
        var match = isItem ? unmatched.Find(item => item.ZParamID == result.Param) : null;
        if (match is not null)
        {
            unmatched.Remove(match);
            _updateList.Add(match);
        }

        card.Reset();
        card.SetInfo(type, result.Param);
        card.SetItemIdx(match?.ItemIdx ?? 0);
        card.SetInfo(
            startGrade,
            look.Grade,
            look.SubGrade,
            look.Name,
            look.Icon,
            isItem && !IsEquipment(result.Param) ? result.Amount : 0
        );
        return look.Grade;
    }

    private void CompletedOpenAni()
    {
        _button_group.SetActive(true);
        _btngrid.Reposition();
    }

    private void AllOpen()
    {
        foreach (var (i, card) in ClosedCards.ToList().Index())
            card.Open(sound_play: i == 0);
    }

    private void _completeCardOpen(long itemIdx)
    {
        _setButton(!ClosedCards.Any());
        if (
            _isShop
            && itemIdx > 0
            && Holdings.Bag.GetItemByIdx(itemIdx) is { Data.Grade: >= ItemHelper.ImmortalGrade } item
            && IsEquipment(item.Data.ID)
        )
            Logic.Boast.About(item, Logic.Boast.OriginOfCard((EquipmentSubGrade)item.Data.EquipmentSubGrade));
    }

    private void _setButton(bool allOpen)
    {
        _button_allopen.ShowInsteadOf(_button_exit, !allOpen);
        _button_again.SetActive(false);
        if (allOpen)
            _checkAgainButton?.Invoke(_button_again);
        _btngrid.Reposition();
        if (allOpen)
            OneShot.Run(ref Logic.Events.EventPurchaseGoodsCumulateCallback);
    }

    private void Again() =>
        _setAgainPopup?.Invoke(
            () =>
            {
                _random_root.Again();
                _button_group.SetActive(false);
                _popupBackShield.SetActive(false);
                var position = Transform.Position;
                CallLater(AgainSoundDelay, () => SoundHelper.startSound("SndUI_Gambling_Again_01", position));
            },
            () => _popupBackShield.SetActive(false)
        );

    private void RequestAgain()
    {
        _random_root.Reset();
        CloseDetail();
        foreach (var card in _cardList)
            card.SetShown(false);
        (_reqAgain ?? Close)();
    }
}
