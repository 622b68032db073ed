namespace ZV.Logic;

/// <summary>What opening sockets costs: drills of one kind, and gold.</summary>
public readonly record struct SocketPrice(int MaterialID, int Materials, int Gold)
{
    /// <summary>The price rises with the sockets open already; for the front, only those of the back count.</summary>
    public static SocketPrice Of(Item item, List<int> sockets)
    {
        var front = SharedConstants.SOCKET_DEFAULT_COUNT;
        var countedFrom = sockets.TrueForAll(number => number <= front) ? front : 0;
        var open = item.DBData.JewelLinkList?.Count(link => link.SocketType != 0 && link.Socket > countedFrom) ?? 0;
        List<Data_SocketInfo> rows =
        [
            .. Design.data_SocketInfo.Values.Where(row =>
                row.ItemGrade == item.Data.Grade && row.ItemMiddleCategory == item.Data.MiddleCategory
            ),
        ];
        var steps = rows.FindAll(row => row.SocketNumber > open && row.SocketNumber <= open + sockets.Count);
        return new(
            rows.FirstOrDefault()?.ConditionItem ?? 0,
            steps.Sum(row => row.ConditionItemValue),
            steps.Sum(row => row.CommissionGoldValue)
        );
    }
}
