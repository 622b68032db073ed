namespace ZV;

/// <summary>The server's matchmaking rule for one map type.</summary>
public sealed record MatchRuleInfo(DesignMapType MapType, bool AllTimeOpen, int MatchingMaxCount);
