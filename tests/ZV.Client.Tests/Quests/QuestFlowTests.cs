using Shared;
using ZV.Logic;
using ZV.UI;
using State = Shared.QuestState;

namespace ZV.Tests;

public sealed class QuestFlowTests() : ControllerTest(Rows)
{
    private const string Rows = """
        EventCollabo: [{ Index: 7, QuestEventID: 70 }]
        QuestEvent: [{ ID: 5001, EventID: 70 }, { ID: 5002, EventID: 71 }]
        """;

    [Fact]
    public void AMainQuestRunsItsCourseAndOpensWhatWaitedForIt()
    {
        var quest = Enter(
            Record(QuestType.Main, "QM_Sporelings", State.Progress, 3),
            Record(QuestType.Event, "QE_A_Wicks", State.Ready)
        );
        Assert.Single(Me.QuestContainer.GetQuestList());
        Assert.Equal([true, false, false], Done());
        Assert.True(Quest.IsProgressMainQuest(Id("QM_Sporelings"), false));

        Quest.Received_QuestList([Record(QuestType.Main, "QM_Sporelings", State.Achieve, 5)], []);
        Quest._Req_QuestComplete(quest, null);
        Answer("ReqQuestComplete", Error_Quest.FAILED_EVENT_OFF);
        Assert.Equal(QuestState.Achieve, quest.GetState());

        Quest._Req_QuestComplete(quest, null);
        Answer("ReqQuestComplete", Error_Quest.SUCCESS);
        Assert.Equal([true, true, false], Done());

        IEnumerable<bool> Done() =>
            new[] { "QM_A_0101001", "QM_Sporelings", "QM_Bag" }.Select(name => Quest.IsCompletedMainQuest(Id(name)));
    }

    [Fact]
    public void EventQuestsUnderWayStayWhileTheirEventIsKnown()
    {
        Me.CollaboEventContainer.SetCollaboEventList([7]);

        Quest.Req_HeroQuestList(null);
        Answer("ReqQuestList", ListOf(Of(5001), Of(5002)));

        Assert.Equal([5001], Me.QuestContainer.GetServerDataList().Select(record => record.QuestZParamID));

        static HeroQuestData Of(int quest) =>
            new()
            {
                QuestCategory = (byte)QuestType.Event,
                QuestZParamID = quest,
                State = State.Progress,
            };
    }

    [Fact]
    public void ACompletionWhoseClassItemWouldNotFitIsNotSent()
    {
        var quest = Enter(Record(QuestType.Main, "QM_Sporelings", State.Progress));
        Give(CurrencyType.InventorySize, 1);
        Own("Consume_Potion_1");
        Quest._Req_QuestComplete(quest, null);
        Assert.Equal(0, Count("ReqQuestComplete"));
    }

    [Fact]
    public void AFinishedDailyQuestBeginsAgainWithAProgressRecord()
    {
        Enter(Record(QuestType.Daily, "QD_Goblins", State.Completed));
        Assert.Empty(Quest._CreateHelperList(HelperCard_Quest.HelperType.Daily));
        Assert.Single(Quest._CreateWinMenuList(WinQuestMenu.TabType.Daily));

        Quest.Received_QuestList(
            [
                Record(QuestType.Daily, "QD_Goblins", State.Progress, 2),
                Record(QuestType.Repeat, "QR_Spiders", State.Progress, 1),
            ],
            []
        );
        var quest = Me.QuestContainer.Find(QuestType.Daily, Id("QD_Goblins"))!;
        Assert.Equal((QuestState.Progress, 2), (quest.GetState(), quest.CurrentTargetValue));
        Assert.Equal(QuestState.Progress, Me.QuestContainer.Find(QuestType.Repeat, Id("QR_Spiders"))!.GetState());

        Quest.Received_QuestList([], [new() { First = (int)QuestType.Daily, Second = Id("QD_Goblins") }]);
        Assert.Single(Me.QuestContainer.GetQuestList());
    }

    private HeroQuestData Record(QuestType type, string name, State state, int count = 0) =>
        new()
        {
            QuestCategory = (byte)type,
            QuestZParamID = Id(name),
            State = state,
            ProgressCount = count,
        };

    private QuestBase Enter(params HeroQuestData[] records)
    {
        Quest.Req_HeroQuestList(null);
        Answer("ReqQuestList", ListOf(records));
        Quest.Init();
        return Me.QuestContainer.GetQuestList()[0];
    }
}
