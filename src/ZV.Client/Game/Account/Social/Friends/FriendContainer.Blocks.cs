/*
 * Tracks blocks in both directions and two short waits, one per hero and one for the whole list.
 * The waits run down in UpdateBlockTimers, which the container's Update calls, so they stand still
 * when Update is not called. Init, Clear and Reset of the container do not touch this state.
 */
using Shared;

namespace ZV;

// The heroes that the player has blocked, and those known to have blocked the player.
public sealed partial class FriendContainer
{
    private const float BlockListRefreshSeconds = 2;
    private const float BlockCoolSeconds = 1;

    private readonly List<BlockedData> _blockHeroList = [];
    private readonly HashSet<long> _blockMeList = [];
    private readonly List<BlockCoolTimeData> _blockCoolTime = [];
    /// <summary>
    /// Seconds left; it may end a little below zero, so readers test for zero or less.
    /// </summary>
    private float _refreshBlockTimer;

    public List<BlockedData> GetBlockHeroList() => _blockHeroList;

    public BlockedData? GetBlockDataByIdx(long heroIdx) =>
        _blockHeroList.Find(block => block.HeroDisplayData.HIDX == heroIdx);

    public bool IsBlockedHero(long heroIdx) => GetBlockDataByIdx(heroIdx) is not null;

    public void ClearBlockList() => _blockHeroList.Clear();

    /// <summary>
    /// Adds to what is held, skipping heroes already there; call ClearBlockList first for a list
    /// that must match the server's. Even an empty answer starts the 2 second wait.
    /// </summary>
    public void AddBlockList(List<BlockedData> blocks)
    {
        blocks.ForEach(AddBlock);
        _refreshBlockTimer = BlockListRefreshSeconds;
    }

    public void AddBlock(BlockedData block)
    {
        if (!IsBlockedHero(block.HeroDisplayData.HIDX))
            _blockHeroList.Add(block);
    }

    public void RemoveBlock(long heroIdx) => _blockHeroList.RemoveAll(block => block.HeroDisplayData.HIDX == heroIdx);

    /// <summary>Whether the block list may be requested again.</summary>
    public bool RefreshBlockTimer() => _refreshBlockTimer <= 0f;

    public void SortBlockList() => _blockHeroList.SortBy(block => block.BlockedTime);

    public void UpdateBlockMeList(bool block, long fromHeroIdx)
    {
        if (block)
            _blockMeList.Add(fromHeroIdx);
        else
            _blockMeList.Remove(fromHeroIdx);
    }

    public bool IsBlockedMe(long heroIdx) => _blockMeList.Contains(heroIdx);

    public void AddBlockCoolTime(long heroIdx)
    {
        // Removing the old entry restarts the wait at its full length and keeps one entry per
        // hero.
        _blockCoolTime.RemoveAll(cool => cool.HeroIdx == heroIdx);
        _blockCoolTime.Add(new(heroIdx));
    }

    public bool IsBlockCoolTime(long heroIdx) => _blockCoolTime.Exists(cool => cool.HeroIdx == heroIdx);

    private void UpdateBlockTimers(float elapsed)
    {
        foreach (var cool in _blockCoolTime)
            cool.Timer -= elapsed;
        // Removal waits until the loop is over, as a list may not change while it is enumerated.
        // With steps of 0.4 a wait goes 1, 0.6, 0.2, -0.2 and is then removed.
        _blockCoolTime.RemoveAll(static cool => cool.Timer <= 0f);

        if (_refreshBlockTimer > 0f)
            _refreshBlockTimer -= elapsed;
    }

    private sealed record BlockCoolTimeData(long HeroIdx)
    {
        public float Timer { get; set; } = BlockCoolSeconds;
    }
}
