/*
 * Moves the one shared minimap and the heads' health bar between the HUD and the state window
 * instead of keeping a copy in each. _movingUIState remembers where they hang, so a repeated
 * request does nothing. Each move hangs the widgets under a new parent with the scale that fits
 * it.
 */
using ZV.UI;

namespace ZV.GameMode;

// The minimap and the heads' bars move between the HUD, the state window and the result screen.
public sealed partial class HeadBattle
{
    private const float WindowBarScale = 0.8f;

    private MovingUIState _movingUIState;

    private enum MovingUIState
    {
        None,
        HUD,
        Window,
    }

    /// <summary>
    /// These are looked up anew at each use and may be null while the interface is not loaded, so
    /// callers check them.
    /// </summary>
    private static WigHeadBattle_HeadStatus? HeadStatus => WorldScreen.Widget<WigHeadBattle_HeadStatus>();
    private static WigHeadBattle_RightTop_Minimap? Corner => WorldScreen.Widget<WigHeadBattle_RightTop_Minimap>();
    private static WinHeadBattleState? StateWindow => WorldScreen.Window<WinHeadBattleState>();

    public override void ChangeMinimapRoot_HUD()
    {
        if (_movingUIState == MovingUIState.HUD)
            return;

        // Set before the lookups, so a failed move is logged once and not again at each repeated
        // call.
        _movingUIState = MovingUIState.HUD;
        if (Corner is not { } corner || Minimap is null || corner.GetMinimapRootTransform() is not { } root)
        {
            Logger.error("The great battle's HUD lacks its minimap or the place for it.");
            return;
        }

        // The corner was hidden when the minimap moved to the state window, so it has to be shown
        // again.
        corner.SetShown(true);
        HangMinimap(root, HudMinimapScale);
        if (HeadStatus is { } status)
            Hang(status, WorldScreen.Main!.Transform, Vector3.One);
    }

    public void ChangeMovingUIRoot_WinState()
    {
        if (_movingUIState == MovingUIState.Window)
            return;

        _movingUIState = MovingUIState.Window;
        if (StateWindow is not { } window)
        {
            Logger.error("The great battle's state window is missing.");
            return;
        }

        Corner?.SetShown(false);
        HangMinimap(window.GetMinimapRootTransform(), 1);
        AttachBossHPBar(window.GetHeadHPBarRootTransform(), new(WindowBarScale));
    }

    /// <summary>
    /// Leaves _movingUIState alone, since only the bar moves here and not the minimap.
    /// </summary>
    public void AttachBossHPBar(Transform parant, Vector3 scale)
    {
        if (HeadStatus is { } status)
            Hang(status, parant, scale);
    }
}
