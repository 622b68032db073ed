/*
 * Fills three item slots and the gold and experience labels from a reward row, and separately
 * tests whether the hero can take what such a row pays. Both paths start at RewardRow, which logs
 * a missing row and returns null so the caller can leave early, and both get the class item from
 * ClassItemOf. The room test returns true to mean "blocked", and it reads the holdings as they are
 * at that moment, so its answer should not be kept for later.
 */
using ZV.UI;

namespace ZV.Logic;

// What a quest pays: whether there is room for it, and how every quest view shows it.
public static partial class Quest
{
    /// <summary>The item for the hero's class.</summary>
    internal static (int ID, int Count) ClassItemOf(Data_QuestReward row) =>
        Me.CurrentHeroID switch
        {
            _ID_Hero.H_Warrior => (row.Warrior_ItemID_1, row.Warrior_Stack_1),
            _ID_Hero.H_Assassin => (row.Assassin_ItemID_1, row.Assassin_Stack_1),
            _ID_Hero.H_Mage => (row.Mage_ItemID_1, row.Mage_Stack_1),
            _ID_Hero.H_Gunslinger => (row.Gunslinger_ItemID_1, row.Gunslinger_Stack_1),
            _ => (0, 0),
        };

    /// <param name="labelBeyondExp">Its parent is the line that is hidden when there is nothing to show.</param>
    /// <param name="guildQuestIndex">Zero but for a guild quest.</param>
    public static void SetupQuestRewardData(
        ItemSlot slot_1,
        ItemSlot slot_2,
        ItemSlot slot_3,
        Grid slotGrid,
        Label labelGold,
        Label labelExp,
        Label labelBeyondExp,
        int rewardIndex,
        int guildQuestIndex
    )
    {
        // With no row the method returns before it touches a control, so the view keeps what it
        // showed before.
        if (RewardRow(rewardIndex) is not { } row)
            return;

        var forGuild = guildQuestIndex != 0;
        // A guild quest shows its BeyondExp here, because the label for that figure is taken over
        // by the guild points.
        labelExp.Text = Formats.Grouped(forGuild ? row.BeyondExp : row.Exp);
        labelGold.Text = Formats.Grouped(row.Gold);
        labelBeyondExp.Transform.Parent?.SetShown(forGuild || row.BeyondExp >= 1);
        if (forGuild)
            ShowGuildPoints(labelBeyondExp, guildQuestIndex);
        else
            labelBeyondExp.Text = row.BeyondExp >= 1 ? Formats.Grouped(row.BeyondExp) : "";

        var classItem = ClassItemOf(row);
        _SetCommonReward(slot_1, row.RewardType_1, row.RewardParam_1, row.RewardAmount_1);
        _SetCommonReward(slot_2, row.RewardType_2, row.RewardParam_2, row.RewardAmount_2);
        // A hero class without an arm in ClassItemOf gives ID 0, which empties this slot here and
        // hides it below.
        _SetCommonReward(slot_3, (int)CostType.CT_Item, classItem.ID, classItem.Count);

        // With no guild reward left to claim, the slots, experience and gold are all hidden, while
        // the guild points line stays. Other quests skip the count.
        var pays = !forGuild || Me.GuildContainer.GetGuildQuestRewardRemainCount() >= 1;
        slot_1.SetShown(pays && row.RewardType_1 != 0);
        slot_2.SetShown(pays && row.RewardType_2 != 0);
        slot_3.SetShown(pays && classItem.ID != 0);
        labelExp.SetShown(pays);
        labelGold.SetShown(pays);
        // Comes after the visibility calls so that the layout works from the final set of slots.
        slotGrid.Reposition();
    }

    private static Data_QuestReward? RewardRow(int rewardIndex)
    {
        var row = Design.GetData_QuestReward(rewardIndex);
        if (row is null)
            Logger.error("해당퀘스트의 보상을 QuestReward 테이블에서 찾을수 없다 rewardIndex:{0},", rewardIndex);
        return row;
    }

    /// <summary>True, with a box that says why, when the rewards would not fit.</summary>
    private static bool _CheckPopupInventoryFull(int rewardIndex)
    {
        if (RewardRow(rewardIndex) is not { } row)
            return false;

        var (needsBag, needsJewelBox) = (false, false);
        // Types and parameters are paired by position, so both sequences must keep the same order;
        // Zip stops at the shorter one.
        foreach (var (type, param) in row.RewardTypes.Zip(row.RewardParams))
        {
            if (type == 0)
                continue;

            var currency = CurrencyContainer.ConvertToCurrencyType((CostType)type, param);
            if (currency != CurrencyType.Item)
            {
                // A refused currency ends the check at once, ahead of the bag and jewel box
                // notices.
                if (Items.RefusesRewardOverflow(currency))
                    return true;
            }
            else if (_CheckJewelReward(param))
            {
                needsJewelBox = true;
            }
            else
            {
                needsBag = true;
            }
        }

        var bagFull = Holdings.IsBagFull;
        var jewelBoxFull = needsJewelBox && Holdings.IsJewelBoxFull;
        // The arms are tried in order. With a full bag, no common reward bound for it and room for
        // jewels, the pair is (false, false), yet the third arm still reports the bag if the
        // hero's class item has an ID.
        _ID_TextTable? shortage = (bagFull && needsBag, jewelBoxFull) switch
        {
            (true, true) => T_WINDOW_QUEST_COMPLETE_FAIL_ALL,
            (false, true) => T_WINDOW_QUEST_COMPLETE_FAIL_JEWELLERY,
            _ when bagFull && (needsBag || ClassItemOf(row).ID != 0) => T_WINDOW_QUEST_COMPLETE_FAIL_BAG,
            _ => null,
        };
        // Gold is tested last, when nothing else is short, and a row that pays no gold skips the
        // test.
        if (shortage is not { } text)
            return row.Gold >= 1 && Items.RefusesRewardOverflow(CurrencyType.Gold);

        Prompts.Notice(T_WINDOW_QUEST_COMPLETE_FAIL_TITLE, text);
        return true;
    }

    /// <summary>
    /// Searches the rows by JewelleryID instead of looking up a key, so each call may walk the
    /// whole table.
    /// </summary>
    private static bool _CheckJewelReward(int zparamId) =>
        Design.GetAllData_JewelleryStat().Values.Any(row => row.JewelleryID == zparamId);

    private static void ShowGuildPoints(Label label, int questID)
    {
        // A guild quest without a row shows 0 points; an alliance that is no realm leaves the
        // label's text as it was.
        if (Me.CurrentAlliance.IsRealm)
            label.Text = Formats.Grouped(GuildQuestRow.Of(questID)?.GuildPoints ?? 0);
        else
            Logger.error("현재 캐릭터의 진영 타입이 잘못되었다 : {0}", Me.CurrentAlliance);
    }

    private static void _SetCommonReward(ItemSlot itemSlot, int costType, int param, int amount)
    {
        var currency = CurrencyContainer.ConvertToCurrencyType((CostType)costType, param);
        // Gold and mileage have no sub type, so only for them a parameter of zero is a reward.
        if (param == 0 && currency is not (CurrencyType.Gold or CurrencyType.Mileage))
            itemSlot.EmptySlot();
        else
            itemSlot.ShowGoods(currency, param, amount);
    }
}
