namespace ZV;

public static class CustomizingDNAValueConverter
{
    public static CustomizingDNADescription HeroShapeDataToDescription(Shared._HeroShapeData? heroShapeData) =>
        NotBuilt.Value<CustomizingDNADescription>();
}
