/*
 * Runs under Type.Dungeon_Guild and keeps a revive count that callers set.
 */
namespace ZV.GameMode;

public class Dungeon_Guild() : UnbuiltMode(Type.Dungeon_Guild)
{
    public bool IsGameEnd() => NotBuilt.Value<bool>();

    public int ReviveCount { get; set; }
}
