namespace ZV;

/// <summary>Which of the two effect sets a unit's equipment shows.</summary>
public enum ItemFXType
{
    Type_01,
    Type_02,
}
