namespace ZV.Network;

/// <summary>Runs the contents service's requests, so that they outlive the scene that made them.</summary>
public sealed class Content_WebPostRequest : SingletonMB<Content_WebPostRequest>;
