/*
 * Fills its row from the container's block data in place of the base class's friend lookup, and
 * its button asks Logic.Friend to lift the block.
 */
namespace ZV.UI;

/// <summary>A hero whom the player has blocked.</summary>
public sealed class FriendItem_BlockList : FriendItem
{
    private SceneObject _buttonUnblock = null!;

    protected override void InitButtons() =>
        _buttonUnblock.OnTap(() => Logic.Friend.ReqBlockHero(false, HeroIdx, HeroName, null));

    protected override void Bind()
    {
        if (Me.FriendContainer.GetBlockDataByIdx(HeroIdx) is { HeroDisplayData: var hero } block)
            SetInfo(hero.HeroName, hero.HeroLevel, block.LastPlayTime, hero.HeroZParamID, hero.SecondClassID);
    }
}
