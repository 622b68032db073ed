namespace ZV.UI;

/// <summary>Shifts a floating text on the screen while this element of it is shown.</summary>
public sealed class DamageFlotOffset : Component
{
    public float offsetX;
    public float offsetY;
}
