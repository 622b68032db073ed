using Shared;

namespace ZV.Network;

// Handing things out: what purchases, boxes and rewards turn into on their way to the hero.
public sealed partial class GameSender_Internal
{
    /// <summary>
    /// Goods and their prices as the records that an answer carries, which say what is held afterwards.
    /// </summary>
    private sealed class Parcel
    {
        private readonly List<CostSet> _companions = [];

        public List<CostData> Costs { get; } = [];
        public List<ItemData> Items { get; } = [];
        public List<TalismanData> Talismans { get; } = [];

        /// <summary>What finds no room in the bag or the jewel box, and goes to the mailbox.</summary>
        public List<CostSet> Unplaced { get; } = [];

        // Wings and costumes are owned only once, so that a row's number can serve as their own.
        public List<Shared.WingData> Wings =>
            Of(
                CostType.CT_Wing,
                (id, _) =>
                    new Shared.WingData
                    {
                        WingIdx = id,
                        ZParamID = id,
                        EnchantLevel = 1,
                    }
            );

        public List<RideData> Rides
        {
            get
            {
                var mounts = Of(CostType.CT_Ride, CreateRide);

                // The first mount is equipped at once, ready to ride.
                if (Me.RideContainer.EquippedRideData is null)
                    mounts.FirstOrDefault()?.IsEquipped = true;
                return mounts;
            }
        }

        public List<CostumeData> Costumes => Of(CostType.CT_Costume, (id, _) => CreateCostume(id));

        public List<FairyData> Fairies
        {
            get
            {
                var fairies = Of(CostType.CT_Fairy, CreateFairy);

                // The first fairy appears beside the hero at once.
                if (Me.FairyContainer.EquippedFairyInfo is null)
                    fairies.FirstOrDefault()?.IsEquipped = true;
                return fairies;
            }
        }

        /// <summary>
        /// Mails what finds no room, and packs the rest. Null, with nothing mailed, when one of the prices cannot be paid.
        /// </summary>
        public static Parcel? HandOver(IEnumerable<CostSet> goods, IEnumerable<CostSet> prices, long fee = 0)
        {
            var parcel = Pack(goods, prices, fee);
            Mail(CostSets.Sum(parcel?.Unplaced ?? []));
            return parcel;
        }

        public static bool HasRoomFor(IEnumerable<CostSet> goods) => Pack(goods, [], fee: 0) is { Unplaced: [] };

        private static Parcel? Pack(IEnumerable<CostSet> goods, IEnumerable<CostSet> prices, long fee)
        {
            Parcel parcel = new();

            // Summed by kind, as the goods and a price may be of the same one and a record is a total.
            OrderedDictionary<(CurrencyType Kind, int ItemID), (long Gain, long Price)> sums = [];
            foreach (var lot in goods.Where(lot => lot.Amount > 0).Select(InPlaceOfOwned))
            {
                if (
                    (CostType)lot.Type
                    is CostType.CT_Wing
                        or CostType.CT_Ride
                        or CostType.CT_Costume
                        or CostType.CT_Fairy
                )
                    parcel._companions.Add(lot);
                else if (
                    Design.GetData_Item(lot.Param) is { Main: IC_Main_Talisman }
                    && lot.Type == (int)CostType.CT_Item
                )
                    parcel.Talismans.AddRange(Numbered(0, lot.Amount, _ => CreateTalisman(lot.Param)));
                else
                    sums[KindOf(lot)] = (sums.GetValueOrDefault(KindOf(lot)).Gain + lot.Amount, 0);
            }
            foreach (var price in prices)
            {
                var (gain, due) = sums.GetValueOrDefault(KindOf(price));
                sums[KindOf(price)] = (gain, due + price.Amount + fee);
            }
            return sums.Where(sum => sum.Key.Kind != 0).All(sum => parcel.Add(sum.Key, sum.Value)) ? parcel : null;
        }

        private static bool IsNew(ItemData record) => Bag.GetItemByIdx(record.ItemIdx) is null;

        private static (CurrencyType, int) KindOf(CostSet lot) =>
            CurrencyContainer.ConvertToCurrencyType(lot) is var kind && kind == CurrencyType.Item
                ? (kind, lot.Param)
                : (kind, 0);

        private bool Add((CurrencyType Currency, int ItemID) kind, (long Gain, long Price) sum)
        {
            if (kind.Currency != CurrencyType.Item)
                Costs.Add(Changed(kind.Currency, sum.Gain - sum.Price));
            else if (sum.Gain <= sum.Price)
                Items.AddRange(Take(kind.ItemID, sum.Price - sum.Gain));
            else
                foreach (var record in Gains(kind.ItemID, sum.Gain - sum.Price))
                    Place(record);
            return kind.Currency == CurrencyType.Item
                ? Holds(kind.ItemID, sum.Price)
                : Holdings.Of(kind.Currency) >= sum.Price;
        }

        private void Place(ItemData record)
        {
            if (!IsNew(record) || Items.Count(IsBeside) < Bag.GetRemainStorageCountbyState(record.ItemState, true))
                Items.Add(record);
            else
                Unplaced.Add(CostSets.Of((int)CostType.CT_Item, record.ZParamID, record.ItemStack));

            bool IsBeside(ItemData other) => other.ItemState == record.ItemState && IsNew(other);
        }

        private List<T> Of<T>(CostType type, Func<int, int, T> make) =>
            [.. _companions.Where(lot => lot.Type == (int)type).Select(lot => lot.Param).Distinct().Select(make)];
    }

    /// <summary>
    /// What a reward group gives this hero: each thing by its own chance, or a single one by its weight.
    /// </summary>
    internal static List<CostSet> RewardsOf(int group)
    {
        var rows = RewardRows.Of(group).Where(row => row.WeightForMe > 0).ToList();
        if (rows.Exists(row => row.Type == (int)ZParamData_Ziv.RewardType.RewardType_Each))
            return [.. rows.Where(row => DesignUnits.Rolls(row.WeightForMe)).Select(Drawn)];
        return rows.Count == 0 ? [] : [Drawn(Rng.Pick(rows, row => row.WeightForMe))];
    }

    /// <summary>Goods that cost diamonds, if any; null after refusing the request.</summary>
    private static Parcel? PackForDia(IEnumerable<CostSet> goods, int price)
    {
        var parcel = Parcel.HandOver(goods, price == 0 ? [] : [CostSets.Of(CurrencyType.Dia, price)]);
        if (parcel is null)
            Refuse(T_OFFLINE_CANNOT_PAY);
        return parcel;
    }

    private static CostSet Drawn(Data_RewardGroupInfo row) =>
        CostSets.Of(row.RewardType, row.RewardParam, Rng.Range(row.RewardMin, row.RewardMax + 1));

    /// <summary>
    /// What a number of boxes hold. A thing that is no box stands for itself, and so does one that waits for a choice.
    /// </summary>
    /// <param name="choice">What the player picked, from a box that lets him.</param>
    private static List<CostSet> ContentsOf(CostSet boxes, int choice = 0)
    {
        if (Design.GetData_UnidentifiedItemInfo(boxes.Param) is not { } box || (box.IsChoiceReward != 0 && choice == 0))
            return [boxes];

        return
        [
            .. Enumerable
                .Range(0, boxes.Amount)
                .SelectMany(_ => box.Groups)
                .SelectMany(group => box.IsChoiceReward == 0 ? RewardsOf(group) : Chosen(group)),
        ];

        IEnumerable<CostSet> Chosen(int group) =>
            RewardRows.Of(group).Where(row => row.Ceiling == choice).Select(Drawn);
    }

    /// <summary>In place of a second companion of one kind, what the first one grows on.</summary>
    private static CostSet InPlaceOfOwned(CostSet lot)
    {
        var (itemID, count) = (CostType)lot.Type switch
        {
            CostType.CT_Ride when Me.RideContainer.IsSummonRideZParamID(lot.Param) => Design.GetData_RideInfo(lot.Param)
                is { } row
                ? CompanionPrices.ForRide(row).Materials[0]
                : default,
            CostType.CT_Fairy when Me.FairyContainer.FindFairyInfoByZParamID(lot.Param) is { IsObtained: true } fairy =>
                (fairy.NeedFairyPartID, fairy.NeedFairyPartCnt),
            CostType.CT_Wing when Me.WingContainer.HasWingCheckByZParamID(lot.Param) => Design.GetData_WingPromotion(
                Design.GetData_WingInfo(lot.Param)?.TranscendenceResultID ?? 0
            )
                is { } row
                ? CompanionPrices.ForWing(row).Materials.FirstOrDefault()
                : default,
            CostType.CT_Costume
                when Me.CostumeContainer.GetHaveCostumeList().ContainsKey(lot.Param)
                    && Design.GetData_CostumeInfo(lot.Param) is { } row => CompanionPrices
                .ForCostume(row.EnchantGroupID, level: 0)
                .Materials.FirstOrDefault(),
            _ => default,
        };
        return itemID == 0 ? lot : CostSets.Of((int)CostType.CT_Item, itemID, count);
    }

    /// <summary>Fills up the plain stacks that are held, and starts new ones. A jewel in a socket is no stack.</summary>
    private static IEnumerable<ItemData> Gains(int itemID, long count)
    {
        var most = Math.Max(1, Design.GetData_Item(itemID)?.MaxStack ?? 1);
        foreach (var held in Bag.GetAllItemByZParam(itemID))
        {
            if (count == 0 || held.EnchantLV != 0 || held.ItemStack >= most || (held.IsJewel && held.IsEquipped()))
                continue;

            var added = Math.Min(count, most - held.ItemStack);
            count -= added;
            yield return WithStack(held, held.ItemStack + (int)added);
        }
        for (; count > 0; count -= most)
            yield return CreateItem(itemID, (int)Math.Min(count, most));
    }

    private static TalismanData CreateTalisman(int itemID)
    {
        var shape = Logic.Talisman.BaseOf(itemID) ?? new();
        var options = Design
            .GetAllData_TalismanStatBase()
            .Values.Where(row => row.TalismanLvGroup == shape.TalismanLvGroup)
            .ToList();
        return new()
        {
            ItemIdx = ITEM_IDX++,
            ZParamID = itemID,
            TalismanIndex = shape.Index,
            TalismanLvGroup = (byte)shape.TalismanLvGroup,
            StackCount = 1,
            StorageType = TalismanStorageType.Inven,
            TalismanOptionDataList =
            [
                .. options
                    .Shuffled()
                    .Take(Rng.Range(shape.OptionCountMin, shape.OptionCountMax + 1))
                    .Select(option => new TalismanOptionData
                    {
                        OptionIndex = option.Index,
                        ZParamID = option.StatBase,
                    }),
            ],
        };
    }

    private void Award(params IEnumerable<CostSet> rewards) => _buyItem(ItemUpdateType.Quest, [.. rewards], [], 0);

    /// <summary>
    /// Sends the notice that hands over the goods and takes the prices; null when one cannot be paid.
    /// </summary>
    /// <param name="shown">What was drawn, for the cards that show it.</param>
    private Parcel? _buyItem(
        ItemUpdateType source,
        List<CostSet> goods,
        List<CostSet> prices,
        long fee,
        List<CostSet>? shown = null
    )
    {
        if (Parcel.HandOver(goods, prices, fee) is not { } parcel)
            return null;

        var fairies = parcel.Fairies;
        _receiver.Send_UpdateCostNItemDatas(
            source,
            parcel.Costs,
            parcel.Items,
            parcel.Wings,
            parcel.Rides,
            parcel.Costumes,
            fairies,
            shown ?? [],
            parcel.Talismans
        );
        if (fairies.Find(fairy => fairy.IsEquipped) is { } companion)
            _receiver.Send_EquippedFairy(Me.CurrentUnitIdx, companion);
        return parcel;
    }
}
