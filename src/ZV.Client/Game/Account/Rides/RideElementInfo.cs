using System.Diagnostics.CodeAnalysis;

namespace ZV;

/// <summary>An element that an essence needs and, all the way down, the elements it is combined from.</summary>
public sealed class RideElementInfo
{
    public Data_RideElement? DataRideElement { get; private set; }
    public int RequireCount { get; private set; }

    /// <summary>Three, valid or not; none for an invalid element.</summary>
    public List<RideElementInfo> MaterialRideElementInfos { get; private set; } = [];

    [MemberNotNullWhen(false, nameof(DataRideElement))]
    public bool IsInvalid => DataRideElement is null;

    public bool IsExistGetContent => DataRideElement?.RideElementGetContentIDs.Any(id => id != 0) == true;
    public bool IsExistComplexMaterial => MaterialCount > 0;
    public int MaterialCount => MaterialRideElementInfos.Count(material => !material.IsInvalid);
    public bool IsActiveBadge => IsAbleComplex(1);

    public static RideElementInfo Of(int elementID, int requireCount)
    {
        var element = new RideElementInfo();
        element.Init(Logic.Ride.GetData_RideElementByElementID(elementID), requireCount);
        return element;
    }

    public void Init(Data_RideElement? data_RideElement, int requireCount)
    {
        DataRideElement = data_RideElement;
        RequireCount = requireCount;
        MaterialRideElementInfos = data_RideElement is { } row
            ? [.. CompanionPrices.ForElement(row).Materials.Select(need => Of(need.ItemID, need.Count))]
            : [];
    }

    public bool IsEnoughGold(int requireGold) => Holdings.Gold >= requireGold;

    public bool IsEnoughCount(int requireCount) =>
        !IsInvalid && Holdings.CountOf(DataRideElement.ElementID) >= requireCount;

    /// <summary>Whether that many of this element can be combined from what the player holds.</summary>
    public bool IsAbleComplex(int complexCount) =>
        !IsInvalid
        && IsExistComplexMaterial
        && CompanionPrices.ForElement(DataRideElement).Times(complexCount).IsAffordable;
}
