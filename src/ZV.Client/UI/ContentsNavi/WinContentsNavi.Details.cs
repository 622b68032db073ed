/*
 * Fills the detail panel for the chosen block and handles the claim of its reward. Chosen looks
 * the block up in the current group by the selected row index, so the selection must be set before
 * ShowDetails runs. ShowReceiveButton is kept apart so that Receive can also hand it to the
 * request.
 */
namespace ZV.UI;

// The chosen content: what it is, how it opens, and its reward.
public sealed partial class WinContentsNavi
{
    private Label _selectBlockTitle = null!;
    private Label _selectBlockDesc = null!;
    private Label _selectBlockOpenCondition = null!;
    private Label _selectBlockRecommadDesc = null!;
    private Label _selectBlockRewardItemName = null!;
    private ItemSlot _selectBlockRewardItemSlot = null!;
    private SceneObject _selectBlockRewardItemComplete = null!;
    private SceneObject _btnReceive = null!;

    /// <summary>
    /// Null when the group has no such block, as with the index 0 that an empty group selects.
    /// </summary>
    private ContentsNaviBlockInfo? Chosen =>
        Group.contentsNaviBlocks.Find(block => block.zparam.Index == SelectedContentsNaviBlockIndex);

    internal static string NameOf(Data_ContentsControll content) =>
        content.Desc is null or ""
            ? StringTable.GetString(content.ContentsName)
            : TextInfo.ContentsControll.Desc.Of(content.ID);

    /// <summary>
    /// Realms.Own picks one of two quest ids. An id of 0 means that a level opens the content, and
    /// then there is no advice. Otherwise the condition names the quest, and the advice gives its
    /// starting map and recommended level.
    /// </summary>
    private static (string Condition, string Advice) HowToOpen(Data_ContentsControll content)
    {
        var id = Realms.Own(content.OpenQuest_ID_Verere, content.OpenQuest_ID_Zedezure);
        if (id == 0)
            return (T_CONTENTS_OPEN_CONDITION_LEVEL.Text(content.OpenLV), "");

        var (quest, name) = (Realms.MainQuest(id), Names.MainQuest(id));
        return (
            T_CONTENTS_OPEN_CONDITION_QUEST.Text($"[{name?.Number} {name?.Title}]"),
            T_WINDOW_CONTENTSVIEW_RECOMMAND_LV.Text(Names.Map(quest?.StartMapID ?? 0), quest?.RecommandLv)
        );
    }

    private void ShowDetails()
    {
        // This runs before the early return, so the button is brought up to date even when nothing
        // is chosen.
        ShowReceiveButton();
        if (Chosen is not { zparam: var row } block)
            return;

        // A group reward has no content row, so its title is the completion text, and its
        // description, condition and advice are emptied to clear those of the last block.
        var content = Design.GetData_ContentsControll(row.ContentsBlockID);
        _selectBlockTitle.Text = content is null
            ? T_WINDOW_CONTENTSVIEW_COMPLETE.Text()
            : T_WINDOW_CONTENTSVIEW_BLOCK_STEP.Text($"{row.ContentsBlockIndex}. {NameOf(content)}");
        _selectBlockDesc.Text = content is null ? "" : TextInfo.ContentsBlockInfo.Desc.Of(row.Index);
        (_selectBlockOpenCondition.Text, _selectBlockRecommadDesc.Text) = content is null
            ? ("", "")
            : HowToOpen(content);

        var currency = CurrencyContainer.ConvertToCurrencyType((CostType)row.RewardType, row.RewardParam);
        _selectBlockRewardItemSlot.ShowReward((CostType)row.RewardType, row.RewardParam, row.RewardAmount);
        _selectBlockRewardItemName.Text = Utility.GetCostName(currency, row.RewardParam);
        _selectBlockRewardItemComplete.SetActive(block.isCompleted);
        // Replaces the touch action with one bound to this reward. The item view stays shut while
        // a completion effect plays, or when the converted currency is not a defined enum value.
        _selectBlockRewardItemSlot.SetCallbackWhenTouch(_ =>
        {
            if (IsEnableSelectBlock() && Enum.IsDefined(currency))
                ItemHelper.ShowSimpleView(currency, row.RewardParam, row.RewardAmount);
        });
    }

    /// <summary>
    /// Rewards are taken in sequence: if the last collected step is 3, only step 4 can be received,
    /// even when step 5 is rewardable too.
    /// </summary>
    private void ShowReceiveButton() =>
        _btnReceive.SetUsable(
            Chosen is { } block
                && block.IsRewardable()
                && block.zparam.ContentsBlockIndex == Group.endCompletedContentsBlockIndex + 1,
            why: T_REFUSED_PATH_ORDER
        );

    private void Receive()
    {
        if (Chosen is { zparam: var row } block && block.IsRewardable())
            Logic.ContentsNavi.ReqReciveContentNavigation(
                row.ContentsGroup,
                row.ContentsBlockIndex,
                row.RewardType,
                row.RewardParam,
                row.RewardAmount,
                ShowReceiveButton
            );
    }
}
