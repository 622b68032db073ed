namespace ZV.UI;

/// <summary>One line that stays on the world screen until it is taken away.</summary>
public sealed class WigCommonMessage : Widget
{
    public Label labelMessage = null!;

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
        GetComponent<Panel>()?.Depth = Constants.DEPTH_SYSTEM_MESSAGE + 1;
        Hide();
    }
}
