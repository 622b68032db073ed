namespace ZV;

/// <summary>What the jeweller's work costs, beside the jewels that it uses up.</summary>
public static class JewelPrices
{
    /// <summary>The price rises with the sockets open already; for the front, only those of the back count.</summary>
    public static Price ForSockets(Item item, List<int> sockets)
    {
        var front = SharedConstants.SOCKET_DEFAULT_COUNT;
        var countedFrom = sockets.TrueForAll(number => number <= front) ? front : 0;
        var open = item.DBData.JewelLinkList?.Count(link => link.SocketType != 0 && link.Socket > countedFrom) ?? 0;
        List<Data_SocketInfo> rows = [.. Sockets.RowsOf(item.Data)];
        var steps = rows.FindAll(row => row.SocketNumber > open && row.SocketNumber <= open + sockets.Count);
        return new(
            steps.Sum(row => row.CommissionGoldValue),
            (rows.FirstOrDefault()?.ConditionItem ?? 0, steps.Sum(row => row.ConditionItemValue))
        );
    }

    public static Price ForExtraction(Item jewel) =>
        new(Design.GetData_JewelleryGrowth(jewel.EnchantLV)?.ExtractionGoldValue ?? 0);

    /// <summary>An attempt to reach that level.</summary>
    public static Price ForEnchantTo(int level) => new(Design.GetData_JewelleryGrowth(level)?.EnchantGoldValue ?? 0);

    public static Price ForSureEnchant(Data_JewelleryConfirmedEnchant recipe) => new(recipe.GoldValue);

    /// <summary>Diamonds for the next cells of the jewel box; the open ones are counted over all pages.</summary>
    public static int ForCells(int open, int count) =>
        Enumerable
            .Range(open + 1 - Constant(_ID_ShareConstant.JEWELLERY_BOX_DEFAULT_OPEN_SLOT), count)
            .Sum(cell =>
                Design
                    .GetAllData_JewelleryBox_Slot()
                    .Values.FirstOrDefault(row => row.BlockPlusmin + 1 <= cell && cell <= row.BlockPlusmax + 1)
                    ?.DiaPrice
                ?? 0
            );

    public static Price ForComposing(int jewels) => new(Design.GetData_JewelleryCompose(jewels)?.ComposeGoldValue ?? 0);
}
