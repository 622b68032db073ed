namespace ZV.Sdk;

/// <summary>A store that keeps a purchase's receipt until its transaction is finished.</summary>
public interface IStore
{
    void Restore(Action<ResultCode, List<StoreReceipt>?> answered);
    void FinishTransactions(IReadOnlyList<string> productIds, Action<ResultCode> answered);
}

/// <param name="bypassInfo">What the contents service verifies.</param>
public sealed record StoreReceipt(
    SharedWeb.StoreType type,
    IAPProduct product,
    string bypassInfo,
    string additionalInfo = "",
    string receiptText = ""
);
