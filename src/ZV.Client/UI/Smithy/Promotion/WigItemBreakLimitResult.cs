namespace ZV.UI;

/// <summary>The enchant limit and the lesser stats, before and after a limit break.</summary>
public sealed class WigItemBreakLimitResult : WorkPopup
{
    private readonly InterfaceEffect _objBreakLimitLoopFX = new("FX_UI_Gear_Unlimit_L", InterfaceEffect.Behind);
    private SceneObject _button = null!;
    private ItemSlot _slot = null!;
    private Label _itemName = null!;
    private Label _text = null!;
    private List<StatChangeRow> _rows = [];
    private (string Name, string Value)[] _before = [];

    public void SetBeforeInfo(Item item) => _before = LinesOf(item);

    public void SetInfo(bool result, Item item)
    {
        _slot.ShowNamed(_itemName, item);
        _text.Text = result
            ? T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_RESULT_INFO.Text(ItemHelper.EnchantBaseOf(item.Data)?.BreakAddLV)
            : T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_RESULT_FAIL.Text();
        var lines = LinesOf(item);
        foreach (var (i, row) in _rows.Index())
        {
            var (name, value) = lines.ElementAtOrDefault(i);
            var mark =
                string.IsNullOrEmpty(value) ? ""
                : result ? SmithyLook.Rising
                : SmithyLook.Level;
            row.Show(name ?? "", _before.ElementAtOrDefault(i).Value ?? "", result ? value ?? "" : "", mark);
        }
    }

    public void ActiveWorkEffect() => _objBreakLimitLoopFX.Show(_slot.GetFrameSprite());

    protected override void OnCreate()
    {
        base.OnCreate();
        _button.OnTap(Close).AnswerTo(Key.Enter);
    }

    private static (string Name, string Value)[] LinesOf(Item item) =>
        [
            (T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_RESULT_MAX_LEVEL.Text(), $"{ItemHelper.GetEnchantMaxLevel(item)}"),
            .. item.GetBaseStatInfoList().Skip(1).Select(stat => stat.Texts()),
        ];
}
