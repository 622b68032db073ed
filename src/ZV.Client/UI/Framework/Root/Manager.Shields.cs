using ZV.Network;

namespace ZV.UI;

// The sheets that cover the interface behind a popup or while it waits.
public sealed partial class Manager
{
    // Lowest first: the back shield serves the last.
    private readonly List<IBackShieldHelper> _shieldHelperList = [];
    private UIBackShield _backShield = null!;
    private UIBackShield _blackBackShield = null!;
    private UILoadingCircle _loadingCircle = null!;
    private UIFadingCover _fadingCover = null!;

    /// <summary>Keeps the wait indicator up through a reconnection.</summary>
    public bool IgnoreHideResponse { get; set; }

    public void ShowNetworkResponse(bool check_timeout = true, bool showLoadingCircle = true)
    {
        _loadingCircle.SetShown(true);
        _loadingCircle.Show(showLoadingCircle);
        if (check_timeout)
            Disconnection.StartWaitPacketTimer("");
        else
            Disconnection.StopWaitPacketTimer();
    }

    public void HideNetworkResponse()
    {
        if (IgnoreHideResponse)
            return;

        _loadingCircle.SetShown(false);
        Disconnection.StopWaitPacketTimer();
    }

    public bool IsWaitingNetworkResponse() => _loadingCircle.IsShown();

    public void ShowShield(int depth, bool touchable = false, bool alphaZero = false, Action? touchCallback = null) =>
        Raise(_backShield, depth, touchable, alphaZero, touchCallback);

    public void HideShield() => Lower(_backShield);

    /// <summary>Keeps touches away, unseen, while a window plays the effect of its work.</summary>
    public void RaiseShield() => ShowShield(Constants.DEPTH_POWERSAVEMODE, alphaZero: true);

    /// <summary>Hands the shield back to the windows and boxes that are open.</summary>
    public void LowerShield()
    {
        HideShield();
        RefreshShieldHelper();
    }

    public void ShowBlackShield(
        int depth,
        bool touchable = false,
        bool alphaZero = false,
        Action? touchCallback = null
    ) => Raise(_blackBackShield, depth, touchable, alphaZero, touchCallback);

    public void HideBlackShield() => Lower(_blackBackShield);

    /// <summary>A helper goes below those of the same depth that are there already.</summary>
    public void OnShieldHelperAppear(IBackShieldHelper? appearShieldHelper)
    {
        if (appearShieldHelper?.GetDisplayInfo() is not { } wish)
            return;

        if (!_shieldHelperList.Contains(appearShieldHelper))
        {
            var place = _shieldHelperList.FindIndex(other => other.GetDisplayInfo()?.Depth >= wish.Depth);
            _shieldHelperList.Insert(place < 0 ? _shieldHelperList.Count : place, appearShieldHelper);
        }

        _backShield.OnChangedBackShieldHelper(_shieldHelperList[^1]);
    }

    public void OnShieldHelperDisappear(IBackShieldHelper? disappearShieldHelper)
    {
        var removed = _shieldHelperList.Remove(disappearShieldHelper!);
        if (_shieldHelperList.Count == 0)
            HideShield();
        else if (removed)
            _backShield.OnChangedBackShieldHelper(_shieldHelperList[^1]);
    }

    /// <summary>
    /// A state's popups may go without being closed, and their shield would cover the next state. Boxes stay.
    /// </summary>
    public void DismissShieldHelpers() =>
        _shieldHelperList.FindAll(helper => helper is not MessageBox).ForEach(OnShieldHelperDisappear);

    /// <summary>Orders the helpers again after one of them has changed its wish.</summary>
    public void RefreshShieldHelper(IBackShieldHelper? refreshShieldHelper = null)
    {
        List<IBackShieldHelper> ordered = [.. _shieldHelperList.OrderBy(helper => helper.GetDisplayInfo()?.Depth)];
        _shieldHelperList.Clear();
        _shieldHelperList.AddRange(ordered);
        _backShield.OnChangedBackShieldHelper(ordered.LastOrDefault() ?? refreshShieldHelper);
    }

    public UIFadingCover GetFadingCover() => _fadingCover;

    public void ShowFadingCover(bool touchable, float fadeInTime, Action? finishedCallback = null) =>
        ShowFadingCover(touchable, Color.Black, fadeInTime, finishedCallback);

    public void ShowFadingCover(bool touchable, Color color, float fadeInTime, Action? finishedCallback = null)
    {
        _fadingCover.SetShown(true);
        _fadingCover.SetTouchable(touchable);
        _fadingCover.AlphaFadeIn(color, fadeInTime, finishedCallback);
    }

    public void HideFadingCover(float fadeOutTime, Action? finishedCallback = null) =>
        HideFadingCover(fadeOutTime, true, finishedCallback);

    public void HideFadingCover(float fadeOutTime, bool hidesShield, Action? finishedCallback = null)
    {
        if (hidesShield)
            _backShield.GetComponent<Panel>()!.Depth = 0;
        _fadingCover.Transform.LocalPosition = Vector3.Zero;
        _fadingCover.AlphaFadeOut(fadeOutTime, finishedCallback);
    }

    private void Raise(UIBackShield shield, int depth, bool touchable, bool alphaZero, Action? touchCallback)
    {
        SetDepth(shield.SceneObject, depth);
        shield.SetShown(true);
        shield.SetTouchable(touchable, touchCallback);
        shield.ApplyAlphaZero(alphaZero);
    }

    private void Lower(UIBackShield shield)
    {
        if (shield == null)
            return;

        SetDepth(shield.SceneObject, 0);
        shield.SetShown(false);
    }
}
