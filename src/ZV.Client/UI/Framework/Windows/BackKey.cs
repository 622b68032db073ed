namespace ZV.UI;

/// <summary>Takes the back key in the world, and gives it up again.</summary>
public static class BackKey
{
    /// <summary>Null outside the world.</summary>
    public static EscapeListenerInfo? Listen(IEscapeKeyListener listener, int group = 0) =>
        Here?.EscapeManager?.AddListner(listener, group);

    public static void Release(ref EscapeListenerInfo? registration)
    {
        registration?.Release();
        registration = null;
    }
}
