/*
 * Animates an element's colour from its present value to a target, as the base class hands out
 * shares of the way.
 */
namespace ZV.Toolkit;

/// <summary>Tints the element of its object.</summary>
public sealed class ColorTween() : Tween<Color>(Color.White)
{
    public override Color Value
    {
        get => GetComponent<Element>()?.Color ?? Color.White;
        // Without an element nothing is written.
        set => GetComponent<Element>()?.Color = value;
    }

    public static ColorTween Begin(SceneObject target, float duration, Color to) =>
        Begin<ColorTween>(target, duration, to);

    protected override void Apply(float share) => Value = Color.Lerp(From, To, share);
}
