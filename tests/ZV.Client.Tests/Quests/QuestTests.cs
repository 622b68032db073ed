namespace ZV.Tests;

public sealed class QuestTests : AccountTest
{
    private const _ID_Npc Elder = (_ID_Npc)500;

    public QuestTests() =>
        TestDesign.UseOnly(
            """
            QuestMain_Verere:
              - defaults: { TargetType: QTT_MonsterKill, TargetValue: 10, StartNpcID: 500, CompleteNpcID: 500 }
              - { ID: 1, Index: 5, PrevID: 9, OpenLevel: 12, Title: Wolves, TargetDesc: "{0}/{1}" }
              - { ID: 2, Index: 7 }
              - { ID: 3, Index: 7, CompleteNpcID: 501 }
            QuestDaily_Verere: [{ ID: 4, Index: 3, PrevMainID: 1, OpenLevelMin: 6, TargetType: QTT_ItemUse, Title: Potions, StartNpcID: 500, CompleteNpcID: 500 }]
            GuildQuest_Verere: [{ ID: 5, DemandGuildLevel: 2, TargetType: QTT_ModeClear, TargetMapID: 8, Title: Together }]
            QuestEvent: [{ ID: 6, EventID: 40, PrevID: 9, PrevMainID: 2, TargetType: QTT_ItemSell, Title: Fair }]
            """,
            "T_QUEST_ACCEPT = Accepted {0}\nT_QUEST_COMPLETE = Completed {0}"
        );

    [Theory]
    [InlineData(QuestType.Main, 1, "Wolves", 9, 5, 12, 0)]
    [InlineData(QuestType.Repeat, 4, "Potions", 1, 0, 6, 0)]
    [InlineData(QuestType.Guild, 5, "Together", 0, 5, 2, 8)]
    [InlineData(QuestType.Event, 6, "Fair", 2, 40, 0, 0)]
    public void EachTableFillsTheDescriptionInItsOwnWay(
        QuestType type,
        int id,
        string title,
        int previous,
        int index,
        int openLevel,
        int startMap
    )
    {
        var info = new QuestInfo(type, id);
        Assert.Equal(
            (title, previous, index, openLevel, startMap),
            (info.Title, info.PrevMainQuestZParamID, info.Index, info.OpenLevel, info.StartMapID)
        );
    }

    [Fact]
    public void EveryGoalHasItsKindOfQuest() =>
        Assert.All(
            Enum.GetValues<QuestTargetType>().Skip(1),
            goal => Assert.NotNull(typeof(QuestBase).Assembly.GetType($"ZV.Quest_{goal}"))
        );

    [Fact]
    public void DuplicatesAndQuestsOfAnotherRealmAreRefused()
    {
        Assert.IsType<Quest_MonsterKill>(Me.QuestContainer.Create(QuestType.Main, 1));
        Assert.Null(Me.QuestContainer.Create(QuestType.Main, 1));
        TakeError("questZParamId:1");

        Me.CurrentAlliance = AllianceType.None;
        Assert.Null(Me.QuestContainer.Create(QuestType.Main, 2));
        TakeError("ZV.Quest_None");
    }

    [Fact]
    public void AMainQuestWaitsForTheLevelAndThenGoesOnlyForward()
    {
        var changes = 0;
        MessageCenter.Instance.Add<Message_MainQuestChanged>((_, _) => changes++, null, false);
        var quest = Me.QuestContainer.Create(QuestType.Main, 1)!;
        quest.Ready(quest.CurrentQuestData);
        Assert.Equal(QuestState.MainRegister, quest.GetState());

        MyHeroData.BeyondLevel = 2;
        quest.Ready(quest.CurrentQuestData);
        quest.ProgressStart();
        quest.Progress(3);
        quest.Achieve(7);
        TakeError("curr:7/tar:10");
        quest.Progress(4);
        TakeError("Wolves/Achieve");
        Assert.Equal((QuestState.Achieve, 10), (quest.GetState(), quest.CurrentTargetValue));

        quest.Completed();
        Host.Step();
        Assert.Equal(6, changes);
    }

    [Theory]
    [InlineData(QuestType.Repeat, QuestState.Progress, 0)]
    [InlineData(QuestType.Daily, QuestState.Completed, 1)]
    public void OnlyARepeatQuestStartsAgain(QuestType type, QuestState expected, int errors)
    {
        var quest = Add(type, 4, QuestState.Completed);
        quest.ProgressStart();
        Assert.Equal((expected, errors), (quest.GetState(), TakeErrors().Count));
    }

    [Fact]
    public void TheCurrentMainQuestIsKnownAcrossAMapChange()
    {
        Add(QuestType.Main, 1, QuestState.Completed);
        Add(QuestType.Main, 2, QuestState.Progress);
        Add(QuestType.Main, 3, QuestState.Ready);
        Assert.Equal(2, Me.QuestContainer.FindCurrentMainQuest()!.GetQuestZParamID());

        Me.QuestContainer.Reset();
        var info = Me.QuestContainer.FindCurrentMainQuestInfo(out var index)!;
        Assert.Equal((2, QuestState.Progress, 7), (info.QuestZParamID, info.QuestState, index));
        Assert.Null(Me.QuestContainer.FindCurrentSubQuestInfo(out _));
    }

    [Fact]
    public void TheListLeadsWithOwnGuildQuestsThenTheSavedFavourite()
    {
        Me.QuestContainer.SetPriorityQuest(new(QuestType.Sub, 3), saveData: true);
        Me.prepareContainers(false);
        Add(QuestType.Daily, 4, QuestState.Completed);
        Add(QuestType.Main, 2, QuestState.Ready);
        Add(QuestType.Main, 1, QuestState.Ready);
        Add(QuestType.Guild, 5, QuestState.Progress);
        Add(QuestType.Sub, 3, QuestState.Progress);
        Me.GuildContainer.SetGuildQuestList([new() { GuildQuestZParamID = 5, QuestproceedHeroIDX = HeroIdx }]);

        Me.QuestContainer.Sort();
        Assert.Equal([5, 3, 1, 2, 4], Me.QuestContainer.GetQuestList().Select(quest => quest.GetQuestZParamID()));
    }

    [Fact]
    public void AnNpcGivesRewardsBeforeOffers()
    {
        Add(QuestType.Main, 1, QuestState.Progress);
        Add(QuestType.Sub, 2, QuestState.Ready);
        Add(QuestType.Sub, 3, QuestState.Achieve);
        Add(QuestType.Daily, 4, QuestState.Achieve);
        Assert.Equal([4, 2, 1], Me.QuestContainer.GetNpcQuestList(Elder).Select(quest => quest.GetQuestZParamID()));
    }

    [Fact]
    public void DialoguesTakeTurns()
    {
        SimpleQuestInfo first = new(QuestType.Main, 1),
            second = new(QuestType.Sub, 2);
        List<string> read = [];
        Me.QuestContainer.PlayOrHoldQuest(first, QuestState.None, () => read.Add("first"));
        Me.QuestContainer.PlayOrHoldQuest(second, QuestState.None, () => read.Add("outdated"));
        Me.QuestContainer.PlayOrHoldQuest(second, QuestState.None, () => read.Add("second"));
        Assert.Equal(["first"], read);

        Me.QuestContainer.ReleaseHoldingQuest(first);
        Assert.Equal(["first", "second"], read);
        Assert.Equal((false, true), (Me.QuestContainer.IsHoldQuest(first), Me.QuestContainer.IsHoldQuest(second)));
    }

    [Fact]
    public void AQuestThatWasHandedInHoldsNoDialogueBack()
    {
        var done = Add(QuestType.Main, 1, QuestState.Achieve);
        var isRead = false;
        Me.QuestContainer.PlayOrHoldQuest(done.GetSimpleInfo(), QuestState.Achieve, () => { });
        Me.QuestContainer.PlayOrHoldQuest(new(QuestType.Sub, 2), QuestState.None, () => isRead = true);
        done.Completed();
        Assert.True(isRead);
    }

    private static QuestBase Add(QuestType type, int id, QuestState state)
    {
        var quest = Me.QuestContainer.Create(type, id)!;
        quest.GetSimpleInfo().QuestState = state;
        return quest;
    }
}
