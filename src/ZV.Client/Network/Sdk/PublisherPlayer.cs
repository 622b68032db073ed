namespace ZV.Sdk;

/// <summary>A player as the publisher knows them.</summary>
public class PublisherPlayer
{
    public string playerToken = "";
    public string did = "";
    public long playerId;
    public Dictionary<ProviderType, ProviderInfo> providerInfoData = [];
}

/// <summary>One of the accounts linked to a player.</summary>
public sealed record ProviderInfo(ProviderType Type, string Name, string UserId);
