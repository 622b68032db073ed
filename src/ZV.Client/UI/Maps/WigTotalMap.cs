namespace ZV.UI;

/// <summary>The whole world, with a button for each realm.</summary>
public sealed class WigTotalMap : Widget
{
    private SceneObject _verere = null!;
    private SceneObject _zivaradi = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _verere.OnTap(() => Logic.Map.ChangeAlliance(AllianceType.Verere));
        _zivaradi.OnTap(() => Logic.Map.ChangeAlliance(AllianceType.Zivaradi));
    }
}
