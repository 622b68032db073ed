namespace ZV;

/// <summary>One chain of the contents guide, and how many blocks from its front are claimed.</summary>
public sealed class ContentsNaviGroupInfo
{
    public List<ContentsNaviBlockInfo> contentsNaviBlocks = [];
    public int endCompletedContentsBlockIndex;

    public bool IsRewardable() => contentsNaviBlocks.Exists(block => block.IsRewardable());
}
