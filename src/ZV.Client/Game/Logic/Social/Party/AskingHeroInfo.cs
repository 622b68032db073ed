namespace ZV.Logic;

/// <summary>A hero whose invitation, or request to join, waits to be shown.</summary>
public sealed record AskingHeroInfo(long heroIdx, string name);
