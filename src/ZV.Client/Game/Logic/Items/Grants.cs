using Shared;

namespace ZV.Logic;

/// <summary>
/// What a notice of the server hands over for a purchase, a mail or a quest. A purchase applies it with its reply.
/// </summary>
internal sealed record Grants(
    List<CostData>? Costs = null,
    List<ItemData>? Items = null,
    List<Shared.WingData>? Wings = null,
    List<RideData>? Rides = null,
    List<CostumeData>? Costumes = null,
    List<FairyData>? Fairies = null,
    List<CostSet>? Shown = null
)
{
    public void Apply(_ID_XRL_Action_ID action, int goodsIndex = 0, bool goodItemPopup = true)
    {
        if (Costs is not null)
            Logic.Items.updateCurrency(Costs, action, goodsIndex);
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
