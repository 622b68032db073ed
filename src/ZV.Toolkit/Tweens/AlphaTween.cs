/*
 * Animates opacity from its present value to a target, with the timing left to the base class.
 */
namespace ZV.Toolkit;

/// <summary>Fades the panel of its object, or else its element.</summary>
public sealed class AlphaTween() : Tween<float>(1)
{
    public override float Value
    {
        get => GetComponent<Panel>()?.Alpha ?? GetComponent<Element>()?.Alpha ?? 1;
        set
        {
            // Writing may add an element where there is no panel, whereas reading adds nothing and
            // falls back to 1.
            if (GetComponent<Panel>() is { } panel)
                panel.Alpha = value;
            else
                GetOrAddComponent<Element>().Alpha = value;
        }
    }

    public static AlphaTween Begin(SceneObject target, float duration, float to) =>
        Begin<AlphaTween>(target, duration, to);

    protected override void Apply(float share) => Value = float.Lerp(From, To, share);
}
