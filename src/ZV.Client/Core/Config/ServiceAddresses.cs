namespace ZV;

/// <summary>Addresses that belong to a deployment, from the built-in document "service_addresses". An empty one is not used.</summary>
public sealed record ServiceAddresses
{
    private static ServiceAddresses? _current;

    public static ServiceAddresses Current
    {
        get =>
            _current ??=
                Json.Deserialize<ServiceAddresses>(Resources.Load<TextAsset>("service_addresses")?.Text ?? "{}")
                ?? new();
        set => _current = value;
    }

    /// <summary>The content server, for when no address document names one.</summary>
    public string BundleDomain { get; init; } = "";

    /// <summary>A page that answers with the caller's public address.</summary>
    public string PublicAddressPage { get; init; } = "";

    /// <summary>What a broken download asks to learn that the network is back; by default, the download's own server.</summary>
    public string ReconnectTestAddress { get; init; } = "";

    /// <summary>In PEM form: the authority of the game and chat servers' certificates, unless it is a public one.</summary>
    public string ServerCertificate { get; init; } = "";

    /// <summary>The key of the downloaded configuration documents: 32 bytes as Base64.</summary>
    public string DocumentKey { get; init; } = "";

    /// <summary>Their initialisation vector, in the same form.</summary>
    public string DocumentIV { get; init; } = "";
}
