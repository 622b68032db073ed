namespace ZV;

/// <summary>A mount's stat, with its value at the first grade that grants it.</summary>
public sealed record RideStatOpenInfo(_ID_StatInfo statType, int statValue, int grade);
