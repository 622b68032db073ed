/*
 * Answers requests about the account's awakening: its record, its rewards and the spending of its
 * bonus experience. Answers run inside NextFrame, so a caller gets its result after its own call
 * has returned. Me.AwakenData is the shared state; the two spending requests refuse when it is
 * missing or holds too little.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void ReqHollOfHeros(Action<HollOfHerosData>? callback) =>
        NextFrame(() =>
        {
            // With no awakening record the assignment is skipped, right side included, and the
            // callback gets an empty record that is not stored in Me.
            Me.AwakenData?.AwakenLevel = OfflineLevels.Foresee(0).Reached.AwakenLevel;
            callback?.Invoke(Me.AwakenData ?? new());
        });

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

            // One item is handed out whatever the amounts are; a high amount above zero decides
            // which. With 5 low and 2 high held, a request for 0 and 1 gives the high item and
            // then reports 5 and 1 left.
            var reward = high > 0 ? SharedConstants.AWAKEN_REWARD_HIGH_ITEM : SharedConstants.AWAKEN_REWARD_LOW_ITEM;
            if (!Parcel.HasRoomFor([CostSets.Of((int)CostType.CT_Item, reward, 1)]))
            {
                receiver.ResReceiveAwakenReward(Error_HollOfHeros.FAILED_ITEM_STORAGE_SHORTAGE, [], []);
                return;
            }

            receiver.ResReceiveAwakenReward(Error_HollOfHeros.SUCCESS, [.. Gains(reward, 1)], []);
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
            if (Me.AwakenData is not { } hall || hall.BonusExp < deltaExp)
            {
                receiver.ResUseAwakenBonusExp(Error_HollOfHeros.FAILED_UNKOWN, 0, false);
                return;
            }

            // Null stands for the played hero, and also for an index that is not in the list; both
            // then go by MyHeroData's level and Gain.
            var other = IsMyHero(heroIDX) ? null : Me.CurrentHeroList.Find(hero => hero.HIDX == heroIDX);
            // What a hero at the top level is given goes to the account's awakening.
            var awakens = (other?.Level ?? MyHeroData.Level) >= Logic.Heroes.TopOrdinaryLevel;
            hall.BonusExp -= deltaExp;
            if (awakens)
                OfflineLevels.Awaken(deltaExp);
            else if (other is null)
                OfflineLevels.Gain(deltaExp);
            else
                OfflineAccount.GiveExp(heroIDX, deltaExp);
            // For the played hero the comparison involves null and so yields false.
            receiver.ResUseAwakenBonusExp(
                Error_HollOfHeros.SUCCESS,
                hall.BonusExp,
                !awakens && other?.Exp + deltaExp >= Design.GetData_ExpTable(other?.Level ?? 0)?.Exp
            );
        });
}
