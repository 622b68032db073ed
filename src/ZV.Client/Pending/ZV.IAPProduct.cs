/*
 * Exposes a product's price as display text, not as a number.
 */
namespace ZV;

public sealed class IAPProduct
{
    public string displayPrice => NotBuilt.Value<string>();
}
