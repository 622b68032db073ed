/*
 * Draws one raid of the list and keeps its colour and badge in step with the event. Draw stores
 * the event and fills the row; after that, update compares the event's state with the one last
 * drawn and calls ShowState only on a change. A tap passes the event's ID to one static callback
 * that the rows share.
 */
namespace ZV.UI;

/// <summary>A field raid's row, in colour while the raid is on.</summary>
public sealed class FieldRaidInfoItem() : RecordCell<FieldRaidInfoCellData>(UpdateType.Update)
{
    private Label _name = null!;
    private Label _level = null!;
    private SceneObject _focusEffect = null!;
    private Picture _monsterIcon = null!;
    private BadgeItem _badge = null!;
    private BossEventInfo? _info;
    private Shared.BossEventState _prev_state;

    public static Action<int>? ClickItemCallback { get; set; }

    public override void update(float elapsed_time)
    {
        if (_info is not null && _info.EventState != _prev_state)
            ShowState(_info);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Relies on Draw having set _info before the row can be tapped.
        SceneObject.OnTap(() => ClickItemCallback?.Invoke(_info!.BossEventID), offset: false);
    }

    protected override void Draw(FieldRaidInfoCellData cell)
    {
        var raid = _info = cell.Info;
        (_name.Text, _level.Text) = (Names.Monster(raid.MonsterZParamID), T_LOBBY_LEVEL.Text(raid.Monster().Level));
        if (PortraitOf(raid) is { } portrait)
            _monsterIcon.ShowIcon(portrait);

        _focusEffect.SetActive(cell.Selected);
        ShowState(raid);
    }

    /// <summary>
    /// A field raid uses its own portrait, or the general boss face when none is given. For other
    /// events the monster's faction decides: an enemy gets the portrait of the rival alliance, a
    /// friendly one that of the player's alliance, and any other relation gives null.
    /// </summary>
    private static string? PortraitOf(BossEventInfo raid)
    {
        if (raid.EventType == BossEventType.BET_FIELD_RAID)
            return raid.ZParamData.AlramPortrait is { Length: > 0 } portrait ? portrait : "Face/Portrait_boss";

        return Target.checkRelationExceptSameUnit(
            Me.CurrentFactionType,
            (FactionGroupType)raid.Monster().Faction
        ) switch
        {
            FactionRelationType.FRT_Enemy => RaidLook.PortraitOf(Me.CurrentAlliance.Rival),
            FactionRelationType.FRT_Friendly => RaidLook.PortraitOf(Me.CurrentAlliance),
            _ => null,
        };
    }

    private void ShowState(BossEventInfo raid)
    {
        _prev_state = raid.EventState;
        var isOpen = _prev_state == Shared.BossEventState.Open;
        _monsterIcon.Gray = !isOpen;
        // An active badge shows only while the raid is open.
        _badge.SetBadge(isNew: isOpen && BadgeManager.GetEvents(raid.BossEventID).Active);
    }
}
