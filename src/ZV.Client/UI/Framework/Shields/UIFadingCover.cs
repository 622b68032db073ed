namespace ZV.UI;

/// <summary>Fades the whole screen to a colour and back, and swallows touches and the back key meanwhile.</summary>
public sealed class UIFadingCover : Behaviour
{
    public bool touchable;

    private Sprite _background = null!;
    private float _originAlpha;
    private Action? _fadeinFinishedCallback;
    private Action? _fadeoutFinishedCallback;

    public void SetTouchable(bool isTouchable) => touchable = isTouchable;

    /// <summary>A fade that this one cuts short counts as finished, so that nobody waits for it in vain.</summary>
    public void AlphaFadeIn(Color color, float duration, Action? callback)
    {
        OneShot.Run(ref _fadeinFinishedCallback);
        OneShot.Run(ref _fadeoutFinishedCallback);
        Here?.LockEscapeKey(LockEscapeKeyType.UIFadingCover);
        _fadeinFinishedCallback = callback;
        if (Logic.PowerSaveMode.isOnPowerSave)
        {
            FinishFadeIn();
            return;
        }

        (_background.Color, _background.Alpha) = (color.WithAlpha(1), 0);
        FadeTo(1, duration, FinishFadeIn);
    }

    public void AlphaFadeOut(float duration, Action? callback)
    {
        Here?.UnLockEscapeKey(LockEscapeKeyType.UIFadingCover);
        _fadeoutFinishedCallback = callback;
        FadeTo(0, Logic.PowerSaveMode.isOnPowerSave || !this.IsShown() ? 0 : duration, FinishFadeOut);
    }

    protected override void OnCreate() => _originAlpha = _background.Alpha;

    private void FadeTo(float alpha, float duration, Action finished)
    {
        if (duration > 0)
        {
            AlphaTween.Begin(_background.SceneObject, duration, alpha).Finished = finished;
            return;
        }

        _background.GetComponent<AlphaTween>()?.Enabled = false;
        _background.Alpha = alpha;
        finished();
    }

    private void FinishFadeIn() => OneShot.Run(ref _fadeinFinishedCallback);

    // The callback comes last, as it may put the cover up again.
    private void FinishFadeOut()
    {
        _background.Alpha = _originAlpha;
        this.SetShown(false);
        OneShot.Run(ref _fadeoutFinishedCallback);
    }
}
