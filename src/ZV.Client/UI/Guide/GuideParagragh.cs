/*
 * Fills one paragraph, hides whichever of its parts are empty, and hangs the picture, loaded by
 * name, under the image object.
 */
namespace ZV.UI;

/// <summary>A paragraph of the rule guide. Its name, picture and text may each be missing.</summary>
public sealed class GuideParagragh : Component
{
    private const string PictureFolder = Manager.UIPrefabPath + "/Guied";

    private Label _labelName = null!;
    private SceneObject _objImage = null!;
    private Label _labelDesc = null!;

    public void Init(string name, string image, string desc)
    {
        (_labelName.Text, _labelDesc.Text) = (name, desc);
        _labelName.SetShown(name != "");
        _labelDesc.SetShown(desc != "");
        _objImage.SetActive(image != "");
        if (image != "" && ResourceManager.Instance.Load<SceneObject>(PictureFolder, image) is { } picture)
        {
            _objImage.AddChild(picture);
            picture.GetComponent<Picture>()?.Pivot = Pivot.Left;
        }
        // Comes last, as the parts shown and the picture added above decide how much room the
        // table has to share out.
        GetComponent<Table>()?.Reposition();
    }
}
