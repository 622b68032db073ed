namespace ZV.UI;

/// <summary>What a quest pays: up to three figures and three items.</summary>
public sealed class QuestRewards : Component
{
    private const string Unknown = "?????";

    private Grid rewardGrid = null!;
    private Grid _rewardSlotGrid = null!;
    private List<ItemSlot> _rewardSlot = [];
    private Label labelRewardGold = null!;
    private Label labelRewardExp = null!;
    private Label labelRewardBeyondExp = null!;
    private Sprite rewardGold = null!;
    private Sprite rewardExp = null!;
    private Sprite rewardOverExp = null!;

    /// <param name="guildQuestID">
    /// A guild quest pays experience beyond the top level and guild points, while claims are left.
    /// </param>
    public void Show(int rewardIndex, int guildQuestID = 0)
    {
        var forGuild = guildQuestID != 0;
        (rewardExp.SpriteName, rewardOverExp.SpriteName) = forGuild
            ? ("Icon_OverExp", "ETC_Guild_Active_Point_s")
            : ("ETC_Exp", "Icon_OverExp");
        rewardGold.Enabled = rewardExp.Enabled = !forGuild || Me.GuildContainer.GetGuildQuestRewardRemainCount() > 0;
        Logic.Quest.SetupQuestRewardData(
            _rewardSlot[0],
            _rewardSlot[1],
            _rewardSlot[2],
            _rewardSlotGrid,
            labelRewardGold,
            labelRewardExp,
            labelRewardBeyondExp,
            rewardIndex,
            guildQuestID
        );
        rewardGrid.Reposition();
    }

    /// <summary>Spreads the figures further when there are only two.</summary>
    public void Spread(float ofThree, float ofTwo)
    {
        var pitch = labelRewardBeyondExp.Transform.Parent!.IsShown() ? ofThree : ofTwo;
        if (rewardGrid.Columns == 1)
            rewardGrid.CellHeight = pitch;
        else
            rewardGrid.CellWidth = pitch;
        rewardGrid.Reposition();
    }

    public void ShowUnknown()
    {
        labelRewardGold.Text = labelRewardExp.Text = labelRewardBeyondExp.Text = Unknown;
        foreach (var slot in _rewardSlot)
        {
            slot.EmptySlot();
            slot.SetShown(true);
        }
        _rewardSlotGrid.Reposition();
    }
}
