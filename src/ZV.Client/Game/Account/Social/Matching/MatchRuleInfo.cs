namespace ZV;

/// <summary>The server's matchmaking rule for one map type.</summary>
public sealed record MatchRuleInfo(ZParamData_Ziv.MapType MapType, bool AllTimeOpen, int MatchingMaxCount);
