namespace ZV.UI;

/// <summary>One line over the world that stays until it is taken away.</summary>
public abstract class MessageLine(int depth) : Widget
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
        GetComponent<Panel>()?.Depth = depth;
        Hide();
    }
}
