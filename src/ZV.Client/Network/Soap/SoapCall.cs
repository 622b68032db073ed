namespace ZV.Network.Soap;

/// <summary>A call that is ready to be made, in whichever of three ways suits the caller.</summary>
public sealed class SoapCall<T>(SoapClient client, Func<CancellationToken, Task<T?>> send)
    where T : class
{
    /// <summary>Waits for the answer.</summary>
    public T? Invoke() => End(Begin(null, null));

    public IAsyncResult Begin(AsyncCallback? callback, object? state) =>
        TaskToAsyncResult.Begin(Task.Run(() => send(default)), callback, state);

    public T? End(IAsyncResult result) => TaskToAsyncResult.End<T?>(result);

    /// <param name="completed">Runs on a background thread, with the client as its sender.</param>
    /// <param name="userState">Names the call for <see cref="SoapClient.CancelAsync"/>.</param>
    public void Start(EventHandler<SoapCompletedEventArgs<T>>? completed, object? userState = null)
    {
        var cancellation = client.Track(userState);
        Task.Run(() => send(cancellation.Token), cancellation.Token)
            .ContinueWith(
                task =>
                {
                    client.Forget(cancellation);
                    var result = task.IsCompletedSuccessfully ? task.Result : null;
                    completed?.Invoke(client, new(result, task.Exception?.InnerException, task.IsCanceled, userState));
                },
                TaskScheduler.Default
            );
    }
}
