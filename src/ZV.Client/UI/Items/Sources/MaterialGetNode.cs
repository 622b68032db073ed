/*
 * Turns rows of the ItemGetContents table into the nodes that the where-to-get windows list. For
 * keeps the rows of the given materials that name a place, and also those marked GCT_Nothing,
 * whose Desc stands in for a place.
 */
using static ZParam3.ZParamData_Ziv.GetContentsType;

namespace ZV.UI;

/// <summary>One line of a where-to-get list.</summary>
public sealed class MaterialGetNode
{
    public int GetContentsType;
    public int Desc;
    public int MaterialGetContentsID;
    public string MaterialGetContentIcon = "";
    /// <summary>
    /// Set for each type but GCT_Item, so it decides whether MaterialGetContentsID is read as a
    /// shop tab or as a dungeon.
    /// </summary>
    public bool IsShop;

    /// <summary>The places that give any of these.</summary>
    public static List<MaterialGetNode> For(params int[] materialIDs) =>
        Routes()
            .Where(row =>
                materialIDs.Contains(row.MaterialID)
                && (row.MaterialGetContentID >= 1 || row.GetContentsType == (int)GCT_Nothing)
            )
            .Select(row => new MaterialGetNode
            {
                GetContentsType = row.GetContentsType,
                Desc = row.Desc,
                MaterialGetContentsID = row.MaterialGetContentID,
                MaterialGetContentIcon = row.MaterialGetContentIcon,
                IsShop = row.GetContentsType != (int)GCT_Item,
            })
            .ToList();

    internal static IEnumerable<Data_ItemGetContents> Routes()
    {
        // A missing table is logged and gives an empty sequence, so callers can query the result
        // without a null check.
        if (Design.GetAllData_ItemGetContents() is { } table)
            return table.Values;

        Logger.error("ItemGetContents 데이터를 얻을 수 없습니다");
        return [];
    }
}
