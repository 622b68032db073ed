/*
 * Checks how costumes follow the server's answers: raising a level in batches, taking a costume
 * off, and the badge on a card. A test lists costumes or makes a request, hands in the reply with
 * Answer and then reads stats, piece counts or worn state. Dress builds the same costume each
 * time, so a new level replaces the old one.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class CostumesTests : ItemTest
{
    [Fact]
    public void ACostumeBatchShowsOnlyAtItsEndAndForgetsNoSpentStack()
    {
        // The pieces lie in two stacks, and the first is used up by the first of the two raises.
        var (first, second) = (Own("Costume_Piece_Dress_2", 4), Own("Costume_Piece_Dress_2", 20));
        Costume.Send_CostumeList([Dress(1)], reward: true);
        Me.CostumeContainer.CurrSelectCardDataZParamID = Dress(1).ZParamID;
        var done = 0;

        Costume.ReqEnchantCostume(2, () => done++);
        Answer("ReqEnchantCostume", Dress(2), Left(first, 0), ListOf<CostData>());
        // Half-way through the batch the health bonus is still that of level 1 and the callback
        // has not run, although the answer already brought level 2.
        Assert.Equal((40, 0, 1), (Stat(STAT_MaxHPAdd), done, Sent.Count));
        Costume.Update(0);
        Answer("ReqEnchantCostume", Dress(3), Left(second, 14), ListOf<CostData>());

        var card = Me.CostumeContainer.GetSelectCardItemData()!;
        Assert.Equal((120, 3, 1), (Stat(STAT_MaxHPAdd), Stat(STAT_DefenceAdd), done));
        // The spent stack counts 0 and the other 14, so the card must show 14 and nothing left
        // over from the first.
        Assert.Equal((14, 8), (card.currPieceCount, card.requirePieceCount));
        Assert.Equal(
            [false, true],
            Costume.GetCostumeEffectData(card.zparamData.StatGroupID, 2).Select(line => line.isLock)
        );
    }

    [Fact]
    public void ACostumeListedTwiceComesOffAtOnce()
    {
        var chest = Own("Equip_Warrior_set01_chest01");
        Costume.Send_CostumeList([Dress(1, isWorn: true)]);
        // The second list must replace the first entry. If it were added as another one, a copy
        // would still be worn after the single answer below.
        Costume.Send_CostumeList([Dress(1, isWorn: true)]);
        Assert.True(Costume.IsEquippedCostume(chest));

        Costume.ReqUnEquipCostume(9, null);
        Answer("ReqUnEquipCostume", ListOf(Dress(1)));
        Assert.False(Costume.IsEquippedCostume(chest));
    }

    /// <summary>
    /// A costume not yet owned needs only its pieces: 5 of 5 is enough at level 1 without gold, 4
    /// is not. An owned one needs hero level 30 and the full 100 gold, so 99 gold fails, while its
    /// card's piece count plays no part.
    /// </summary>
    [Theory]
    [InlineData(false, 5, 0, 1, true)]
    [InlineData(false, 4, 100, 99, false)]
    [InlineData(true, 5, 100, 1, false)]
    [InlineData(true, 5, 99, 99, false)]
    [InlineData(true, 0, 100, 99, true)]
    public void ACostumeCardAsksForAttentionWhenItCanBeMadeOrRaised(
        bool owned,
        int pieces,
        int gold,
        short level,
        bool badge
    )
    {
        Config.CostumeBadgeLevel = 30;
        MyHeroData.Level = level;
        Give(CurrencyType.Gold, gold);
        // The list is indexed by the current level, so the empty first entry only fills level 0
        // and the cost for a costume at level 1 stands second.
        Me.CostumeContainer.DicEnchantInfo[0] =
        [
            new(),
            new()
            {
                NeedGold = 100,
                NeedItemID_3 = 8,
                NeedItemAmount_3 = 1,
            },
        ];

        var card = new CostumeCardItemData
        {
            zparamData = new(),
            costumeData = owned ? new() { EnchantLevel = 1 } : null,
            isActive = owned,
            currPieceCount = pieces,
            requirePieceCount = 5,
        };
        Assert.Equal(badge, card.IsAlwayBadge);
    }

    /// <summary>
    /// The index stays 9 in each copy, which is how a later answer finds the costume it updates.
    /// </summary>
    private CostumeData Dress(short level, bool isWorn = false) =>
        new()
        {
            CostumeIdx = 9,
            ZParamID = Id("Costume_Warrior_Dress_2"),
            EnchantLevel = level,
            IsEquipped = isWorn,
        };
}
