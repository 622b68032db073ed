namespace ZV.UI;

/// <summary>A tab of the feeding grid, with the number of entries chosen on it.</summary>
public sealed class EnergyChargeTabUIInfo : Component
{
    private Label selecteCount = null!;
    private SceneObject tabSelectObject = null!;

    public void Show(bool current, int chosen)
    {
        tabSelectObject.SetActive(current);
        selecteCount.Show(chosen > 0 ? $"{chosen}" : null);
    }
}
