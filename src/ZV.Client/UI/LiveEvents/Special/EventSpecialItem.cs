/*
 * Shows one day of a special check-in with its reward and stamp. Show fills the cell from a design
 * row and sets the stamp without animation, while Complete stamps a cell that is already shown and
 * plays the tweens. LookOf is static, so the reward's name can be had without a cell.
 */
namespace ZV.UI;

/// <summary>One day of a special check-in.</summary>
public sealed class EventSpecialItem : Component
{
    private Picture _texture = null!;
    private Picture _complete_texture = null!;
    private Label _title = null!;
    private Label _desc = null!;
    private Sprite _dim = null!;

    /// <summary>The reward, named with its amount.</summary>
    public static GoodsLook LookOf(Data_SpecialAttendReward row)
    {
        var currency = CurrencyContainer.ConvertToCurrencyType((CostType)row.RewardType, row.RewardParam);
        var look = GoodsLook.Of(currency, row.RewardParam) ?? new("", "");
        // A look named "Potion" with an amount of 5 becomes "Potion x5". If no look is found, the
        // name is empty and only the amount part remains.
        return look with { Name = $"{look.Name} x{Formats.Grouped(row.RewardAmount)}" };
    }

    public Element GetTopWidget() => _texture;

    public void Show(Data_SpecialAttendReward? row, bool isStamped)
    {
        // A null row hides the cell and leaves its old contents in place, as the method then
        // returns.
        this.SetShown(row is not null);
        if (row is null)
            return;

        (_title.Text, _desc.Text) = (
            TextInfo.SpecialAttendReward.Desc.Of(row.Index),
            LookOf(row).Name.Tinted(row.ItemNameColor)
        );
        _texture.ShowIcon(row.GoodsImage);
        // Set for both outcomes, so a cell that is shown again for an unstamped day loses its old
        // stamp and dimming.
        _complete_texture.Enabled = _dim.Enabled = isStamped;
    }

    public void EnableCompleteComponent() => _complete_texture.Enabled = true;

    public void Complete()
    {
        // The stamp is enabled before its tweens restart, so that the animation can be seen.
        // Either tween may be absent and is then skipped.
        EnableCompleteComponent();
        _complete_texture.GetComponent<AlphaTween>()?.Restart();
        _complete_texture.GetComponent<ScaleTween>()?.Restart();
    }

    protected override void OnCreate() => _complete_texture.ShowLocalized(_ID_ResourceLocalization.RL_Complete);
}
