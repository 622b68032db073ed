namespace ZV.UI;

/// <summary>One block of the tower, with its floors from the bottom up.</summary>
public sealed class ChallengeTowerMapItem : Component
{
    private List<ChallengeTowerLevelItem> _floorButton = [];

    public List<ChallengeTowerLevelItem> GetLevelItemList() => _floorButton;
}
