using System.Reflection;
using GameS2C;
using Shared;
using ZV.Network;
using ZV.Rmi;
using static ZV.Network.GameReceiver;

namespace ZV.Tests;

/// <summary>Answers that the receiver reshapes, filters or refuses on their way to whoever asked.</summary>
public sealed class ReceiverTests : OfflineTest
{
    private static GameReceiver Receiver => Interface.receiver<GameReceiver>();

    [Fact]
    public void EveryHandlerThatIsNamedLikeAMessageReceivesIt()
    {
        var (stub, untouched) = (new Stub(), new Stub());
        new GameReceiver().init(stub, (_, _) => { }, (_, _) => { });
        var handlers = typeof(GameReceiver).GetMethods().Select(Bare).ToHashSet();

        var unbound = typeof(Stub)
            .GetFields()
            .Where(message => Equals(message.GetValue(stub), message.GetValue(untouched)))
            .Select(Bare);

        // The two observer answers are given only in offline play.
        Assert.Equal(["ResObserverEnterZone", "ResObserverGameRoomList"], unbound.Where(handlers.Contains).Order());

        static string Bare(MemberInfo member) => member.Name.Replace("_", "");
    }

    [Fact]
    public void TheServersCalendarCountsMonthsFromZeroAndYearsFrom1900()
    {
        var date = (0, 0, 0, 0, 0, 0);
        Res_GetRemainTimeFromDailyResetTimeCallback = now =>
            date = (now.Year, now.Month, now.Day, now.Hour, now.Min, now.Sec);

        Releases(
            Common.Res_GetRemainTimeFromDailyResetTime,
            () => Receiver.Res_GetRemainTimeFromDailyResetTime(60, 0, 5, 4, 3, 2, 0, 126)
        );

        Assert.Equal((2026, 1, 2, 3, 4, 5), date);
    }

    [Fact]
    public void AQuickClearReleasesTheLockOfAQuestsCompletion()
    {
        ResQuickClearQuestCallback = (_, _, _) => { };

        Releases(Common.Res_QuestComplete, () => Receiver.ResQuickClearQuest(default, [], []));

        Assert.Null(ResQuickClearQuestCallback);
    }

    [Fact]
    public void AFailedJumpingEventDoesNotHoldUpTheLoading()
    {
        var loaded = false;
        ReqJumpingEventInfoCallback = (_, _) => loaded = true;

        Releases(Common.Res_GetEventJumpingInfo, () => Receiver.ResGetEventJumpingInfo(Error_Event.FAILED_ETC, false));

        Assert.True(loaded);
        TakeError("FAILED_ETC");
    }

    [Fact]
    public void ARefusalIsLoggedAndReleasesItsLockButChangesNothing()
    {
        const TalismanMessage Refused = TalismanMessage.TALISMAN_SUCCESS + 1;
        ReqReceiveJumpingRewardCallback = _ => Assert.Fail();
        Req_ApplyCollectionCallback = (_, _, _, _) => Assert.Fail();
        Res_TalismanListInStorageCallback = (_, _, _, _, _) => Assert.Fail();
        Res_TalismanMoveItemCallback = (_, _) => Assert.Fail();
        Res_TalismanExtendStorageCallback = (_, _, _, _) => Assert.Fail();
        (MessageId, Action)[] refusals =
        [
            (
                Common.Res_JumpingEvent,
                () => Receiver.ResReceiveJumpingReward(JumpingEventMessage.JUMPING_EVENT_FAILED, false)
            ),
            (
                Common.Res_ApplyCollection,
                () => Receiver.Res_ApplyCollection(Error_Collection.SUCCESS + 1, [], [], [], [])
            ),
            (Common.Res_TalismanListInStorage, () => Receiver.Res_TalismanListInStorage(Refused, [], [], 0, 0)),
            (Common.Res_TalismanMoveItem, () => Receiver.Res_TalismanMoveItem(Refused, [new()])),
            (Common.Res_TalismanExtendStorage, () => Receiver.Res_TalismanExtendStorage(Refused, 0, 0, [new()])),
        ];

        foreach (var (answer, arrive) in refusals)
        {
            Releases(answer, arrive);
            Assert.Single(TakeErrors());
        }
    }

    [Fact]
    public void TalismanNewsAddsChangesAndRemoves()
    {
        var talismans = Me.TalismanContainer;
        talismans.Input_Data([Talisman(1, 1)], [Talisman(2, 1), Talisman(3, 1)]);

        Receiver.Send_UpdateTalismanDataList(
            [Talisman(1, 0), Talisman(4, 1)],
            [Talisman(2, 0), Talisman(3, 5), Talisman(9, 0)]
        );

        Assert.Equal(4, Assert.Single(talismans.GetEquipList()).ItemIdx);
        Assert.Equal(5, Assert.Single(talismans.GetInvenList()).StackCount);

        static TalismanData Talisman(long idx, byte stack) =>
            new()
            {
                ItemIdx = idx,
                StackCount = stack,
                StorageType = idx is 1 or 4 ? TalismanStorageType.Equip : TalismanStorageType.Inven,
            };
    }

    private static void Releases(MessageId answer, Action arrive)
    {
        ResponseLock.Lock(answer);
        Assert.Contains(answer, ResponseLock.GetWaitingRmiList());
        arrive();
        Assert.DoesNotContain(answer, ResponseLock.GetWaitingRmiList());
    }
}
