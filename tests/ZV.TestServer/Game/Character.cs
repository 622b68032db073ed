using Shared;

namespace ZV.TestServer;

/// <summary>A hero and what it owns.</summary>
public sealed record Character(HeroData Hero)
{
    public List<ItemData> Bag { get; } = [];
    public int Gold { get; set; }

    /// <summary>The main quest in hand, if there is one.</summary>
    public HeroQuestData? Quest { get; set; }

    /// <summary>Where it last stopped; zero is the map's starting point.</summary>
    public Vector3 Position
    {
        get => new(Hero.LastPosX, 0, Hero.LastPosZ);
        set => (Hero.LastPosX, Hero.LastPosZ) = (value.X, value.Z);
    }

    internal CostData Purse =>
        new()
        {
            CostSet = new() { Type = (byte)ZParam3.ZParamData_Ziv.CostType.CT_Gold, Amount = Gold },
        };
}
