namespace ZV.UI;

/// <summary>Gives its picture a sprite of the theme to start with.</summary>
public sealed class ThemePicture : Component
{
    private string _spriteName = "";

    protected override void OnCreate() =>
        GetComponent<Picture>()?.Texture ??= ResourceManager.Instance?.GetUITexture(_spriteName);
}
