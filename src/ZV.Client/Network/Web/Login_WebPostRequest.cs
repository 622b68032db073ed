namespace ZV.Network;

/// <summary>Runs the login service's requests, so that they outlive the scene that made them.</summary>
public sealed class Login_WebPostRequest : SingletonMB<Login_WebPostRequest>;
