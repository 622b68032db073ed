/*
 * Tests that an equipped talisman's bonus follows its level, survives a rebuilt hero and goes when
 * the talisman is removed, and that enchant chances get the right wording. Requests are sent
 * through Talisman and completed by Answer, and the effect is read from the hero's stats.
 */
using Shared;
using ZV.Logic;
using ZV.UI;

namespace ZV.Tests;

public sealed class TalismansTests : ItemTest
{
    [Fact]
    public void ATalismanCountsWhileItIsOnTheBoard()
    {
        var talismans = Me.TalismanContainer;
        talismans.AddData(TalismanStorageType.Equip, Charm(0));
        Assert.Equal(2, Stat(STAT_AttackAdd));

        Talisman.Req_TalismanEnchant(1, [], 1);
        Answer(
            "Req_TalismanEnchant",
            TalismanMessage.TALISMAN_SUCCESS,
            ListOf<byte>(1),
            ListOf(Charm(4)),
            ListOf<ItemData>(),
            ListOf<CostData>()
        );
        // The level 4 charm replaces the level 0 one, so the bonus goes from 2 to 6 and not to 8.
        Assert.Equal(6, Stat(STAT_AttackAdd));

        RebuildHero();
        Talisman.ApplyStatAfterMapLoading();
        // Still 6 and not 12: the stat is applied once to the rebuilt hero.
        Assert.Equal(6, Stat(STAT_AttackAdd));
        talismans.RemoveData(TalismanStorageType.Equip, 1);
        Assert.Equal(0, Stat(STAT_AttackAdd));

        static TalismanData Charm(short level) =>
            new()
            {
                ItemIdx = 1,
                StackCount = 1,
                EnchantLevel = level,
                StorageType = TalismanStorageType.Equip,
                TalismanOptionDataList = [new() { OptionIndex = 1 }],
            };
    }

    /// <summary>
    /// 1001 and 1000 lie on either side of a boundary between wordings. In the last case 9900 and
    /// 150 points together pass 10000, and the PLUS wording is expected.
    /// </summary>
    [Theory]
    [InlineData(10000, 0, T_ITEM_ENCHANT_PROB_1)]
    [InlineData(8000, 0, T_ITEM_ENCHANT_PROB_2)]
    [InlineData(1950, 50, T_ITEM_ENCHANT_PROB_5)]
    [InlineData(1001, 0, T_ITEM_ENCHANT_PROB_6)]
    [InlineData(1000, 0, T_ITEM_ENCHANT_PROB_7)]
    [InlineData(9900, 150, T_ITEM_ENCHANT_PLUS_PROB_1)]
    public void ATalismansChanceIsToldInWords(int chance, int points, _ID_TextTable wording) =>
        Assert.Equal(wording.Text(2), WigTalismanEnchant._GetProbabilityText(chance, points));
}
