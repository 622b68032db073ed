/*
 * Shows one reward with its icon, amount, stamp and effects, and decides what a touch does. An
 * owner sets the effect names, then the reward, then SetCurrent, in that order: SetCurrent reads
 * the names, and SetInfo removes the loops that SetCurrent starts. While the slot is current a
 * touch hands Index to the owner's callback, and otherwise it opens a simple view of the reward.
 * After a claim the owner calls ShowRewardCompleted, which ends the current state and stamps the
 * slot.
 */
namespace ZV.UI;

/// <summary>One reward of an event. A touch claims it when it is due, and otherwise explains it.</summary>
public sealed class EventSlot : Behaviour
{
    private const int AboveSlot = 10;
    private const float StampDelay = 0.5f;
    private Sprite _sprite_frame = null!;
    private Picture _texture_icon = null!;
    /// <summary>
    /// The nullable parts are optional in a layout; setters skip those that are absent.
    /// </summary>
    private Label? _label_amount = null;
    private Label? _label_time = null;
    private Label? _label_name = null;
    private SceneObject? _obj_highlight = null;
    private SceneObject? _obj_complete = null;
    private Sprite? _back = null;
    private string _fx_one_name = "";
    private string _fx_loop_name = "";
    private string _fx_loop_2_name = "";
    private bool _current;
    private CurrencyType _currencyType;
    private int _param;
    private int _amount;
    private Action<int>? _touchCallback;
    private InterfaceEffect? _fx_one;
    private InterfaceEffect? _fx_loop;
    private InterfaceEffect? _fx_loop_2;

    public int Index { get; set; }

    public CurrencyType GetCurrencyType() => _currencyType;

    public int GetParam() => _param;

    public int GetAmount() => _amount;

    public bool GetCurrent() => _current;

    public void SetInfo(CurrencyType costType, int param, int amount)
    {
        HideFXLoop();
        (_currencyType, _param, _amount) = (costType, param, amount);
        // Goods without a known look get an empty grade, icon and name, so nothing of the previous
        // reward remains.
        var look = GoodsLook.Of(costType, param) ?? new("", "");
        _sprite_frame.SpriteName = Formats.FrameOf(look.Grade);
        _texture_icon.ShowIcon(look.Icon);
        // Undoes an earlier ActiveAmount(false), so an owner that hides the amount must do so
        // after this call.
        ActiveAmount(true);
        _label_amount?.Text = Formats.Grouped(amount);
        _label_name?.Text = look.Name;
    }

    public void SetReward(int rewardType, int param, int amount, bool completed)
    {
        SetInfo(CurrencyContainer.ConvertToCurrencyType((CostType)rewardType, param), param, amount);
        SetCompleted(completed);
    }

    public void SetCompleted(bool completed) => _obj_complete?.SetActive(completed);

    public void SetHighlight(bool active) => _obj_highlight?.SetActive(active);

    public void SetTime(string text) => _label_time?.Text = text;

    public void SetSpriteBack(string sprite) => _back?.SpriteName = sprite;

    public void ActiveAmount(bool active) => _label_amount?.Enabled = active;

    public void SetFXName(string fx_one_name, string fx_loop_name = "", string fx_loop_2_name = "") =>
        (_fx_one_name, _fx_loop_name, _fx_loop_2_name) = (fx_one_name, fx_loop_name, fx_loop_2_name);

    /// <summary>
    /// The callback is kept just for a current slot, so an owner may pass the same one to all its
    /// slots. Old loops go first, or a repeated call would stack them.
    /// </summary>
    public void SetCurrent(bool current, Action<int>? callback)
    {
        (_current, _touchCallback) = (current, current ? callback : null);
        HideFXLoop();
        if (current)
            (_fx_loop, _fx_loop_2) = (
                Effect(_fx_loop_name, _back, AboveSlot),
                Effect(_fx_loop_2_name, _back, InterfaceEffect.Behind)
            );
    }

    public void HideFXLoop()
    {
        _fx_loop?.Destroy();
        _fx_loop_2?.Destroy();
    }

    /// <summary>
    /// Without an effect the delay is 0, so the callback still gets its turn and a chain of steps
    /// does not stall.
    /// </summary>
    public void ShowFXOne(Action? callback = null)
    {
        _fx_one?.Destroy();
        _fx_one = Effect(_fx_one_name, _texture_icon, AboveSlot);
        if (callback is not null)
            CallLater(_fx_one?.Duration ?? 0, callback);
    }

    /// <summary>A flash, and a moment later the stamp.</summary>
    public void ShowRewardCompleted(Action? stamped = null)
    {
        ShowFXOne();
        CallLater(
            StampDelay,
            () =>
            {
                // The loops play on until the stamp appears, half a second after the flash began.
                SetCurrent(false, null);
                SetCompleted(true);
                stamped?.Invoke();
            }
        );
    }

    /// <summary>
    /// Removes the effects; the reward and the current state stay.
    /// </summary>
    public void Clear()
    {
        HideFXLoop();
        _fx_one?.Destroy();
    }

    protected override void OnCreate() => SceneObject.OnTap(Touch, offset: false);

    private InterfaceEffect? Effect(string name, Element? target, int queueOffset)
    {
        if (name == "")
            return null;

        InterfaceEffect effect = new(name, queueOffset);
        // Placed on the target, or on the frame if the layout lacks it, but parented to the frame
        // in both cases.
        effect.Show(target ?? _sprite_frame, parent: _sprite_frame.Transform);
        return effect;
    }

    private void Touch()
    {
        if (_current && _touchCallback is { } claim)
        {
            // Cleared before the callback runs, so a second touch shows the reward instead of
            // claiming again. Another SetCurrent(true, ...) is needed to make the slot claimable
            // once more.
            _current = false;
            claim(Index);
        }
        else if (!_current && _currencyType != CurrencyType.None)
        {
            ItemHelper.ShowSimpleView(_currencyType, _param, _amount);
        }
    }
}
