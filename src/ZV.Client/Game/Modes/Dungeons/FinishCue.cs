namespace ZV.GameMode;

/// <summary>A moment of the boss-finish cut scene at which the dungeon mode acts.</summary>
public sealed class FinishCue : SequenceItem
{
    public Action? Reached { get; set; }

    protected override void OnBegin() => Reached?.Invoke();
}
