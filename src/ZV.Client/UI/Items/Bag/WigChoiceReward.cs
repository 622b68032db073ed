/*
 * Fills a popup with one slot for each reward that a choice box offers the player, and closes once
 * one has been taken. Init builds the list from the box's index in the bag, while Open shows the
 * popup and stores what to run on closing.
 */
namespace ZV.UI;

/// <summary>Lists what a choice box offers the hero's class, so that the player can pick one reward.</summary>
public sealed class WigChoiceReward : Popup
{
    private const string SlotLayout = $"{Manager.UIPrefabPath}/Component/UIPrefab_ChoiceRewardSlot";
    private const int Certain = 10_000_000;

    private Grid _grid = null!;
    private ScrollView _scrollView = null!;
    private SceneObject _btnClose = null!;
    private Action? _closeCallback;

    public void Open(Action? closeCallback)
    {
        Open();
        _closeCallback = closeCallback;
    }

    public void Init(long boxIdx)
    {
        // Slots of the previous box would otherwise be listed beside the new ones.
        _grid.Transform.DestroyChildren();
        // A box that is missing from the bag, or has no row, falls back to group 0 instead of
        // throwing.
        var box = Design.GetData_UnidentifiedItemInfo(Holdings.Bag.GetItemByIdx(boxIdx)?.ZParamID ?? 0);
        foreach (var reward in RewardRows.Of(box?.Group1 ?? 0).Where(IsOffered))
        {
            var slot = _grid.SceneObject.LoadLayout(SlotLayout)!.GetComponent<ChoiceRewardSlot>()!;
            slot.SetInfo(reward.Ceiling, boxIdx, reward.RewardParam, reward.RewardMin);
            slot.Taken = Close;
        }

        _grid.Reposition();
        _scrollView.ResetPosition();
    }

    public override void Close()
    {
        base.Close();
        OneShot.Run(ref _closeCallback);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnClose.OnTap(Close);
    }

    /// <summary>
    /// The reward needs an item row, so a pure currency is not listed, and its weight must equal
    /// Certain exactly.
    /// </summary>
    private static bool IsOffered(Data_RewardGroupInfo reward) =>
        Design.GetData_Item(reward.RewardParam) is not null && reward.WeightForMe == Certain;
}
