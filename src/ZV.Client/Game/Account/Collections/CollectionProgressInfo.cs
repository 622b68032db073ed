namespace ZV;

/// <summary>One line of the popup that shows where an item can be registered.</summary>
public sealed record CollectionProgressInfo(
    Data_CollectionInfo ZParamData,
    int RegisterdCount,
    int TotalCount,
    string Title,
    string Category,
    string Condition
);
