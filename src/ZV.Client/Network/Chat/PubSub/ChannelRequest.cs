namespace ZV;

/// <summary>A channel to create, subscribe to or leave.</summary>
public sealed record ChannelRequest(string name, string type);
