/*
 * Runs under Type.Arena and lets callers set the end flag and the crown holder's index; hasCrown
 * does not read that index.
 */
namespace ZV.GameMode;

public class Arena() : UnbuiltMode(Type.Arena)
{
    public bool hasCrown() => NotBuilt.Value<bool>();

    public bool IsGameEnd { get; set; }

    public void StartDeathCamera() => NotBuilt.Call();

    public long CurrentCrownHeroIdx { get; set; }
}
