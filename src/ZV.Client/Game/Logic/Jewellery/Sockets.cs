namespace ZV;

/// <summary>The sockets that equipment has for jewels.</summary>
public static class Sockets
{
    /// <summary>The lowest grade that has any.</summary>
    public const int MinGrade = 4;

    /// <summary>How many such an item may have, those that are still closed included.</summary>
    public static int CountOf(Data_Item item) => Math.Min(SharedConstants.SOCKET_MAX_COUNT, RowsOf(item).Count());

    public static IEnumerable<Data_SocketInfo> RowsOf(Data_Item item) =>
        Design
            .GetAllData_SocketInfo()
            .Values.Where(row => row.ItemGrade == item.Grade && row.ItemMiddleCategory == item.MiddleCategory);

    public static string IconOf(SocketType shape) =>
        shape is >= SocketType.Quadrangle and <= SocketType.Circle
            ? $"item/Icon_Furrow_{shape}"
            : "item/icon_lock_socket";
}
