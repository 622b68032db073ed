/*
 * Fills a message box with one reward's icon, grade frame, name and description, then starts one
 * effect on the icon and another on the frame; the caller opens the box beforehand.
 */
namespace ZV.UI;

/// <summary>The day's reward of a special check-in.</summary>
public sealed class MessageBoxEventSpecial : MessageBox
{
    private Picture _goodsIcon = null!;
    private Sprite _icon_back = null!;
    private Label _item_name = null!;

    public void ShowReward(GoodsLook reward, string desc, string startEffect, string loopEffect)
    {
        _goodsIcon.ShowIcon(reward.Icon);
        _icon_back.SpriteName = Formats.FrameOf(reward.Grade);
        _item_name.Text = reward.Name;
        setDesc(desc);
        new InterfaceEffect(startEffect).Show(_goodsIcon);
        new InterfaceEffect(loopEffect).Show(_icon_back);
    }
}
