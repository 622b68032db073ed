namespace ZV;

/// <summary>A channel's earlier lines, each the JSON text of a <see cref="WebsocketMessage"/>.</summary>
public sealed record ChannelHistoryResponse(List<string>? contents, string? name, int start, int stop);
