namespace ZV;

/// <summary>Whether a map is an open field or a dungeon.</summary>
public enum MapType
{
    None,
    Field,
    Dungeon,
}
