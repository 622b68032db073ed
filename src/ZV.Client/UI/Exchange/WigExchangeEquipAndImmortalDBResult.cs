namespace ZV.UI;

/// <summary>Presents the armour or the dragon blood that an exchange gave.</summary>
public sealed class WigExchangeEquipAndImmortalDBResult : Popup
{
    private readonly List<SceneObject> _lines = [];
    private Label _title = null!;
    private Label _desc = null!;
    private ItemSlot _slot = null!;
    private Label _itemName = null!;
    private SceneObject _prefab_statInfo = null!;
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

        AddLines(item.GetBaseStatInfoList(), Color.White);
        AddLines(item.GetBonusStatInfoList(), Utility.hexToColor(Formats.Gain));
        _statInfo_grid.Reposition();
    }

    public override void Close()
    {
        base.Close();
        _lines.ForEach(line => line.Destroy());
        _lines.Clear();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _button.OnTap(Close).AnswerTo(Key.Enter);
        new InterfaceEffect("FX_UI_Succeed_Trans_Enchant_01").Show(_slot.GetFrameSprite());
    }

    private static string SkillOf(Item blood) =>
        Design.GetAllData_ImmortalDragonBloodWeaOption().Values.FirstOrDefault(row => row.ReferenceID == blood.ZParamID)
            is { } option
            ? $"\n\n{Names.Skill(option.Skill)}\n{Names.SkillDescription(option.Skill)}"
            : "";

    private void AddLines(List<ItemStatInfo> stats, Color color)
    {
        foreach (var stat in stats.Where(stat => stat._type != STAT_None))
        {
            var line = _prefab_statInfo.CopyAs<StatInfo>(_statInfo_grid.Transform);
            _lines.Add(line.SceneObject);
            line.SetInfo(stat._type, stat._value);
            line._nameLabel.Color = color;
        }
    }
}
