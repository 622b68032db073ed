using CostType = ZParam3.ZParamData_Ziv.CostType;

namespace ZV.Logic;

/// <summary>The terms on which pieces of one kind become a piece of another.</summary>
public sealed record PieceTrade(Data_ItemExchangeInfo Target, Data_ItemExchangeInfo Material)
{
    public int MaterialsEach =>
        Math.Max(
            1,
            (int)MathF.Ceiling((float)Target.ValueGroup / Material.ValueGroup * SharedConstants.EXCHANGE_PIECE_RATE)
        );

    public CurrencyType Currency => CurrencyOf(Target);
    public int Owned => Holdings.CountOf(Material.ItemID);

    /// <summary>How many exchanges the pieces and the purse cover.</summary>
    public int Affordable =>
        Math.Min(
            Owned / MaterialsEach,
            Target.CostAmount > 0 ? Holdings.Of(Currency) / Target.CostAmount : int.MaxValue
        );

    public static CurrencyType CurrencyOf(Data_ItemExchangeInfo row) =>
        CurrencyContainer.ConvertToCurrencyType((CostType)row.CostType, row.CostParam);

    /// <summary>Null when either item cannot be exchanged.</summary>
    public static PieceTrade? Of(int targetID, int materialID) =>
        Design.GetData_ItemExchangeInfo(targetID) is { } target
        && Design.GetData_ItemExchangeInfo(materialID) is { } material
            ? new(target, material)
            : null;
}
