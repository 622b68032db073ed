namespace ZV.Network;

/// <summary>How the offline web services answer: on the next frame, with a reply that is built only then.</summary>
internal static class OfflineReply
{
    public static void Send<T>(Action<T>? callback, Func<T> build) =>
        CoroutineDelegate.Instance.nextFrame(() =>
        {
            var reply = build();
            callback?.Invoke(reply);
        });
}
