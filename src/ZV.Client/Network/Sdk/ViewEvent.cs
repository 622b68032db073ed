namespace ZV.Sdk;

/// <summary>What a web view or one of the publisher's views reports.</summary>
public enum ViewEvent
{
    Open,
    Close,
    PageStarted,
    PageLoad,
    Scheme,
}
