namespace ZV;

public enum AllianceType
{
    None,
    Verere,
    Zivaradi,
    All,
}
