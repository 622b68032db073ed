namespace ZV.Rmi;

/// <summary>One end of a connection. A server numbers its clients from two.</summary>
public enum HostId
{
    None = 0,
    Server = 1,
}
