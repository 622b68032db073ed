/*
 * Checks the account's progress records: achievements, titles, the collection book and the badge
 * on costume cards. The constructor installs the achievement and collection rows and then
 * initialises the book from them. Tests add records straight to the containers of the shared
 * account and compare order, cost or stats. Collection stats need two steps, first the registered
 * counts and then the build of the completed totals.
 */
using Shared;
using static ZParam3.ZParamData_Ziv;

namespace ZV.Tests;

public sealed class ProgressTests : AccountTest
{
    private const _ID_StatInfo Might = (_ID_StatInfo)1;

    public ProgressTests()
    {
        TestDesign.UseOnly(
            """
            Achievement:
              - defaults: { ConditionAmount: 10, RewardType: CT_Gold }
              - { ID: 2, RewardTitleID: 55 }
              - { ID: 3 }
              - { ID: 7, RewardTitleID: 55 }
              - { ID: 9 }
            CollectionInfo:
              - columns: [Index, GroupIndex, GroupType, CollectionType, DemandValue, DiaValue, StatID, StatValue]
              - [1, 1, GroupType_Main, 0, 1, 99, 1, 100]
              - [2, 1, GroupType_Sub, 0, 4, 10, 1, 10]
              - [3, 1, GroupType_Sub, 1, 10, 5, 1, 1]
            """
        );
        Book.Init();
    }

    private static CollectionContainer Book => Me.CollectionContainer;

    [Fact]
    public void AchievementsWithARewardWaitingComeFirst()
    {
        var achievements = Me.AchievementContainer;
        achievements.Add(new(7, AchievementState.Proceeding, 5));
        achievements.Add(new(3, AchievementState.New, 0));
        achievements.Add(new(9, AchievementState.Received, 20));
        achievements.Add(new(2, AchievementState.Proceeding, 5));
        achievements.Add(new(3, AchievementState.Completed, 10));
        achievements.Sort();

        // The second record for 3 replaces the first, so four remain. Completed 3 leads, received
        // 9 follows, and the two still proceeding come last by ID.
        Assert.Equal([3, 9, 2, 7], achievements.GetList().Select(info => info.ZParamID));
        // Rows 2 and 7 both reward title 55, and the lookup answers 7 although 2 is sorted ahead
        // of it.
        Assert.Equal(7, achievements.FindAchievementIdByTitle(55));
    }

    [Fact]
    public void OnlyAnAcquiredTitleIsWorn()
    {
        var titles = Me.TitleContainer;
        titles.AddTitleInfo(new(5, "", 1, 0, select: true, isAcquired: false));
        Assert.Null(titles.GetCurrentTitle());

        titles.AddTitleInfo(new(9, "", 1, 0, select: true, isAcquired: true));
        titles.AddTitleInfo(new(2, "", 1, 0, select: false, isAcquired: true));
        Assert.Equal(9, titles.GetCurrentTitle()!.ID);
        // Acquired titles come first by ID; 5 goes last even though it is selected.
        Assert.Equal([2, 9, 5], titles.SortTitleList(titles.GetTitleList()).Select(title => title.ID));
    }

    /// <summary>
    /// Entry 2 lacks 1 of 4, and a quarter of 10 diamonds is 2.5, charged as 2. Entry 3 lacks 1 of
    /// 10, which is 0.5 yet costs 1, so an unfinished entry is not free.
    /// </summary>
    [Theory]
    [InlineData(2, 3, 2)]
    [InlineData(3, 9, 1)]
    [InlineData(3, 10, 0)]
    public void FinishingAnEntryCostsItsMissingShare(int index, int registered, int diamonds)
    {
        Book.Input_Data_Collections_Current([new() { index = index, count = registered }], -1);
        Assert.Equal(diamonds, Book.GetSubDiaDemand(index));
    }

    [Fact]
    public void OnlyCompleteEntriesGrantTheirStat()
    {
        // Entry 3 is registered but unfinished, and 99 has no row and must be ignored.
        Book.Input_Data_Collections_Current(
            [
                new()
                {
                    index = 2,
                    count = 4,
                    complete = true,
                },
                new() { index = 3, count = 1 },
                new() { index = 99, complete = true },
            ],
            -1
        );
        Book.Build_Completed_Collection_Stat();

        // The total spans the whole book, 100 + 10 + 1 = 111, whereas the completed stat holds
        // only entry 2's 10.
        Assert.Equal([(Might, 111)], Stats(Book.Dic_Total_Collection_Stat));
        Assert.Equal([(Might, 10)], Stats(Book.Dic_Completed_Collection_Stat));
        Assert.Empty(Book.GetCompletedCollectionDic(CollectionType.CollectionType_Material)!);
        Assert.Equal((1, false), (Book.GetChildCompleteCount(1), Book.IsAllComplete(1)));
    }

    /// <summary>
    /// An unowned card needs only its 5 pieces, whatever the gold or hero level. An owned one
    /// ignores pieces and needs both the badge level of 30 and the 100 gold of its next step.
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
        // The list is indexed by enchant level, so the card at EnchantLevel 1 takes its price from
        // the second entry.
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
}
