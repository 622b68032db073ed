using Shared;

namespace ZV.Network;

// What an offline answer charges.
public sealed partial class GameSender_Internal
{
    /// <summary>Money and materials, added up by kind and paid all together or not at all.</summary>
    private sealed class Bill
    {
        private readonly OrderedDictionary<int, int> _materials = [];

        private readonly OrderedDictionary<CurrencyType, long> _money = [];

        public Bill Add(Price price) => Add(price.Materials).Add(price.Currency, price.Money);

        public Bill Add(params (int ItemID, int Count)[] materials)
        {
            foreach (var (itemID, count) in materials)
            {
                if (itemID != 0 && count > 0)
                    _materials[itemID] = _materials.GetValueOrDefault(itemID) + count;
            }
            return this;
        }

        public Bill Add(CurrencyType currency, long amount)
        {
            // What is free has no currency.
            if (currency != CurrencyType.None)
                _money[currency] = _money.GetValueOrDefault(currency) + amount;
            return this;
        }

        /// <summary>Gives the stacks and the money that are left, or refuses the request.</summary>
        public bool Settle(out List<ItemData> stacks, out List<CostData> purse)
        {
            purse = [.. _money.Select(cost => Changed(cost.Key, -cost.Value))];
            stacks = [.. _materials.SelectMany(need => Take(need.Key, need.Value))];
            if (
                _money.All(cost => Holdings.Of(cost.Key) >= cost.Value)
                && _materials.All(need => Holds(need.Key, need.Value))
            )
                return true;

            Refuse(T_OFFLINE_CANNOT_PAY);
            return false;
        }

        /// <summary>For answers that name only what is left of the one currency charged.</summary>
        public bool Settle(out int left)
        {
            var isPaid = Settle(out _, out var purse);
            left = (int)purse[0].CostSet.Amount;
            return isPaid;
        }
    }

    /// <summary>Takes from the power, points or tribute of the guild, or refuses the request.</summary>
    private static bool Charge(ref int held, int price)
    {
        if (held < price)
        {
            Refuse(T_OFFLINE_CANNOT_PAY);
            return false;
        }

        held -= price;
        return true;
    }

    private static bool Holds(int itemID, long count) =>
        Bag.GetAllItemByZParam(itemID).Sum(item => (long)item.ItemStack) >= count;

    /// <summary>The stacks that this many of an item are taken from, as they are afterwards.</summary>
    private static IEnumerable<ItemData> Take(int itemID, long count)
    {
        foreach (var item in Bag.GetAllItemByZParam(itemID))
        {
            if (count <= 0)
                yield break;

            yield return WithStack(item, (int)Math.Max(0, item.ItemStack - count));
            count -= item.ItemStack;
        }
    }

    /// <summary>Charges by a notice, for answers that carry no money.</summary>
    private bool Charge(Price price, int action = (int)XRL_ACTION_NONE)
    {
        if (!new Bill().Add(price).Settle(out _, out var purse))
            return false;

        _receiver.Send_UpdateCostDataList(action, purse);
        return true;
    }
}
