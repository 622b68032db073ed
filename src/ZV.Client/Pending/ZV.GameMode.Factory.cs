/*
 * Creates a plain Base and records the requested type on it, so Type.Arena yields a Base whose
 * Type is Arena, not an Arena instance.
 */
namespace ZV.GameMode;

public static class Factory
{
    public static Base create(Type type) => new() { Type = type };
}
