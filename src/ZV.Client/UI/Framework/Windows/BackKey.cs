namespace ZV.UI;

/// <summary>Takes the back key in the world, and gives it up again.</summary>
public static class BackKey
{
    /// <summary>Null outside the world.</summary>
    public static EscapeListenerInfo? Listen(IEscapeKeyListener listener, int group = 0) =>
        Here?.EscapeManager?.AddListner(listener, group);

    /// <summary>Makes the key do nothing until it is released.</summary>
    public static EscapeListenerInfo? Swallow() => Listen(new EmptyEscapeListener());

    /// <summary>Takes the key for something that opens, and gives it up as that closes.</summary>
    public static void Hold(ref EscapeListenerInfo? registration, IEscapeKeyListener listener, bool open)
    {
        Release(ref registration);
        if (open)
            registration = Listen(listener);
    }

    public static void Release(ref EscapeListenerInfo? registration)
    {
        registration?.Release();
        registration = null;
    }
}
