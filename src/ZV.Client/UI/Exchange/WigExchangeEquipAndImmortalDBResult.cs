/*
 * Fills the popup that shows what an equipment exchange or a synthesis gave. The caller opens it
 * before SetResultInfo, which closes it again when there is no item. Dragon blood is told by its
 * description and skill, armour by rows of stats that OnClosed removes.
 */
namespace ZV.UI;

/// <summary>Presents the armour or the dragon blood that an exchange gave.</summary>
public sealed class WigExchangeEquipAndImmortalDBResult : WorkPopup
{
    private Label _title = null!;
    private Label _desc = null!;
    private ItemSlot _slot = null!;
    private Label _itemName = null!;
    private StatInfo _prefab_statInfo = null!;
    private Grid _statInfo_grid = null!;
    private SceneObject _button = null!;

    public void SetResultInfo(Item? resultItem, bool isDB)
    {
        if (resultItem is not { } item)
        {
            Close();
            return;
        }
        _title.Text = (
            isDB
                ? T_WINDOW_ITEM_CONTENTS_DRAGONBLOOD_COMPOSE_NEXT_STEP_DESC3
                : T_WINDOW_ITEM_CONTENTS_EQUIPMENT_EXCHANGE_SUCCEED
        ).Text();
        _desc.Show(isDB ? Names.ItemDescription(item.Data.ID) + SkillOf(item) : null);
        _slot.EmptySlot();
        _slot.ShowOwned(item);
        _itemName.ShowName(item.Data);
        if (isDB)
            return;

        var basic = item.GetBaseStatInfoList();
        // Numbered before the filter, so that an entry keeps its place in the joined list. With
        // three basic stats, one of them STAT_None, the first bonus still has index 3, which is
        // not below 3, and gets the gain tint.
        _statInfo_grid.Fill(
            _prefab_statInfo,
            basic.Concat(item.GetBonusStatInfoList()).Index().Where(entry => entry.Item._type != STAT_None),
            (line, entry) =>
            {
                line.SetInfo(entry.Item._type, entry.Item._value);
                line._nameLabel.Tint = entry.Index < basic.Count ? Formats.White : Formats.Gain;
            }
        );
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _button.OnTap(Close).AnswerTo(Key.Enter);
        new InterfaceEffect("FX_UI_Succeed_Trans_Enchant_01").Show(_slot.GetFrameSprite());
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        _statInfo_grid.RemoveRows();
    }

    private static string SkillOf(Item blood) =>
        ItemHelper.ImmortalSkillOf(blood.ZParamID) is { } option
            ? $"\n\n{Names.Skill(option.Skill)}\n{Names.SkillDescription(option.Skill)}"
            : "";
}
