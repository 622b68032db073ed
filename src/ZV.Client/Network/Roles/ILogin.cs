namespace ZV.Network;

/// <summary>The login web service's client.</summary>
public interface ILogin : IClient;
