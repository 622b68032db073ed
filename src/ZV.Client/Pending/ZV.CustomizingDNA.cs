/*
 * Creates DNA for a hero id; the static factory may return null.
 */
namespace ZV;

public class CustomizingDNA
{
    public static CustomizingDNA? CreateDNA(_ID_Hero hero_id) => NotBuilt.Value<CustomizingDNA?>();
}
