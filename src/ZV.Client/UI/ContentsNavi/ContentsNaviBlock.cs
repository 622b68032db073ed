/*
 * Draws one place of the path grid and plays the effects for a reward that waits or has been
 * collected. Draw binds the cell to a block, or to a gap when there is none, and ShowProgress sets
 * the completion mark and the waiting effects. A tap passes the block's row index to the window.
 * PlayCompletion raises IsCompleteDirecting, which makes the window refuse selection until the
 * effect is over, then refreshes the cell and the window's details.
 */
namespace ZV.UI;

/// <summary>A step of the guided path: a content of the game, or the reward for a whole group.</summary>
public sealed class ContentsNaviBlock : RecordCell<WinContentsNavi.ContentsNaviBlockCellData>
{
    private SceneObject _info = null!;
    private SceneObject _leftArrow = null!;
    private SceneObject _rightArrow = null!;
    private SceneObject _bottomArrow = null!;
    private Label _title = null!;
    private SceneObject _frame_00 = null!;
    private SceneObject _frame_01 = null!;
    private SceneObject _select = null!;
    private SceneObject _complete = null!;
    private Sprite _back = null!;
    private Sprite _contentsIcon = null!;
    private ItemSlot _rewardItemSlot = null!;
    private Transform _fxAnchor = null!;

    public ContentsNaviBlockInfo? Block { get; private set; }

    /// <summary>The effect of its reward being collected is playing.</summary>
    public bool IsCompleteDirecting { get; private set; }

    private WinContentsNavi Window => GetComponentInParent<WinContentsNavi>()!;

    /// <summary>
    /// A gap has no block, so the comparison with null is false and it is never marked as selected.
    /// </summary>
    public void ShowSelection(int selectedIndex) => _select.SetActive(Block?.zparam.Index == selectedIndex);

    public void PlayCompletion()
    {
        // The block is remembered because the cell may be drawn with another before the effect
        // ends.
        var block = Block;
        IsCompleteDirecting = true;
        CallLater(
            AddEffect(Config.ContentsNaviBlockCompleteFX, _back, 1).Duration,
            () =>
            {
                // Draw and OnDisable both clear the flag, so a callback left over from an earlier
                // use of the cell stops here and does not touch the new block.
                if (!IsCompleteDirecting || block is null || block != Block)
                    return;

                IsCompleteDirecting = false;
                ShowProgress();
                Window.UpdateRewardSelectBlock(block.zparam.Index);
            }
        );
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(
            () =>
            {
                if (Block is { } block && Window.IsEnableSelectBlock())
                    Window.SeletectedBlock(block.zparam.Index);
            },
            offset: false
        );
    }

    protected override void Draw(WinContentsNavi.ContentsNaviBlockCellData place)
    {
        (Block, IsCompleteDirecting) = (place.contentsNaviBlockInfo, false);
        // A gap keeps its cell in the grid but hides the contents, and the drawing ends below
        // after ShowProgress has cleared old effects.
        _info.SetActive(Block is not null);
        ShowProgress();
        if (Block is not { zparam: var row })
            return;

        // A row without a content is the reward for the whole group; it has no arrows and shows
        // the item slot in place of the content icon.
        var isReward = row.ContentsBlockID == 0;
        // Arrows follow the direction of the line. In a full line of seven running right, the
        // first six point right and the seventh points down.
        _leftArrow.SetActive(!isReward && place is { isEnd: false, isRight: false });
        _rightArrow.SetActive(!isReward && place is { isEnd: false, isRight: true });
        _bottomArrow.SetActive(!isReward && place.isEnd);
        _frame_00.SetActive(row.FrameType == 1);
        _frame_01.SetActive(row.FrameType == 2);
        ShowSelection(Window.SelectedContentsNaviBlockIndex);

        var content = Design.GetData_ContentsControll(row.ContentsBlockID);
        _title.Text =
            isReward ? T_WINDOW_CONTENTSVIEW_COMPLETE.Text()
            : content is null ? ""
            : WinContentsNavi.NameOf(content);
        _contentsIcon.SetShown(content is not null);
        _contentsIcon.SpriteName = content?.Icon ?? "";
        _rewardItemSlot.SetShown(isReward);
        if (isReward)
            _rewardItemSlot.ShowReward((CostType)row.RewardType, row.RewardParam, row.RewardAmount);
        // With its touch box off, the slot does not take the taps meant for the cell.
        _rewardItemSlot.GetComponent<TouchBox>()?.Enabled = false;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Otherwise the flag would still be set when the cell is enabled again, and the window
        // would refuse selection.
        IsCompleteDirecting = false;
    }

    private void ShowProgress()
    {
        // All effects hang on this anchor, the completion effect included, so clearing it first
        // keeps them from piling up.
        _fxAnchor.DestroyChildren();
        _complete.SetActive(Block?.isCompleted == true);
        if (Block?.IsRewardable() != true)
            return;

        // The waiting effects are drawn with the slot's frame for a group reward, which gets one
        // more of them, and with the content icon otherwise.
        var emblem = Block.zparam.ContentsBlockID == 0 ? _rewardItemSlot.GetFrameSprite() : _contentsIcon;
        AddEffect(Config.ContentsNaviBlockRewardFX_00, _back, InterfaceEffect.Behind);
        if (emblem != _contentsIcon)
            AddEffect(Config.ContentsNaviBlockRewardFX_01, emblem, InterfaceEffect.Behind);
        AddEffect(Config.ContentsNaviBlockRewardFX_02, emblem, InterfaceEffect.Behind);
    }

    private InterfaceEffect AddEffect(string path, Element drawnWith, int queueOffset)
    {
        InterfaceEffect effect = new(path, queueOffset);
        effect.Show(drawnWith, parent: _fxAnchor);
        return effect;
    }
}
