namespace ZV.UI;

// The indicator that shows, and blocks touches, while the game waits for an answer.
public static partial class Prompts
{
    /// <param name="timed">False for a wait that ends by itself, however long it takes.</param>
    public static void BeginWait(bool timed = true) => Ui?.ShowNetworkResponse(check_timeout: timed);

    public static void EndWait() => Ui?.HideNetworkResponse();

    /// <summary>
    /// Shows the wait indicator now; the handler returned hides it before it passes the answer on, which may begin the
    /// next wait.
    /// </summary>
    public static Action Awaiting(Action answered)
    {
        BeginWait();
        return () =>
        {
            EndWait();
            answered();
        };
    }

    /// <inheritdoc cref="Awaiting(Action)"/>
    public static Action<T> Awaiting<T>(Action<T> answered)
    {
        BeginWait();
        return answer =>
        {
            EndWait();
            answered(answer);
        };
    }

    /// <inheritdoc cref="Awaiting(Action)"/>
    public static Action<T1, T2> Awaiting<T1, T2>(Action<T1, T2> answered)
    {
        BeginWait();
        return (a, b) =>
        {
            EndWait();
            answered(a, b);
        };
    }

    /// <inheritdoc cref="Awaiting(Action)"/>
    public static Action<T1, T2, T3> Awaiting<T1, T2, T3>(Action<T1, T2, T3> answered)
    {
        BeginWait();
        return (a, b, c) =>
        {
            EndWait();
            answered(a, b, c);
        };
    }

    /// <inheritdoc cref="Awaiting(Action)"/>
    public static Action<T1, T2, T3, T4> Awaiting<T1, T2, T3, T4>(Action<T1, T2, T3, T4> answered)
    {
        BeginWait();
        return (a, b, c, d) =>
        {
            EndWait();
            answered(a, b, c, d);
        };
    }

    /// <inheritdoc cref="Awaiting(Action)"/>
    public static Action<T1, T2, T3, T4, T5> Awaiting<T1, T2, T3, T4, T5>(Action<T1, T2, T3, T4, T5> answered)
    {
        BeginWait();
        return (a, b, c, d, e) =>
        {
            EndWait();
            answered(a, b, c, d, e);
        };
    }

    /// <inheritdoc cref="Awaiting(Action)"/>
    public static Action<T1, T2, T3, T4, T5, T6> Awaiting<T1, T2, T3, T4, T5, T6>(
        Action<T1, T2, T3, T4, T5, T6> answered
    )
    {
        BeginWait();
        return (a, b, c, d, e, f) =>
        {
            EndWait();
            answered(a, b, c, d, e, f);
        };
    }

    /// <inheritdoc cref="Awaiting(Action)"/>
    public static Action<T1, T2, T3, T4, T5, T6, T7> Awaiting<T1, T2, T3, T4, T5, T6, T7>(
        Action<T1, T2, T3, T4, T5, T6, T7> answered
    )
    {
        BeginWait();
        return (a, b, c, d, e, f, g) =>
        {
            EndWait();
            answered(a, b, c, d, e, f, g);
        };
    }
}
