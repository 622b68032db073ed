namespace ZV;

/// <summary>The network-wait indicator, for steps that may run before the interface exists.</summary>
internal static class WaitIndicator
{
    /// <summary>With the response time-out.</summary>
    public static void Show() => Ui?.ShowNetworkResponse();

    /// <summary>For a wait that ends by itself.</summary>
    public static void ShowUntimed() => Ui?.ShowNetworkResponse(check_timeout: false, showLoadingCircle: true);

    public static void Hide() => Ui?.HideNetworkResponse();
}
