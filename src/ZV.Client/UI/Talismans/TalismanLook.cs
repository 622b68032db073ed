using Shared;

namespace ZV.UI;

/// <summary>How all talisman screens name and draw talismans, and what they ask before one is gone.</summary>
internal static class TalismanLook
{
    extension(TalismanData talisman)
    {
        public string ItemName => Names.Item(talisman.ZParamID);

        /// <summary>Questions name a talisman in this colour; labels have <see cref="Formats.GradeHex"/>.</summary>
        public string QuestionTint => ItemHelper.GetItemGradeToColorHex(talisman.TalismanLvGroup);
    }

    public static void ShowTalisman(this ItemSlot slot, TalismanData? talisman, Label? name = null)
    {
        slot.EmptySlot();
        name?.Text = "";
        if (talisman is null || Design.GetData_Item(talisman.ZParamID) is not { } row)
            return;

        name?.ShowName(talisman.ItemName, talisman.TalismanLvGroup);
        slot.SetInfo(talisman.ItemIdx, 0, row, 1, 0, 0, talisman.EnchantLevel == TalismanRules.MaxEnchant);
        slot.SetLabelEnchantLevel(talisman.EnchantLevel);
        slot.SetGrade(talisman.TalismanLvGroup);
        slot.SetLock(talisman.IsLock);
        slot.SetNowEquip(talisman.IsOnBoard);
        if (Design.GetData_TalismanBase(talisman.TalismanIndex) is { } shape)
            slot.SetTalismanPieces(shape.TalismanWidth, shape.TalismanHeight);
    }

    public static void AskToSell(int price, string question, string subText, Action sell) =>
        ItemPrompts
            .AskToSell(T_WINDOW_TITLE_TALISMAN_SELL_01, price, question, sell, subText)
            ?.SetWarning(T_WINDOW_DESC_TALISMAN_SELL_IMPOSSIBLE_GUIDE.Text());

    public static void AskToDecompose(string question, Action decompose) =>
        Prompts.Ask(
            T_WINDOW_TITLE_TALISMAN_DECOMPOSE_01,
            question,
            decompose,
            yes: T_COMMON_CONFIRM,
            no: T_COMMON_CANCEL
        );
}
