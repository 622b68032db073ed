using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void ReqSetPassiveSkills(List<int> zparamIDList, Action<int, List<PassiveData>>? callback)
    {
        Log("패시브 스킬 확정 요청! - {0}개", zparamIDList.Count);
        NextFrame(() =>
        {
            if (
                new Bill().Add(CurrencyType.PassiveSkillPoint, SharedConstants.PASSIVE_SET_COUNT).Settle(out var points)
            )
                Park(ref ResSetPassiveSkillsCallback, callback).ResSetPassiveSkills(points, []);
        });
    }

    public override void ReqResetPassiveSkills(Action<int, int>? callback)
    {
        Log("패시브 스킬 리셋 요청!");
        NextFrame(() =>
        {
            if (
                new Bill()
                    .Add(CurrencyType.Gold, Logic.PassiveSkill._calcResetGold(MyHeroData.Level))
                    .Settle(out var gold)
            )
                Park(ref ResResetPassiveSkillsCallback, callback)
                    .ResResetPassiveSkills(gold, Logic.PassiveSkill.PointsSpentAndHeld);
        });
    }

    public override void ReqPassiveSkillLevelUp(int ID, Action<int>? callback)
    {
        Log("패시브 스킬( ID : {0} ) 레벨업 요청!", ID);
        NextFrame(() =>
        {
            if (new Bill().Add(CurrencyType.PassiveSkillPoint, 1).Settle(out var points))
                Park(ref ResPassiveSkillLevelUpCallback, callback).ResPassiveSkillLevelUp(points);
        });
    }

    public override void ReqPurchasePassiveSkillPoint(int point, Action<int, int>? callback)
    {
        Log("패시브 스킬포인트 구매( {0}Point ) 요청!", point);
        NextFrame(() =>
        {
            var price = (ServicePrices.Of(_ID_ContentsCostInfo.CostPassivePoint) ?? new(0)).Times(point);
            if (new Bill().Add(price).Settle(out var left))
                Park(ref ResPurchasePassiveSkillPointCallback, callback)
                    .ResPurchasePassiveSkillPoint(Plus(CurrencyType.PassiveSkillPoint, point), left);
        });
    }
}
