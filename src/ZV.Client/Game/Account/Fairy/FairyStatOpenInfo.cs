namespace ZV;

/// <summary>A fairy's stat, with its value at the first grade that grants it.</summary>
public sealed record FairyStatOpenInfo(_ID_StatInfo statType, int statValue, int grade);
