namespace ZV;

public enum eFxLodLevel
{
    High,
}
