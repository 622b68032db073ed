using Shared;

namespace ZV.Network;

// What an offline answer changes on several items at once.
public sealed partial class GameSender_Internal
{
    /// <summary>
    /// Adds up changes where one item may change more than once, such as a stack that several jewels are taken from. A
    /// single change is made by <see cref="WithStack"/> or on a copy of the item's record, and a price by a
    /// <see cref="Bill"/>.
    /// </summary>
    private sealed class ItemChanges
    {
        public List<ItemData> Records { get; } = [];

        public static ItemData OneOf(Item jewel, bool fitted = false) =>
            jewel.DBData.Copy(copy => (copy.ItemIdx, copy.ItemStack, copy.IsEquipped) = (ITEM_IDX++, 1, fitted));

        public ItemData Give(ItemData record)
        {
            Records.Add(record);
            return record;
        }

        public ItemData GiveReward(int group) => Give(CreateItem(RewardsOf(group)[0].Param));

        /// <summary>Adds a loose jewel to a stack of its likes that has room, or else starts one.</summary>
        public void Stack(ItemData jewel)
        {
            var most = Design.GetData_Item(jewel.ZParamID)?.MaxStack ?? 1;
            if (Bag.GetAllItemByZParam(jewel.ZParamID).Find(item => HasRoom(Edited(item) ?? item.DBData)) is { } held)
                Edit(held).ItemStack++;
            else if (Records.Find(HasRoom) is { } started)
                started.ItemStack++;
            else
                Give(jewel.Copy());

            bool HasRoom(ItemData stack) =>
                (stack.ZParamID, stack.EnchantLevel, stack.BreakCount, stack.IsLock, stack.IsEquipped)
                    == (jewel.ZParamID, jewel.EnchantLevel, jewel.BreakCount, jewel.IsLock, false)
                && stack.ItemStack < most;
        }

        /// <summary>Takes one item from the stack at each index, or from its likes once that is used up.</summary>
        public void Take(params long[] indices)
        {
            foreach (var item in indices.Select(Bag.GetItemByIdx).OfType<Item>())
                Edit(IsLeft(item) ? item : LikesOf(item).Find(IsLeft) ?? item).ItemStack--;

            bool IsLeft(Item stack) => (Edited(stack) ?? stack.DBData).ItemStack > 0;
        }

        public void Link(Item owner, int socket, int shape, long jewelIdx)
        {
            var record = Edit(owner);
            record.JewelLinkList =
            [
                .. record.JewelLinkList.Where(link => link.Socket != socket),
                new()
                {
                    Socket = (byte)socket,
                    SocketType = shape,
                    ItemIdx = jewelIdx,
                },
            ];
        }

        /// <summary>A fitted jewel keeps its index; a loose one leaves its stack.</summary>
        public void Raise(Item jewel, int level)
        {
            if (jewel.IsEquipped())
            {
                Edit(jewel).EnchantLevel = (short)level;
                return;
            }

            Take(jewel.Idx);
            var raised = OneOf(jewel);
            raised.EnchantLevel = (short)level;
            Stack(raised);
        }

        private static List<Item> LikesOf(Item item) =>
            Bag.GetAllItemByZParam(item.ZParamID)
                .FindAll(other =>
                    (other.EnchantLV, other.BreakLimitCount, other.IsLock, other.IsEquipped())
                    == (item.EnchantLV, item.BreakLimitCount, item.IsLock, false)
                );

        private ItemData? Edited(Item item) => Records.Find(record => record.ItemIdx == item.Idx);

        private ItemData Edit(Item item) => Edited(item) ?? Give(item.DBData.Copy());
    }
}
