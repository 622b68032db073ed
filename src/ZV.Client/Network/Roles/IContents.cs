namespace ZV.Network;

/// <summary>The client of a server group's contents web service.</summary>
public interface IContents : IClient;
