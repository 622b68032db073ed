using Shared;

namespace ZV;

/// <summary>What a hero wears and is accompanied by as it is spawned.</summary>
public sealed record HeroOutfit(
    List<ItemData> Items,
    Shared.WingData? Wing,
    int DisplayWingID,
    Data_RideInfo? Ride,
    FairyData? Fairy,
    List<CostumeData> Costumes
);
