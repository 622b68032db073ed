namespace ZV.UI;

/// <summary>A guild buff with the hours and minutes that it has left, rounded up.</summary>
public sealed class WigGuildBuffItem : Widget
{
    private Picture _imgBuff = null!;
    private Label _lblDesc = null!;
    private Label _lblRemainTime = null!;

    public void SetData(string imageName, string desc, int remainTime, string color)
    {
        var left = TimeSpan.FromMinutes(1, remainTime);
        _imgBuff.ShowIcon(imageName);
        _lblDesc.Text = desc.Tinted(color);
        _lblRemainTime.Text = $"[{left.Hours:00}:{left.Minutes:00}]".Tinted(color);
    }
}
