namespace ZV;

/// <summary>
/// One reward of the contents guide. A block that names no content ends its group and waits for all the others.
/// </summary>
public sealed class ContentsNaviBlockInfo(Data_ContentsBlockInfo row)
{
    public bool isCompleted;
    public Data_ContentsBlockInfo zparam = row;

    private IEnumerable<Data_ContentsBlockInfo> OthersOfGroup =>
        Design
            .GetAllData_ContentsBlockInfo()
            .Values.Where(other => other.ContentsGroup == zparam.ContentsGroup && other.Index != zparam.Index);

    public bool IsRewardable() =>
        !isCompleted && (zparam.ContentsBlockID != 0 ? IsContentOpen(zparam) : OthersOfGroup.All(IsContentOpen));

    private static bool IsContentOpen(Data_ContentsBlockInfo block) =>
        Design.GetData_ContentsControll(block.ContentsBlockID) is { } content
        && ContentsGate.IsOpen((ContentsType)content.ContentsType, withPopup: false);
}
