/*
 * Draws one relic slot in one of five states and counts its wait down by the clock. SetState is
 * the hub: it picks plate, caption, icons and badge, and reads Price and the time left, so a
 * relic's id and remaining time must be set before it. From then on update runs by itself,
 * refreshing time and price, and turns an EXIST slot into COMPLETE when the wait is over.
 */
namespace ZV.UI;

/// <summary>A slot in which a relic waits out its opening time.</summary>
public sealed class RelicRegisterSlot() : ManagedBehaviour(UpdateType.Update)
{
    private Label _labelTitle = null!;
    private Label _labelRemainTime = null!;
    private Label _labelNeedDia = null!;
    private Picture _textureDiaIcon = null!;
    private SceneObject _goNeedDiaBG = null!;
    private Sprite _spriteCircleBG = null!;
    private Label _labelButtonText = null!;
    private Sprite _spriteButtonBG = null!;
    private Picture _textureRelicItem = null!;
    private SceneObject _spriteLock = null!;
    private SceneObject _objOpenCompleteBG = null!;
    private BadgeItem _badge = null!;
    private Action? _completeCallback;
    /// <summary>
    /// Written by SetTitle and not cleared when the relic leaves; Price uses it only in the EXIST
    /// state, so an old id does no harm in the others.
    /// </summary>
    private int _zururId;
    private Ticker _sinceRefresh;
    /// <summary>
    /// Kept as a moment in UTC, not as a counter, so the time left stays right however long a frame
    /// takes.
    /// </summary>
    private DateTime _nextOpenTime;

    public enum State
    {
        NONE,
        LOCK,
        EMPTY,
        EXIST,
        COMPLETE,
    }

    public int Index { get; private set; }
    public State CurState { get; private set; }

    public Sprite GetButtonSprite => _spriteButtonBG;
    public Transform IconPlace => _textureRelicItem.Transform;

    /// <summary>What the button costs now: opening early, or else one more slot.</summary>
    public Price Price =>
        CurState == State.EXIST
        && Design.GetAllData_RelicOpenInfo().Values.FirstOrDefault(row => row.ItemID == _zururId) is { } relic
            ? new(
                CurrencyContainer.ConvertToCurrencyType((CostType)relic.OpenCostType, relic.CostParam),
                ItemHelper.GetCurrentNeedCost(_zururId, Math.Max(0, SecondsLeft))
            )
            : ServicePrices.Of(_ID_ContentsCostInfo.CostOpenTimeSlot) ?? new(0);

    /// <summary>
    /// Goes below zero once the moment has passed, so readers clamp it or compare it with zero.
    /// </summary>
    private float SecondsLeft => (float)(_nextOpenTime - Time.UtcNow).TotalSeconds;

    public void SetIndex(int index) => Index = index;

    public void SetCompleteCallback(Action? callback) => _completeCallback = callback;

    public void SetButtonText(string text) => _labelButtonText.Text = text;

    public void SetTextureItem(string iconName) => _textureRelicItem.ShowIcon(iconName);

    /// <summary>
    /// Stores the item id along with the title, because Price finds the opening cost by that id.
    /// </summary>
    public void SetTitle(string name, int grade, int itemID) =>
        (_zururId, _labelTitle.Text) = (itemID, name.Tinted(Formats.GradeHex(grade)));

    public void SetRemainTime(float seconds) => _nextOpenTime = Time.UtcNow.AddSeconds(seconds);

    public void SetState(State state)
    {
        // Has to come first: Price and RefreshRemainTime below both read CurState.
        CurState = state;
        var (plate, caption) = state switch
        {
            State.NONE => ("window_07", T_WINDOW_RELIC_EXTEND),
            State.LOCK => (ButtonFace.Accent, T_WINDOW_RELIC_EXTEND),
            State.EMPTY => ("window_07", T_WINDOW_RELIC_REGISTER_ENABLE),
            State.EXIST => (ButtonFace.Accent, T_WINDOW_RELIC_IMMEDIATELY_OPEN),
            _ => (ButtonFace.Blue, T_WINDOW_RELIC_OPEN_ENABLE),
        };
        var forSale = state is State.NONE or State.LOCK;
        var filled = state is State.EXIST or State.COMPLETE;
        _spriteButtonBG.SpriteName = plate;
        SetButtonText(caption.Text());
        _labelButtonText.Color = state is State.LOCK or State.EXIST ? Color.Black : Color.White;
        _spriteLock.SetActive(forSale);
        _textureRelicItem.Enabled = filled;
        _spriteCircleBG.SpriteName = filled ? "Relic_back_1" : "Relic_back_2";
        _goNeedDiaBG.SetActive(state != State.EMPTY);
        _textureDiaIcon.Enabled = state != State.COMPLETE;
        // The currency follows the state: that of early opening for EXIST with a known cost row,
        // otherwise that of one more slot.
        _textureDiaIcon.ShowCoin(Price.Currency);
        _labelRemainTime.SetShown(state == State.EXIST);
        _objOpenCompleteBG.SetActive(state == State.COMPLETE);
        _badge.SetBadge(awaits: state == State.COMPLETE);
        // A filled slot keeps the relic name that SetTitle gave it.
        if (!filled)
            _labelTitle.Text = (forSale ? T_WINDOW_RELIC_RELIC_REGISTER_EXTEND : T_WINDOW_RELIC_RELIC_REGISTER).Text();
        // COMPLETE has nothing to pay, so the price label carries the ready text instead.
        if (state == State.COMPLETE)
            _labelNeedDia.Text = T_WINDOW_RELIC_OPEN_COMPLETE.Text();
        else
            RefreshRemainTime();
    }

    public override void update(float elapsed_time)
    {
        // Tested on every update, not just on the one-second tick, so the slot turns ready without
        // a further wait.
        if (CurState == State.EXIST && SecondsLeft <= 0)
        {
            // The state changes before the callback, which reads CurState to choose the effects.
            SetState(State.COMPLETE);
            OneShot.Run(ref _completeCallback);
        }
        else if (CurState != State.COMPLETE && _sinceRefresh.Ticks(elapsed_time, 1))
        {
            RefreshRemainTime();
        }
    }

    private void RefreshRemainTime()
    {
        // Read once, as each read of Price may search the design table again; for EXIST the cost
        // is worked out from the seconds left.
        var price = Price;
        _labelNeedDia.Text = Formats.Price(price.Money, price.HasMoney);
        if (CurState == State.EXIST)
            _labelRemainTime.Text = Utility.GetRemainTime(Math.Max(0, SecondsLeft));
    }
}
