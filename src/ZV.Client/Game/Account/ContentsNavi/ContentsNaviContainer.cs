namespace ZV;

/// <summary>
/// The guide through the game's contents: chains of rewards, each claimed once its content has opened.
/// </summary>
public sealed class ContentsNaviContainer
{
    public Dictionary<int, ContentsNaviGroupInfo> ContentsNaviGroups { get; } = [];
    public bool AllCompleted { get; set; }

    public void Init()
    {
        foreach (var rows in Design.GetAllData_ContentsBlockInfo().Values.GroupBy(row => row.ContentsGroup))
            ContentsNaviGroups[rows.Key] = new()
            {
                contentsNaviBlocks =
                [
                    .. rows.OrderBy(row => row.ContentsBlockIndex).Select(row => new ContentsNaviBlockInfo(row)),
                ],
            };
    }

    public void Clear() => ContentsNaviGroups.Clear();

    public bool IsRewardable() => ContentsNaviGroups.Values.Any(group => group.IsRewardable());

    /// <summary>
    /// Marks that many blocks of a group as claimed; the callback hears whether that completes the group.
    /// </summary>
    public void UpdateContentsNaviReward(int groupIndex, int completedContentsBlockIndex, Action<bool>? callback)
    {
        if (!ContentsNaviGroups.TryGetValue(groupIndex, out var group))
            return;

        var blocks = group.contentsNaviBlocks;
        if (completedContentsBlockIndex > blocks.Count)
        {
            Logger.error(
                "콘텐츠 네비를 업데이트 하는 중 서버로부터 받은 인덱스 값 {0}가 GroupIndex {1}의 ContentNaviBlocks 크기를 초과한다. ",
                completedContentsBlockIndex,
                groupIndex
            );
            return;
        }

        foreach (var block in blocks.Take(completedContentsBlockIndex))
            block.isCompleted = true;
        group.endCompletedContentsBlockIndex = completedContentsBlockIndex;
        callback?.Invoke(completedContentsBlockIndex == blocks.Count);
    }
}
