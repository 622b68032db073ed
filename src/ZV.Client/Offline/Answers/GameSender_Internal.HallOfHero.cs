using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void ReqHollOfHeros(Action<HollOfHerosData>? callback) =>
        NextFrame(() => callback?.Invoke(Me.AwakenData ?? new()));

    public override void ReqReceiveAwakenReward(
        int low,
        int high,
        Action<Error_HollOfHeros, List<ItemData>, List<CostData>>? callback
    ) =>
        NextFrame(() =>
        {
            var receiver = Park(ref ResReceiveAwakenRewardCallback, callback);
            if (
                Me.AwakenData is not { } hall
                || hall.AwakenRewardLowAmount < low
                || hall.AwakenRewardHightAmount < high
            )
            {
                receiver.ResReceiveAwakenReward(Error_HollOfHeros.FAILED_UNKOWN, [], []);
                return;
            }

            var reward = high > 0 ? SharedConstants.AWAKEN_REWARD_HIGH_ITEM : SharedConstants.AWAKEN_REWARD_LOW_ITEM;
            receiver.ResReceiveAwakenReward(Error_HollOfHeros.SUCCESS, [NewItem(reward)], []);
            receiver.SendAwakenInfo(
                hall.AwakenLevel,
                hall.AwakenExp,
                hall.AwakenRewardLowAmount - low,
                hall.AwakenRewardHightAmount - high,
                hall.BonusExp
            );
        });

    public override void ReqUseAwakenBonusExp(
        long heroIDX,
        int deltaExp,
        Action<Error_HollOfHeros, int, bool>? callback
    ) =>
        NextFrame(() =>
        {
            var receiver = Park(ref ResUseAwakenBonusExpCallback, callback);
            var played = MyHeroData;
            var other = heroIDX == played.HIDX ? null : Me.CurrentHeroList.Find(hero => hero.HIDX == heroIDX);
            (var level, var exp) = other is null ? (played.Level, played.Exp) : (other.Level, other.Exp);
            if (Me.AwakenData is not { } hall || hall.BonusExp < deltaExp)
            {
                receiver.ResUseAwakenBonusExp(Error_HollOfHeros.FAILED_UNKOWN, 0, false);
                return;
            }

            // What a hero at the top level is given goes to the account's awakening.
            var awakens = level >= Logic.Heroes.TopOrdinaryLevel;
            var levelled = !awakens && exp + deltaExp >= Design.GetData_ExpTable(level)?.Exp;
            var awakenExp = hall.AwakenExp + (awakens ? deltaExp : 0);
            var awakenLevel = hall.AwakenLevel + (awakens && awakenExp >= Logic.Account.GetAwakenEndExp() ? 1 : 0);
            if (awakens || other is null)
                receiver.Send_UpdateExpAndLevel(
                    new()
                    {
                        ObjectIdx = Me.CurrentUnitIdx,
                        HeroLevel = (short)(played.Level + (levelled ? 1 : 0)),
                        HeroExp = played.Exp + (awakens ? 0 : deltaExp),
                        BeyondLevel = played.BeyondLevel,
                        BeyondExp = played.BeyondExp,
                        AwakenLevel = awakenLevel,
                        AwakenExp = awakenExp,
                    }
                );
            receiver.SendAwakenInfo(
                awakenLevel,
                awakenExp,
                hall.AwakenRewardLowAmount,
                hall.AwakenRewardHightAmount,
                hall.BonusExp - deltaExp
            );
            receiver.ResUseAwakenBonusExp(Error_HollOfHeros.SUCCESS, hall.BonusExp, levelled);
        });
}
