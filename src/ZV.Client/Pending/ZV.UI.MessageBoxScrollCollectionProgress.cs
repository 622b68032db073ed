/*
 * Lists collection progress and hands the touched entry to a required callback.
 */
namespace ZV.UI;

public class MessageBoxScrollCollectionProgress : MessageBox
{
    public void Input_Datas(List<CollectionProgressInfo> entries, Action<CollectionProgressInfo> touched) =>
        NotBuilt.Call();
}
