namespace ZV.UI;

/// <summary>Which advert mail a row of the mailbox shows.</summary>
public sealed class AdvertiseMailCellData : IReuseCellData
{
    public int advertisZparamID;
}
