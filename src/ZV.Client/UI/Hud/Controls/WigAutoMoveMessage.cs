namespace ZV.UI;

/// <summary>The line that tells how far automatic travel still has to go.</summary>
public sealed class WigAutoMoveMessage : Widget
{
    private Label labelMessage = null!;

    public void Show(string msg)
    {
        this.SetShown(true);
        labelMessage.Text = msg;
    }

    public void Hide()
    {
        labelMessage.Text = "";
        this.SetShown(false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        GetComponent<Panel>()?.Depth = Constants.DEPTH_SYSTEM_MESSAGE;
        Hide();
    }
}
