using Shared;

namespace ZV.Logic;

/// <summary>What the server granted for a purchase. It arrives in a notice ahead of the reply, and is applied with the reply.</summary>
internal sealed record PurchaseGrants(
    List<CostData>? Costs = null,
    List<ItemData>? Items = null,
    List<Shared.WingData>? Wings = null,
    List<RideData>? Rides = null,
    List<CostumeData>? Costumes = null,
    List<FairyData>? Fairies = null,
    List<CostSet>? Shown = null
)
{
    public static int StartGradeOf(int boxID) => Design.GetData_UnidentifiedItemInfo(boxID)?.StartGrade ?? 0;

    public void Apply(int goodsIndex, bool goodItemPopup)
    {
        if (Costs is not null)
            Logic.Items.updateCurrency(Costs, XRL_ACTION_PRODUCT_BUY, goodsIndex);
        if (Items is not null)
            Logic.Items.updateItems(Items, goodItemPopup);
        if (Wings is not null)
            Wing.WingUpdate(Wings, reward: true);
        if (Rides is not null)
            Ride.UpdateRideDataList(Rides, reward: true);
        if (Fairies is not null)
            Fairy.ResGetFairyList(Fairies, reward: true);
        if (Costumes is not null)
            Costume.Send_CostumeList(Costumes, reward: true);
    }
}
