namespace ZV.UI;

/// <summary>The sheet behind a popup that dims the screen and takes its touches.</summary>
public sealed class UIBackShield : Behaviour
{
    // Not quite nothing, or the shield would stop catching touches.
    private const float UnseenAlpha = 0.01f;

    public SceneObject btnShield = null!;
    public Element backBg = null!;

    private float _originAlphaValue;
    private bool _touchable;
    private Action? _callbackTouch;

    public void OnTouchBackSheild()
    {
        if (_touchable)
            _callbackTouch?.Invoke();
    }

    public void SetTouchable(bool isTouchable, Action? callbackTouch) =>
        (_touchable, _callbackTouch) = (isTouchable, callbackTouch);

    public void ApplyAlphaZero(bool alphaZero) => backBg.Alpha = alphaZero ? UnseenAlpha : _originAlphaValue;

    public bool GetAlphaZero() => backBg.Alpha != _originAlphaValue;

    public void OnChangedBackShieldHelper(IBackShieldHelper? changedShieldHelper)
    {
        SetTouchable(false, null);
        if (changedShieldHelper is null || IsDestroyed)
            return;

        var wish = changedShieldHelper.GetDisplayInfo();
        GetComponent<Panel>()!.Depth = wish?.Depth - Constants.DEPTH_GAP_BACKSHIELD ?? 0;
        this.SetShown(wish is not null);
        if (wish is null)
            return;

        ApplyAlphaZero(wish.AlphaZero);
        SetTouchable(wish.CallbackTouch is not null, wish.CallbackTouch);
    }

    protected override void OnCreate()
    {
        _originAlphaValue = backBg.Alpha;
        btnShield.OnTap(OnTouchBackSheild, offset: false, sound: false);
    }

    /// <summary>What a helper wishes of the shield.</summary>
    public sealed class DisplayInfo
    {
        /// <summary>The helper's own depth; the shield goes just below it.</summary>
        public int Depth { get; set; }
        public bool AlphaZero { get; set; }
        public Action? CallbackTouch { get; set; }
    }
}
