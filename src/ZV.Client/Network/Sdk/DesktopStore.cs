namespace ZV.Sdk;

/// <summary>Nothing can be bought on a desktop, so nothing is ever owed.</summary>
public sealed class DesktopStore : IStore
{
    public void Restore(Action<ResultCode, List<StoreReceipt>?> answered) =>
        MainThread.Post(() => answered(ResultCode.NOT_OWNED, null));

    public void FinishTransactions(IReadOnlyList<string> productIds, Action<ResultCode> answered) =>
        MainThread.Post(() => answered(ResultCode.NOT_SUPPORTED));
}
