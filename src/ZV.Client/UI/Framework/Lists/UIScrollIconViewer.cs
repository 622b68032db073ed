/*
 * Each frame it switches a list's two arrows on or off, from whether the scroll view can move
 * along the chosen axis and how far along it stands.
 */
namespace ZV.UI;

/// <summary>Shows the arrows that say that a list goes on before or after what is in view.</summary>
public sealed class UIScrollIconViewer() : ManagedBehaviour(UpdateType.Update)
{
    public UIReuseScrollView? scrollView;

    private Direction _scrollDirection = Direction.Vertical;
    private float _borderGap = 0.005f;
    private Sprite? _spriteScrollUp = null;
    private Sprite? _spriteScrollDown = null;

    /// <summary>
    /// The values index RelativePosition, so horizontal has to stay 0 and vertical 1.
    /// </summary>
    public enum Direction
    {
        Horizontal,
        Vertical,
    }

    public override void update(float elapsed_time)
    {
        if (scrollView == null)
            return;

        var scrolls =
            _scrollDirection == Direction.Vertical
                ? scrollView.ShouldMoveVertically
                : scrollView.ShouldMoveHorizontally;
        var position = scrollView.RelativePosition[(int)_scrollDirection];
        // With a gap of 0.005, this arrow needs a position above 0.005, the other one below 0.995.
        _spriteScrollUp?.Enabled = scrolls && position > _borderGap;
        _spriteScrollDown?.Enabled = scrolls && position < 1 - _borderGap;
    }
}
