namespace ZV.UI;

/// <summary>A popup in which one of the guild's texts is rewritten.</summary>
public abstract class GuildTextEditor : Popup
{
    private SceneObject _btnCancel = null!;
    private SceneObject _btnApply = null!;

    protected abstract void Apply();

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnCancel.OnTap(Close);
        _btnApply.OnTap(Apply);
    }
}
