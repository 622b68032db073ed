namespace ZV;

/// <summary>A maintenance server's name and address.</summary>
public sealed record ServerMaintenanceInfo(string type, string url);

/// <summary>A deployment's maintenance servers.</summary>
public sealed record ServerMaintenanceInfoList(List<ServerMaintenanceInfo> ServerMaintenanceInfo);
