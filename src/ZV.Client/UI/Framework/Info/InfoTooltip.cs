namespace ZV.UI;

/// <summary>
/// A few lines of text beside what was touched. It hangs from its top left corner, and any touch closes it.
/// </summary>
public sealed class InfoTooltip : Behaviour, IBackShieldHelper, IEscapeKeyListener
{
    public const string TemplateName = "UIPrefab_InfoTooltip";

    private const float ScreenMargin = 5;

    private Label _desc = null!;
    private Sprite _spriteFrame = null!;
    private EscapeListenerInfo? _escapeInfo;

    public bool IsBackShieldOff { get; set; }

    /// <summary>Puts a tooltip on the world screen, at a point of the interface.</summary>
    public static InfoTooltip? Show(string text, Vector3 position)
    {
        if (WorldScreen.Main is not { } screen)
            return null;

        var tooltip = screen.Tooltip = WorldScreen.CreatePopup<InfoTooltip>(Constants.DEPTH_INFO_TOOLTIP);
        tooltip?.SetDesc(text);
        tooltip?.Transform.Position = position;
        tooltip?.KeepOnScreen();
        return tooltip;
    }

    public void SetDesc(string desc)
    {
        _desc.Text = desc;
        _spriteFrame.UpdateAnchors();
    }

    public float GetFrameWidth() => _spriteFrame.Width;

    public float GetFrameHeight() => _spriteFrame.Height;

    public UIBackShield.DisplayInfo GetDisplayInfo() => new() { Depth = this.PanelDepth, AlphaZero = IsBackShieldOff };

    public void OnTouchEscapeKey()
    {
        WorldScreen.Main?.Tooltip = null;
        WorldScreen.DestroyPopup<InfoTooltip>(Name);
    }

    public void OnClick() => OnTouchEscapeKey();

    public void CloseDisconnected() => OnTouchEscapeKey();

    protected override void OnCreate() => _escapeInfo = BackKey.Listen(this);

    protected override void OnDestroy() => BackKey.Release(ref _escapeInfo);

    /// <summary>Moves the frame up, and over to the left of its point, where it would leave the screen.</summary>
    private void KeepOnScreen()
    {
        var corner = Canvas.ScreenToWorld(new(Screen.Width - ScreenMargin, ScreenMargin));
        var (limit, place) = (Transform.Parent!.InverseTransformPoint(corner), Transform.LocalPosition);
        var x = place.X + GetFrameWidth() > limit.X ? place.X - GetFrameWidth() : place.X;
        Transform.LocalPosition = new(x, Math.Max(place.Y, limit.Y + GetFrameHeight()), 0);
    }
}
