/*
 * Base of the goods pictures: each kind reports its type, by which the slot chooses the names to
 * pass to SetTextures.
 */
namespace ZV.UI;

/// <summary>The picture of a goods cell.</summary>
public abstract class ShopGoodsImage(ShopGoodsImage.Type type) : Component
{
    protected Picture _icon = null!;

    public enum Type
    {
        None,
        Default,
        Customize,
    }

    public Type GoodsIamgeType => type;

    public abstract void SetTextures(string[] texNameArray);

    protected static void Fill(Picture picture, string name, string complaint)
    {
        picture.ShowIcon(name);
        // A picture that got no texture is switched off as well as logged.
        picture.Enabled = picture.Texture is not null;
        if (!picture.Enabled)
            Logger.error(complaint, name);
    }
}
