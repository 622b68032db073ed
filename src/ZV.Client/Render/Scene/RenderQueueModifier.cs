/*
 * Hides its renderers on start, then follows the draw call of m_target. OnUpdate adds the offsets
 * to that call's sorting order and render queue, and Apply writes the sums to the renderers when
 * they have changed. The first Apply also shows them.
 */
namespace ZV;

/// <summary>Keeps a 3D effect in the interface drawn just before or after an element.</summary>
public sealed class RenderQueueModifier : Behaviour
{
    public const int MIN_OFFSET = -20;
    public const int MAX_OFFSET = 20;

    private const float CheckInterval = 0.1f;

    public Element? m_target;

    [Authored]
    private int _sortingOrderOffset;

    [Authored]
    private int _renderQueueOffset;
    private Renderer[] _renderers = [];
    /// <summary>
    /// Null until the first Apply, which is how that call knows it has to show the renderers.
    /// </summary>
    private (int Order, int Queue)? _applied;
    private Ticker _oldTime = Ticker.Due;

    public bool IsFront => _sortingOrderOffset > 0 || _renderQueueOffset > 0;

    public void SetOffset(int sortingOrderOffset, int renderQueueOffset)
    {
        _sortingOrderOffset = Math.Clamp(sortingOrderOffset, MIN_OFFSET, MAX_OFFSET);
        _renderQueueOffset = Math.Clamp(renderQueueOffset, MIN_OFFSET, MAX_OFFSET);
    }

    protected override void OnStart()
    {
        // Until the element has been drawn there is no place for the effect.
        _renderers = GetComponentsInChildren<Renderer>(includeInactive: true);
        Array.ForEach(_renderers, renderer => renderer.Enabled = false);
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        // Unscaled time keeps the check going while game time stands still. Without a draw call
        // the ticker is not advanced.
        if (m_target.OrNull()?.DrawCall is { } batch && _oldTime.Ticks(Time.UnscaledDelta, CheckInterval))
            Apply(batch.SortingOrder + _sortingOrderOffset, batch.RenderQueue + _renderQueueOffset);
    }

    private void Apply(int order, int queue)
    {
        if (_applied == (order, queue))
            return;

        foreach (var renderer in _renderers.Where(renderer => renderer != null))
        {
            // Only the first Apply switches a renderer on; later ones leave it as other code has
            // set it.
            renderer.Enabled |= _applied is null;
            renderer.SortingOrder = order;
            renderer.OwnMaterial?.RenderQueue = queue;
        }
        _applied = (order, queue);
    }
}
