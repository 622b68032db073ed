namespace ZV.UI;

/// <summary>Explains fairy energy until it is touched away.</summary>
public sealed class FairyEnergyToolTip : Component
{
    private SceneObject _background = null!;

    protected override void OnCreate() => _background.OnTap(() => this.SetShown(false), offset: false);
}
