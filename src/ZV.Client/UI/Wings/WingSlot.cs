/*
 * Draws one wing from its cell data and the player's wing container, and passes taps on to a
 * static callback. Draw looks the wing up by the cell's id, sets the marks, frame, level and
 * badge, then gets the battle power difference from GainOf and hands it to ShowGain. GainOf stores
 * its result in the cell, so a redraw is cheap.
 */
namespace ZV.UI;

/// <summary>A wing's card, with the battle power that wearing it would gain or lose.</summary>
public sealed class WingSlot : RecordCell<WingSlotCellData>
{
    private readonly InterfaceEffect _selcetFX = new(InterfaceEffect.Selection, 0);
    private Sprite _frame = null!;
    private SceneObject _selectGO = null!;
    private Grid _stateMarkGrid = null!;
    private SceneObject _equipMark = null!;
    private SceneObject _displayWingMark = null!;
    private Picture _wingTexture = null!;
    private Label _level = null!;
    private SceneObject _battlePowerGO = null!;
    private Sprite _battlePowerCompare = null!;
    private Label _battlePowerDiff = null!;
    private SceneObject _hasItemBlackShield = null!;
    private BadgeItem _badge = null!;

    public static Action<int>? OnSelectWingSlot { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(
            () =>
            {
                if (_currentCellData is { } cell)
                    OnSelectWingSlot?.Invoke(cell.WingZParamID);
            },
            offset: false
        );
    }

    protected override void Draw(WingSlotCellData cell)
    {
        if (Me.WingContainer.GetWingDataByZparamID(cell.WingZParamID) is not { } wing)
            return;

        _equipMark.SetActive(wing.IsEquipped);
        // Groups are compared rather than ids, so the mark also falls on another wing of the
        // displayed wing's group.
        _displayWingMark.SetActive(
            Design.GetData_WingInfo((int)Me.WingContainer.DISPLAY_WING_ID)?.ListGroup == wing.GroupID
        );
        _stateMarkGrid.Reposition();
        _selectGO.SetActive(cell.IsSelected);
        _selcetFX.Show(_frame, cell.IsSelected);
        _wingTexture.ShowIcon(wing.WingZParamData.IconName);
        // A wing that isn't held gets the frame of grade 1, whatever its own grade.
        _frame.SpriteName = Formats.FrameOf(wing.HasItem ? wing.WingZParamData.Grade : 1);
        _level.Show(wing.HasItem ? T_LOBBY_LEVEL.Text(wing.EnchantLevel) + (wing.IsMaxLevel ? "\nMAX" : "") : null);
        _hasItemBlackShield.SetActive(!wing.HasItem);
        _badge.SetBadge(wing.IsNewBadge, wing.IsActiveBadge);
        ShowGain(wing.HasItem ? GainOf(cell, wing) : 0);
    }

    private static long GainOf(WingSlotCellData cell, WingData wing)
    {
        // Without a hero's stats the flag stays set, so a later draw tries again; until then the
        // last stored gain, at first 0, is returned.
        if (cell.BattlePowerUpdateFlag && MyHero?._StatForBattlePower is { } stat)
        {
            ItemHelper.CompareBattlePowerByWing(
                stat,
                Me.WingContainer.GetEquippedWing(),
                wing,
                out var now,
                out var then
            );
            (cell.BattlePowerGain, cell.BattlePowerUpdateFlag) = (then - now, false);
        }
        return cell.BattlePowerGain;
    }

    private void ShowGain(long gain)
    {
        // A gain of -300 reads as 300, since the arrow and tint are chosen by the sign; 0 hides
        // the group.
        _battlePowerGO.SetActive(gain != 0);
        _battlePowerCompare.SpriteName = Formats.ArrowOf(gain);
        _battlePowerDiff.Text = Formats.Grouped(Math.Abs(gain));
        _battlePowerDiff.Tint = gain > 0 ? Formats.Better : Formats.Lacking;
    }
}
