namespace ZV;

/// <summary>
/// Addresses that belong to a deployment, from the built-in document "service_addresses". An empty one is not used.
/// </summary>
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

    /// <summary>
    /// What a broken download asks to learn that the network is back; by default, the download's own server.
    /// </summary>
    public string ReconnectTestAddress { get; init; } = "";

    /// <summary>
    /// In PEM form: the authority of the game and chat servers' certificates, unless it is a public one.
    /// </summary>
    public string ServerCertificate { get; init; } = "";

    /// <summary>The key of the downloaded configuration documents: 32 bytes as Base64.</summary>
    public string DocumentKey { get; init; } = "";

    /// <summary>Their initialisation vector, in the same form.</summary>
    public string DocumentIV { get; init; } = "";

    /// <summary>The service regions to offer when no address document names any.</summary>
    public int[] Regions { get; init; } = [];

    /// <summary>The name by which the login service knows this program.</summary>
    public string PackageId { get; init; } = "";

    public string UserAgreementPage { get; init; } = "";
    public string PrivacyPage { get; init; } = "";
    public string ProbabilityPage { get; init; } = "";
    public string MaintenancePage { get; init; } = "";
    public string SiteFilingPage { get; init; } = "";
    public string SocialPage { get; init; } = "";

    /// <summary>The publisher's pages; the key of a page is appended.</summary>
    public string CustomViewPages { get; init; } = "";

    public string AnalyticsAppId { get; init; } = "";
    public string AnalyticsReceiver { get; init; } = "";
    public string AttributionKey { get; init; } = "";
    public string AttributionSecret { get; init; } = "";

    public string SoapHost { get; init; } = "";
    public string SoapNamespace { get; init; } = "";
}
