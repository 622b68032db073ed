namespace ZV;

public enum eFxLodLevel
{
    High,
    None = 3,
}
