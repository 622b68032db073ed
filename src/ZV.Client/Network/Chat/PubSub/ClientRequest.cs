namespace ZV;

/// <summary>The body that creates a hero's record at the chat service.</summary>
public sealed record ClientRequest(string ID, string Token, List<string> channels);
