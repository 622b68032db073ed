namespace ZV.Network;

/// <summary>The contents client of offline play.</summary>
public sealed class Contents_Internal() : OfflineClient("컨텐츠서버(WCF)"), IContents;
