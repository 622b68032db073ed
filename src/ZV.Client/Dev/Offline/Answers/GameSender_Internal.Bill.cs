using Shared;

namespace ZV.Network;

// What an offline answer charges.
public sealed partial class GameSender_Internal
{
    /// <summary>Gold and materials, added up by kind and paid all together or not at all.</summary>
    private sealed class Bill
    {
        private readonly OrderedDictionary<int, int> _materials = [];

        private long _gold;

        public Bill Add(Price price) => Add(price.Gold, price.Materials);

        public Bill Add(long gold, params (int ItemID, int Count)[] materials)
        {
            _gold += gold;
            foreach (var (itemID, count) in materials)
                if (itemID != 0 && count > 0)
                    _materials[itemID] = _materials.GetValueOrDefault(itemID) + count;
            return this;
        }

        /// <summary>Gives the stacks and the gold that are left, or refuses the request.</summary>
        public bool Settle(out List<ItemData> stacks, out List<CostData> gold)
        {
            gold = [Changed(CurrencyType.Gold, -_gold)];
            stacks = [.. _materials.SelectMany(need => Take(need.Key, need.Value))];
            if (Me.getCurrency(CurrencyType.Gold) >= _gold && _materials.All(need => Holds(need.Key, need.Value)))
                return true;

            Refuse(T_OFFLINE_CANNOT_PAY);
            return false;
        }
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
}
