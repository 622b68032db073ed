namespace ZV.UI;

/// <summary>
/// A popup that <see cref="WorldScreen.CreatePopup"/> makes anew for each use: open from the start, and destroyed as it
/// closes.
/// </summary>
public abstract class OneTimePopup(UpdateType type = UpdateType.None) : Popup(type)
{
    public override void Close()
    {
        ReleaseBackKey();
        WorldScreen.DestroyPopup<OneTimePopup>(SceneObject.Name);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Open();
    }
}
