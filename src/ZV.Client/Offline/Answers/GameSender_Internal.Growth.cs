using Shared;
using ZV.Logic;
using static ZV.Network.GameReceiver;
using PassiveCard = Shared.PassiveCard;

namespace ZV.Network;

// Skills, passives and agents.
public sealed partial class GameSender_Internal
{
    public override void ReqChangeSkillQuickSlot(List<int> zparamIDs) =>
        NextFrame(() => _receiver.ResChangeSkillQuickSlot(zparamIDs));

    public override void ReqSkillLevelUp(int skillZParamID) =>
        With(
            () =>
                SkillLearnData.CurrentData?.getData(
                    (_ID_Skill)ChangeClass.Replaced(MyHeroData.SecondClassID, skillZParamID)
                ),
            entry =>
            {
                if (!ActiveSkill.EnableEnchant(entry.ID))
                {
                    Refuse(T_OFFLINE_CANNOT_PAY);
                    return;
                }

                var price = SkillPrice.Of(entry, MySkills!.getProperty(entry.ID)!.getLevel())!;
                _receiver.ResSkillLevelUp(
                    [
                        Changed(CurrencyType.Gold, -price.Gold),
                        Changed(ActiveSkill.PointsOf(entry), price.ItemID == 0 ? -price.SkillPoint : 0),
                    ],
                    [.. Take(price.ItemID, price.ItemCount)]
                );
            }
        );

    public override void ReqResetSkillLevel() =>
        NextFrame(() =>
        {
            var price = ServicePrices.Of(_ID_ContentsCostInfo.COST_SKILL_RESET) ?? new(0);
            if (Affords(price.Currency, price.Money))
                _receiver.ResResetSkillLevel([
                    Changed(price.Currency, -price.Money),
                    Changed(CurrencyType.FirstSkillPoint, ActiveSkill.PointsInFirstSkills()),
                ]);
        });

    public override void ReqSetPassiveSkills(List<int> zparamIDList, Action<int, List<PassiveData>>? callback)
    {
        Log("패시브 스킬 확정 요청! - {0}개", zparamIDList.Count);
        NextFrame(() =>
        {
            if (Affords(CurrencyType.PassiveSkillPoint, SharedConstants.PASSIVE_SET_COUNT))
                Park(ref ResSetPassiveSkillsCallback, callback)
                    .ResSetPassiveSkills(Plus(CurrencyType.PassiveSkillPoint, -SharedConstants.PASSIVE_SET_COUNT), []);
        });
    }

    public override void ReqResetPassiveSkills(Action<int, int>? callback)
    {
        Log("패시브 스킬 리셋 요청!");
        NextFrame(() =>
        {
            var price = PassiveSkill._calcResetGold(MyHeroData.Level);
            if (Affords(CurrencyType.Gold, price))
                Park(ref ResResetPassiveSkillsCallback, callback)
                    .ResResetPassiveSkills(Plus(CurrencyType.Gold, -price), PassiveSkill.PointsSpentAndHeld);
        });
    }

    public override void ReqPassiveSkillLevelUp(int ID, Action<int>? callback)
    {
        Log("패시브 스킬( ID : {0} ) 레벨업 요청!", ID);
        NextFrame(() =>
        {
            if (Affords(CurrencyType.PassiveSkillPoint, 1))
                Park(ref ResPassiveSkillLevelUpCallback, callback)
                    .ResPassiveSkillLevelUp(Plus(CurrencyType.PassiveSkillPoint, -1));
        });
    }

    public override void ReqPurchasePassiveSkillPoint(int point, Action<int, int>? callback)
    {
        Log("패시브 스킬포인트 구매( {0}Point ) 요청!", point);
        NextFrame(() =>
        {
            var price = (ServicePrices.Of(_ID_ContentsCostInfo.CostPassivePoint) ?? new(0)).Times(point);
            if (Affords(price.Currency, price.Money))
                Park(ref ResPurchasePassiveSkillPointCallback, callback)
                    .ResPurchasePassiveSkillPoint(
                        Plus(CurrencyType.PassiveSkillPoint, point),
                        Plus(price.Currency, -price.Money)
                    );
        });
    }

    public override void ReqGetSpellPatternData(Action? callback)
    {
        Log("마법 문양 데이터 요청!");
        Park(ref ResGetSpellPatternsCallback, callback)
            .Res_GetSpellPatterns(OfflineAccount.Progress?.SpellPatterns.ToList() ?? [FirstBelongings.ReadyPattern]);
    }

    public override void Req_PassiveCardInfo(Action<List<PassiveCard>>? callback) =>
        Park(ref Res_PassiveCardInfoCallback, callback)
            .Res_PassiveCardInfo([.. OfflineAccount.Progress?.PassiveCards ?? []]);

    public override void Req_ChangeSecondClass(int secondClassID) =>
        NextFrame(() =>
        {
            if (Design.GetData_SecondClass(secondClassID) is not { } row || row.HeroID != MyHeroData.ZParamID)
                _receiver.Res_ChangeSecondClass(Error_ChangeSecondClass.FAILED_NOT_POSSIBLE_CONTENTS_CLASS, [], []);
            else if (!ServicePrices.ForClassChange(row).IsAffordable)
                _receiver.Res_ChangeSecondClass(Error_ChangeSecondClass.FAILED_LACK_COST_USE_CONTENTS, [], []);
            else
            {
                new Bill().Add(ServicePrices.ForClassChange(row)).Settle(out var books, out _);
                _receiver.Res_ChangeSecondClass(Error_ChangeSecondClass.SUCCESS, books, []);
                Journal.Did(QuestTargetType.ItemUse, row.CostItemID);
            }
        });

    public override void Req_RestoreBeyondExpList(
        Action<ErrorResult, List<RestoreBeyondExpData>, List<AdvertiseData>>? callback
    ) =>
        Park(ref Res_RestoreBeyondExpListCallback, callback)
            .Res_RestoreBeyondExpList(ErrorResult.SUCCESS, Journal.Losses.List(), []);

    public override void Req_RestoreBeyondExp(
        long tableIndex,
        RestoreBeyondExpCostType costType,
        Action<ErrorResult, List<ItemData>, List<CostData>>? callback
    )
    {
        var receiver = Park(ref Res_RestoreBeyondExpCallback, callback);
        if (
            Journal.Losses.List().Find(loss => loss.tableIndex == tableIndex) is not { } loss
            || Design.GetData_BeyondLevel(loss.restoreBeyondLevel) is not { } row
            || !new Bill().Add(ServicePrices.ForRestoring(row, costType)).Settle(out var stacks, out var purse)
        )
        {
            receiver.Res_RestoreBeyondExp(ErrorResult.FAILED, [], []);
            return;
        }

        Journal.Losses.Remove(loss);
        OfflineLevels.MoveBeyond(row.DropBeyondExp);
        receiver.Res_RestoreBeyondExp(ErrorResult.SUCCESS, stacks, purse);
    }

    public override void Req_EndRestoreBeyondExpAdvertise(
        AdvertiseData adData,
        int serialKey,
        long selectIdx,
        RestoreBeyondExpCostType costType,
        Action<AdvertiseMessage, AdvertiseData>? callback
    ) =>
        Park(ref Res_EndRestoreBeyondExpAdvertiseCallback, callback)
            .Res_EndRestoreBeyondExpAdvertise(AdvertiseMessage.AD_SUCCESS, new());

    public override void ReqAgentDatas(Action<List<AgentData>>? callback) =>
        Park(ref ResAgentDatasCallback, callback).ResAgentDatas(Journal.Errands.List());

    public override void ReqStartAgent(
        ZParam3.ZParamData_Ziv.AgentType agentType,
        Action<List<CostData>, AgentData>? callback
    )
    {
        if (!Journal.Errands.Knows(agentType))
        {
            Refuse();
            return;
        }

        var fee = ServicePrices.ForAgent(Journal.Errands.Out);
        if (Affords(fee.Currency, fee.Money))
            Park(ref ResStartAgentCallback, callback)
                .ResStartAgent([Changed(fee.Currency, -fee.Money)], Journal.Errands.Start(agentType));
    }

    public override void ReqRewardAgent(
        ZParam3.ZParamData_Ziv.AgentType agentType,
        Action<byte, int, bool, List<ItemData>, List<CostData>>? callback
    )
    {
        if (!Journal.Errands.Knows(agentType))
        {
            Refuse();
            return;
        }

        var (home, finds) = Journal.Errands.Collect(agentType);
        Park(ref ResRewardAgentCallback, callback)
            .ResRewardAgent(home.Level, home.Exp, false, Parcel.Of(finds, [])!.Items, []);
    }
}
