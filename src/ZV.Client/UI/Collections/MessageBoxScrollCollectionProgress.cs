using CollectionType = ZParam3.ZParamData_Ziv.CollectionType;
using SubCategoryType = ZParam3.ZParamData_Ziv.SubCategoryType;

namespace ZV.UI;

/// <summary>The entries of the collection book that ask for an item.</summary>
public sealed class MessageBoxScrollCollectionProgress : MessageBox
{
    private Grid _grid = null!;
    private MessageBoxScrollCollectionProgressSlot _slot = null!;

    /// <summary>Lists an item's entries; choosing one opens the book at it.</summary>
    public static void ShowFor(int itemID, Action? leaving = null)
    {
        var box = Prompts.Show<MessageBoxScrollCollectionProgress>(eMessageBox.CollectionProgress, Names.Item(itemID));
        box?.Input_Datas(
            Me.CollectionContainer.GetCollectionProgressInfoByZParamID(itemID),
            entry =>
            {
                box.Close();
                leaving?.Invoke();
                WorldScreen.CloseWindows();
                WorldScreen.Open(WinID.Collection);
                var detail = WinCollection.Detail;
                detail?.Open(WinID.Collection);
                detail?.OpenCategory(
                    (CollectionType)entry.ZParamData.CollectionType,
                    (SubCategoryType)entry.ZParamData.SubCategoryType,
                    itemID
                );
                detail?.MoveSlot(entry);
            }
        );
    }

    public void Input_Datas(List<CollectionProgressInfo> list_data, Action<CollectionProgressInfo> callback) =>
        _grid.Fill(_slot, list_data, (row, data) => row.Input_Data(data, callback));
}
