namespace ZV;

/// <summary>The terms on which pieces of one kind become a piece of another.</summary>
public sealed record PieceTrade(Data_ItemExchangeInfo Target, Data_ItemExchangeInfo Material)
{
    public int Owned => Holdings.CountOf(Material.ItemID);

    /// <summary>For one piece, the fee with the other pieces.</summary>
    public Price Price => FeeFor(Target) with { Materials = [(Material.ItemID, MaterialsEach)] };

    private int MaterialsEach =>
        Math.Max(
            1,
            (int)MathF.Ceiling((float)Target.ValueGroup / Material.ValueGroup * SharedConstants.EXCHANGE_PIECE_RATE)
        );

    public static Price FeeFor(Data_ItemExchangeInfo target) =>
        Price.In(target.CostType, target.CostParam, target.CostAmount);

    /// <summary>Null when either item cannot be exchanged.</summary>
    public static PieceTrade? Of(int targetID, int materialID) =>
        Design.GetData_ItemExchangeInfo(targetID) is { } target
        && Design.GetData_ItemExchangeInfo(materialID) is { } material
            ? new(target, material)
            : null;
}
