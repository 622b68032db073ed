using Shared;

namespace ZV.Scenarios;

// What a scenario hands its hero.
public sealed partial class Player
{
    private long _lastItemIdx = 9000;

    /// <summary>The id of a named row.</summary>
    public static int IdOf(string row) => ZParam.GetZPararmKeyTable()![row];

    /// <summary>The id of an item by the name that the player reads; of gear, that for warriors.</summary>
    public static int ItemCalled(string name) =>
        Design
            .GetAllData_Item()
            .Values.First(row => Names.Item(row.ID) == name && (row.EquipHero is 0 or (int)_ID_Hero.H_Warrior))
            .ID;

    public void ReachLevel(short level)
    {
        MyHeroData.Level = level;
        ContentsVersionController.Instance.UpdateOpenState(false);
    }

    public void SetFunds(CurrencyType currency, int amount)
    {
        Me.CurrencyContainer.SetCurrency(currency, amount, 0, 0);
        Step();
    }

    /// <summary>Earns gold up to this total, as the server would tell it.</summary>
    public void EarnGold(int total)
    {
        Receiver.Send_UpdateCostDataList(0, [new() { CostSet = CostSets.Of(CurrencyType.Gold, total) }]);
        Wait(0.3f);
    }

    /// <summary>Gets an item as the server would send it, and returns its index.</summary>
    /// <param name="change">What is special about this one.</param>
    public long Receive(int itemID, int count = 1, Action<ItemData>? change = null)
    {
        var record = Record(itemID, count);
        change?.Invoke(record);
        Logic.Items.ReceiveItemList([record]);
        Step();
        return record.ItemIdx;
    }

    public long Receive(string name, int count = 1, Action<ItemData>? change = null) =>
        Receive(ItemCalled(name), count, change);

    /// <summary>A new item that the hero does not have yet.</summary>
    public ItemData Record(int itemID, int count = 1) =>
        new()
        {
            ItemIdx = ++_lastItemIdx,
            ZParamID = itemID,
            ItemStack = count,
            ItemState =
                Design.GetData_Item(itemID)!.Middle == IC_Middle_jewellery ? ItemState.JewelBox : ItemState.Inven,
        };

    /// <inheritdoc cref="Record(int, int)"/>
    public ItemData Record(string name, int count = 1) => Record(ItemCalled(name), count);
}
