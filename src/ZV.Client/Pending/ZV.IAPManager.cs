/*
 * Exposes purchasable products in a string-keyed dictionary, requested on each read.
 */
namespace ZV;

public sealed class IAPManager : Singleton<IAPManager>
{
    public Dictionary<string, IAPProduct> Products => NotBuilt.Value<Dictionary<string, IAPProduct>>();
}
