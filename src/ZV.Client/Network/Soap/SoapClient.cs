/*
 * Turns a method call into a SOAP request and its answer into a record. A derived class calls
 * Call, which builds the envelope at once and returns a SoapCall that, when run, goes through Post
 * and then Read. Calls started with a user state are also kept in a shared table by Track, so that
 * CancelAsync can find them, until Forget removes them. Failures surface as exceptions, while a
 * missing or nil result becomes null.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Runtime.CompilerServices;
using System.Text;
using System.Xml.Linq;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace ZV.Network.Soap;

/// <summary>Calls the operations of one contract, as SOAP 1.1 documents over HTTP.</summary>
public abstract class SoapClient(string contract)
{
    private static readonly XNamespace _envelope = "http://schemas.xmlsoap.org/soap/envelope/";
    /// <summary>
    /// Shared by all clients, so its own timeout is off and Post applies each client's Timeout
    /// instead.
    /// </summary>
    private static readonly HttpClient _http = new(new SocketsHttpHandler { AllowAutoRedirect = false })
    {
        Timeout = System.Threading.Timeout.InfiniteTimeSpan,
        MaxResponseContentBufferSize = HttpRequest.MaxBytes,
    };

    private readonly XNamespace _service = ServiceAddresses.Current.SoapNamespace;
    private readonly ConcurrentDictionary<CancellationTokenSource, object?> _started = [];

    public string Url { get; set; } = "";
    public string ConnectionGroupName { get; set; } = "";

    /// <summary>In milliseconds.</summary>
    public int Timeout { get; set; } = 100_000;

    public void CancelAsync(object? userState)
    {
        // Cancels every started call whose state is equal; null matches all those started without
        // one. The concurrent dictionary allows calls to be forgotten during this loop.
        foreach (var call in _started.Where(call => Equals(call.Value, userState)))
            call.Key.Cancel();
    }

    internal CancellationTokenSource Track(object? userState)
    {
        var cancellation = new CancellationTokenSource();
        _started[cancellation] = userState;
        return cancellation;
    }

    internal void Forget(CancellationTokenSource call) => _started.TryRemove(call, out _);

    /// <param name="arguments">Its properties are the request's elements, in order.</param>
    protected SoapCall<T> Call<T>(object arguments, [CallerMemberName] string operation = "")
        where T : class
    {
        // A null argument becomes a null entry, which XElement ignores as content, so its element
        // is absent rather than empty.
        var elements = arguments
            .GetType()
            .GetProperties()
            .Select(argument =>
                argument.GetValue(arguments) is { } value ? new XElement(_service + argument.Name, value) : null
            );
        var body = new XElement(
            _envelope + "Envelope",
            new XElement(_envelope + "Body", new XElement(_service + operation, elements))
        );
        // The arguments are already fixed in the body here, so running the same SoapCall twice
        // posts the same request twice.
        return new(this, async cancel => Read<T>(await Post(operation, body, cancel), operation));
    }

    // The records' namespaces differ between deployments, so elements are known by their local names.
    private static XElement WithoutNamespaces(XElement element, string name) =>
        new(
            name,
            element.HasElements
                ? element
                    .Elements()
                    .Where(child => !IsNil(child))
                    .Select(child => WithoutNamespaces(child, child.Name.LocalName))
                : element.Value
        );

    /// <summary>
    /// A missing attribute converts to null, which counts as not nil.
    /// </summary>
    private static bool IsNil(XElement element) =>
        (bool?)element.Attribute(XName.Get("nil", XmlSchema.InstanceNamespace)) == true;

    private T? Read<T>(XDocument answer, string operation)
        where T : class
    {
        // Faults are looked for first, because Post lets their error status through.
        if (answer.Descendants(_envelope + "Fault").FirstOrDefault() is { } fault)
            throw new HttpRequestException((string?)fault.Element("faultstring"));
        if (answer.Descendants(_service + $"{operation}Result").FirstOrDefault() is not { } result || IsNil(result))
            return null;

        // The cast succeeds at once for string. For a record it gives null, and the element is
        // rebuilt under the class's name without namespaces, which is the root that XmlSerializer
        // expects by default.
        return result.Value as T
            ?? (T?)new XmlSerializer(typeof(T)).Deserialize(WithoutNamespaces(result, typeof(T).Name).CreateReader());
    }

    private async Task<XDocument> Post(string operation, XElement envelope, CancellationToken cancel)
    {
        // Ends on the caller's cancellation or after Timeout milliseconds, whichever comes first,
        // and covers reading the answer as well as sending.
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        limit.CancelAfter(Timeout);
        using var request = new HttpRequestMessage(HttpMethod.Post, Url);
        request.Content = new StringContent(
            envelope.ToString(SaveOptions.DisableFormatting),
            Encoding.UTF8,
            "text/xml"
        );
        // The value is quoted, as SOAP 1.1 expects. Nothing is put between namespace and contract,
        // so the namespace must bring its own separator.
        request.Headers.Add("SOAPAction", $"\"{_service}{contract}/{operation}\"");
        try
        {
            using var response = await _http.SendAsync(request, limit.Token);

            // A fault comes with this status, and says more than the status does.
            if (response.StatusCode != HttpStatusCode.InternalServerError)
                response.EnsureSuccessStatusCode();
            return XDocument.Load(await response.Content.ReadAsStreamAsync(limit.Token));
        }
        catch (OperationCanceledException) when (!cancel.IsCancellationRequested)
        {
            // Reached only when the time limit ended the call; a caller's own cancellation passes
            // through unchanged, so that the task counts as cancelled.
            throw new TimeoutException($"{operation} was not answered in time.");
        }
    }
}
