using Shared;
using ZV.Logic;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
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
}
