namespace ZV.UI;

/// <summary>Two rows of an essence side by side.</summary>
public sealed class MessageBoxEnchantRideEssence : MessageBox
{
    private EssenceItemUIInfo srcEssenceItemInfo = null!;
    private EssenceItemUIInfo destEssenceItemInfo = null!;

    public void init(int srcID, int destID)
    {
        srcEssenceItemInfo.Show(srcID);
        destEssenceItemInfo.Show(destID);
    }
}
