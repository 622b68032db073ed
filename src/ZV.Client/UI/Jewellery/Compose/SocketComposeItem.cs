/*
 * Shows the jewels of one compose group and plays the compose effect on them. Draw fills the
 * places from the record's jewel ids, and a touch on a filled place asks WinJewellery to take that
 * jewel back. IsReward links the two halves: while it is set, a redraw leaves the running effects
 * alone.
 */
namespace ZV.UI;

/// <summary>A pair in the compose list. A touch takes a jewel back.</summary>
public sealed class SocketComposeItem : RecordCell<WigJewelleryCompose.ComposeTargetCellData>
{
    public const string Effect = "FX_UI_Jewellery_Set_Compose";

    private const int EffectOffset = 10;

    /// <summary>
    /// Keyed by place and made on first use, then restarted on later runs.
    /// </summary>
    private readonly Dictionary<int, InterfaceEffect> _fxComposeRun = [];
    private List<ItemSlot> _socketObj = [];
    private Label _cellNumber = null!;

    /// <summary>The compose effect is playing, and outlasts a redraw.</summary>
    public bool IsReward { get; set; }

    /// <param name="force">Plays on empty places too.</param>
    public void RunComposeFx(bool force)
    {
        IsReward = true;
        // Without force, a place whose jewel id is 0 is passed over.
        foreach (var (place, slot) in _socketObj.Index().Where(each => force || JewelAt(each.Index) != 0))
        {
            _fxComposeRun.TryAdd(place, new(Effect, EffectOffset, sortingOffset: 1));
            _fxComposeRun[place].Restart(slot.GetFrameSprite());
        }
        // The first place's effect sets the time for all of them. If it was never made, the delay
        // is 0.
        CallLater(_fxComposeRun.GetValueOrDefault(0)?.Duration ?? 0, () => IsReward = false);
    }

    protected override void Draw(WigJewelleryCompose.ComposeTargetCellData target)
    {
        _cellNumber.Text = $"{target.Index + 1}";
        foreach (var (place, slot) in _socketObj.Index())
        {
            JewelLook.Show(slot, Holdings.Bag.GetItemByIdx(JewelAt(place)));
            slot.SetCallbackWhenTouch(_ => TakeBack(place), T_REFUSED_CHOOSE_JEWEL);
            // Outside a running effect, a redraw hides what an earlier run left on the place.
            if (!IsReward)
                _fxComposeRun.GetValueOrDefault(place)?.Hide();
        }
    }

    /// <summary>
    /// Gives 0 for an empty place, and also when there is no record or the record has fewer ids
    /// than places.
    /// </summary>
    private long JewelAt(int place) => _currentCellData?.slot_index.ElementAtOrDefault(place) ?? 0;

    private void TakeBack(int place)
    {
        // A jewel id other than 0 implies a record, so groupIndex can be read below. The sum is
        // the jewel's place in the whole list: group index 6 and place 1 give 7.
        if (JewelAt(place) != 0)
            GetComponentInParent<WinJewellery>()
                ?.RefreshComposeUI(JewelAt(place), true, _currentCellData!.groupIndex + place);
    }
}
