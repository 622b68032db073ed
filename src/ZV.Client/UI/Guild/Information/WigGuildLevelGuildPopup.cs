/*
 * Writes the title and text it is given before opening, and closes at a tap on its own scene
 * object.
 */
namespace ZV.UI;

/// <summary>Explains the guild's level until it is touched.</summary>
public sealed class WigGuildLevelGuildPopup : Popup
{
    private Label _uiTitle = null!;
    private Label _uiDesc = null!;

    public void SetData(string title, string desc)
    {
        (_uiTitle.Text, _uiDesc.Text) = (title, desc);
        Open();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(Close, offset: false);
    }
}
