namespace ZV;

/// <summary>The network-wait indicator, for steps that may run before the interface exists.</summary>
internal static class WaitIndicator
{
    /// <summary>With the response time-out.</summary>
    public static void Show() => UI.Manager.Instance?.ShowNetworkResponse();

    /// <summary>For a wait that ends by itself.</summary>
    public static void ShowUntimed() => UI.Manager.Instance?.ShowNetworkResponse(false, true);

    public static void Hide() => UI.Manager.Instance?.HideNetworkResponse();
}
