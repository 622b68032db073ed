/*
 * Answers requests to arrange, raise and reset skills. Raising a skill and the paid reset settle a
 * Bill first and send a result only if it settles, while the ticket reset takes one ticket from
 * the bag instead. Both resets give back the points that PointsInFirstSkills counts.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void ReqChangeSkillQuickSlot(List<int> zparamIDs) =>
        NextFrame(() => _receiver.ResChangeSkillQuickSlot(zparamIDs));

    /// <summary>
    /// The skill asked for is first mapped to its counterpart for the hero's second class, so the
    /// entry that is priced and raised can have another ID than the one passed in.
    /// </summary>
    public override void ReqSkillLevelUp(int skillZParamID) =>
        With(
            () =>
                SkillLearnData.CurrentData?.getData(
                    (_ID_Skill)Logic.ChangeClass.SkillForClass(MyHeroData.SecondClassID, skillZParamID)
                ),
            entry =>
            {
                if (!Logic.ActiveSkill.EnableEnchant(entry.ID))
                {
                    Refuse(T_OFFLINE_CANNOT_PAY);
                    return;
                }

                var price = SkillPrice.Of(entry, MySkills!.getProperty(entry.ID)!.getLevel())!;
                // Skill points are charged only when the price names no item: with an ItemID of 0
                // and a SkillPoint of 3 the bill holds 3 points, with any other ItemID it holds 0.
                var bill = new Bill()
                    .Add((price.ItemID, price.ItemCount))
                    .Add(CurrencyType.Gold, price.Gold)
                    .Add(Logic.ActiveSkill.PointsOf(entry), price.ItemID == 0 ? price.SkillPoint : 0);
                if (bill.Settle(out var stacks, out var purse))
                    _receiver.ResSkillLevelUp(purse, stacks);
            }
        );

    public override void ReqResetSkillLevel() =>
        NextFrame(() =>
        {
            // Without a cost row the reset is billed at 0.
            var price = ServicePrices.Of(_ID_ContentsCostInfo.COST_SKILL_RESET) ?? new(0);
            if (new Bill().Add(price).Settle(out _, out var purse))
                _receiver.ResResetSkillLevel([
                    .. purse,
                    Changed(CurrencyType.FirstSkillPoint, Logic.ActiveSkill.PointsInFirstSkills()),
                ]);
        });

    /// <summary>
    /// The first ticket found in the bag is used, and its stack is answered with one less.
    /// </summary>
    public override void ReqUseItemResetSkillLevel(Action<List<ItemData>, int>? callback) =>
        With(
            () => Bag.haveAllItemList.Find(item => item.SubCategory == IC_Sub_SP_Reset_Ticket),
            tome =>
                Park(ref ResUseItemResetSkillLevelCallback, callback)
                    .Res_UseItem_ResetSkillLevel(
                        [WithStack(tome, tome.ItemStack - 1)],
                        Plus(CurrencyType.FirstSkillPoint, Logic.ActiveSkill.PointsInFirstSkills())
                    )
        );
}
