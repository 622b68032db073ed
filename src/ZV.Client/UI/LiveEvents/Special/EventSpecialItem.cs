using CostType = ZParam3.ZParamData_Ziv.CostType;

namespace ZV.UI;

/// <summary>One day of a special check-in.</summary>
public sealed class EventSpecialItem : Component
{
    private Picture _texture = null!;
    private Picture _complete_texture = null!;
    private Label _title = null!;
    private Label _desc = null!;
    private Sprite _dim = null!;

    public static string DayName(Data_SpecialAttendReward row) =>
        StringTable.GetString(TextInfo.SpecialAttendReward.Type, TextInfo.SpecialAttendReward.Field.Desc, row.Index);

    public static GoodsLook LookOf(Data_SpecialAttendReward row) =>
        GoodsLook.Of(
            CurrencyContainer.ConvertToCurrencyType((CostType)row.RewardType, row.RewardParam),
            row.RewardParam
        ) ?? new("", "");

    public Element GetTopWidget() => _texture;

    public void Show(Data_SpecialAttendReward? row, bool isStamped)
    {
        SceneObject.SetActive(row is not null);
        if (row is null)
            return;

        (_title.Text, _desc.Text) = (DayName(row), $"[{row.ItemNameColor}]{LookOf(row).Name}[-]");
        _texture.ShowIcon(row.GoodsImage);
        _complete_texture.Enabled = _dim.Enabled = isStamped;
    }

    public void EnableCompleteComponent() => _complete_texture.Enabled = true;

    public void Complete()
    {
        EnableCompleteComponent();
        _complete_texture.GetComponent<AlphaTween>()?.Restart();
        _complete_texture.GetComponent<ScaleTween>()?.Restart();
    }

    protected override void OnCreate() => _complete_texture.ShowStamp();
}
