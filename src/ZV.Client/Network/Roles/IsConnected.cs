namespace ZV.Network;

/// <summary>How a sender asks its client whether the connection is up.</summary>
public delegate bool IsConnected();
