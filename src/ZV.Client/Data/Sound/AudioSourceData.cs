namespace ZV;

/// <summary>A source handed out for one play.</summary>
public sealed record AudioSourceData(AudioSource Source, int Ticket);
