/*
 * Moves the main texture offset of the renderer's own material by speed times elapsed time.
 * OnStart looks up the material, and disables the behaviour if there is none with a main texture;
 * until then update does nothing. Without bRepeat, the first axis to finish stops the whole
 * animation.
 */
namespace ZV;

/// <summary>Scrolls the main texture of its object, for ever or once.</summary>
public sealed class UvScrollAnimation() : ManagedBehaviour(UpdateType.Update)
{
    public float ScrollSpeedX = 1;
    public float ScrollSpeedY;
    public float TilingX = 1;
    public float TilingY = 1;
    public float OffsetX;
    public float OffsetY;
    public bool bRepeat = true;

    private Material? _material;
    private Vector2 endOffset_;
    private Vector2 repeatOffset_;

    public override void update(float elapsed_time)
    {
        if (_material is null)
            return;

        Scroll(ref OffsetX, ref repeatOffset_.X, endOffset_.X, ScrollSpeedX * elapsed_time);
        Scroll(ref OffsetY, ref repeatOffset_.Y, endOffset_.Y, ScrollSpeedY * elapsed_time);
        _material.MainTextureOffset = new(OffsetX, OffsetY);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (GetComponent<Renderer>()?.OwnMaterial is not { } material || !material.HasProperty(PropertyId.MainTexture))
        {
            Enabled = false;
            return;
        }

        _material = material;
        material.MainTextureScale = new(TilingX, TilingY);
        // With tiling 0.25 and offset 0, progress starts at 0.25 and the end is 0.75. Progress
        // passes 1 after 0.75 of scrolling, where the offset is set to 0.75.
        repeatOffset_ = new(Fraction(OffsetX + TilingX), Fraction(OffsetY + TilingY));
        endOffset_ = new(1 - Fraction(TilingX), 1 - Fraction(TilingY));
    }

    private static float Fraction(float value) => value - MathF.Floor(value);

    private void Scroll(ref float offset, ref float progress, float end, float step)
    {
        offset += step;
        progress += step;
        // An axis at zero speed keeps its progress within the range and so doesn't end the scroll.
        if (!bRepeat && progress is < 0 or > 1)
            (offset, Enabled) = (end, false);
    }
}
