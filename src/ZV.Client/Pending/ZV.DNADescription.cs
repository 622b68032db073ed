/*
 * Exposes a skin and a hair colour, requested anew on each read.
 */
namespace ZV;

public class DNADescription
{
    public CustomColor Skin_Color => NotBuilt.Value<CustomColor>();

    public CustomColor Hair_Color => NotBuilt.Value<CustomColor>();
}
