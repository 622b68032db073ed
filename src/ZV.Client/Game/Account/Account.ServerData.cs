namespace ZV;

// Which of the server's answers have arrived while a world loads. The flags are indexed by kind.
public sealed partial class Account
{
    private bool[] _initialServerDataFlag = [];
    private bool[] _resettableServerDataFlag = [];

    public bool HasInitialServerData => AllArrived(_initialServerDataFlag);

    public void prepareInitialServerDataFlags() => _initialServerDataFlag = new bool[(int)InitialServerDataType.Max];

    public void prepareResettableServerDataFlags() =>
        _resettableServerDataFlag = new bool[(int)ResettableServerDataType.Max];

    /// <summary>
    /// Marks one kind as arrived; true when all have, else <paramref name="loadFailType"/> is the first one missing.
    /// </summary>
    public bool checkInitialServerDataLoad(InitialServerDataType type, out InitialServerDataType loadFailType)
    {
        MarkArrived(_initialServerDataFlag, (int)type);
        var missing = Array.IndexOf(_initialServerDataFlag, false);
        loadFailType = missing < 0 ? InitialServerDataType.Max : (InitialServerDataType)missing;
        return missing < 0;
    }

    /// <summary>
    /// Marks one kind as arrived; true when all have, else <paramref name="loadFailType"/> is the last one missing.
    /// </summary>
    public bool checkResettableServerDataLoad(ResettableServerDataType type, out ResettableServerDataType loadFailType)
    {
        MarkArrived(_resettableServerDataFlag, (int)type);
        var missing = Array.LastIndexOf(_resettableServerDataFlag, false);
        loadFailType = missing < 0 ? ResettableServerDataType.Max : (ResettableServerDataType)missing;
        return missing < 0;
    }

    public bool AllServerDataLoad() => AllArrived(_initialServerDataFlag) && AllArrived(_resettableServerDataFlag);

    private static bool AllArrived(bool[] flags) => flags.Length > 0 && Array.IndexOf(flags, false) < 0;

    private static void MarkArrived(bool[] flags, int kind)
    {
        if (kind < 0 || kind >= flags.Length)
            return;

        flags[kind] = true;
        Loading.Instance?.MethodUpdateProgress();
    }
}
