namespace ZV;

/// <summary>Something that is sold for real money.</summary>
public sealed class IAPProduct
{
    public string marketPid = "";
    public double price;
    public string currency = "";
    public string displayPrice = "";
    public string title = "";
    public string productDescription = "";
}
