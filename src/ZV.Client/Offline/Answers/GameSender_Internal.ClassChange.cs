/*
 * Changes the hero's second class in exchange for its cost item, answering through the receiver
 * since the request has no callback.
 */
using Shared;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void Req_ChangeSecondClass(int secondClassID) =>
        NextFrame(() =>
        {
            // The class must exist and belong to the hero's own kind; this is checked before
            // anything is charged.
            if (Design.GetData_SecondClass(secondClassID) is not { } row || row.HeroID != MyHeroData.ZParamID)
            {
                _receiver.Res_ChangeSecondClass(Error_ChangeSecondClass.FAILED_NOT_POSSIBLE_CONTENTS_CLASS, [], []);
            }
            else if (new Bill().Add(ServicePrices.ForClassChange(row)).Settle(out var books, out _))
            {
                _receiver.Res_ChangeSecondClass(Error_ChangeSecondClass.SUCCESS, books, []);
                // Item use counts towards quests only once the bill is settled.
                Journal.Did(QuestTargetType.ItemUse, row.CostItemID);
            }
        });
}
