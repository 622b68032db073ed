namespace ZV.Network;

/// <summary>How a sender or receiver writes to its client's log.</summary>
public delegate void LoggingCallback(string msg, params object?[] args);
