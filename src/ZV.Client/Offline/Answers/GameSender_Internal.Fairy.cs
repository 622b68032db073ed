using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void ReqGetFairyList(Action<List<FairyData>>? callback) =>
        NextFrame(() =>
            Park(ref ResGetFairyListCallback, callback).ResGetFairyList([.. OfflineAccount.Progress?.Fairies ?? []])
        );

    public override void ReqActiveFairy(
        int fairyZParamID,
        Action<FairyData, List<ItemData>, List<CostData>>? callback
    ) =>
        With(
            () => Me.FairyContainer.FairyInfos.Find(fairy => fairy.ZParamData.ID == fairyZParamID),
            fairy =>
            {
                if (new Bill().Add(fairy.ObtainingPrice).Settle(out var stacks, out var gold))
                    Park(ref ResActiveFairyCallback, callback).ResActiveFairy(CreateFairy(fairyZParamID), stacks, gold);
            }
        );

    public override void ReqEquipFairy(long fairyIdx, Action<List<FairyData>>? callback) =>
        WithFairy(
            fairyIdx,
            fairy =>
            {
                List<FairyData> changed = [fairy.DBData!.Copy(copy => copy.IsEquipped = true)];
                if (Me.FairyContainer.EquippedFairyInfo is { } former && former != fairy)
                    changed.Add(former.DBData!.Copy(copy => copy.IsEquipped = false));
                Park(ref ResEquipFairyCallback, callback).ResEquipFairy(changed);
            }
        );

    public override void ReqUnEquipFairy(long fairyIdx, Action<List<FairyData>>? callback) =>
        WithFairy(
            fairyIdx,
            fairy =>
                Park(ref ResUnEquipFairyCallback, callback)
                    .ResUnEquipFairy([fairy.DBData!.Copy(copy => copy.IsEquipped = false)])
        );

    public override void ReqFeedFairy(
        long fairyIdx,
        List<FairyFeedItemData> fairyFeedItemDatas,
        Action<List<FairyData>, List<ItemData>>? callback
    ) =>
        WithFairy(
            fairyIdx,
            fairy =>
            {
                var (bill, energy) = (new Bill(), (long)fairy.DBData!.energy);
                List<ItemData> gear = [];
                foreach (var feed in fairyFeedItemDatas)
                {
                    if (Bag.GetItemByIdx(feed.ItemIdx) is not { } item)
                        continue;

                    energy += (long)feed.stack * item.Data.FeedValue;
                    if (item.IsEquipment)
                        gear.Add(WithStack(item, Math.Max(0, item.ItemStack - feed.stack)));
                    else
                        bill.Add((item.ZParamID, feed.stack));
                }
                if (bill.Settle(out var stacks, out _))
                    Park(ref ResFeedFairyCallback, callback)
                        .ResFeedFairy(
                            [
                                fairy.DBData!.Copy(copy =>
                                    copy.energy = (int)Math.Min(energy, fairy.ZParamData.MaxEnergy)
                                ),
                            ],
                            [.. gear, .. stacks]
                        );
            }
        );

    public override void ReqEnchantFairy(
        long fairyIdx,
        int count,
        Action<FairyData, List<ItemData>, List<CostData>>? callback
    ) =>
        WithFairy(
            fairyIdx,
            fairy =>
            {
                if (PayLevels(fairy, count) is var (stacks, gold))
                    Park(ref ResEnchantFairyCallback, callback)
                        .ResEnchantFairy(fairy.DBData!.Copy(copy => copy.EnchantLevel += (short)count), stacks, gold);
            }
        );

    public override void ReqEvolutionFairy(
        long fairyIdx,
        Action<FairyData, List<ItemData>, List<CostData>>? callback
    ) =>
        WithFairy(
            fairyIdx,
            fairy =>
            {
                if (PayLevels(fairy, 1) is var (stacks, gold))
                    Park(ref ResEvolutionFairyCallback, callback)
                        .ResEvolutionFairy(
                            fairy.DBData!.Copy(copy => (copy.EnchantLevel, copy.grade) = (1, (byte)(copy.grade + 1))),
                            stacks,
                            gold
                        );
            }
        );

    private static void WithFairy(long fairyIdx, Action<FairyInfo> answer) =>
        With(() => Me.FairyContainer.FindFairyInfoByServerIdx(fairyIdx), answer);

    /// <param name="order">Among the fairies that come together.</param>
    private static FairyData CreateFairy(int id, int order = 0) =>
        new()
        {
            FairyIdx = (Me.FairyContainer.FairyInfos.Max(fairy => fairy.DBData?.FairyIdx) ?? 0) + order + 1,
            ZParamID = id,
            EnchantLevel = 1,
            grade = 1,
        };

    /// <summary>
    /// What is left after paying for the fairy's next levels; null when the request has been refused.
    /// </summary>
    private static (List<ItemData> Stacks, List<CostData> Gold)? PayLevels(FairyInfo fairy, int count)
    {
        if (fairy.NextUpgradeLevelInfos(count).Count < count)
        {
            Refuse();
            return null;
        }

        return new Bill().Add(fairy.PriceOfNext(count)).Settle(out var stacks, out var gold) ? (stacks, gold) : null;
    }
}
