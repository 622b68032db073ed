/*
 * Turns hero shape data, which may be null, into a DNADescription declared non-null.
 */
namespace ZV;

public static class CustomizingDNAValueConverter
{
    public static DNADescription HeroShapeDataToDescription(Shared._HeroShapeData? heroShapeData) =>
        NotBuilt.Value<DNADescription>();
}
