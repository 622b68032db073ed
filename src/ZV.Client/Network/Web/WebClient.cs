namespace ZV.Network;

/// <summary>The client of a web service. To connect is to name the base address, which then stays.</summary>
public abstract class WebClient(string serverName) : Client(serverName, Color.Red)
{
    protected JsonService? _service;

    private string _address = "";
    private bool _connected;

    public override void init()
    {
        _service = CreateService();
        _service.Init(Guid.NewGuid().ToString());
        _service.SetUrl(_address);
    }

    public override bool isConnected() => _connected;

    public override object? webService() => _service;

    protected abstract JsonService CreateService();

    /// <returns>The address without its scheme; of one with a port, only the host.</returns>
    protected string UseAddress(string address)
    {
        (_address, _connected) = (address, true);
        _service!.SetUrl(address);
        var rest = address.Replace("http://", "").Replace("https://", "");
        return rest.Split(':') is [var host, _] ? host : rest;
    }
}
