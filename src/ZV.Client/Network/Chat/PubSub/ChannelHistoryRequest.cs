namespace ZV;

/// <summary>Asks for a channel's lines between two positions.</summary>
public sealed record ChannelHistoryRequest(string channel, int start, int stop);
