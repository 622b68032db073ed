using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    private const string BorderCrossing = "Arrive_Churchyard";

    public override void ReqQuestList(Action<List<HeroQuestData>>? callback) =>
        NextFrame(() =>
        {
            Journal.Quests.Open(MyHeroData.Level);
            Park(ref ResQuestListCallback, callback).ResQuestList(Journal.Quests.List);
        });

    public override void ReqQuestStart(
        QuestType questType,
        int questZParamID,
        Action<Error_Quest, byte, int>? callback
    ) =>
        NextFrame(() =>
        {
            var isStarted = Journal.Quests.Start(questZParamID);
            Park(ref ResQuestStartCallback, callback)
                .ResQuestStart(
                    isStarted ? Error_Quest.SUCCESS : Error_Quest.FAILED_ETC,
                    (byte)questType,
                    questZParamID
                );
            if (!isStarted || Me.QuestContainer.Find(questType, questZParamID) is not { } quest)
                return;

            DrawBlood(quest);
            CallBoss(quest);
            // A hero with a second class has already used up the tome that the quest asks for.
            if (quest.GetTargetZParamID() == (int)_ID_Item.Material_2ndClassBook_01 && MyHeroData.SecondClassID != 0)
                Journal.Tell(Journal.Quests.Achieve(questZParamID));
        });

    public override void ReqQuestComplete(QuestType questType, int questZParamID, Action<Error_Quest>? callback) =>
        NextFrame(() =>
        {
            if (
                Journal.Quests.RecordOf(questZParamID)?.State != Shared.QuestState.Achieve
                || Journal.Quests.Find(questZParamID) is not { } quest
            )
            {
                Park(ref ResQuestCompleteCallback, callback).ResQuestComplete(Error_Quest.FAILED_ETC);
                return;
            }

            // A level that the reward brings opens quests, but not yet today's in place of yesterday's.
            if (Design.GetData_QuestReward(quest.RewardIndex) is { } reward)
                Pay(reward);
            Journal.Quests.Complete(questZParamID);
            Park(ref ResQuestCompleteCallback, callback).ResQuestComplete(Error_Quest.SUCCESS);
            if (questType == QuestType.Daily)
                Journal.Did(QuestTargetType.DailyQuestClear);
            Journal.Tell(Journal.Quests.Renew(quest, MyHeroData.Level));
            Journal.OpenNext();
        });

    /// <summary>The voucher only completes the quest. The player takes the reward as usual.</summary>
    public override void ReqQuickClearQuest(
        QuestType questType,
        int questZParamID,
        Action<Error_Quest, List<HeroQuestData>, List<ItemData>>? callback
    ) =>
        NextFrame(() =>
        {
            var voucher = VoucherOf(questZParamID);
            var holds = voucher.ID != 0 && Holds(voucher.ID, voucher.Count);
            Park(ref ResQuickClearQuestCallback, callback)
                .ResQuickClearQuest(
                    holds ? Error_Quest.SUCCESS : Error_Quest.FAILED_QUICK_CLEAR_ITEM_SHORTAGE,
                    holds ? Journal.Quests.Achieve(questZParamID) : [],
                    holds ? [.. Take(voucher.ID, voucher.Count)] : []
                );
        });

    public override void ReqQuestGiveUp(QuestType questType, int questZParamID, Action? callback) =>
        NextFrame(() =>
        {
            Journal.Quests.GiveUp(questZParamID);
            Park(ref ResQuestGiveUpCallback, callback).ResQuestGiveUp();
        });

    public override void ReqGimmick(int gimmickIDX, Action? callback) =>
        NextFrame(() =>
        {
            Park(ref ResGimmickCallback, callback).ResGimmick();
            if (
                GimmickManager.Instance?.GetGimmickList<Gimmick>().Find(at => at.GetGimmickIdx() == gimmickIDX) is
                { } found
            )
                Journal.Did(
                    found is Gimmick_Waypoint ? QuestTargetType.MoveToGimmick : QuestTargetType.GimmickTouch,
                    found.GetGimmickZParamID()
                );
        });

    public override void ReqQuestNPCTalk(QuestType questType, int questZParamID) =>
        NextFrame(() =>
        {
            _receiver.ResQuestNPCTalk();
            Journal.Tell(Journal.Quests.Achieve(questZParamID));
        });

    public override void ReqQuestTutorial(int questZParamID, byte lastStep, Action? callback) =>
        NextFrame(() =>
        {
            Park(ref ResQuestTutorialCallback, callback).ResQuestTutorial();
            Journal.Tell(Journal.Quests.Achieve(questZParamID));
        });

    public override void ReqQuestMoveZone(
        QuestType questType,
        int questZParamID,
        Action<ErrorResult, int, string>? callback
    )
    {
        Log("포탈사용 퀘스트 이동 요청 QuestType : {0}, zparamID : {1}", questType, questZParamID);
        NextFrame(() =>
            Park(ref ResQuestMoveZoneCallback, callback)
                .ResQuestMoveZone(
                    Journal.Quests.Find(questZParamID) is null ? ErrorResult.FAILED : ErrorResult.SUCCESS,
                    Journal.Quests.Find(questZParamID)?.TargetMapID ?? 0,
                    BorderCrossing
                )
        );
    }

    public override void ReqQuestReturnZone(
        QuestType questType,
        int questZParamID,
        Action<int, Vector3, Vector3>? callback
    )
    {
        Log("포탈사용 퀘스트 복귀 요청 QuestType : {0}, zparamID : {1}", questType, questZParamID);
        NextFrame(() =>
            Park(ref ResQuestReturnZoneCallback, callback)
                .ResQuestReturnZone((int)Me.CurrentAlliance.Home, Vector3.Zero, Vector3.Forward)
        );
    }

    // A healthy hero cannot drink a potion, so whoever asks for that pricks its finger first.
    private static void DrawBlood(QuestBase quest)
    {
        const float LeftOver = 0.6f;
        if (
            quest.GetTargetType() == QuestTargetType.ItemUse
            && Design.GetData_Item(quest.GetTargetZParamID()) is { Middle: IC_Middle_Potion }
            && MyHero is { } hero
        )
            hero.setHP(Math.Min(hero.getHP(), (long)(hero.getMaxHP() * LeftOver)));
    }

    // A quest's boss that was killed lately comes back at once, so that its lair is not empty.
    private static void CallBoss(QuestBase quest)
    {
        var boss = (_ID_Monster)quest.GetTargetZParamID();
        if (quest.GetTargetType() == QuestTargetType.MonsterKill && BossReturns.IsFieldBoss(boss))
            FakeServer.Instance?.Summon(boss);
    }

    private static (int ID, int Count) VoucherOf(int questID) =>
        Realms.DailyQuest(questID) is { } row ? (row.QuickClearItemID, row.QuickClearItemAmount) : default;

    private void Pay(Data_QuestReward row)
    {
        var (item, count) = Logic.Quest.ClassItemOf(row);
        CostSet[] lots =
        [
            CostSets.Of((int)CostType.CT_Gold, 0, row.Gold),
            .. CostSets.Of(row.RewardTypes, row.RewardParams, row.RewardAmounts),
            CostSets.Of((int)CostType.CT_Item, item, count),
        ];
        // The quest's window shows a companion, also where the hero gets something else for owning it.
        foreach (var other in lots.Select(InPlaceOfOwned).Except(lots))
            Here?.SystemMsgDeliverer?.PushNoticeMessageGetItem(other.Param, enchantLevel: 0, other.Amount);
        Award(lots.Where(lot => lot.Type != 0 && lot.Amount > 0));
        OfflineLevels.Gain(row.Exp);
    }
}
