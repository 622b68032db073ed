namespace ZV.UI;

/// <summary>What the jewellery window's panels share.</summary>
internal static class JewelLook
{
    private const int AbovePopup = 5;

    public static bool FitsAnySocket(ItemSubCategory shape) =>
        shape is IC_Sub_jewellery_Pentagon or IC_Sub_jewellery_Octagon;

    /// <summary>The name and value of a jewel's first or second stat; empty where it has none.</summary>
    public static (string Name, string Value) StatOf(int jewelID, int level, int line)
    {
        if (ItemHelper.GetSpecificJewellData(jewelID, level) is not { } row)
            return ("", "");

        var (stat, amount) = line == 0 ? (row.Option1, row.Option1_Value) : (row.Option2, row.Option2_Value);
        if (Design.GetData_StatInfo(stat) is null || stat == (int)STAT_None)
            return ("", "");

        var (name, value) = ((_ID_StatInfo)stat).Texts(amount);
        return (name, amount < 1 ? "" : value);
    }

    public static void ShowStats(List<Label> names, List<Label> values, int jewelID, int level)
    {
        for (var line = 0; line < names.Count; line++)
            (names[line].Text, values[line].Text) = StatOf(jewelID, level, line);
    }

    public static void Show(ItemSlot slot, Item? jewel, int amount = 0)
    {
        slot.EmptySlot();
        if (jewel is not null)
            slot.SetInfo(jewel.Idx, jewel.SubGrade, jewel.Data, amount, jewel.EnchantLV, jewel.ExtraLevel);
    }

    /// <summary>Shows a jewel in a confirmation, where a touch describes it.</summary>
    public static void ShowDescribed(ItemSlot slot, long jewelIdx, Component popup)
    {
        var jewel = Holdings.Bag.GetItemByIdx(jewelIdx);
        Show(slot, jewel, 1);
        slot.SetCallbackWhenTouch(_ =>
        {
            if (jewel is null)
                return;

            DetailPopups.CloseGoods(DetailPopups.Have);
            DetailPopups.CreateGoods(DetailPopups.Have, popup.PanelDepth + AbovePopup)?.DescribeJewel(jewel);
        });
    }

    /// <summary>Asks first when the jewel that would be used up is enchanted.</summary>
    public static void Spend(Item jewel, Action spend)
    {
        if (jewel.EnchantLV > 0)
            Prompts.Ask(T_COMMON_WARNING, T_WINDOW_JEWELLERY_ENCHANT_WARNING, spend);
        else
            spend();
    }
}
