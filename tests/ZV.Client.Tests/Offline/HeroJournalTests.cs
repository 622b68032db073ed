using Shared;
using ZV.Network;
using State = Shared.QuestState;

namespace ZV.Tests;

public sealed class HeroJournalTests : OfflineTest
{
    private const int Field = 1;
    private const int Cellar = 2;

    public HeroJournalTests()
    {
        Compiled = TestDesign.UseOnly(
            $$"""
            QuestMain_Verere:
              - defaults: { Category: QC_Main, TargetType: QTT_MonsterKill, TargetValue: 2, TargetMapID: {{Field}} }
              - { ID: First, NextID: Second, Index: 1, TargetZParamID: 70 }
              - { ID: Second, PrevID: First, Index: 2, OpenLevel: 40, TargetMoveType: QMT_Dungeon, TargetOption1: {{Cellar}} }
              - { ID: Side, Category: QC_Sub, PrevID: First, Index: 1, OpenLevel: 3 }
            QuestDaily_Verere:
              - defaults: { TargetType: QTT_ItemSell, TargetValue: 1, OpenLevelMin: 2, OpenLevelMax: 9 }
              - { ID: Chore, Category: QC_Daily }
              - { ID: Again, Category: QC_Refeat }
            Achievement:
              - defaults: { MissionType: AM_MonsterKillCount, ConditionAmount: 2, RewardType: CT_Gold, RewardAmount: 9 }
              - { ID: Hunter, RewardTitleID: 5 }
              - { ID: Daily_Hunter, Group: 1 }
              - { ID: Golem_Slayer, MissionParam1: 71 }
            """
        );
        Journal = new(AllianceType.Verere, grown: false);
    }

    private HeroJournal Journal { get; }
    private QuestBook Quests => Journal.Quests;

    [Fact]
    public void AQuestIsCountedWhereItAsksForItAndLeadsToTheNext()
    {
        Assert.Equal(["First"], Names(Quests.Open(level: 1)));
        Assert.Empty(Quests.Count(QuestTargetType.MonsterKill, 70, Field, 1));
        Assert.True(Quests.Start(Id("First")));
        Assert.Empty(Quests.Count(QuestTargetType.MonsterKill, 71, Field, 1));
        Assert.Empty(Quests.Count(QuestTargetType.MonsterKill, 70, Cellar, 1));
        Assert.Null(Quests.Complete(Id("First")));

        Assert.Equal(State.Progress, Quests.Count(QuestTargetType.MonsterKill, 70, Field, 1)[0].State);
        Assert.Equal((State.Achieve, 2), Only(Quests.Count(QuestTargetType.MonsterKill, 70, Field, 5)));
        Assert.NotNull(Quests.Complete(Id("First")));
        Assert.Null(Quests.Complete(Id("First")));

        // The side quest waits here for its level, the main quest at the client.
        Assert.Equal(["Second"], Names(Quests.Open(level: 1)));
        Assert.Equal(["Side"], Names(Quests.Open(level: 10)));
        Quests.Start(Id("Second"));
        Assert.Equal((State.Achieve, 2), Only(Quests.Count(QuestTargetType.MonsterKill, 99, Cellar, 2)));

        static (State, int) Only(List<HeroQuestData> moved) => (Assert.Single(moved).State, moved[0].ProgressCount);
    }

    [Fact]
    public void AnyHealingPotionServesWhoeverAsksForOne()
    {
        Compiled = TestDesign.UseOnly(
            """
            Item:
              - { ID: Small, MiddleCategory: IC_Middle_Potion }
              - { ID: Great, MiddleCategory: IC_Middle_Potion }
              - { ID: Scroll, MiddleCategory: IC_Middle_Scroll }
            QuestMain_Verere:
              - { ID: Drink, Category: QC_Main, TargetType: QTT_ItemUse, TargetZParamID: Small, TargetValue: 2 }
            """
        );
        var quests = new HeroJournal(AllianceType.Verere, grown: false).Quests;
        quests.Open(level: 1);
        quests.Start(Id("Drink"));
        Assert.Empty(quests.Count(QuestTargetType.ItemUse, Id("Scroll"), Field, 1));
        Assert.Single(quests.Count(QuestTargetType.ItemUse, Id("Great"), Field, 1));
        Assert.Equal(State.Achieve, quests.Count(QuestTargetType.ItemUse, Id("Small"), Field, 1)[0].State);
    }

    [Fact]
    public void DailyQuestsBeginByThemselvesAndComeAgain()
    {
        Assert.Equal(["First", "Chore", "Again"], Names(Quests.Open(level: 2)));
        Quests.Count(QuestTargetType.ItemSell, 0, Field, 1);
        var repeated = Quests.Complete(Id("Again"))!;
        Quests.Complete(Id("Chore"));
        Assert.Equal((State.Completed, State.Completed), (StateOf("Chore"), StateOf("Again")));
        Assert.Empty(Quests.Renew(repeated, level: repeated.OpenLevelMax + 1));
        Assert.Equal(["Again"], Names(Quests.Renew(repeated, repeated.OpenLevelMax)));
        Assert.Empty(Quests.Open(level: 2));

        Host.StartDate += TimeSpan.FromDays(1);
        Assert.Equal(["Chore"], Names(Quests.Open(level: 2)));

        // The hero outgrows it and can still finish it.
        Host.StartDate += TimeSpan.FromDays(1);
        Quests.Open(level: 10);
        Assert.Equal(State.Progress, StateOf("Chore"));
    }

    [Fact]
    public void AFinishedDailyQuestStillPaysOnTheNextDayAndThenBeginsAgain()
    {
        Quests.Open(level: 2);
        Quests.Count(QuestTargetType.ItemSell, 0, Field, 1);
        Host.StartDate += TimeSpan.FromDays(1);
        Assert.Empty(Quests.Open(level: 2));
        Assert.NotNull(Quests.Complete(Id("Chore")));
        Assert.Equal(["Chore"], Names(Quests.Open(level: 2)));
        Quests.Count(QuestTargetType.ItemSell, 0, Field, 1);
        Quests.Complete(Id("Chore"));
        Assert.Empty(Quests.Open(level: 2));
    }

    [Fact]
    public void AnAchievementIsPaidOnceWhenItsDeedsAreDone()
    {
        Journal.Count(AchievementMission.AM_MonsterKillCount, 70);
        Assert.Null(Journal.Claim(Id("Hunter")));
        Journal.Count(AchievementMission.AM_MonsterKillCount, 71);
        Assert.Equal([2, 1], Journal.Achievements(daily: false).Select(entry => entry.ProgressCount));
        Assert.NotNull(Journal.Claim(Id("Hunter")));
        Assert.Null(Journal.Claim(Id("Hunter")));
        Assert.Single(Journal.Achievements(daily: false));
        Assert.Equal([1, 5], Journal.Titles);
        Assert.Equal(AchievementState.Completed, Assert.Single(Journal.Achievements(daily: true)).State);
    }

    private IEnumerable<string> Names(IEnumerable<HeroQuestData> records) =>
        records.Select(record => Compiled.Names.First(row => row.Value == record.QuestZParamID).Key);

    private State StateOf(string name) => Quests.List.Find(record => record.QuestZParamID == Id(name))!.State;
}
