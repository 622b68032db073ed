/*
 * Serves as either a floor with name, lock and reward icons, or a note at an end of the list.
 * SetFloorInfo or SetBorder fills the row, and SetState recolours it as the selection moves,
 * comparing its number with the account's current floor.
 */
namespace ZV.UI;

/// <summary>A floor in the infinity tower's list, or the note at one of the list's ends.</summary>
public sealed class WigFloorSelectItem : Component
{
    /// <summary>
    /// Both markers are negative, so they cannot clash with a floor, which is numbered from 1.
    /// </summary>
    public const int FloorTopBorder = -1;
    public const int FloorBottomBorder = -2;

    private const int MaxIcons = 4;

    private Sprite _sprite_BG = null!;
    private Sprite _sprite_LockIcon = null!;
    private Label _labelFloor = null!;
    private Label _label_Border = null!;
    private Grid _uiGrid_Reward = null!;
    private ItemSlot _prefab_rewardSlot = null!;

    public int floor { get; private set; }

    private static int Current => Me.CurrentInfinityTowerFloor;

    public void SetBorder(int border, _ID_TextTable note)
    {
        (floor, _label_Border.Text) = (border, note.Text());
        _sprite_BG.SetShown(false);
    }

    public void SetFloorInfo(int number, IEnumerable<Data_RewardGroupInfo> rewards)
    {
        (floor, _labelFloor.Text) = (number, Utility.GetInfinityTowerFloorName(number));
        _uiGrid_Reward.Fill(
            _prefab_rewardSlot,
            rewards.Take(MaxIcons),
            (slot, reward) =>
            {
                slot.GetButtonHandler().IsEnabled = false;
                Logic.Items.SetReward_OnlyIcon(slot, (CostType)reward.RewardType, reward.RewardParam, reward.RewardMax);
                // With current floor 10, the rewards of floor 9 are bright and those of 10 and 11
                // are dimmed.
                slot.SetDimmed(floor >= Current);
            }
        );
        SetState(isSelected: false);
    }

    public void SetState(bool isSelected)
    {
        // With current floor 10, floor 10 is unlocked and 11 is locked. Selected, they get Opening
        // and Lacking; unselected, both get Disabled, and 9 gets White.
        _sprite_LockIcon.Enabled = floor > Current;
        _labelFloor.Tint = isSelected
            ? (floor <= Current ? Formats.Opening : Formats.Lacking)
            : (floor < Current ? Formats.White : Formats.Disabled);
    }
}
