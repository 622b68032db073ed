/*
 * Numbers effect detail from High (0) to None (3), so reordering changes stored values.
 */
namespace ZV;

public enum eFxLodLevel
{
    High,
    High_Simple,
    Low,
    None,
}
